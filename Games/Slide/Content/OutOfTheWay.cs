namespace Quandrel.Sliding;

using System.Numerics;
using Quandrel.Runtime;
using Slide;

/// <summary>Whoever falls back behind the player would fill the picture on his way past the camera: he is gone for as long.</summary>
public sealed class OutOfTheWay : Component
{
    private const float From = 1.9f, To = 10, PerSecond = 16, Least = .03f;

    private float size = 1;
    private bool wasGone;

    public required SplineFollower Follower { get; init; }

    protected override void OnLateUpdate()
    {
        bool isBetween = Follower.IsFollowing && Follower.Object.IsActive && SlidePlayerController.Exists(out var rider)
            && rider.active && !rider.flying && (rider.follower.Percent - Follower.Percent) * Flume.Way.Length is > From and < To;
        if (!isBetween && !wasGone) return;         // he jumps and is squashed as he likes
        size = size.Nearing(isBetween ? 0 : 1, PerSecond);
        wasGone = isBetween || size < 1 - Least;
        Transform.LocalScale = !wasGone ? Vector3.One : new(MathF.Max(size, Least));
    }
}
