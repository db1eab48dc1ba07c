namespace Quandrel.Runtime;

/// <summary>Something to click.</summary>
public sealed class Button : Control, IPointerClickHandler
{
    public Button() { }

    public Button(Action clicked) => Clicked += clicked;

    public event Action? Clicked;

    /// <summary>Runs the listeners as a click does, whether it is interactable or not: for keys that stand for the button.</summary>
    public void Click() => Clicked?.Invoke();

    public void OnPointerClick(PointerEvent e)
    {
        if (CanInteract) Click();
    }
}
