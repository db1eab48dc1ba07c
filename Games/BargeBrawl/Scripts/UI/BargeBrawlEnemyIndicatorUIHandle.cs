/*
 * Hands the camera controller on to the shared compass handle and names the screen that shows the
 * enemy markers.
 */
namespace Quandrel.BargeBrawl;

using Quandrel.Shared.Camera;
using Quandrel.Shared.WaypointGuide;

/// <summary>Points at enemies.</summary>
public sealed class BargeBrawlEnemyIndicatorUIHandle(ICameraController cameraController) : WaypointGuideCompassUIHandle(cameraController)
{
    public override string AddressableKey => "BargeBrawl/BargeBrawlEnemyIndicatorUI";
}
