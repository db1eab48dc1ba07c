namespace Quandrel.Application.UI;

using R3;

/// <summary>Shows every screen of the system.</summary>
public interface IUIController
{
    /// <summary>Whether one lies over all below it. Input goes on there: who asks the blocker alone takes the game for free.</summary>
    ReadOnlyReactiveProperty<bool> IsGameCovered { get; }

    /// <summary>Ends when the screen has closed and is gone.</summary>
    Task ShowUI<TUIHandle>(TUIHandle handle, CancellationToken ct) where TUIHandle : class, IUIHandle;
}
