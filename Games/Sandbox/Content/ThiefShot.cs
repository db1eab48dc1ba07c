namespace SandBox.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Shows who is after the cake, from near by and in the face, when the first of them comes out of his burrow.</summary>
public sealed class ThiefShot : Component
{
    private const float Seconds = 2.6f, Away = 13.5f, Low = 7, High = 26, Step = .4f, Ahead = 2, Behind = 2.4f, Room = 1.5f;

    /// <summary>From how high and how far beside his way one may look at him; the best first.</summary>
    private static readonly (float Pitch, float Aside)[] Sides =
        [(Low, -34), (Low, 34), (Low, 0), (Low, -62), (Low, 62), (High, -34), (High, 34), (High, 0), (High, -80), (High, 80)];

    private static readonly Vector3 Body = new(0, .6f, 0);

    /// <summary>From his feet: the middle of the picture, and, as that shows it, what he thinks of.</summary>
    private static readonly Vector3 Aim = new(0, 2, 0), Thought = new(1, 2.9f, 0);

    private readonly VirtualCamera camera = new() { Priority = -1, FieldOfView = 30, BlendSeconds = .6f };

    private readonly SceneObject craving = Craving.Build();

    private Vector3 offset;

    /// <param name="goal">What he runs for: one looks at him from there.</param>
    public void Show(Transform thief, Vector3 goal)
    {
        if (GridManager.Exists(out var grid))
            thief.Object.Add(new SeeThrough { Grid = grid, IsWanted = () => camera.Priority > 0, Sides = 5, Before = 3.6f, Behind = Behind });
        var way = goal - thief.Position;
        float heading = MathF.Atan2(way.X, way.Z) * 180 / MathF.PI + 180;
        // He runs on while he is shown.
        var (first, later) = (thief.Position + Body, thief.Position + Body + Vector3.Normalize(way with { Y = 0 }) * Ahead);
        var best = Sides.MinBy(side => CountBlocks(first, heading, side) + CountBlocks(later, heading, side));
        var angles = new Vector3(best.Pitch, heading + best.Aside, 0);
        camera.Follow = thief;
        offset = Aim - Vector3.Transform(Vector3.UnitZ, Angles3.ToRotation(angles)) * Away;
        (camera.Transform.LocalAngles, camera.Priority) = (angles, 5);
        craving.SetActive(true);
        Tweens.After(Seconds, () => camera.Priority = -1).For(this);
    }

    /// <summary>How much of what was built stands between him and who looks from there, beside him and behind him.</summary>
    private static int CountBlocks(Vector3 from, float heading, (float Pitch, float Aside) side)
    {
        if (!GridManager.Exists(out var grid)) return 0;
        var look = Angles3.ToRotation(side.Pitch, heading + side.Aside, 0);
        Vector3 way = -Vector3.Transform(Vector3.UnitZ, look), right = Vector3.Transform(Vector3.UnitX, look);
        int blocks = 0;
        for (int beside = -1; beside <= 1; beside++)
            for (float far = beside == 0 ? 1 : -Behind; far < Away; far += Step)
                if (grid.GetBlock(grid.grid.WorldToCell((from + right * (beside * Room) + way * far) with { Y = from.Y + MathF.Max(0, way.Y * far) }))
                    != null) blocks++;
        return blocks;
    }

    /// <summary>The island is drawn lower the farther it is from the player.</summary>
    protected override void OnLateUpdate()
    {
        if (craving.ActiveSelf && camera.Priority < 0) craving.SetActive(false);
        if (camera.Follow is not { } thief || thief.Object == null) return;
        camera.FollowOffset = offset + new Vector3(0, Stage.Current.Curve.Lift(thief.Position), 0);
        craving.Transform.Rotation = camera.Transform.Rotation;
        craving.Transform.Position = thief.Position + camera.Transform.Right * Thought.X + new Vector3(0, Thought.Y, 0);
    }

    protected override void OnCreated()
    {
        Object.Add(new SceneObject("Shot") { camera });
        Object.Add(craving);
    }
}
