namespace Quandrel.BargeBrawl;

using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.WaypointGuide;

/// <summary>Where rescued people are brought.</summary>
public interface IHomeIsland
{
    /// <summary>Where they land.</summary>
    Transform JumpPoint { get; }

    IWaypointGuideTarget WaypointGuideTarget { get; }

    /// <summary>Until the handle is disposed of.</summary>
    IPushedCameraHandle ApplyFocusOnHomeCamera(ICameraController cameraController);

    /// <summary>The island shows that it is ready for everybody.</summary>
    Task PlayReadyCollectAnimation(CancellationToken ct);
}
