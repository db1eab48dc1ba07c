namespace Quandrel.Home.MainButtons;

using Quandrel.Application.Experience;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using R3;

/// <summary>The display over the home.</summary>
public sealed class MainButtonsUIHandle(
    ReadOnlyReactiveProperty<bool> isPlayerCharacterCustomizationAvailable,
    ReadOnlyReactiveProperty<bool> hasNewCustomizations,
    Observable<bool> isPetSelectionAvailable,
    Observable<bool> hasNewPets,
    ReadOnlyReactiveProperty<bool> isShopOpen,
    Observable<bool> isBackToGameButtonAvailable,
    ReadOnlyReactiveProperty<int> softCurrencyAmount,
    ReadOnlyReactiveProperty<int> premiumCurrencyAmount,
    ReadOnlyReactiveProperty<ExperienceStatus> playerExperienceStatus,
    Observable<bool> isPlayingIntroTransition,
    Observable<bool> isMapOpen,
    IReadOnlyReactiveCollection<ExperienceAdditionStep> experienceAdditionSteps,
    MainButtonsUIHandle.ICallbacks callbacks) : UIHandle
{
    public override string AddressableKey => "MainButtonsUI";

    public override bool IsBlockingLowerUI => false;

    public ReadOnlyReactiveProperty<bool> IsPlayerCharacterCustomizationAvailable { get; } = isPlayerCharacterCustomizationAvailable;
    public ReadOnlyReactiveProperty<bool> HasNewCustomizations { get; } = hasNewCustomizations;
    public Observable<bool> IsPetSelectionAvailable { get; } = isPetSelectionAvailable;
    public Observable<bool> HasNewPets { get; } = hasNewPets;
    public ReadOnlyReactiveProperty<bool> IsShopOpen { get; } = isShopOpen;
    public Observable<bool> IsBackToGameButtonAvailable { get; } = isBackToGameButtonAvailable;
    public ReadOnlyReactiveProperty<int> SoftCurrencyAmount { get; } = softCurrencyAmount;
    public ReadOnlyReactiveProperty<int> PremiumCurrencyAmount { get; } = premiumCurrencyAmount;
    public ReadOnlyReactiveProperty<ExperienceStatus> PlayerExperienceStatus { get; } = playerExperienceStatus;
    public Observable<bool> IsPlayingIntroTransition { get; } = isPlayingIntroTransition;
    public Observable<bool> IsMapOpen { get; } = isMapOpen;

    /// <summary>What the experience bar is still to show; it takes out each step that it has shown.</summary>
    public IReadOnlyReactiveCollection<ExperienceAdditionStep> ExperienceAdditionSteps { get; } = experienceAdditionSteps;
    public ICallbacks Callbacks { get; } = callbacks;

    /// <summary>Whether the garden gate stands open, the way to all games and places.</summary>
    public Observable<bool> IsGateAvailable { get; init; } = Observable.Return(false);

    /// <summary>Whether every game would send him back here, to buy land.</summary>
    public Func<bool> IsWantedAtHome { get; init; } = static () => false;

    /// <summary>Also reached in the shop, which lies over the display.</summary>
    public Observable<int> CelebratedLevel { get; init; } = Observable.Return(0);

    /// <summary>What the player does with the display.</summary>
    public interface ICallbacks
    {
        void OnCharacterCustomizationButtonClick();

        void OnPetSelectionButtonClick();

        void OnBackToGameButtonClick();

        void OnPlayerInfoPopupButtonClick();

        void OnShopButtonClick();

        void OnExperienceStepDisplayed(ExperienceAdditionStep step);

        void OnSettingsButtonClick();

        void OnGateButtonClick();
    }
}
