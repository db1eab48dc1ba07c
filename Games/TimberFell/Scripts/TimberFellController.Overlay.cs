/*
 * Opens the overlay and answers its buttons: the controller passes itself as the callbacks, so
 * clicks come back to the methods here. Both boosts go through BuyBoost and differ only in source
 * and effect.
 */
namespace Quandrel.TimberFell;

using Quandrel.Runtime;
using Quandrel.TimberFell.UI;

// What lies over the level, and the boosts that are bought there.
public sealed partial class TimberFellController : OverlayUIHandle.ICallbacks
{
    private const string SPEED_SOURCE = "tf_movement_speed", STRENGTH_SOURCE = "tf_strength_boost";

    public void OnPremiumCurrencyConversionOfferClicked() => premiumCurrencyConversionController.TryShowCurrentBadgeOfferPopup();

    public void OnMovementSpeedBoostClicked() => BuyBoost(SPEED_SOURCE, powerUpController.ActivateSpeedUp).Forget();

    public void OnStrengthBoostClicked() => BuyBoost(STRENGTH_SOURCE, powerUpController.ActivateStrengthUp).Forget();

    /// <summary>
    /// Not awaited, because the overlay stays up while levels are played.
    /// </summary>
    private void ShowOverlayUI() => uiController.ShowUI(new OverlayUIHandle(
        timeController, saveStateController, playerCharacterController.IsWoodLogStackFull,
        powerUpController.IsStrengthUpActive, powerUpController.IsSpeedUpActive, premiumCurrencyConversionController.CurrentBadgeOffer,
        powerUpController.SpeedUpDuration, powerUpController.StrengthUpDuration, this), cancellationToken).Forget();

    /// <summary>
    /// The boost starts only after a token has been used; when TryUseTokens gives false, nothing is
    /// activated.
    /// </summary>
    private async Task BuyBoost(string source, Action activate)
    {
        if (await boostTokensController.TryUseTokens(1, [], source, cancellationToken)) activate();
    }
}
