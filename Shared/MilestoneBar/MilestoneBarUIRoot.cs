/*
 * Draws the bar from its handle: Init subscribes to each reactive property, and from then on a
 * change in the controller redraws just the part concerned. Plain values are written once. Taps go
 * back through the handle's callbacks, and several routes home (back key, notification, level
 * button) go through the one return button. Subscriptions and icon targets are tied to
 * DestroyToken, for what they hang on belongs to the controller and not to this object.
 */
namespace Quandrel.Shared.MilestoneBar;

using Quandrel.Application.TweenedIcons;
using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>
/// The bar over every game. It shows what its handle holds and passes taps on. Its other files: the experience dial, the settings
/// menu, the task.
/// </summary>
public sealed partial class MilestoneBarUIRoot : UIRoot<MilestoneBarUIHandle>
{
    /// <summary>
    /// Opens a font and a colour tag that REQUIRED_LEVEL_END closes; change the two together.
    /// </summary>
    private const string REQUIRED_LEVEL_START =
        "Reach <font=\"FredokaOne-Regular SDF\" material=\"FredokaOne-Regular SDF Purple Outline\"><color=#FFDD61>Level ";
    private const string REQUIRED_LEVEL_END = "</color></font> to get this game";
    /// <summary>
    /// Shared by the fade of the whole bar and that of the task.
    /// </summary>
    private const float FADE_DURATION = 0.15f;
    private const float PUNCH = 0.14f, PUNCH_DURATION = 0.3f;
    /// <summary>
    /// Sorting order of the canvas while the player is called home; otherwise it keeps the order it
    /// came with.
    /// </summary>
    private const int OVER_THE_GAME = 1000;

    public required CanvasGroup _wholeUICanvasGroup;
    public required Button _returnHomeButton;
    public required Image _returnHomeSign;
    public required Sprite _signOfHome, _signOfGames;

    /// <summary>Says and shows why he must go.</summary>
    public required SceneObject _callHome;
    public required Label _callHomeText;
    public required Image _callHomePicture;
    public required Label _notificationBannerText;
    public required SceneObject _notificationSceneObject;
    public required SpriteAndText _customCurrencySpriteAndText;
    public required Image _gameCurrencyIcon;
    public required Label _softCurrency;
    public required Label _premiumCurrency;
    public required Label _boostTokens;
    public required SceneObject _softCurrencyParent;
    public required TweenedIconsUITarget _softCurrencyTarget;
    public required SceneObject _premiumCurrencyParent;
    public required Button _premiumCurrencyButton;
    public required Button _boostTokensButton;
    /// <summary>
    /// Flights of experience and coins start from the centre of this rectangle, and task widgets
    /// are given it too.
    /// </summary>
    public required RectTransform _tweenedIconsStartLocation;
    public required TweenedIconsUIRenderer _tweenedIconsUIRenderer;
    public required TweenedIconsUITarget _gameCurrencyTarget;
    public required TweenedIconsUITarget _boostTokensTarget;
    public required SceneObject _requiredMilestoneLevelContainer;
    public required Label _requiredMilestoneLevelText;

    /// <summary>Beside it, so that nobody takes the game's level for his own.</summary>
    public required Label _levelOfGameText;

    /// <summary>The other way to the game, as the list of games tells it.</summary>
    public required SceneObject _playerLevelForUnlock;
    public required Label _playerLevelForUnlockText;

    /// <summary>Below the task, for whoever begins.</summary>
    public required Label _aboutTask;

    /// <summary>What is said of boost tokens where they can be spent, and where they can't.</summary>
    public required SceneObject _aboutBoostTokens, _boostTokensAreForOthers;

    /// <summary>Whether the game lets the player go now.</summary>
    public bool IsWayOutOpen { get; private set; }

