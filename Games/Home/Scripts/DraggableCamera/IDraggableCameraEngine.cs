namespace Quandrel.Home.DraggableCamera;

using System.Numerics;
using Quandrel.Shared.Camera;

/// <summary>The camera above the home, and the area over which it glides.</summary>
public interface IDraggableCameraEngine
{
    /// <summary>Between 0 and 1 on each axis.</summary>
    Vector2 VisiblePortion { get; }

    IPushedCameraHandle PushDragGroundCamera(ICameraController cameraController);

    /// <summary>0..1 on each axis.</summary>
    void SetNormalizedScrollPosition(Vector2 scrollPosition);

    Vector2 GetNormalizedScrollPositionForWorldPosition(Vector3 worldPosition);
}
