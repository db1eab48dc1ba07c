/*
 * Draws the menu before a level and passes its presses on. Init builds the row of levels, ties the
 * keys to the state and gives each button a handler that only notes the press in a flag and a
 * type. HandlePresses, started by Idle, checks the flags once a frame and awaits the matching
 * callback, so two callbacks never run side by side in it. Idle ends with the first of three: a
 * click on the start button, a hold of it, or the end of that loop.
 */
namespace Quandrel.MunchSwell.UI;

using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.MunchSwell.Level.Player;
using Quandrel.Runtime;
using R3;
using static MunchSwellStatic;

/// <summary>Hands every press to the game, one at a time, and shows what came of it.</summary>
public sealed class MunchSwellMenuUiRoot : UIRoot<MunchSwellMenuUIHandle>
{
    private const int LevelsAside = 2, LessonLevel = 2;
    private const float CurrentSize = 1.3f, StartFadeSeconds = 2, StartWaitInLesson = 7;

    public required List<MunchSwellUpgradeButtonVisual> _upgradeButtons;
    public required List<AdBoostMenuButton> _boostMenuButtons;
    public required List<BoostTokenBoostMenuButton> _boostTokenMenuButtons;

    /// <summary>An image with a number below it.</summary>
    public required Template _levelIndicatorTemplate;
    public required SceneObject _levelIndicatorParent;
    public required Rgba _completedColor, _completedTextColor, _currentColor, _nonCompleteColor, _nonCompleteBonusColor;
    public required SceneObject _upgradeButtonParent, _upgradeButtonsHilight;

    /// <summary>Says why all upgrades begin anew.</summary>
    public required SceneObject _freshStartNote;
    public required Button _tapToStartButton;
    public required CanvasGroup _tapToStartText;

    /// <summary>
    /// Raised by a press and lowered by HandlePresses once the callback has ended.
    /// </summary>
    private bool _upgradeButtonClicked, _skinButtonClicked, _adBoostButtonClicked, _boostTokenBoostButtonClicked;
    private MenuBoostType _clickedBoostType;
    private UpgradeType _typeOfUpgradeClicked;

    /// <summary>
    /// HandlePresses checks this only between rounds, so a callback that is under way is finished
    /// first.
    /// </summary>
    private bool IsOver => UIHandle.LevelState.LevelStatus.Value == LevelStatus.Active || UIHandle.CloseAllUIs.CurrentValue;

    public void SkinButtonClicked() => _skinButtonClicked = true;

    protected override void Init()
    {
        int level = UIHandle.Queries.GetCurrentLevel();
        // On level 1 the row runs from 1 to 3, on level 5 from 3 to 7.
        for (int i = Math.Max(level - LevelsAside, 1); i <= level + LevelsAside; i++) AddIndicator(i, level);
        foreach (var key in _upgradeButtons)
        {
            // Stores the type along with the flag, because the loop acts later and has only these
            // fields to tell which key was meant.
            key.Button.Clicked += () => (_typeOfUpgradeClicked, _upgradeButtonClicked) = (key.UpgradeType, true);
            Follow(UIHandle.AdLoaded, key.OnAdLoadStatusChange);
        }

        Follow(UIHandle.LevelState.PlayerExpLevel, UpgradeType.Exp);
        Follow(UIHandle.LevelState.PlayerSizeLevel, UpgradeType.Size);
        Follow(UIHandle.LevelState.PlayerTimeLevel, UpgradeType.Time);
        foreach (var key in _boostMenuButtons)
        {
            key.Initialize(UIHandle.AdLoaded);
            key.Button.Clicked += () => (_clickedBoostType, _adBoostButtonClicked) = (key.BoostType, true);
        }

        foreach (var key in _boostTokenMenuButtons)
        {
            key.Initialize();
            key.Button.Clicked += () => (_clickedBoostType, _boostTokenBoostButtonClicked) = (key.BoostType, true);
        }

        // Has to follow the Initialize calls above, which open the keys and would undo a
        // completion shown on subscribing.
        Follow(UIHandle.LevelState.HasUsedSizeBoost, CompleteSize);
        // Shown only from level 3 on, before the first attempt at a level, and only if upgrades
        // are enabled.
        _freshStartNote.SetActive(!UIHandle.DisableUpgrades && level > LessonLevel && UIHandle.Queries.GetCurrentLevelAttempts() == 0);
        _upgradeButtonParent.SetActive(!UIHandle.DisableUpgrades);
        bool isLesson = level == LessonLevel;
        _upgradeButtonsHilight.SetActive(isLesson);
        _tapToStartText.Alpha = 0;
        // Only the text is held back, by 7 seconds on level 2; the button can be pressed from the
        // start.
        _tapToStartText.TweenFade(1, StartFadeSeconds).Delay(isLesson ? StartWaitInLesson : 0);
    }

