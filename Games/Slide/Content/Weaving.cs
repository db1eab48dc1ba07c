namespace Quandrel.Sliding;

using Quandrel.Runtime;
using Slide;

/// <summary>Lets a rival swing from wall to wall of the flume, as he who holds him stays in its middle.</summary>
public sealed class Weaving : Component
{
    private const float Soft = 3, Quick = 8, TurnPerUnit = 16;

    public required SplineFollower Follower { get; init; }

    /// <summary>How far up he goes, how often, and when: no two alike.</summary>
    public required float Width { get; init; }
    public required float Pace { get; init; }
    public required float Phase { get; init; }

    private const float SideBySide = 5, Apart = 2.5f, Farthest = 2.3f, Middle = .5f;

    /// <summary>From the middle of the flume.</summary>
    public float Aside => aside;

    public bool IsBesideThePlayer { get; private set; }

    private float aside;
    private int side;

    protected override void OnLateUpdate()
    {
        bool isRacing = Follower.IsFollowing && Follower.Object.IsActive;
        float? beside = isRacing ? Beside() : null;
        IsBesideThePlayer = beside is not null;
        float goal = !isRacing ? 0 : beside ?? MathF.Sin(Clock.Time * Pace + Phase) * Width, before = aside;
        aside = aside.Nearing(goal, beside is null ? Soft : Quick);
        float turn = (aside - before) / MathF.Max(Clock.Delta, 1e-4f) * TurnPerUnit;
        Transform.LocalPosition = new(aside, Flume.Way.Wall.At(MathF.Abs(aside)), 0);
        Transform.LocalAngles = new(0, Math.Clamp(turn, -50, 50), aside * Flume.Lean);
    }

    /// <summary>Where there is room beside the player, as long as they are side by side.</summary>
    private float? Beside()
    {
        if (!SlidePlayerController.Exists(out var rider) || !rider.active || rider.flying) return null;
        if (Math.Abs(Follower.Percent - rider.follower.Percent) * Flume.Way.Length > SideBySide) return null;
        float there = rider.Transform.LocalPosition.X;
        if (MathF.Abs(there) > Middle || side == 0) side = there > 0 ? -1 : 1;
        return Math.Clamp(there + side * Apart, -Farthest, Farthest);
    }
}
