/*
 * Opens the overlay of a level and answers what is tapped on it. ShowOverlayUI gives the overlay
 * the live streams of the other controllers, and this object as its callbacks. A tap on a boost
 * comes back here, is paid with a token and only then starts the boost; the overlay learns of it
 * through the streams, not from this class.
 */
namespace Quandrel.TimberFell.UI;

using Quandrel.Application.BoostTokens;
using Quandrel.Application.SaveState;
using Quandrel.Application.Time;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.TimberFell.PlayerCharacter;
using Quandrel.TimberFell.PowerUp;
using Quandrel.TimberFell.PremiumCurrencyConversion;

/// <summary>What lies over the level, and the boosts that are bought there.</summary>
public sealed class OverlayUIController(
    IUIController uiController,
    ITimeController timeController,
    ISaveStateController saveStateController,
    IPlayerCharacterController playerCharacterController,
    IPowerUpController powerUpController,
    IPremiumCurrencyConversionController premiumCurrencyConversionController,
    IBoostTokensController boostTokensController,
    CancellationToken cancellationToken) : OverlayUIHandle.ICallbacks
{
    private const string SPEED_SOURCE = "tf_movement_speed", STRENGTH_SOURCE = "tf_strength_boost";

    public void OnPremiumCurrencyConversionOfferClicked() => premiumCurrencyConversionController.TryShowCurrentBadgeOfferPopup();

    public void OnMovementSpeedBoostClicked() => BuyBoost(SPEED_SOURCE, powerUpController.ActivateSpeedUp).Forget();

    public void OnStrengthBoostClicked() => BuyBoost(STRENGTH_SOURCE, powerUpController.ActivateStrengthUp).Forget();

    public void ShowOverlayUI() => uiController.ShowUI(new OverlayUIHandle(
        timeController, saveStateController, playerCharacterController.IsWoodLogStackFull,
        powerUpController.IsStrengthUpActive, powerUpController.IsSpeedUpActive, premiumCurrencyConversionController.CurrentBadgeOffer,
        powerUpController.SpeedUpDuration, powerUpController.StrengthUpDuration, this), cancellationToken).Forget();

    /// <summary>
    /// The boost comes as a delegate so that it starts only after the one token has been used.
    /// False leaves everything as it was, and a cancellation that throws out of the await never
    /// reaches activate either.
    /// </summary>
    private async Task BuyBoost(string source, Action activate)
    {
        if (await boostTokensController.TryUseTokens(1, [], source, cancellationToken)) activate();
    }
}