    /// <summary>
    /// A reactive property hands over its current value on subscribing, so each Follow also draws
    /// the first state. Order matters: InitExperience stores the player's level before the hints
    /// are compared with it.
    /// </summary>
    protected override void Init()
    {
        ShowCurrencies();
        InitExperience();
        ShowNotifications();
        InitSettings();
        InitTask();
        // The button and IsWayOutOpen change together, so that readers of the property agree with
        // what can be tapped.
        Follow(UIHandle.IsShowingReturnHome, isShown => _returnHomeButton.Interactable = IsWayOutOpen = isShown);
        Follow(UIHandle.IsLeadingHome, isHome => _returnHomeSign.Sprite = isHome ? _signOfHome : _signOfGames);
        _returnHomeButton.Clicked += UIHandle.Callbacks.ReturnHomeClicked;
        // The card that calls the player home is a button as well and raises the same callback.
        _callHome.Require<Button>().Clicked += UIHandle.Callbacks.ReturnHomeClicked;
        _premiumCurrencyButton.Clicked += UIHandle.Callbacks.OnPremiumCurrencyButton;
        _boostTokensButton.Clicked += UIHandle.Callbacks.OnBoostTokensButton;

        // The loop runs once for a level that is present and not at all for an empty one.
        foreach (int level in UIHandle.RequiredMilestoneLevelForUnlock)
            _requiredMilestoneLevelText.Text = REQUIRED_LEVEL_START + level.ToInvariantString() + REQUIRED_LEVEL_END;

        // Needs to be set before LevelOfGame is followed below, where its length decides whether
        // it is shown.
        _aboutTask.Text = UIHandle.AboutTask;
        _aboutBoostTokens.SetActive(UIHandle.HasBoosts);
        _boostTokensAreForOthers.SetActive(!UIHandle.HasBoosts);
        foreach (int level in UIHandle.LevelThatOpensGame)
            _playerLevelForUnlockText.Text = level.ToInvariantString();

        Follow(UIHandle.LevelOfGame, level =>
        {
            ShowWaysToGame();
            _levelOfGameText.Object.SetActive(level.HasValue);
            // Written only if both numbers exist. Level 0 is shown as 1, so 0 with a requirement
            // of 5 reads "Level 1 of 5".
            foreach (int required in UIHandle.RequiredMilestoneLevelForUnlock)
                foreach (int number in level)
                    _levelOfGameText.Text = (UIHandle.CountsStars ? "<sprite name=\"Star\"> " : "")
                        + $"Level {Math.Max(number, 1).ToInvariantString()} of {required.ToInvariantString()}";
            // The new text can have another width, so the layout around it is rebuilt at once.
            _levelOfGameText.Object.Get<LayoutGroup>()?.RebuildNow();
            // Visible only at exactly level 1 and only if there is something to say; a game
            // without a level doesn't show it.
            _aboutTask.Object.SetActive(_aboutTask.Text.Length > 0 && level.Is(1));
        });

        // Registering gives back something to dispose. Tying that to the token takes the target
        // out again when the bar is destroyed.
        DestroyToken.Register(UIHandle.TweenedIconsController.RegisterTarget(UIHandle.GameCurrencyTargetKey, _gameCurrencyTarget).Dispose);
        DestroyToken.Register(UIHandle.TweenedIconsController.RegisterTarget(UIHandle.BoostTokensTargetKey, _boostTokensTarget).Dispose);
        // Comes last, so that the bar fades in with its content already in place.
        Follow(UIHandle.IsVisible, ShowWhole);
    }

    /// <summary>
    /// The bar has no end of its own and stays until it is cancelled. ShowSoftCurrencyProgress
    /// sends coins only while the handle is in its idle state.
    /// </summary>
    protected override Task Idle(CancellationToken ct) => Wait.Cancelled(ct);

    /// <summary>
    /// The back key presses the return button instead of raising the callback itself.
    /// </summary>
    protected override bool HandleAndroidBackButton() => _returnHomeButton.ClickIfInReach();

    /// <summary>Each as long as it lies ahead. The player's own level brings the game only at home: until then the game's still counts.</summary>
    private void ShowWaysToGame()
    {
        var milestone = UIHandle.RequiredMilestoneLevelForUnlock;
        // With 5 required, level 4 keeps the hint and level 5 removes it. A game that tells no
        // level never counts as having reached it.
        bool isReached = milestone.Exists(required => UIHandle.LevelOfGame.CurrentValue.Exists(level => level >= required));
        _requiredMilestoneLevelContainer.SetActive(milestone.HasValue && !isReached);
        // Compares with the level on the dial, so the hint goes when the animation gets there:
        // with 8 required it is shown at 7 and gone at 8.
        _playerLevelForUnlock.SetActive(UIHandle.LevelThatOpensGame.Exists(level => _shownPlayerLevel < level));
    }

    private void ShowCurrencies()
    {
        _customCurrencySpriteAndText.Parent.SetActive(UIHandle.GameCurrencyOption.HasValue);
        foreach (var currency in UIHandle.GameCurrencyOption)
        {
            FollowAmount(currency.Currency, _customCurrencySpriteAndText.Text, _customCurrencySpriteAndText.Parent);
            // Without a custom icon the sprite already on the image stays.
            foreach (var icon in currency.CustomIcon) _gameCurrencyIcon.Sprite = icon;
        }

        foreach (var amount in UIHandle.SoftCurrency) FollowAmount(amount, _softCurrency, _softCurrencyParent);
        foreach (var amount in UIHandle.PremiumCurrency) FollowAmount(amount, _premiumCurrency, _premiumCurrencyParent);
        FollowAmount(UIHandle.BoostTokens, _boostTokens, _boostTokensTarget.Object);
        // The switch alone isn't enough: without an amount to show the counter stays hidden.
        Follow(UIHandle.ShouldShowSoftCurrency, isShown => _softCurrencyParent.SetActive(isShown && UIHandle.SoftCurrency.HasValue));
        Follow(UIHandle.SoftCurrencyToCome, coming =>
        {
            // The zero that ends a flight arrives here too and must not start another.
            if (coming > 0) LetCoinsFly(coming, DestroyToken).Forget();
        });
        Follow(UIHandle.ShouldShowPremiumCurrency, isShown => _premiumCurrencyParent.SetActive(isShown && UIHandle.PremiumCurrency.HasValue));
    }

