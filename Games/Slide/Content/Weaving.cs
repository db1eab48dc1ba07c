namespace Quandrel.Sliding;

using Quandrel.Runtime;

/// <summary>Lets a rival swing from wall to wall of the flume, as he who holds him stays in its middle.</summary>
public sealed class Weaving : Component
{
    private const float Soft = 3, TurnPerUnit = 16;

    public required SplineFollower Follower { get; init; }

    /// <summary>How far up he goes, how often, and when: no two alike.</summary>
    public required float Width { get; init; }
    public required float Pace { get; init; }
    public required float Phase { get; init; }

    private float aside;

    protected override void OnLateUpdate()
    {
        bool isRacing = Follower.IsFollowing && Follower.Object.IsActive;
        float goal = isRacing ? MathF.Sin(Clock.Time * Pace + Phase) * Width : 0, before = aside;
        aside = aside.Nearing(goal, Soft);
        float turn = (aside - before) / MathF.Max(Clock.Delta, 1e-4f) * TurnPerUnit;
        Transform.LocalPosition = new(aside, Flume.Way.Wall.At(MathF.Abs(aside)), 0);
        Transform.LocalAngles = new(0, Math.Clamp(turn, -50, 50), aside * Flume.Lean);
    }
}
