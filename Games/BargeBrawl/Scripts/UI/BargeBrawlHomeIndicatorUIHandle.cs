namespace Quandrel.BargeBrawl;

using Quandrel.Shared.Camera;
using Quandrel.Shared.WaypointGuide;

/// <summary>Points at the home island, once enough people are aboard.</summary>
public sealed class BargeBrawlHomeIndicatorUIHandle(ICameraController cameraController) : WaypointGuideCompassUIHandle(cameraController)
{
    public override string AddressableKey => "BargeBrawl/BargeBrawlHomeIndicatorUI";
}
