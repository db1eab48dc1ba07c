namespace Quandrel.BlasterRally.Content;

using Quandrel.Runtime;

/// <summary>What the camera follows: it runs along the middle of the player's lane, so that the racers beside him stay whole.</summary>
internal sealed class OwnLane : Component
{
    public required Transform Racer { get; init; }

    protected override void OnUpdate() => Transform.Position = new(Lanes.XOf(Lanes.Own), 0, Racer.Position.Z);
}
