namespace Quandrel.Shared.PressInput;

using Quandrel.Runtime;
using R3;

/// <summary>Covers the screen and writes down whether it is pressed.</summary>
public sealed class PressInputBehaviour : Component, IPointerDownHandler, IPointerEnterHandler, IPointerUpHandler
{
    public ReactiveProperty<PressStatus>? _pressStatus;

    public event Action<PressStatus>? OnChange;

    public void Initialize(ReactiveProperty<PressStatus> pressStatus) => _pressStatus = pressStatus;

    public void OnPointerDown(PointerEvent e)
    {
        if (_pressStatus?.Value != PressStatus.Down) Change(PressStatus.Down);
    }

    /// <summary>Who holds already when the round begins need not press again.</summary>
    public void OnPointerEnter(PointerEvent e)
    {
        if (e.TryTake(Object)) OnPointerDown(e);
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (_pressStatus?.Value == PressStatus.Down) Change(PressStatus.Up);
        else if (_pressStatus?.Value == PressStatus.Up) Change(PressStatus.Released);
    }

    /// <summary>A finger on an area that is switched off lifts unseen; the next press shall count again.</summary>
    protected override void OnDisabled()
    {
        if (_pressStatus?.Value == PressStatus.Down) Change(PressStatus.Up);
    }

    private void Change(PressStatus status)
    {
        if (_pressStatus is null) return;
        _pressStatus.Value = status;
        OnChange?.Invoke(status);
    }
}
