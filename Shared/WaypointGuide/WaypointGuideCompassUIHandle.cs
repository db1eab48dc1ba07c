namespace Quandrel.Shared.WaypointGuide;

using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Utils;

/// <summary>A screen with a marker for each active target, at the edge of the view where the target lies outside of it.</summary>
public abstract class WaypointGuideCompassUIHandle(ICameraController cameraController) : UIHandle, IWaypointGuideCompass
{
    public ICameraController CameraController { get; } = cameraController;

    /// <summary>Absent until it is set, which must happen before the screen is shown.</summary>
    public Option<IReadOnlyReactiveCollection<IWaypointGuideTarget>> ActiveTargets { get; private set; }

    public override bool IsBlockingLowerUI => false;

    public void SetActiveTargets(IReadOnlyReactiveCollection<IWaypointGuideTarget> targets) => ActiveTargets = targets.ToOption();
}
