namespace Quandrel.Sliding;

using Quandrel.Runtime;
using Slide;

/// <summary>
/// Nobody likes to race alone: a rival ahead of the player lets him come up to a few lengths, and whoever is faster is soon past him.
/// </summary>
public sealed class KeepsCompany : Component
{
    /// <summary>Units down the flume within which they see each other.</summary>
    private const float Sight = 110, Passing = 9;

    private const float Waits = 3.5f, Fights = 1.2f, Passes = 3, PerSecond = 2.5f;

    private float? own;

    public required SplineFollower Follower { get; init; }

    /// <summary>So many units ahead of the player he likes to be.</summary>
    public required float Gap { get; init; }

    protected override void OnUpdate()
    {
        if (!Follower.IsFollowing || !SlidePlayerController.Exists(out var rider)) return;
        float pace = own ??= Follower.FollowSpeed;
        float ahead = (float)(Follower.Percent - rider.follower.Percent) * Flume.Way.Length;
        if (rider.active && !rider.flying)
            pace = ahead is > 0 and < Sight ? MathF.Min(pace, rider.speed + Fights - Math.Clamp(ahead - Gap, 0, Waits + Fights))
                : ahead is <= 0 and > -Passing && pace > rider.speed ? pace + Passes : pace;
        Follower.FollowSpeed = Follower.FollowSpeed.Nearing(pace, PerSecond);
    }
}
