namespace Quandrel.Shared.PressInput;

using Quandrel.Runtime;
using R3;

/// <summary>
/// Covers the screen and writes down whether it is pressed. Space, Enter and the down arrow are one more finger: whatever stops the
/// others stops them as well.
/// </summary>
public sealed class PressInputBehaviour : Component, IPointerDownHandler, IPointerEnterHandler, IPointerUpHandler
{
    public ReactiveProperty<PressStatus>? _pressStatus;

    private bool _isKeyHeld;

    public event Action<PressStatus>? OnChange;

    public void Initialize(ReactiveProperty<PressStatus> pressStatus) => _pressStatus = pressStatus;

    public void OnPointerDown(PointerEvent e) => Press();

    /// <summary>Who holds already when the round begins need not press again.</summary>
    public void OnPointerEnter(PointerEvent e)
    {
        if (e.TryTake(Object)) Press();
    }

    public void OnPointerUp(PointerEvent e) => Lift();

    protected override void OnUpdate()
    {
        bool isHeld = Input.IsHeld(Key.Space) || Input.IsHeld(Key.Enter) || Input.IsHeld(Key.Down);
        if (isHeld == _isKeyHeld || isHeld && !Input.Reaches(Object, ((RectTransform)Transform).ScreenRect.Centre)) return;
        _isKeyHeld = isHeld;
        if (isHeld) Press();
        else Lift();
    }

    /// <summary>A finger on an area that is switched off lifts unseen; the next press shall count again.</summary>
    protected override void OnDisabled()
    {
        _isKeyHeld = false;
        if (_pressStatus?.Value == PressStatus.Down) Change(PressStatus.Up);
    }

    private void Press()
    {
        if (_pressStatus?.Value != PressStatus.Down) Change(PressStatus.Down);
    }

    private void Lift()
    {
        if (_pressStatus?.Value == PressStatus.Down) Change(PressStatus.Up);
        else if (_pressStatus?.Value == PressStatus.Up) Change(PressStatus.Released);
    }

    private void Change(PressStatus status)
    {
        if (_pressStatus is null) return;
        _pressStatus.Value = status;
        OnChange?.Invoke(status);
    }
}
