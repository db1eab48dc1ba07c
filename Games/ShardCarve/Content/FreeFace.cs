namespace Quandrel.ShardCarve.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// However he turns and strikes, his axe neither covers his face nor vanishes behind his head: the arm that holds it swings aside, as seen in the
/// picture. And the blade turns its broad side to us: of an edge nobody sees what it is.
/// </summary>
internal sealed class FreeFace : Component
{
    private const float Step = 12, Return = 14;
    private const int MostSteps = 11;

    /// <summary>How far from the middle of the face the blade and the handle have to stay: behind his head, too, one wouldn't see them.</summary>
    private const float Blade = .8f, Handle = .62f;

    /// <summary>The same for his fist, where it is between his face and us.</summary>
    private const float Fist = .5f;

    /// <summary>By how much nearer they may come to the slice in his other hand.</summary>
    private const float Slice = .2f;

    /// <summary>So far the blade turns about its handle, and how soon.</summary>
    private const float MostRoll = 90, RollPace = 30;

    private float aside, roll;
    private Transform head = null!;

    public required Transform Head { get; init; }
    public required Transform Arm { get; init; }
    public required Snack Snack { get; init; }

    /// <summary>The blade's.</summary>
    public required Transform Edge { get; init; }

    protected override void OnStarted() => head = Edge.Parent!.Object.Find("Blade")!.Transform;

    protected override void OnLateUpdate()
    {
        var view = Stage.Current.Camera.Forward;
        float needed = FindWayOut(view);
        bool isBack = needed * aside >= 0 && MathF.Abs(needed) <= MathF.Abs(aside);
        aside = isBack ? aside.Nearing(needed, Return) : needed;        // out of the way at once: a blow is quicker than any turn
        Arm.Rotation = Turn(view, aside) * Arm.Rotation;
        var seen = Edge.Parent!.ToLocalDirection(view);
        float broadside = seen.X == 0 ? 0 : MathF.Atan(-seen.Z / seen.X) * (180 / MathF.PI);
        roll = roll.Nearing(Math.Clamp(broadside, -MostRoll, MostRoll), RollPace);
        head.LocalAngles = new(0, roll, 0);
    }

    /// <summary>The smallest turn of the arm that frees the face, or else the one that hides least of it.</summary>
    private float FindWayOut(Vector3 view)
    {
        float size = Head.Scale.Y, best = 0, most = 0;
        Vector3 shoulder = Arm.Position, blade = Edge.Position, hand = Edge.Parent!.Position;
        var face = Head.ToWorld(new(0, .36f, 0));
        bool isBefore = Vector3.Dot(hand - face, view) < 0;
        for (int i = 0; i <= MostSteps; i++)
            for (int side = -1; side <= 1; side += 2)
            {
                var turn = Turn(view, side * i * Step);
                float free = MathF.Min(RoomAt(blade) / Blade, RoomAt((blade + hand) / 2) / Handle);
                if (isBefore) free = MathF.Min(free, RoomAt(hand) / Fist);
                if (free > most) (most, best) = (free, side * i * Step);
                if (free >= 1) return best;

                float RoomAt(Vector3 point)
                {
                    var place = shoulder + Vector3.Transform(point - shoulder, turn);
                    return MathF.Min(Seen(place - face), Seen(place - Snack.Place) + Slice * size) / size;
                }
            }

        return best;
    }

    private static float Seen(Vector3 way) => (way - Stage.Current.Camera.Forward * Vector3.Dot(way, Stage.Current.Camera.Forward)).Length();

    private static Quaternion Turn(Vector3 view, float degrees) => Quaternion.CreateFromAxisAngle(view, degrees * MathF.PI / 180);
}
