/*
 * Hands out the landing point, the waypoint target and the camera of the island, and plays its
 * ready animation.
 */
namespace Quandrel.BargeBrawl;

using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.WaypointGuide;

/// <summary>The island of a level. Rafts notice its own collider, which reaches a little beyond the shore.</summary>
public sealed class HomeIsland : Component, IHomeIsland
{
    private const string ANIM_TRIGGER_READY = "Ready";
    private const float READY_SECONDS = 2;

    public required Transform _jumpPoint;
    public required WaypointGuideTarget _waypointGuideTarget;
    public required VirtualCamera _focusCamera;
    public required Animator _animator;

    public Transform JumpPoint => _jumpPoint;
    public IWaypointGuideTarget WaypointGuideTarget => _waypointGuideTarget;

    public IPushedCameraHandle ApplyFocusOnHomeCamera(ICameraController cameraController) => cameraController.PushCamera(_focusCamera);

    /// <summary>
    /// The trigger only starts the animation. The task ends after a fixed two seconds, whatever the
    /// length of the clip, and cancelling it stops the wait but does not take the trigger back.
    /// </summary>
    public async Task PlayReadyCollectAnimation(CancellationToken ct)
    {
        _animator.Trigger(ANIM_TRIGGER_READY);
        await Wait.Seconds(READY_SECONDS, ct);
    }
}
