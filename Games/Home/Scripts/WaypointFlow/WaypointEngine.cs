/*
 * Offers the three targets set on this scene component through their interface, so that
 * WaypointFlowController can find them at the scene root and arm them.
 */
namespace Quandrel.Home.WaypointFlow;

using Quandrel.Runtime;
using Quandrel.Shared.WaypointGuide;

/// <inheritdoc cref="IWaypointEngine"/>
public sealed class WaypointEngine : Component, IWaypointEngine
{
    public required WaypointGuideTarget _firstPurchaseWaypoint, _secondPurchaseWaypoint, _thirdPurchaseWaypoint;

    public IWaypointGuideTarget FirstPurchaseWaypoint => _firstPurchaseWaypoint;
    public IWaypointGuideTarget SecondPurchaseWaypoint => _secondPurchaseWaypoint;
    public IWaypointGuideTarget ThirdPurchaseWaypoint => _thirdPurchaseWaypoint;
}
