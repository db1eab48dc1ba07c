/*
 * Carries what the screen over the player's house shows, and the receiver of its button clicks.
 * GameHubUIController creates it, fills it with live properties and implements ICallbacks itself,
 * so the screen can follow changes and report clicks without knowing the controllers behind them.
 */
namespace Quandrel.GameHub.UI;

using Quandrel.Application.Experience;
using Quandrel.Application.UI;
using R3;

/// <summary>What the player owns, and the way to everything else, over his own house.</summary>
public sealed class GameHubUIHandle(
    ReadOnlyReactiveProperty<ExperienceStatus> playerExperienceStatus,
    ReadOnlyReactiveProperty<int> softCurrencyAmount,
    ReadOnlyReactiveProperty<int> premiumCurrencyAmount,
    ReadOnlyReactiveProperty<int> boostTokenAmount,
    ReadOnlyReactiveProperty<bool> hasNewCustomizations,
    ReadOnlyReactiveProperty<bool> isPlayerCharacterCustomizationAvailable,
    ReadOnlyReactiveProperty<bool> isShopOpen,
    GameHubUIHandle.ICallbacks callbacks) : UIHandle
{
    /// <summary>The buttons.</summary>
    public interface ICallbacks
    {
        /// <summary>
        /// The callbacks return nothing, so the screen can't wait for what a click opens.
        /// </summary>
        void OnPlayerLevelButtonClick();

        void OnPremiumCurrencyButtonClick();

        void OnSettingsButtonClick();

        void OnCharacterCustomizationButtonClick();

        void OnShopButtonClick();

        void OnBoostTokenButtonClick();
    }

    public override string AddressableKey => "GameHub/GameHubUI";

    public override bool IsBlockingLowerUI => false;

    public ReadOnlyReactiveProperty<ExperienceStatus> PlayerExperienceStatus { get; } = playerExperienceStatus;
    /// <summary>
    /// Three numbers of the same type follow each other here and in the constructor; the compiler
    /// does not notice if soft currency, premium currency and boost tokens are swapped at the call.
    /// </summary>
    public ReadOnlyReactiveProperty<int> SoftCurrencyAmount { get; } = softCurrencyAmount;
    public ReadOnlyReactiveProperty<int> PremiumCurrencyAmount { get; } = premiumCurrencyAmount;
    public ReadOnlyReactiveProperty<int> BoostTokenAmount { get; } = boostTokenAmount;
    public ReadOnlyReactiveProperty<bool> HasNewCustomizations { get; } = hasNewCustomizations;
    public ReadOnlyReactiveProperty<bool> IsPlayerCharacterCustomizationAvailable { get; } = isPlayerCharacterCustomizationAvailable;
    public ReadOnlyReactiveProperty<bool> IsShopOpen { get; } = isShopOpen;
    public ICallbacks Callbacks { get; } = callbacks;
}
