namespace Quandrel.TitanDash.UI;

using Quandrel.Application.UI;
using Quandrel.Shared.MultiplyRewardsByAd;
using R3;

/// <summary>The screen after a titan's flight: what it was worth, and a wheel that multiplies it.</summary>
public sealed class TitanDashWinScreenUIHandle : UIHandle
{
    public interface ICallbacks
    {
        void WinScreenClaim();

        /// <summary>True when the video was watched and the rest is paid.</summary>
        Task<bool> MultipliedAdWatch(int multiplier);
    }

    public override string AddressableKey => "TitanDashWinScreenUiRoot";

    public override bool IsBlockingLowerUI => true;

    public required ReadOnlyReactiveProperty<bool> LevelStarted { get; init; }
    public required ReadOnlyReactiveProperty<bool> AdLoaded { get; init; }
    public required ReadOnlyReactiveProperty<bool> CloseAllUIs { get; init; }

    /// <summary>The game's own money.</summary>
    public required int CoinAmount { get; init; }
    public required int SoftCurrencyAmount { get; init; }
    public required int ExperienceAmount { get; init; }

    /// <summary>Tells whether the wheel may be offered.</summary>
    public required IExtraRewardsByAdsHandler ExtraRewardsByAdsHandler { get; init; }
    public required ICallbacks Callbacks { get; init; }
}
