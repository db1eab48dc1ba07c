namespace Quandrel.BoltTwist.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Somebody behind the boards moves his head to wherever he sees out best, and ducks until all of his face is between them.</summary>
internal sealed class Peeking : Component
{
    private const float BetweenLooks = .15f, Pace = 7, Aside = .95f, Up = .8f, Down = 1, Effort = .05f, Out = .5f;

    /// <summary>Further from the middle of the door its frame would cut off his ears.</summary>
    private const float Inside = 1.05f;

    /// <summary>Each keeps to his half, or one would hide the other.</summary>
    private const float OwnHalf = .54f;

    /// <summary>Half a board, half a face, and how small he makes himself at most. The middle of his face lies below his eyes.</summary>
    private const float Board = .32f, Face = .58f, Least = .64f, Chin = .2f;

    private const int Steps = 6;

    private Vector3 home, goal, seat;
    private Transform eyes = null!;
    private float nextLook, size, share = 1, wanted = 1;

    public required IReadOnlyList<Plank> Planks { get; init; }

    protected override void OnStarted()
    {
        home = goal = seat = Transform.LocalPosition;
        eyes = Object.FindDeep("Eyes")!.Transform;
        size = Transform.LocalScale.X;
    }

    protected override void OnUpdate()
    {
        if (Clock.Time >= nextLook)
        {
            goal = FindPlace();
            if (nextLook == 0) (seat, share) = (goal, wanted);       // he has found it before we came
            nextLook = Clock.Time + BetweenLooks;
        }

        seat = seat.Nearing(goal, Pace);
        share = share.Nearing(wanted, Pace);
        Transform.LocalScale = new(size * share);
        Transform.LocalPosition = seat - Vector3.UnitZ * Pushing.Now * Out;
    }

    private Vector3 FindPlace()
    {
        var (best, most, face) = (home, float.MinValue, (eyes.Position - Transform.LocalPosition) * (size / Transform.LocalScale.X));
        float free = 0;
        var door = new Vector2(0, Kennel.DoorHeight);
        for (int x = -Steps; x <= Steps; x++)
            for (int y = -Steps; y <= Steps; y++)
            {
                var way = new Vector3(x * Aside / Steps, y * (y > 0 ? Up : Down) / Steps, 0);
                var seen = home + way + face * share - Vector3.UnitY * Chin;
                float beyond = MathF.Max(0, Vector2.Distance(new(seen.X, seen.Y), door) - Inside)
                    + MathF.Max(0, OwnHalf - seen.X * MathF.Sign(home.X));
                float room = FreeView(seen), view = room - way.Length() * Effort - beyond;
                if (view > most) (best, most, free) = (home + way, view, room);
            }

        wanted = Math.Clamp((free - Board) / Face, Least, 1);
        return best;
    }

    /// <summary>How far the nearest board is from his face, as we see it; more than enough counts no more.</summary>
    private float FreeView(Vector3 place)
    {
        const float enough = Board + Face;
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
