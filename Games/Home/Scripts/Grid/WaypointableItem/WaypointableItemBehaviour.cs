/*
 * Makes a component something to be guided to: it hands out its assigned target and switches that
 * target's object on or off.
 */
namespace Quandrel.Home.Grid.WaypointableItem;

using Quandrel.Runtime;
using Quandrel.Shared.WaypointGuide;

/// <inheritdoc cref="IWaypointableItem"/>
public sealed class WaypointableItemBehaviour : Component, IWaypointableItem
{
    public required WaypointGuideTarget _target;

    public IWaypointGuideTarget Target => _target;

    public void SetTargetActive(bool isActive) => _target.Object.SetActive(isActive);
}
