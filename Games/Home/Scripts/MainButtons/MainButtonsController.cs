/*
 * Shows the display over the home and answers its buttons by starting the matching controller.
 * ShowUI works out which buttons are available, builds a handle with this object as its callbacks,
 * and returns the handle's state. For gained experience, ShowExperienceDispatchSteps puts steps
 * into a shared collection, and the display takes them out through OnExperienceStepDisplayed.
 * Closing the shop leads into a loop that grants pending levels one after another. The injected
 * cancellation token bounds the work that the buttons start.
 */
namespace Quandrel.Home.MainButtons;

using Quandrel.Application.Experience;
using Quandrel.Application.GameFlow;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.Hats;
using Quandrel.Application.PlayerInfoPopup;
using Quandrel.Application.PremiumCurrency;
using Quandrel.Application.SaveState;
using Quandrel.Application.Settings;
using Quandrel.Application.Shop;
using Quandrel.Application.SoftCurrency;
using Quandrel.Application.UI;
using Quandrel.Home.Grid;
using Quandrel.Home.Pets;
using Quandrel.Home.PortalItems;
using Quandrel.Home.SaveState;
using Quandrel.Runtime;
using Quandrel.Shared.LevelUpRewards;
using Quandrel.Shared.PlayerCharacter.Customization;
using Quandrel.Utils;
using R3;

