namespace Quandrel.Home.Grid.WaypointableItem;

using Quandrel.Shared.WaypointGuide;

/// <summary>A thing that the player can be guided to.</summary>
public interface IWaypointableItem
{
    IWaypointGuideTarget Target { get; }

    void SetTargetActive(bool isActive);
}
