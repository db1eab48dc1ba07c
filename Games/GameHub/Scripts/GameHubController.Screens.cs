/*
 * Opens the screen over the own house and answers its buttons. OpenGameHubUI passes this object to
 * the handle as its callbacks, and each click starts the matching controller without waiting for
 * it. Those tasks run under _cancellationToken, not under the token given to OpenGameHubUI.
 */
namespace Quandrel.GameHub;

using Quandrel.Application.UI;
using Quandrel.GameHub.UI;
using Quandrel.Runtime;
using R3;

/// <summary>The screen over the own house, and what its buttons do.</summary>
public sealed partial class GameHubController
{
    void GameHubUIHandle.ICallbacks.OnPlayerLevelButtonClick() => playerInfoPopupController.ShowUI(_cancellationToken).Forget();

    void GameHubUIHandle.ICallbacks.OnPremiumCurrencyButtonClick() => shopController.ShowShop(_cancellationToken).Forget();

    void GameHubUIHandle.ICallbacks.OnBoostTokenButtonClick() => shopController.ShowShop(_cancellationToken).Forget();

    void GameHubUIHandle.ICallbacks.OnSettingsButtonClick() => settingsController.ShowSettingsUI(_cancellationToken).Forget();

    void GameHubUIHandle.ICallbacks.OnCharacterCustomizationButtonClick() =>
        playerCharacterCustomizationController.ShowPlayerCustomizationUI(hatsController.HasNewHats.CurrentValue, _cancellationToken).Forget();

    void GameHubUIHandle.ICallbacks.OnShopButtonClick() => Shop(_cancellationToken).Forget();

    private Task OpenGameHubUI(CancellationToken ct)
    {
        // The handle gets the reactive values themselves, not their current numbers, so the screen
        // can follow later changes.
        var screen = new GameHubUIHandle(
            experienceController.ExperienceStatus, softCurrencyController.CurrentAmount, premiumCurrencyController.CurrentAmount,
            boostTokensController.TokensCount, hatsController.HasNewHats, new ReactiveProperty<bool>(true), new ReactiveProperty<bool>(true), this);
        // The task of ShowUI is let go; the caller waits only until the screen is shown.
        uiController.ShowUI(screen, ct).Forget();
        return screen.WaitUntilShown(ct);
    }

    /// <summary>What is bought may raise the level.</summary>
    private async Task Shop(CancellationToken ct)
    {
        // The level is checked only after the shop's task has ended.
        await shopController.ShowShop(ct);
        await TryLevelUp(ct);
    }
}
