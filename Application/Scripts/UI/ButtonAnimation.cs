/*
 * Scales its object down on press and back on release, and can play a short grow-and-settle
 * whenever it is enabled. All these tweens drive the same scale, and destruction kills them.
 */
namespace Quandrel.Application.UI;

using Quandrel.Runtime;

/// <summary>Lets a button shrink under the finger and bounce back.</summary>
public sealed class ButtonAnimation : Component, IPointerDownHandler, IPointerUpHandler
{
    private const float APPEAR_GROWTH = 0.1f, APPEAR_GROW_DURATION = 0.21f, APPEAR_SHRINK_DURATION = 0.1f;

    public float _pressEndValue = 0.97f;
    public float _pressDuration = 0.05f;
    public float _releaseEndValue = 1;
    public float _releaseDuration = 0.2f;
    public bool _playAppearAnimation;

    /// <summary>
    /// Without a Control on the object the pattern fails, so press and release do nothing.
    /// </summary>
    private bool IsInteractable => Get<Control>() is { CanInteract: true };

    public void OnPointerDown(PointerEvent e)
    {
        if (IsInteractable) Transform.TweenScale(_pressEndValue, _pressDuration).Ease(Ease.InSine);
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (IsInteractable) Transform.TweenScale(_releaseEndValue, _releaseDuration).Ease(Ease.OutBounce);
    }

    protected override void OnEnabled()
    {
        if (!_playAppearAnimation) return;
        // The scale found here is the one to settle on: from 1 it grows to 1.1 in 0.21 s, then
        // returns to 1 in 0.1 s.
        var scale = Transform.LocalScale;
        Tweens.Sequence()
            .Append(Transform.TweenScale(scale + new System.Numerics.Vector3(APPEAR_GROWTH), APPEAR_GROW_DURATION).Ease(Ease.InOutSine))
            .Append(Transform.TweenScale(scale, APPEAR_SHRINK_DURATION).Ease(Ease.OutQuad));
    }

    protected override void OnDestroyed() => Transform.KillTweens();
}
