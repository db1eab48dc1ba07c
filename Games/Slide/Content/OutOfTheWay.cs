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
    private const float From = 1, To = 10, PerSecond = 40, Along = 2.4f, Across = 1.15f, NearEnd = 11;

    /// <summary>Smaller than this he would be a puzzle: he shrinks to a speck at once.</summary>
    private const float Small = .45f, Speck = .01f;

    private Weaving seat = null!;
    private float size = 1;
    private bool wasGone;

    public required SplineFollower Follower { get; init; }

    protected override void OnStarted() => seat = Object.GetInChildren<Weaving>()!;

    protected override void OnLateUpdate()
    {
        bool isBetween = Follower.IsFollowing && Follower.Object.IsActive && SlidePlayerController.Exists(out var rider)
            && (rider.active ? IsInTheWay(rider) : rider.time > 0 && (1 - Follower.Percent) * Flume.Way.Length < NearEnd);
        if (!isBetween && !wasGone) return;         // he jumps and is squashed as he likes
        size = size.Nearing(isBetween ? 0 : 1, PerSecond);
        wasGone = isBetween || size < 1 - Speck;
        Transform.LocalScale = !wasGone ? Vector3.One : new(size < Small ? Speck : size);
    }

    private bool IsInTheWay(SlidePlayerController rider)
    {
        var way = rider.Transform.Position - Follower.Transform.Position;
        var view = (Stage.Current.Camera.Forward with { Y = 0 }).Direction();       // in bends and where he lands it is not that of the flume
        if (way.Length() < To && Vector3.Dot(way, view) > From) return true;
        return !rider.flying && Math.Abs(rider.follower.Percent - Follower.Percent) * Flume.Way.Length < Along
            && MathF.Abs(rider.Transform.LocalPosition.X - seat.Aside) < Across;
    }
}
