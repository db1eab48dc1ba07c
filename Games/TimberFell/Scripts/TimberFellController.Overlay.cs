namespace Quandrel.TimberFell;

using Quandrel.Runtime;
using Quandrel.TimberFell.UI;

// What lies over the level, and the boosts that are bought there.
public sealed partial class TimberFellController : OverlayUIHandle.ICallbacks
{
    private const string SPEED_SOURCE = "tf_movement_speed", STRENGTH_SOURCE = "tf_strength_boost";

    public void OnPremiumCurrencyConversionOfferClicked() => _premiumCurrencyConversionController.TryShowCurrentBadgeOfferPopup();

    public void OnMovementSpeedBoostClicked() => BuyBoost(SPEED_SOURCE, _powerUpController.ActivateSpeedUp).Forget();

    public void OnStrengthBoostClicked() => BuyBoost(STRENGTH_SOURCE, _powerUpController.ActivateStrengthUp).Forget();

    private void ShowOverlayUI() => _uiController.ShowUI(new OverlayUIHandle(
        _timeController, _saveStateController, _playerCharacterController.IsWoodLogStackFull,
        _powerUpController.IsStrengthUpActive, _powerUpController.IsSpeedUpActive, _premiumCurrencyConversionController.CurrentBadgeOffer,
        _powerUpController.SpeedUpDuration, _powerUpController.StrengthUpDuration, this), _cancellationToken).Forget();

    private async Task BuyBoost(string source, Action activate)
    {
        if (await _boostTokensController.TryUseTokens(1, [], source, _cancellationToken)) activate();
    }
}
