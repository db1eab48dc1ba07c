/*
 * Hands the camera controller on to the shared compass handle and names the screen that shows the
 * rescue markers.
 */
namespace Quandrel.BargeBrawl;

using Quandrel.Shared.Camera;
using Quandrel.Shared.WaypointGuide;

/// <summary>Points at people in the water.</summary>
public sealed class BargeBrawlRescueIndicatorUIHandle(ICameraController cameraController) : WaypointGuideCompassUIHandle(cameraController)
{
    public override string AddressableKey => "BargeBrawl/BargeBrawlRescueIndicatorUI";
}
