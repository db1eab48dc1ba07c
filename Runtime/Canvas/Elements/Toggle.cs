namespace Quandrel.Runtime;

/// <summary>A switch with two positions.</summary>
public sealed class Toggle : Control, IPointerClickHandler
{
    private bool isOn;

    /// <summary>Raised with the new position after each change.</summary>
    public event Action<bool>? Changed;

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value) return;
            isOn = value;
            Changed?.Invoke(value);
        }
    }

    /// <summary>Changes the position without telling anyone.</summary>
    public void SetSilently(bool on) => isOn = on;

    public void OnPointerClick(PointerEvent e)
    {
        if (CanInteract) IsOn = !IsOn;
    }
}
