namespace Quandrel.BoltTwist.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Somebody behind the boards moves his head to wherever he sees out best, and we see his eyes.</summary>
internal sealed class Peeking : Component
{
    private const float BetweenLooks = .3f, Pace = 3.5f, Aside = .95f, Up = .8f, Down = 1, Effort = .05f, Out = .5f;

    /// <summary>Further from the middle of the door its frame would cut off his ears.</summary>
    private const float Inside = 1.15f;

    /// <summary>Each keeps to his half, or one would hide the other.</summary>
    private const float OwnHalf = .45f;

    private const int Steps = 6;

    private Vector3 home, goal, seat;
    private Transform eyes = null!;
    private float nextLook;

    public required IReadOnlyList<Plank> Planks { get; init; }

    protected override void OnStarted()
    {
        home = goal = seat = Transform.LocalPosition;
        eyes = Object.FindDeep("Eyes")!.Transform;
    }

    protected override void OnUpdate()
    {
        if (Clock.Time >= nextLook)
        {
            goal = FindPlace();
            if (nextLook == 0) seat = goal;       // he has found it before we came
            nextLook = Clock.Time + BetweenLooks;
        }

        seat = seat.Nearing(goal, Pace);
        Transform.LocalPosition = seat - Vector3.UnitZ * Pushing.Now * Out;
    }

    private Vector3 FindPlace()
    {
        var (best, most, face) = (home, float.MinValue, eyes.Position - Transform.LocalPosition);
        var door = new Vector2(0, Kennel.DoorHeight);
        for (int x = -Steps; x <= Steps; x++)
            for (int y = -Steps; y <= Steps; y++)
            {
                var way = new Vector3(x * Aside / Steps, y * (y > 0 ? Up : Down) / Steps, 0);
                var seen = home + way + face;
                float beyond = MathF.Max(0, Vector2.Distance(new(seen.X, seen.Y), door) - Inside)
                    + MathF.Max(0, OwnHalf - seen.X * MathF.Sign(home.X));
                float view = FreeView(seen) - way.Length() * Effort - beyond;
                if (view > most) (best, most) = (home + way, view);
            }

        return best;
    }

    /// <summary>How far the nearest board is from his eyes, as we see it; more than enough counts no more.</summary>
    private float FreeView(Vector3 place)
    {
        const float enough = .85f;
        var camera = Stage.Current.Camera.Position;
        float nearest = enough;
        foreach (var plank in Planks)
        {
            if (plank == null) continue;
            var board = plank.Transform;
            var seen = Vector3.Lerp(camera, place, (board.Position.Z - camera.Z) / (place.Z - camera.Z)) - board.Position;
            nearest = MathF.Min(nearest, MathF.Abs(Vector3.Dot(seen, board.Up)));
        }

        return nearest;
    }
}
