namespace Quandrel.Runtime;

/// <summary>Something to click.</summary>
public sealed class Button : Control, IPointerClickHandler
{
    public Button() { }

    public Button(Action clicked) => Clicked += clicked;

    public event Action? Clicked;

    /// <summary>The one thing to do next on its screen: Enter presses it.</summary>
    public bool IsMain { get; init; }

    /// <summary>Ends with the first of some buttons that is clicked from now on.</summary>
    public static async Task<Button> NextClick(CancellationToken ct, params Button[] buttons)
    {
        var click = new TaskCompletionSource<Button>();
        using var cancellation = ct.UnsafeRegister(static (click, ct) => ((TaskCompletionSource<Button>)click!).TrySetCanceled(ct), click);
        var listeners = Array.ConvertAll(buttons, button => new Action(() => click.TrySetResult(button)));
        for (int i = 0; i < buttons.Length; i++) buttons[i].Clicked += listeners[i];
        try { return await click.Task; }
        finally
        {
            for (int i = 0; i < buttons.Length; i++) buttons[i].Clicked -= listeners[i];
        }
    }

    /// <summary>Runs the listeners as a click does, whether it is interactable or not: for keys that stand for the button.</summary>
    public void Click() => Clicked?.Invoke();

    public void OnPointerClick(PointerEvent e)
    {
        if (CanInteract) Click();
    }
}
