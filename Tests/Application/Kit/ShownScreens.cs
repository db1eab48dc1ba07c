namespace Quandrel.Tests.Application.Kit;

using Quandrel.Application.UI;
using R3;

/// <summary>Instead of showing screens, writes down which ones are asked for. Each ends at once, unless the test says how long it stays.</summary>
public sealed class ShownScreens : IUIController
{
    public List<IUIHandle> Handles { get; } = [];

    public ReadOnlyReactiveProperty<bool> IsGameCovered { get; } = new ReactiveProperty<bool>(false);

    /// <summary>What the player does on a screen.</summary>
    public Func<IUIHandle, Task> Player { get; set; } = static _ => Task.CompletedTask;

    public async Task ShowUI<TUIHandle>(TUIHandle handle, CancellationToken ct) where TUIHandle : class, IUIHandle
    {
        Handles.Add(handle);
        foreach (var state in (UIState[])[UIState.Load, UIState.Show, UIState.Idle]) handle.SetState(state);
        try
        {
            await Player(handle);
            handle.SetState(UIState.Hide);
        }
        finally { handle.SetState(UIState.Done); }
    }
}
