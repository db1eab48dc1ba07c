namespace Quandrel.Home.DraggableCamera;

using System.Numerics;
using Quandrel.Shared.Camera;
using Quandrel.Utils;

/// <summary>Looks at the home from above while the player builds.</summary>
public interface IDraggableCameraController
{
    void Setup();

    /// <summary>Absent without such a camera in the scene. It goes with its handle.</summary>
    Option<IPushedCameraHandle> PushDraggableCamera(Vector3 initialTarget);

    /// <summary>Lets the ground stay under the hand when the window has got another shape.</summary>
    void FitView();
}
