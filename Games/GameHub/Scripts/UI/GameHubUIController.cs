/*
 * Opens the screen over the player's house and answers its buttons by opening the matching popup,
 * shop or settings. OpenGameHubUI hands the screen live values from the controllers, and this
 * object as the receiver of clicks. The clicks start tasks that nobody awaits; these run on the
 * hub's cancellationToken, while the screen itself runs on the token given to OpenGameHubUI.
 */
namespace Quandrel.GameHub.UI;

using Quandrel.Application.BoostTokens;
using Quandrel.Application.Experience;
using Quandrel.Application.Hats;
using Quandrel.Application.PlayerInfoPopup;
using Quandrel.Application.PremiumCurrency;
using Quandrel.Application.Settings;
using Quandrel.Application.Shop;
using Quandrel.Application.SoftCurrency;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter.Customization;
using R3;

/// <summary>The screen over the own house, and what its buttons do.</summary>
/// <param name="cancellationToken">Ends with the hub, not with the house that is shown.</param>
public sealed class GameHubUIController(
    IUIController uiController,
    IExperienceController experienceController,
    ISoftCurrencyController softCurrencyController,
    IPremiumCurrencyController premiumCurrencyController,
    IBoostTokensController boostTokensController,
    IHatsController hatsController,
    IPlayerCharacterCustomizationController playerCharacterCustomizationController,
    IPlayerInfoPopupController playerInfoPopupController,
    IShopController shopController,
    ISettingsController settingsController,
    HubLevelUps levelUps,
    CancellationToken cancellationToken) : GameHubUIHandle.ICallbacks
{
    void GameHubUIHandle.ICallbacks.OnPlayerLevelButtonClick() => playerInfoPopupController.ShowUI(cancellationToken).Forget();

    void GameHubUIHandle.ICallbacks.OnPremiumCurrencyButtonClick() => shopController.ShowShop(cancellationToken).Forget();

    void GameHubUIHandle.ICallbacks.OnBoostTokenButtonClick() => shopController.ShowShop(cancellationToken).Forget();

    void GameHubUIHandle.ICallbacks.OnSettingsButtonClick() => settingsController.ShowSettingsUI(cancellationToken).Forget();

    /// <summary>
    /// HasNewHats is read at the moment of the click, not when the screen was opened.
    /// </summary>
    void GameHubUIHandle.ICallbacks.OnCharacterCustomizationButtonClick() =>
        playerCharacterCustomizationController.ShowPlayerCustomizationUI(hatsController.HasNewHats.CurrentValue, cancellationToken).Forget();

    void GameHubUIHandle.ICallbacks.OnShopButtonClick() => Shop(cancellationToken).Forget();

    public Task OpenGameHubUI(CancellationToken ct)
    {
        // The last two flags are created here as true and no other reference to them is kept, so
        // customization and shop stay available as long as the screen is open.
        var screen = new GameHubUIHandle(
            experienceController.ExperienceStatus, softCurrencyController.CurrentAmount, premiumCurrencyController.CurrentAmount,
            boostTokensController.TokensCount, hatsController.HasNewHats, new ReactiveProperty<bool>(true), new ReactiveProperty<bool>(true), this);
        // Not awaited, since the caller is to go on when the screen is up and not when it ends;
        // WaitUntilShown gives that moment.
        uiController.ShowUI(screen, ct).Forget();
        return screen.WaitUntilShown(ct);
    }

    /// <summary>What is bought may raise the level.</summary>
    private async Task Shop(CancellationToken ct)
    {
        await shopController.ShowShop(ct);
        // Reached only when ShowShop ends without an exception; otherwise no level-up is tried.
        await levelUps.TryLevelUp(ct);
    }
}
