namespace Quandrel.GameHub;

using Quandrel.Application.UI;
using Quandrel.GameHub.UI;
using Quandrel.Runtime;
using R3;

/// <summary>The screen over the own house, and what its buttons do.</summary>
public sealed partial class GameHubController
{
    void GameHubUIHandle.ICallbacks.OnPlayerLevelButtonClick() => _playerInfoPopupController.ShowUI(_cancellationToken).Forget();

    void GameHubUIHandle.ICallbacks.OnPremiumCurrencyButtonClick() => _shopController.ShowShop(_cancellationToken).Forget();

    void GameHubUIHandle.ICallbacks.OnBoostTokenButtonClick() => _shopController.ShowShop(_cancellationToken).Forget();

    void GameHubUIHandle.ICallbacks.OnSettingsButtonClick() => _settingsController.ShowSettingsUI(_cancellationToken).Forget();

    void GameHubUIHandle.ICallbacks.OnCharacterCustomizationButtonClick() =>
        _playerCharacterCustomizationController.ShowPlayerCustomizationUI(_hatsController.HasNewHats.CurrentValue, _cancellationToken).Forget();

    void GameHubUIHandle.ICallbacks.OnShopButtonClick() => Shop(_cancellationToken).Forget();

    private Task OpenGameHubUI(CancellationToken ct)
    {
        var screen = new GameHubUIHandle(
            _experienceController.ExperienceStatus, _softCurrencyController.CurrentAmount, _premiumCurrencyController.CurrentAmount,
            _boostTokensController.TokensCount, _hatsController.HasNewHats, new ReactiveProperty<bool>(true), new ReactiveProperty<bool>(true), this);
        _uiController.ShowUI(screen, ct).Forget();
        return screen.WaitUntilShown(ct);
    }

    /// <summary>What is bought may raise the level.</summary>
    private async Task Shop(CancellationToken ct)
    {
        await _shopController.ShowShop(ct);
        await TryLevelUp(ct);
    }
}