    /// <summary>The level begins with the press, not with its end: the same finger goes on to steer.</summary>
    protected override Task Idle(CancellationToken ct) =>
        Wait.First(ct, HandlePresses(DestroyToken), Button.NextClick(ct, _tapToStartButton), Wait.Until(() => _tapToStartButton.IsHeld, ct));

    protected override bool HandleAndroidBackButton() => false;

    private void AddIndicator(int number, int current)
    {
        var indicator = _levelIndicatorTemplate.Create(_levelIndicatorParent);
        var text = indicator.GetInChildren<Label>(includeInactive: true)!;
        text.Text = number.ToInvariantString();
        if (number == current) indicator.Transform.LocalScale = new(CurrentSize);
        if (number < current) text.TextColour = _completedTextColor;
        // The order decides: the current level keeps its own colour even without a boss, and the
        // config is looked up only for levels still ahead.
        indicator.Require<Image>().Colour =
            number == current ? _currentColor
            : number < current ? _completedColor
            : UIHandle.Config.GetLevelConfig(number).DisableBoss ? _nonCompleteBonusColor
            : _nonCompleteColor;
    }

    /// <summary>One size is enough, whatever it was paid with.</summary>
    private void CompleteSize(bool isUsed)
    {
        // False changes nothing: this method can complete a key but never open it again.
        if (!isUsed) return;
        foreach (var key in _boostMenuButtons)
            if (key.BoostType == MenuBoostType.Size) key.SetComplete();
        foreach (var key in _boostTokenMenuButtons)
            if (key.BoostType == MenuBoostType.Size) key.SetComplete();
    }

    private void Follow<T>(Observable<T> value, Action<T> show) => value.Subscribe(show).RegisterTo(DestroyToken);

    /// <summary>Its level, the coins and the gifts all change what a key says.</summary>
    private void Follow(ReactiveProperty<int> level, UpgradeType type) =>
        Follow(Observable.Merge(level, UIHandle.LevelState.VisiblePlayerCoins,
            UIHandle.FreeUpgradeTags.ObserveCountChanged(notifyCurrentCount: true)),
            _ => Refresh(type));

    /// <summary>
    /// Reads everything from the queries and not from the value that arrived, since that may be a
    /// level, a coin balance or a count of tags. A type without a key is skipped.
    /// </summary>
    private void Refresh(UpgradeType type)
    {
        var queries = UIHandle.Queries;
        if (_upgradeButtons.Find(key => key.UpgradeType == type) is { } key)
            key.SetVisuals(queries.GetStatLevel(type), queries.GetUpgradeCost(type), queries.GetPlayerCoins(), queries.IsStatMaxLevel(type));
    }

    /// <summary>A press of a kind that is being handled is part of it; others wait for their turn.</summary>
    private async Task HandlePresses(CancellationToken ct)
    {
        while (!IsOver)
        {
            if (_adBoostButtonClicked)
            {
                // Copied before the await, because a press on any boost key in the meantime
                // overwrites the field, and the wrong key would be marked as complete.
                var type = _clickedBoostType;
                if (await UIHandle.Callbacks.ShowMenuBoostAd(type)) _boostMenuButtons.Find(key => key.BoostType == type)?.SetComplete();
                // Lowered only after the await: done earlier, a second tap during the video would
                // ask for another one straight afterwards.
                _adBoostButtonClicked = false;
            }

            if (_boostTokenBoostButtonClicked)
            {
                var type = _clickedBoostType;
                if (await UIHandle.Callbacks.UseBoostToken(type)) _boostTokenMenuButtons.Find(key => key.BoostType == type)?.SetComplete();
                _boostTokenBoostButtonClicked = false;
            }

            if (_skinButtonClicked)
            {
                // The loop stands still until the skins are closed, so presses of other kinds are
                // handled only after that.
                await UIHandle.Callbacks.ShowSkinPopup();
                _skinButtonClicked = false;
            }

            if (_upgradeButtonClicked)
            {
                var type = _typeOfUpgradeClicked;
                // The effect plays only if the stat was raised; the new level and price reach the
                // key through Refresh.
                if (await UIHandle.Callbacks.Upgrade(type)) _upgradeButtons.Find(key => key.UpgradeType == type)?.PlayUpgradeEffect();
                _upgradeButtonClicked = false;
            }

            // Gives the frame back even when nothing was pressed; without it, the loop would spin
            // and block the game.
            await Wait.NextFrame(ct);
        }
    }
}
