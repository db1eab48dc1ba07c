/*
 * Shows a message over a world point while the player stands in the trigger and the time lasts.
 * The trigger callbacks call Show and Hide, while OnUpdate places the box, counts down and starts
 * FadeOff. All three go through Change, which replaces the running tween, so only one drives alpha
 * and scale. _isShown stays true until a closing tween has ended, so the box follows its point
 * while it shrinks.
 */
namespace Quandrel.GameHub.GameRoom;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A message that pops up over a place when the player steps up to it, and fades after a while.</summary>
public sealed class GameRoomTooltipMessageBehavior : Component, ITriggerEnter, ITriggerExit
{
    private const string PLAYER_TAG = "Player";
    private const float TimeToArm = 1, TimeToChange = .3f, TimeToFade = 1;

    public required RectTransform _rectTransform;
    public required CanvasGroup _messageGroup;
    public required Transform _worldPoint;
    public float _showDuration = 3;
    public bool _showOnTriggerReentry = true;

    private Sequence? _currentTween;
    private bool _isShown, _active, _isFading;
    private float _showDurationTimer, _time;

    public void Show()
    {
        (_isShown, _isFading, _showDurationTimer) = (true, false, _showDuration);
        Change(1, 1, TimeToChange);
    }

    public void Hide() => Change(0, 0, TimeToChange).Call(() => _isShown = false);

    public void FadeOff()
    {
        _isFading = true;
        Change(0, 1, TimeToFade).Call(() => _isShown = false);
    }

    public void UpdateCanvasPosition(Vector3 worldPosition) => _rectTransform.PlaceOver(worldPosition);

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        // With re-entry off the time left decides: a visit of half a second leaves about 2.2 of 3
        // seconds, as the closing tween counts too, and the message comes again; at 1 or less it
        // stays away.
        if (other.Object.Tag == PLAYER_TAG && _active && (_showOnTriggerReentry || _showDurationTimer > 1)) Show();
    }

    void ITriggerExit.OnTriggerExit(Collider other)
    {
        if (other.Object.Tag == PLAYER_TAG && _isShown) Hide();
    }

    protected override void OnCreated()
    {
        _showDurationTimer = _showDuration;
        _messageGroup.Alpha = 0;
        _messageGroup.Transform.LocalScale = Vector3.Zero;
    }

    protected override void OnUpdate()
    {
        if (!_active) _active = (_time += Clock.Delta) >= TimeToArm;
        if (!_isShown) return;
        UpdateCanvasPosition(_worldPoint.Position);
        float half = _rectTransform.Width / 2 * GameView.ScaleFactor;
        // Clamped after placing, as PlaceOver sets the position anew each frame. A box 400 wide at
        // scale 1.5 has a half of 300, so in a view of 1920 X stays within 300 to 1620. The box
        // must not be wider than the view, since Math.Clamp throws when min exceeds max.
        _rectTransform.Position = _rectTransform.Position with { X = Math.Clamp(_rectTransform.Position.X, half, GameView.Width - half) };
        _showDurationTimer -= Clock.Delta;
        if (_showDurationTimer <= 0 && !_isFading) FadeOff();
    }

    protected override void OnDestroyed() => _currentTween?.Kill();

    private Sequence Change(float alpha, float scale, float seconds)
    {
        _currentTween?.Kill();
        return _currentTween = Tweens.Sequence().Append(_messageGroup.TweenFade(alpha, seconds))
            .Join(_messageGroup.Transform.TweenScale(scale, seconds));
    }
}
