namespace Quandrel.Application.UI;

/// <summary>A screen to be shown: which template, what it does to the screens beneath, how far it has got.</summary>
public interface IUIHandle
{
    string AddressableKey { get; }

    /// <summary>Whether input rests while the screen changes, and the screens beneath count as covered.</summary>
    bool IsBlockingLowerUI { get; }

    UIState State { get; }

    void SetState(UIState state);
}

/// <summary>The handle of a screen that ends with an answer.</summary>
public interface IUIHandleWithResult<in TUIResult> : IUIHandle
{
    void SetResult(TUIResult result);
}
