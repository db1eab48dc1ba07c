namespace Quandrel.Application.UI;

using R3;

/// <summary>What a feature creates to show one of its screens: inputs, callbacks, and the screen's state to follow.</summary>
public abstract class UIHandle : IUIHandle
{
    private readonly ReactiveProperty<UIState> _state = new(UIState.None);

    public Observable<UIState> State => _state;

    public abstract string AddressableKey { get; }

    public abstract bool IsBlockingLowerUI { get; }

    string IUIHandle.AddressableKey => AddressableKey;

    bool IUIHandle.IsBlockingLowerUI => IsBlockingLowerUI;

    UIState IUIHandle.State => _state.Value;

    void IUIHandle.SetState(UIState state) => _state.Value = state;
}
