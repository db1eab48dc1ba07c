/*
 * Keeps the state of the bar in reactive properties and opens one UI handle that reads them.
 * ShowMilestoneBar refreshes the state and opens the bar on the first call; later calls only make
 * it visible again. After that the small setters change a property and the bar follows by itself.
 * What the bar has to report comes back through ICallbacks, which this class implements.
 * Notifications are copied from other controllers, so UpdateNotifications has to run again when
 * those have changed.
 */
namespace Quandrel.Shared.MilestoneBar;

using Quandrel.Application.BoostTokens;
using Quandrel.Application.ChestUnlockSlots;
using Quandrel.Application.Experience;
using Quandrel.Application.GameFlow;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.GameUnlocking;
using Quandrel.Application.Highlight;
using Quandrel.Application.PremiumCurrency;
using Quandrel.Application.ReturnHome.Analytics;
using Quandrel.Application.SaveState;
using Quandrel.Application.Settings;
using Quandrel.Application.Shop;
using Quandrel.Application.SoftCurrency;
using Quandrel.Application.Sounds;
using Quandrel.Application.TweenedIcons;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using Quandrel.Shared.MilestoneBar.GameTasks;
using Quandrel.Utils;
using R3;

/// <summary>Holds everything that the bar of a game shows. Its other files: the way home, experience and milestones, and what is tapped.</summary>
public sealed partial class MilestoneBarController(
    IBoostTokensController boostTokensController,
    IChestUnlockSlotsController chestUnlockSlotsController,
    IExperienceController experienceController,
    IGameFlowController gameFlowController,
    IGameInfoProvider gameInfoProvider,
    IGameUnlockingController gameUnlockingController,
    IHighlightController highlightController,
    IMilestoneBarAnalyticsController milestoneBarAnalyticsController,
    IPremiumCurrencyController premiumCurrencyController,
    ISaveStateController saveStateController,
    ISettingsController settingsController,
    ISoftCurrencyController softCurrencyController,
    ISoundsController soundsController,
    ITweenedIconsController tweenedIconsController,
    IUIBlockerController uiBlockerController,
    IUIController uiController,
    IShopController shopController,
    GameId gameId,
    CancellationToken cancellationToken) : IMilestoneBarController, MilestoneBarUIHandle.ICallbacks
{
    /// <summary>
    /// Hiding only turns this off; the handle stays open, and the bar fades and stops taking
    /// touches.
    /// </summary>
    private readonly ReactiveProperty<bool> _isVisible = new(false);
    private readonly ReactiveProperty<Option<GameTask>> _milestoneBarProgress = new();
    private readonly ReactiveProperty<bool> _isShowingReturnHome = new(true);
    private readonly ReactiveProperty<bool> _isShowingProgressBar = new(true);
    private readonly ReactiveProperty<bool> _areHapticsOn = new(true);
    private readonly ReactiveProperty<bool> _areSoundsOn = new(true);
    private readonly ReactiveProperty<bool> _shouldShowChestNotification = new(false);
    private readonly ReactiveProperty<bool> _shouldShowUnlockNotification = new(false);
    private readonly ReactiveProperty<bool> _shouldShowPendingLevelNotification = new(false);
    /// <summary>
    /// Mirrors ShouldReturnHome at each UpdateNotifications, and is also set directly when the
    /// player is forced home.
    /// </summary>
    private readonly ReactiveProperty<bool> _isLeadingHome = new(false);
    /// <summary>
    /// Filled only while the player is being forced home; the bar shows its card as long as a value
    /// is here.
    /// </summary>
    private readonly ReactiveProperty<Option<HomeCall>> _callHome = new();
    /// <summary>
    /// Stays empty for a game that names no level, and TryUnlockGameThroughMilestoneReached then
    /// leaves it empty.
    /// </summary>
    private readonly ReactiveProperty<Option<int>> _levelOfGame = new();
    private readonly ReactiveProperty<bool> _shouldShowSoftCurrency = new(false);
    private readonly ReactiveProperty<bool> _shouldShowPremiumCurrency = new(false);
    /// <summary>
    /// Serves as a queue and as a signal: adding a step starts its animation, and its removal says
    /// that it has been shown.
    /// </summary>
    private readonly ReactiveCollection<ExperienceAdditionStep> _experienceAdditionSteps = [];
    /// <summary>
    /// A positive number makes the bar start a flight of coins; zero means that none is awaited.
    /// </summary>
    private readonly ReactiveProperty<int> _softCurrencyToCome = new(0);
    /// <summary>
    /// The bar registers its targets under these two keys. The public properties hand out the same
    /// keys, so that icons can be sent to the bar without knowing its UI.
    /// </summary>
    private readonly TweenedIconsTargetKey _gameCurrencyTargetKey = new();
    private readonly TweenedIconsTargetKey _boostTokensTargetKey = new();
    /// <summary>
    /// Once filled, it keeps ShowMilestoneBar from opening a second bar.
    /// </summary>
    private Option<UIHandle> _uiHandle;

    public TweenedIconsTargetKey GameCurrencyTargetKey => _gameCurrencyTargetKey;

    public TweenedIconsTargetKey BoostTokensTargetKey => _boostTokensTargetKey;

    /// <summary>
    /// Tells the state of the switch alone; it can be true while the whole bar is hidden.
    /// </summary>
    public bool IsPremiumCurrencyShown => _shouldShowPremiumCurrency.Value;

    /// <summary>
    /// An empty level or task leaves the earlier value in place; ResetTask is what clears a task.
    /// The game currency counts only on the call that opens the bar, for the handle keeps what it
    /// was built with.
    /// </summary>
    public Option<UIHandle> ShowMilestoneBar(Option<int> currentLevelNumber, Option<GameCurrency> gameCurrency, Option<GameTask> initialTask)
    {
        _areHapticsOn.Value = settingsController.AreHapticsEnabled;
        _areSoundsOn.Value = settingsController.AreSoundsEnabled;
        // Both currencies are decided anew at each showing, which overrides earlier calls of the
        // Show and Hide methods for them.
        _shouldShowSoftCurrency.Value = softCurrencyController.HasGainedSoftCurrency;
        _shouldShowPremiumCurrency.Value = premiumCurrencyController.HasGainedPremiumCurrency.CurrentValue;
        UpdateNotifications();
        SetReturnHomeInteractable(true);    // nobody has to stay
        if (initialTask.HasValue) _milestoneBarProgress.Value = initialTask;
        if (currentLevelNumber.HasValue) _levelOfGame.Value = currentLevelNumber;
        // Comes after the other values, so that a bar that was hidden reappears with its new
        // content.
        _isVisible.Value = true;
        if (!_uiHandle.HasValue) OpenBar(currentLevelNumber, gameCurrency);
        return _uiHandle;
    }

    public void HideMilestoneBar() => _isVisible.Value = false;

    /// <summary>
    /// The bar may hold the new task back until a finished one has left; see ReplaceTask.
    /// </summary>
    public void SetTask(GameTask task) => _milestoneBarProgress.Value = task.ToOption();

    public void ResetTask() => _milestoneBarProgress.Value = default;

    public void ShowProgress() => _isShowingProgressBar.Value = true;

    public void HideProgress() => _isShowingProgressBar.Value = false;

    public void ShowSoftCurrency() => _shouldShowSoftCurrency.Value = true;

    public void HideSoftCurrency() => _shouldShowSoftCurrency.Value = false;

    public void ShowPremiumCurrency() => _shouldShowPremiumCurrency.Value = true;

    public void HidePremiumCurrency() => _shouldShowPremiumCurrency.Value = false;

    /// <summary>
    /// Reads each source once and doesn't subscribe to it. After a change to chests, coins or
    /// levels the bar shows the old notice until this is called again.
    /// </summary>
    public void UpdateNotifications()
    {
        _shouldShowChestNotification.Value = chestUnlockSlotsController.HasUnseenChest();
        _shouldShowUnlockNotification.Value = saveStateController.CanPayForExpansion();
        _shouldShowPendingLevelNotification.Value = experienceController.HasPendingLevel;
        _isLeadingHome.Value = gameFlowController.ShouldReturnHome;
    }

    /// <summary>
    /// Runs once the properties are filled, so the bar's first look at them is already right.
    /// </summary>
    private void OpenBar(Option<int> currentLevelNumber, Option<GameCurrency> gameCurrency)
    {
        // A press remembered from before would let WaitUntilUserConfirmedToGoHome go on without a
        // new tap.
        _returnHomePressed = false;
        // Properties are handed over as they are, so later changes reach the bar. The plain
        // values, such as the current level and the milestone ahead, are worked out here and stay
        // as they were at opening; the level that moves on is LevelOfGame.
        var handle = new MilestoneBarUIHandle(
            _isVisible,
            _areHapticsOn,
            _areSoundsOn,
            softCurrencyController.CurrentAmount.ToOption(),
            _shouldShowSoftCurrency,
            _softCurrencyToCome,
            premiumCurrencyController.CurrentAmount.ToOption(),
            _shouldShowPremiumCurrency,
            boostTokensController.TokensCount,
            gameCurrency,
            _milestoneBarProgress,
            currentLevelNumber,
            GetMilestoneAhead(currentLevelNumber),
            _isShowingProgressBar,
            _isShowingReturnHome,
            _shouldShowPendingLevelNotification,
            _shouldShowUnlockNotification,
            _shouldShowChestNotification,
            experienceController.ExperienceStatus,
            _experienceAdditionSteps,
            tweenedIconsController,
            _gameCurrencyTargetKey,
            _boostTokensTargetKey,
            this)
        {
            IsLeadingHome = _isLeadingHome, CallHome = _callHome, LevelOfGame = _levelOfGame,
            LevelThatOpensGame = gameUnlockingController.GetLevelThatOpens(gameId, saveStateController.GetCurrentState()),
            CountsStars = gameInfoProvider.GetGameInfo(gameId).Exists(static game => game.CountsStars),
            HasBoosts = gameInfoProvider.GetGameInfo(gameId).Exists(static game => game.HasBoosts),
            AboutTask = gameInfoProvider.GetGameInfo(gameId).Match(static game => game.AboutTask, static () => ""),
        };
        // Not awaited, because the bar idles until it is cancelled. It gets the controller's own
        // token, so no single caller's token closes it.
        uiController.ShowUI(handle, cancellationToken).Forget();
        _uiHandle = ((UIHandle)handle).ToOption();
    }
}
