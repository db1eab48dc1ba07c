namespace Quandrel.Sliding;

using Quandrel.Runtime;
using Slide;

/// <summary>Lets a rival swing from wall to wall of the flume, as he who holds him stays in its middle.</summary>
public sealed class Weaving : Component
{
    private const float Soft = 3, Quick = 8, TurnPerUnit = 16;

    /// <summary>So high above the flume everybody rides.</summary>
    public const float OnWater = .1f;

    public required SplineFollower Follower { get; init; }

    /// <summary>How far up he goes, how often, and when: no two alike.</summary>
    public required float Width { get; init; }
    public required float Pace { get; init; }
    public required float Phase { get; init; }

    /// <summary>On his leaf already, where he waits on a side of his own for the start.</summary>
    public required Func<bool> Sits { get; init; }
    public required int Side { get; init; }

    private const float Close = 2.2f, NoRoom = 1.1f, Clear = 1.5f;
    private const float SideBySide = 2.8f, Apart = 2.5f, Farthest = 2.3f, Middle = .5f, InARow = 5.5f;

    /// <summary>From the middle of the flume to where he waits for the start.</summary>
    public const float OwnSide = .85f;

    /// <summary>From there to the middle of what fast water leaves to him.</summary>
    private const float BesideFast = 1;

    /// <summary>From the middle of the flume.</summary>
    public float Aside => aside;

    public bool IsBesideThePlayer { get; private set; }

    private float aside;
    private int side;
    private IReadOnlyList<Weaving> all = [];

    /// <summary>1 is the right one.</summary>
    public static int SideOf(int number) => number % 2 * 2 - 1;

    protected override void OnStarted() => all = [.. Scenes.FindAll<Weaving>()];

    protected override void OnLateUpdate()
    {
        bool isRacing = Follower.IsFollowing && Follower.Object.IsActive;
        float? beside = isRacing ? Beside() : null;
        IsBesideThePlayer = beside is not null;
        float goal = !isRacing ? Sits() ? Side * OwnSide : 0 : beside ?? Swing(), before = aside;
        aside = aside.Nearing(goal, beside is null ? Soft : Quick);
        float turn = (aside - before) / MathF.Max(Clock.Delta, 1e-4f) * TurnPerUnit;
        Transform.LocalPosition = new(aside, Flume.Way.Wall.At(MathF.Abs(aside)) + (isRacing || Sits() ? OnWater : 0), 0);
        Transform.LocalAngles = new(0, Math.Clamp(turn, -50, 50), aside * Flume.Lean);
    }

    /// <summary>
    /// Whoever has somebody close by towards the player keeps to the other side: in a row they would be one lump of hats. Fast water is left to the
    /// player, who has to see its arrows.
    /// </summary>
    private float Swing()
    {
        float swing = MathF.Sin(Clock.Time * Pace + Phase) * Width, nearest = InARow;
        Weaving? before = null;
        int towardsHim = SlidePlayerController.Exists(out var rider) && rider.active && rider.follower.Percent < Follower.Percent ? -1 : 1;
        foreach (var other in all)
        {
            float ahead = (float)(other.Follower.Percent - Follower.Percent) * Flume.Way.Length * towardsHim;
            if (other == this || !other.Follower.IsFollowing || ahead <= 0 || ahead >= nearest) continue;
            (before, nearest) = (other, ahead);
        }

        int fast = Rapids.SideBeside((float)Follower.Percent * Flume.Way.Length);
        float middle = fast * -BesideFast;
        float goal = middle + (before == null ? swing : MathF.CopySign(MathF.Max(OwnSide, MathF.Abs(swing)), middle - before.aside));
        if (fast != 0) goal = fast * Math.Clamp(fast * goal, -Farthest, 0);
        if (rider == null || !rider.active || Math.Abs(rider.follower.Percent - Follower.Percent) * Flume.Way.Length > InARow) return goal;
        float there = rider.Transform.LocalPosition.X, apart = goal - there;        // nor behind the player's cap
        if (MathF.Abs(apart) > Clear) return goal;
        return Math.Clamp(there + MathF.CopySign(Clear, MathF.Abs(there) > Middle ? -there : fast != 0 ? -fast : apart), -Farthest, Farthest);
    }

    /// <summary>Where there is room beside the player, as long as they are side by side.</summary>
    private float? Beside()
    {
        if (!SlidePlayerController.Exists(out var rider) || !rider.active || rider.flying) return null;
        if (Math.Abs(Follower.Percent - rider.follower.Percent) * Flume.Way.Length > SideBySide) return null;
        float there = rider.Transform.LocalPosition.X;
        var other = all.FirstOrDefault(other => other != this && other.IsBesideThePlayer);
        if (other != null)
        {
            if (!IsBesideThePlayer) side = -other.side;         // and there he stays: between them rides the player
            return Math.Clamp(there + side * Close, -Farthest, Farthest);
        }

        if (MathF.Abs(there) > (IsBesideThePlayer ? NoRoom : Middle) || side == 0) side = there > 0 ? -1 : 1;
        return Math.Clamp(there + side * Apart, -Farthest, Farthest);
    }
}
