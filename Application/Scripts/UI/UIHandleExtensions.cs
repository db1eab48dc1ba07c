namespace Quandrel.Application.UI;

using R3;

/// <summary>
/// Waits for a phase of a screen that somebody else awaits. Each also ends when the screen is done, so that a template that
/// could not be loaded keeps nobody waiting.
/// </summary>
public static class UIHandleExtensions
{
    public static Task WaitUntilLoaded(this UIHandle handle, CancellationToken ct) => WaitFor(handle, UIState.Show, ct);

    public static Task WaitUntilShown(this UIHandle handle, CancellationToken ct) => WaitFor(handle, UIState.Idle, ct);

    public static Task WaitUntilHide(this UIHandle handle, CancellationToken ct) => WaitFor(handle, UIState.Hide, ct);

    public static Task WaitUntilHidden(this UIHandle handle, CancellationToken ct) => WaitFor(handle, UIState.Done, ct);

    private static Task WaitFor(UIHandle handle, UIState target, CancellationToken ct) =>
        handle.State.FirstAsync(state => state == target || state == UIState.Done, ct);
}
