namespace Quandrel.Followers;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>New things and new people that hop out of a collector.</summary>
public sealed partial class FollowersEngine
{
    private const float BetweenRewards = .1f, JumpHeight = 4, JumpSeconds = .6f, FirstSize = .5f, GrowSeconds = .5f, WalkSeconds = 1, OnGround = .2f;
    private const int MostTries = 50;

    /// <summary>They come down between these two distances from where they are sent.</summary>
    public float _minSpawnRadius = 2, _maxSpawnRadius = 3.3f;

    /// <summary>On which the crowd walks; none: it walks everywhere.</summary>
    public WalkGround? _ground;

    public void CreateRewards(Template reward, Vector3 startPos, Vector3 landPos, int rewardAmount, float delay) =>
        CreateRewardsRoutine(reward, startPos, landPos, rewardAmount, delay, DestroyToken).Forget();

    /// <summary>Anywhere in a ring, as likely in each part of it.</summary>
    public static Vector2 RandomPointInAnnulus(Vector2 origin, float minRadius, float maxRadius)
    {
        float least = minRadius * minRadius, most = maxRadius * maxRadius;
        return origin + Dice.InCircle().Direction() * MathF.Sqrt(least + (most - least) * Dice.Value);
    }

    private async Task CreateRewardsRoutine(Template template, Vector3 startPos, Vector3 landPos, int amount, float delay, CancellationToken ct)
    {
        await Wait.Seconds(delay, ct);
        for (int i = 0; i < amount; i++)
        {
            var reward = template.Create(startPos, Quaternion.Identity);
            Send(reward, FindLanding(landPos));
            await Wait.Seconds(BetweenRewards, ct);
        }
    }

    /// <summary>In the ring, and where the others can get to.</summary>
    private Vector3 FindLanding(Vector3 around)
    {
        for (int tries = 1; ; tries++)
        {
            var point = RandomPointInRing(around);
            if (_ground == null || tries == MostTries || _ground.FindNearest(point, OnGround, out _)) return point;
        }
    }

    private Vector3 RandomPointInRing(Vector3 origin)
    {
        var point = RandomPointInAnnulus(new(origin.X, origin.Z), _minSpawnRadius, _maxSpawnRadius);
        return new(point.X, 0, point.Y);
    }

    private static void Send(SceneObject reward, Vector3 ground)
    {
        var place = reward.Transform;
        if (reward.TryGet<Liftable>(out var liftable)) place.TweenJump(ground, JumpHeight, JumpSeconds).OnComplete(liftable.Activate);
        else if (reward.TryGet<Follower>(out var follower))
        {
            place.LocalScale = new(FirstSize);
            place.TweenScale(1, GrowSeconds);
            place.Position = place.Position with { Y = 0 };
            place.TweenMove(ground, WalkSeconds).OnComplete(follower.Activate);
        }
    }
}
