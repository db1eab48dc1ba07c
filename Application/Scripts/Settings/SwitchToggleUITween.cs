/*
 * Follows the toggle on the same object: each change swaps the off icon and sends the knob to the
 * other end. Setup subscribes and places the knob at once, and may run repeatedly, from OnCreated
 * and from the settings screen.
 */
namespace Quandrel.Application.Settings;

using Quandrel.Runtime;

/// <summary>Lets the knob of a switch glide between its two ends.</summary>
public sealed class SwitchToggleUITween : Component
{
    private const float Duration = 0.3f;

    public required RectTransform _handleRectTransform;
    public required RectTransform _offPosition;
    public required RectTransform _onPosition;
    public required SceneObject _offIcon;
    private Toggle? _toggle;

    /// <summary>Brings knob and icon to where the toggle stands, at once.</summary>
    public void Setup()
    {
        Listen(Object.Require<Toggle>());
        Move(_toggle!.IsOn);
        // Finishes the tween that Move has just started, so the knob doesn't glide when the screen
        // opens.
        _handleRectTransform.CompleteTweens();
    }

    protected override void OnCreated() => Setup();

    protected override void OnDestroyed() => Listen(null);

    private void Listen(Toggle? toggle)
    {
        // Dropping the former subscription first keeps Move attached only once, however often
        // Setup runs.
        if (_toggle != null) _toggle.Changed -= Move;
        _toggle = toggle;
        if (_toggle != null) _toggle.Changed += Move;
    }

    private void Move(bool isOn)
    {
        _offIcon.SetActive(!isOn);
        _handleRectTransform.KillTweens();
        _handleRectTransform.TweenAnchored((isOn ? _onPosition : _offPosition).AnchoredPosition, Duration).Ease(Ease.OutBack);
    }
}
