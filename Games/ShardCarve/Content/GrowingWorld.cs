namespace Quandrel.ShardCarve.Content;

using Quandrel.Runtime;

/// <summary>However far the camera has backed off, the air before it stays clear; and what breaks under him doesn't throw him up.</summary>
internal sealed class GrowingWorld : Component
{
    /// <summary>So high he may climb, for each size: over crumbs, but not by large slices up to the roofs.</summary>
    private const float Step = .25f;

    private float firstDistance;

    public required Transform Player { get; init; }
    public required VirtualCamera Shot { get; init; }
    public required Mood Air { get; init; }

    protected override void OnStarted() => firstDistance = Shot.FollowOffset.Length();

    protected override void OnUpdate() => Air.Scale = Shot.FollowOffset.Length() / firstDistance;

    protected override void OnPhysicsStep()
    {
        var (place, most) = (Player.Position, Step * Player.LocalScale.X);
        if (place.Y > most) Player.Position = place with { Y = most };
    }
}
