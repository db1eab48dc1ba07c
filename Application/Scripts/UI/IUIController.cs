namespace Quandrel.Application.UI;

/// <summary>Shows every screen of the system.</summary>
public interface IUIController
{
    /// <summary>Ends when the screen has closed and is gone.</summary>
    Task ShowUI<TUIHandle>(TUIHandle handle, CancellationToken ct) where TUIHandle : class, IUIHandle;
}
