namespace Quandrel.Sliding;

using System.Numerics;
using Quandrel.Runtime;
using Slide;

/// <summary>
/// Whoever falls back behind the player would fill the picture on his way past the camera: he is gone for as long. So is whoever has to change
/// sides through him, and who waits at the end of the flume while he leaps off it.
/// </summary>
public sealed class OutOfTheWay : Component
{
    private const float From = 1.3f, To = 10, PerSecond = 16, Least = .03f, Along = 2.4f, Across = 1.15f, NearEnd = 7;

    private Weaving seat = null!;
    private float size = 1;
    private bool wasGone;

    public required SplineFollower Follower { get; init; }

    protected override void OnStarted() => seat = Object.GetInChildren<Weaving>()!;

    protected override void OnLateUpdate()
    {
        bool isBetween = Follower.IsFollowing && Follower.Object.IsActive && SlidePlayerController.Exists(out var rider)
            && (rider.active ? !rider.flying && IsInTheWay(rider) : rider.time > 0 && (1 - Follower.Percent) * Flume.Way.Length < NearEnd);
        if (!isBetween && !wasGone) return;         // he jumps and is squashed as he likes
        size = size.Nearing(isBetween ? 0 : 1, PerSecond);
        wasGone = isBetween || size < 1 - Least;
        Transform.LocalScale = !wasGone ? Vector3.One : new(MathF.Max(size, Least));
    }

    private bool IsInTheWay(SlidePlayerController rider)
    {
        double behind = (rider.follower.Percent - Follower.Percent) * Flume.Way.Length;
        bool isLanding = !ReferenceEquals(rider.Transform.Parent, rider.follower.Transform);        // and seen from the side
        return behind > (isLanding ? 0 : From) && behind < To
            || Math.Abs(behind) < Along && MathF.Abs(rider.Transform.LocalPosition.X - seat.Aside) < Across;
    }
}