/// <summary>Opens everything that the buttons over the home stand for, and lets the experience bar show what was gained.</summary>
public sealed class MainButtonsController(
    IUIController uiController,
    IPlayerCharacterCustomizationController playerCharacterCustomizationController,
    IPetSelectionController petSelectionController,
    ISoftCurrencyController softCurrencyController,
    IPremiumCurrencyController premiumCurrencyController,
    IHatsController hatsController,
    ISettingsController settingsController,
    Quandrel.Application.Pets.IPetsController applicationPetsController,
    IGridController gridController,
    IShopController shopController,
    ILevelUpRewardsController levelUpRewardsController,
    ISaveStateController saveStateController,
    IExperienceController experienceController,
    ITransitionController transitionController,
    IPortalItemsController portalItemsController,
    IPlayerInfoPopupController playerInfoController,
    IHomeController homeController,
    IGameFlowController gameFlowController,
    CancellationToken cancellationToken) : IMainButtonsController, MainButtonsUIHandle.ICallbacks, IInitializable, IDisposable
{
    private const int SectionsBeforeShop = 2;
    private const float PauseBetweenLevels = 0.3f;

    private readonly ReactiveProperty<bool> _isPlayerCharacterCustomizationAvailable = new(true);
    private readonly ReactiveProperty<bool> _isPetSelectionAvailable = new(true);
    private readonly ReactiveProperty<bool> _isBackToGameButtonAvailable = new(false);
    private readonly ReactiveProperty<bool> _isStorePageButtonAvailable = new(false);
    /// <summary>
    /// Shared with the display: ShowExperienceDispatchSteps adds a step, and its removal means that
    /// it has been shown.
    /// </summary>
    private readonly ReactiveCollection<ExperienceAdditionStep> _experienceAdditionSteps = [];
    private Option<IDisposable> _petCountChangedHandle;

    /// <summary>
    /// Follows changes in the number of pets; ShowUI works the value out anew each time it is
    /// called.
    /// </summary>
    public void Initialize() =>
        _petCountChangedHandle = new(applicationPetsController.Pets.ObserveCountChanged().Subscribe(UpdatePetSelectionAvailable));

    public Observable<UIState> ShowUI()
    {
        // Two built platforms are not enough, three are. Read when the display is shown, so a
        // platform built later counts at the next ShowUI.
        bool isGrown = saveStateController.GetHomeSaveState().GetPlatformsBuiltCount() > SectionsBeforeShop;
        UpdatePetSelectionAvailable(applicationPetsController.Pets.Count);
        _isStorePageButtonAvailable.Value = _isBackToGameButtonAvailable.Value = isGrown;
        // The order of arguments matters, as many share a type. The handle's IsShopOpen is fed
        // from _isStorePageButtonAvailable.
        var handle = new MainButtonsUIHandle(
            _isPlayerCharacterCustomizationAvailable, hatsController.HasNewHats, _isPetSelectionAvailable, applicationPetsController.HasNewPets,
            _isStorePageButtonAvailable, _isBackToGameButtonAvailable.WhenNotLatest(gridController.IsInBuilderMode),
            softCurrencyController.CurrentAmount, premiumCurrencyController.CurrentAmount, experienceController.ExperienceStatus,
            transitionController.IsPlayingIntroTransition, transitionController.IsMapOpen, _experienceAdditionSteps, this)
        {
            IsGateAvailable = gridController.IsInBuilderMode.Select(static isBuilding => !isBuilding),
            CelebratedLevel = experienceController.DisplayedLevel, IsWantedAtHome = () => gameFlowController.ShouldReturnHome,
        };
        // Not awaited, so the caller gets the state at once and can follow the display through it.
        uiController.ShowUI(handle, cancellationToken).Forget();
        return handle.State;
    }

    public async Task ShowExperienceDispatchSteps(IEnumerable<ExperienceAdditionStep> steps, CancellationToken ct)
    {
        // Drops what an earlier run left, so the bar doesn't show old steps among the new ones.
        _experienceAdditionSteps.Clear();
        foreach (var step in steps)
        {
            _experienceAdditionSteps.Add(step);
            // Hands out one step at a time: the next is added after OnExperienceStepDisplayed has
            // removed this one. If the display doesn't report it, the wait lasts until ct is
            // cancelled.
            await Wait.Until(() => !_experienceAdditionSteps.Contains(step), ct);
        }

        if (_experienceAdditionSteps.Count > 0) await Wait.Until(() => _experienceAdditionSteps.Count == 0, ct);
    }

    public void Dispose()
    {
        // The option is empty if Initialize hasn't run, and the loop then does nothing.
        foreach (var handle in _petCountChangedHandle) handle.Dispose();
    }

    // ---- buttons ---------------------------------------------------------------------------------------------------

    void MainButtonsUIHandle.ICallbacks.OnCharacterCustomizationButtonClick() =>
        playerCharacterCustomizationController.ShowPlayerCustomizationUI(hatsController.HasNewHats.CurrentValue, cancellationToken).Forget();

    void MainButtonsUIHandle.ICallbacks.OnPetSelectionButtonClick() => petSelectionController.ShowPetSelectionUI(cancellationToken).Forget();

    void MainButtonsUIHandle.ICallbacks.OnBackToGameButtonClick() => portalItemsController.ShowPortalItemsUI(cancellationToken).Forget();

    void MainButtonsUIHandle.ICallbacks.OnPlayerInfoPopupButtonClick() => playerInfoController.ShowUI(cancellationToken).Forget();

    void MainButtonsUIHandle.ICallbacks.OnShopButtonClick() => ShowShopAsync(cancellationToken).Forget();

    /// <summary>
    /// This removal is what ShowExperienceDispatchSteps waits for; without it the next step would
    /// not come.
    /// </summary>
    void MainButtonsUIHandle.ICallbacks.OnExperienceStepDisplayed(ExperienceAdditionStep step) => _experienceAdditionSteps.Remove(step);

    void MainButtonsUIHandle.ICallbacks.OnSettingsButtonClick() => settingsController.ShowSettingsUI(cancellationToken).Forget();

    /// <summary>
    /// Leaves the home for the game selection, unlike the other buttons, which open something over
    /// it.
    /// </summary>
    void MainButtonsUIHandle.ICallbacks.OnGateButtonClick() => homeController.ExitToGame(CommonGameIds.GAME_SELECTION);

    /// <summary>
    /// Needs both at least one pet and pets being unlocked; a count of 0 is enough to make the
    /// button unavailable.
    /// </summary>
    private void UpdatePetSelectionAvailable(int count) => _isPetSelectionAvailable.Value = count >= 1 && applicationPetsController.ArePetsUnlocked;

    /// <summary>What the shop gives may reach the next level.</summary>
    private async Task ShowShopAsync(CancellationToken ct)
    {
        await shopController.ShowShop(ct);
        // One purchase may reach several levels, so each gets its own chests, rewards and screen
        // before the next is checked.
        while (experienceController.HasPendingLevel)
        {
            // Prepared for the level after the saved one, before that level is taken. If preparing
            // fails or is cancelled, the level is still pending and its rewards aren't lost.
            var chests = await levelUpRewardsController.PrepareLevelUp(experienceController.SavedLevel + 1, ct);
            if (!experienceController.LevelUp())
            {
                // Nobody will receive these chests, so they are released here. The return also
                // matters: with the level still pending, the loop would prepare and fail again.
                foreach (var chest in chests.ExtractValues()) chest.Dispose();
                Log.Error("Has pending level and level up were out of sync");
                return;
            }

            // Read again after LevelUp, so rewards and screen go by the level that was really
            // saved.
            int level = experienceController.SavedLevel;
            // Given before the screen is shown, so cancelling the screen doesn't cost the player
            // his rewards.
            levelUpRewardsController.ProvideLevelRewards(level, chests);
            await levelUpRewardsController.ShowUI(level, chests, ct);
            await Wait.Seconds(PauseBetweenLevels, ct);
        }
    }
}
