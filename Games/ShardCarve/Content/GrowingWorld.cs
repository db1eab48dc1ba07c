namespace Quandrel.ShardCarve.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Whoever swells takes longer steps. He is seen through air that stays clear, from far enough away: of parts that are
/// swallowed at the same moment, the camera takes one step back for all.
/// </summary>
internal sealed class GrowingWorld : Component
{
    private const float Pace = 4.4f, PaceGrowth = .62f, Room = .78f, Rate = 1.2f;

    /// <summary>So high he may climb, for each size: over crumbs, but not by large slices up to the roofs.</summary>
    private const float Step = .25f;

    /// <summary>The camera may be so far ahead of the next swell; farther away, somebody has become small.</summary>
    private const float Ahead = 4, Return = 2.2f;

    private Vector3 first;
    private bool isReturning;

    public required PlayerController Player { get; init; }
    public required VirtualCamera Shot { get; init; }
    public required Mood Air { get; init; }

    protected override void OnStarted() => first = Shot.FollowOffset;

    protected override void OnUpdate()
    {
        float size = Player.Transform.LocalScale.X;
        Player.moveSpeed = Pace * MathF.Pow(size, PaceGrowth);
        float firstDistance = first.Length(), wanted = firstDistance * (1 + (size - 1) * Room), distance = Shot.FollowOffset.Length();
        isReturning = distance > wanted + (isReturning ? .1f : Ahead);
        if (isReturning) Shot.FollowOffset = Shot.FollowOffset.Nearing(first * (wanted / firstDistance), Return);
        if (distance < wanted && !Tweens.IsTweening(Shot)) Shot.FollowOffset *= 1f.Nearing(wanted / distance, Rate);
        Air.Scale = Shot.FollowOffset.Length() / firstDistance;
    }

    protected override void OnPhysicsStep()
    {
        var (place, most) = (Player.Transform.Position, Step * Player.Transform.LocalScale.X);
        if (place.Y > most) Player.Transform.Position = place with { Y = most };
    }
}
