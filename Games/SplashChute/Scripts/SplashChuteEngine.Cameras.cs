/*
 * Switches the view to the camera of a phase of the race: each method applies one of the engine's
 * virtual cameras to the controller it is given, and the caller picks the moment.
 */
namespace Quandrel.SplashChute;

using Quandrel.Runtime;
using Quandrel.Shared.Camera;

/// <summary>From where the race is seen.</summary>
public sealed partial class SplashChuteEngine
{
    public void ActivateCountdownCamera(ICameraController cameraController) => cameraController.ApplyCamera(_countdownCamera);

    public void ActivateSlidingCamera(ICameraController cameraController) => cameraController.ApplyCamera(_slidingCamera);

    public void ActivateFlyingCamera(ICameraController cameraController) => cameraController.ApplyCamera(_flyingCamera);

    public void ActivateFinalJumpCamera(ICameraController cameraController)
    {
        cameraController.ApplyCamera(_finalJumpCamera);
        // The clip is optional; without a ClipPlayer the camera is applied all the same.
        if (_finalJumpCamera.Get<ClipPlayer>() is { } move) move.Play();
    }

    public void ActivateFailCamera(ICameraController cameraController) => cameraController.ApplyCamera(_failCamera);
}
