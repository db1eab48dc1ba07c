/*
 * Gives WaypointFlowController the scene's three targets, which it arms with one visibility stream
 * each.
 */
namespace Quandrel.Home.WaypointFlow;

using Quandrel.Shared.WaypointGuide;

/// <summary>The places of the first purchases.</summary>
public interface IWaypointEngine
{
    IWaypointGuideTarget FirstPurchaseWaypoint { get; }
    IWaypointGuideTarget SecondPurchaseWaypoint { get; }
    IWaypointGuideTarget ThirdPurchaseWaypoint { get; }
}
