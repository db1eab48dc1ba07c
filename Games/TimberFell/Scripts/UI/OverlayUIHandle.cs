/*
 * Carries what the overlay needs from the controller that opens it to the root that draws it.
 * Boosts, stack and offer are passed as streams, so one handle serves for as long as the overlay
 * is up. Taps go the other way, through the nested callbacks. It holds no logic of its own.
 */
namespace Quandrel.TimberFell.UI;

using Quandrel.Application.SaveState;
using Quandrel.Application.Time;
using Quandrel.Application.UI;
using Quandrel.TimberFell.PremiumCurrencyConversion;
using Quandrel.Utils;
using R3;

/// <summary>What lies over the wood all the time: the two boosts, the offer, and word of a full stack.</summary>
public sealed class OverlayUIHandle(
    ITimeController timeController,
    ISaveStateController saveStateController,
    Observable<bool> isWoodLogStackFull,
    Observable<bool> isStrengthUpActive,
    Observable<bool> isSpeedUpActive,
    ReadOnlyReactiveProperty<Option<IPremiumCurrencyToCoinsConversionOffer>> currentPremiumCurrencyOffer,
    ReadOnlyReactiveProperty<Option<TimeSpan>> speedDuration,
    ReadOnlyReactiveProperty<Option<TimeSpan>> strengthDuration,
    OverlayUIHandle.ICallbacks callbacks) : UIHandle
{
    public override string AddressableKey => "TimberFell/OverlayUI";

    /// <summary>
    /// The overlay stays until its token is cancelled, so it must not shut off what lies beneath
    /// it.
    /// </summary>
    public override bool IsBlockingLowerUI => false;

    public ITimeController TimeController { get; } = timeController;

    /// <summary>Knows when the boosts end.</summary>
    public ISaveStateController SaveStateController { get; } = saveStateController;

    /// <summary>
    /// The whole length of a boost, not what is left of it; the dial divides the remaining time by
    /// it. None is allowed and shows a full dial as long as time is left.
    /// </summary>
    public ReadOnlyReactiveProperty<Option<TimeSpan>> SpeedDuration { get; } = speedDuration;
    public ReadOnlyReactiveProperty<Option<TimeSpan>> StrengthDuration { get; } = strengthDuration;
    public Observable<bool> IsWoodLogStackFull { get; } = isWoodLogStackFull;
    public Observable<bool> IsStrengthUpActive { get; } = isStrengthUpActive;
    public Observable<bool> IsSpeedUpActive { get; } = isSpeedUpActive;
    public ReadOnlyReactiveProperty<Option<IPremiumCurrencyToCoinsConversionOffer>> CurrentPremiumCurrencyOffer { get; } =
        currentPremiumCurrencyOffer;
    public ICallbacks Callbacks { get; } = callbacks;

    /// <summary>What the player taps on it.</summary>
    public interface ICallbacks
    {
        void OnPremiumCurrencyConversionOfferClicked();

        void OnMovementSpeedBoostClicked();

        void OnStrengthBoostClicked();
    }
}
