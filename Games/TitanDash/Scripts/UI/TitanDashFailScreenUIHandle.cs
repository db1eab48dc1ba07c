namespace Quandrel.TitanDash.UI;

using Quandrel.Application.UI;
using R3;
using static TitanDashStatic;

/// <summary>The screen after a death: back to life, or once more from the start.</summary>
public sealed class TitanDashFailScreenUIHandle(
    ReadOnlyReactiveProperty<bool> adLoaded, ReadOnlyReactiveProperty<bool> levelStarted, ReadOnlyReactiveProperty<bool> closeAllUIs,
    DeathSource deathSource, TitanDashFailScreenUIHandle.ICallbacks callbacks) : UIHandle
{
    public interface ICallbacks
    {
        void FailScreenContinueClick();

        /// <summary>Nobody has chosen in time.</summary>
        void FailScreenAutomaticContinue();

        /// <summary>True when the video was watched; the runner stands again by then.</summary>
        Task<bool> ReviveAdWatch();
    }

    public override string AddressableKey => "TitanDashFailScreenUiRoot";

    public override bool IsBlockingLowerUI => true;

    public ReadOnlyReactiveProperty<bool> AdLoaded { get; } = adLoaded;
    public ReadOnlyReactiveProperty<bool> LevelStarted { get; } = levelStarted;
    public ReadOnlyReactiveProperty<bool> CloseAllUIs { get; } = closeAllUIs;
    public DeathSource DeathSource { get; } = deathSource;
    public ICallbacks Callbacks { get; } = callbacks;
}
