namespace Quandrel.Sliding;

using Quandrel.Runtime;
using Slide;

/// <summary>Where a rival rides: on one side of the flume all the way, as what carries him stays in its middle.</summary>
public sealed class OwnLane : Component
{
    /// <summary>From the middle of the flume to where he rides, and how high above it everybody does.</summary>
    public const float Lane = 1.3f, OnWater = .1f;

    private const float Soft = 3, SideBySide = 2.8f;

    public required SplineFollower Follower { get; init; }

    /// <summary>1 is the right one.</summary>
    public required int Side { get; init; }

    /// <summary>On his leaf already, where he waits for the start.</summary>
    public required Func<bool> Sits { get; init; }

    /// <summary>From the middle of the flume.</summary>
    public float Aside { get; private set; }

    public bool IsBesideThePlayer => IsRacing && SlidePlayerController.Exists(out var rider) && rider.active && !rider.flying
        && Math.Abs(Follower.Percent - rider.follower.Percent) * Flume.Way.Length < SideBySide;

    private bool IsRacing => Follower.IsFollowing && Follower.Object.IsActive;

    public static int SideOf(int number) => number % 2 * 2 - 1;

    protected override void OnLateUpdate()
    {
        bool isAfloat = IsRacing || Sits();
        Aside = Aside.Nearing(isAfloat ? Side * Lane : 0, Soft);
        Transform.LocalPosition = new(Aside, Flume.Way.Wall.At(MathF.Abs(Aside)) + (isAfloat ? OnWater : 0), 0);
        Transform.LocalAngles = new(0, 0, Aside * Flume.Lean);
    }
}
