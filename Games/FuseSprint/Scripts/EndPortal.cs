/*
 * Fires the portal's animator trigger and has the given controller apply the portal's own camera,
 * both in one call that does not wait for the animation.
 */
namespace Quandrel.FuseSprint;

using Quandrel.Runtime;
using Quandrel.Shared.Camera;

/// <summary>The way home at the end of a level.</summary>
public sealed class EndPortal : Component
{
    private const string ANIM_TRIGGER_PORTAL = "Portal";

    public required Animator _animator;
    public required VirtualCamera _virtualCamera;

    public void PlayGoToHomeAnimation(ICameraController cameraController)
    {
        _animator.Trigger(ANIM_TRIGGER_PORTAL);
        cameraController.ApplyCamera(_virtualCamera);
    }
}