    /// <summary>
    /// The end is reported even when the flight fails or is cancelled, because the controller waits
    /// for the amount to come to return to zero.
    /// </summary>
    private async Task LetCoinsFly(int coming, CancellationToken ct)
    {
        // The amount before the gain: with 100 shown and 20 coming, the flight gets 100 as its
        // start and 120 as its end.
        int amount = UIHandle.SoftCurrency.Match(static coins => coins.CurrentValue, static () => 0);
        try { await _tweenedIconsUIRenderer.TweenIcons(_tweenedIconsStartLocation.ToScreenRect().Centre, amount, _softCurrencyTarget,
            amount + coming, ct); }
        finally { UIHandle.Callbacks.OnSoftCurrencyDisplayed(); }
    }

    private void ShowNotifications()
    {
        // Three sources share one banner. Each change works it out anew from all current values,
        // so the value passed in is ignored.
        Follow(UIHandle.ShouldShowPendingLevelNotification, _ => UpdateNotificationBanner());
        Follow(UIHandle.ShouldShowChestNotification, _ => UpdateNotificationBanner());
        Follow(UIHandle.ShouldShowUnlockNotification, _ => UpdateNotificationBanner());
        // what says that something waits at home leads there
        _notificationSceneObject.Require<Button>().Clicked += () => _returnHomeButton.ClickIfInReach();
        // Leads home only while a level-up waits there; at other times a tap does nothing.
        _playerLevelButton.Clicked += () =>
        {
            if (UIHandle.ShouldShowPendingLevelNotification.CurrentValue) _returnHomeButton.ClickIfInReach();
        };
        var canvas = Object.Require<Canvas>();
        // Has to be read before CallHome is followed, since that subscription writes the order.
        int usualOrder = canvas.SortOrder;
        Follow(UIHandle.CallHome, call =>
        {
            canvas.SortOrder = call.HasValue ? OVER_THE_GAME : usualOrder;      // games show keys and signs where the card comes
            // Filled before the card is switched on. When the call ends, the old reason stays in
            // the hidden card.
            foreach (var (reason, picture) in call) (_callHomeText.Text, _callHomePicture.Sprite) = (reason, picture);
            _callHome.SetActive(call.HasValue);
        });
    }

    private void UpdateNotificationBanner()
    {
        // The first that applies wins: with a level and a chest both waiting the banner says
        // "Level up!", and the chest is named once the level is taken.
        string? text =
            UIHandle.ShouldShowPendingLevelNotification.CurrentValue ? "Level up!"
            : UIHandle.ShouldShowChestNotification.CurrentValue ? "Chest waiting!"
            : UIHandle.ShouldShowUnlockNotification.CurrentValue ? "Expansion ready!"
            : null;
        _notificationSceneObject.SetActive(text is not null);
        if (text is null) return;
        _notificationBannerText.Text = text;
        _notificationSceneObject.Get<LayoutGroup>()?.RebuildNow();
    }

    /// <summary>A bar that cannot be seen must not take touches from the game either.</summary>
    private void ShowWhole(bool isVisible)
    {
        // Showing and hiding in quick succession would otherwise leave two fades at work on the
        // same group.
        _wholeUICanvasGroup.KillTweens();
        _wholeUICanvasGroup.TweenFade(isVisible ? 1 : 0, FADE_DURATION);
        // Holds at once and doesn't wait for the fade, so a vanishing bar already lets touches
        // through.
        _wholeUICanvasGroup.BlocksTouches = isVisible;
    }

    /// <summary>
    /// Ends the subscription with this object; the controller's properties would otherwise go on
    /// calling into a destroyed bar.
    /// </summary>
    private void Follow<T>(Observable<T> values, Action<T> show) => values.Subscribe(show).RegisterTo(DestroyToken);

    /// <summary>The counter jumps at each change but the first.</summary>
    private void FollowAmount(Observable<int> amounts, Label text, SceneObject counter)
    {
        Follow(amounts, amount => text.Text = amount.ToCompactNumber());
        // The first value only reports what is there already, so skipping it keeps the counters
        // still while the bar opens.
        Follow(amounts.Skip(1), _ =>
        {
            // Completing the running punch brings the scale back to normal. Stopped halfway, it
            // would leave the counter enlarged, and quick changes would add up.
            counter.Transform.KillTweens(complete: true);
            counter.Transform.TweenPunchScale(new(PUNCH), PUNCH_DURATION, 4, 0.5f);
        });
    }
}
