/*
 * Builds the calendar screen from the handle's rewards and waits for one press. Init makes a box
 * for each currency or chest day, while a game unlock uses a container already placed on the
 * screen. Whichever of them is today's leaves its button in a field, which Idle adds to the
 * buttons it waits for. The screen claims nothing itself: the controller does so once it is
 * hidden, which is why closing and claiming are treated alike.
 */
namespace Quandrel.Application.DailyLoginRewards;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.Rewards;
using Quandrel.Application.Rewards.Chest;
using Quandrel.Application.Rewards.GameUnlock;
using Quandrel.Application.Rewards.SoftCurrency;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using static DailyLoginRewardContainerBehavior;

/// <summary>A week of rewards. Whatever the player presses, today's is theirs.</summary>
public sealed class DailyLoginRewardsUIRoot : UIRoot<DailyLoginRewardsUIHandle>
{
    /// <summary>
    /// The seventh day, counted from zero, has a place of its own and a larger box.
    /// </summary>
    private const int FINAL_INDEX = 6;
    private const float FINAL_REWARD_SCALE = 1.2f;

    public required Button _closeButton;
    public required Button _claimButton;
    public required Button _fullscreenButton;
    public required Transform _rewardParent;
    public required Template _rewardContainer;
    public required Transform _finalDayRewardParent;
    public required Button _gameRewardButton;
    public required SceneObject _gameRewardContainer;
    public required Image _gameBanner;
    public required SceneObject _unclaimableBanner;
    public required SceneObject _claimableBanner;
    public required SceneObject _claimableRim;
    public required PeriodicalPunchScaleUITween _gameRewardUITween;
    /// <summary>
    /// Null until today's reward is set up, and it stays null if that reward's type is not
    /// supported.
    /// </summary>
    private Button? _claimableRewardContainerButton;
    /// <summary>
    /// Owned by this screen and released when it is destroyed or another banner replaces it.
    /// </summary>
    private IDisposable? _loadedBanner;

    protected override void Init()
    {
        _gameRewardContainer.SetActive(false);
        for (int i = 0; i < UIHandle.Rewards.Count; i++) SetupReward(UIHandle.Rewards[i], i);
    }

    /// <summary>
    /// The button of today's reward is passed on only when there is one, so NextClick gets no null.
    /// </summary>
    protected override Task Idle(CancellationToken ct) => _claimableRewardContainerButton == null
        ? Button.NextClick(ct, _closeButton, _claimButton, _fullscreenButton)
        : Button.NextClick(ct, _closeButton, _claimButton, _fullscreenButton, _claimableRewardContainerButton);

    protected override bool HandleAndroidBackButton()
    {
        // Goes through the close button, so the back key ends Idle like any other press.
        _closeButton.Click();
        return true;
    }

    protected override void OnDestroyed() => _loadedBanner?.Dispose();

    private void SetupReward(IRewardConfig reward, int index)
    {
        switch (reward)
        {
            case IPremiumCurrencyRewardConfig gems: AddBox(RewardType.PremiumCurrency, index).SetAmountText(gems.Amount); break;
            case ISoftCurrencyRewardConfig coins: AddBox(RewardType.SoftCurrency, index).SetAmountText(coins.Amount); break;
            case IGameUnlockRewardConfig unlock: ShowGame(unlock.GameId, isToday: index == UIHandle.CurrentClaimableIndex); break;
            case IChestRewardConfig: AddBox(RewardType.Chest, index); break;
            // An unknown type is logged and leaves a gap, while the other days still appear.
            default: Log.Error($"Reward config type not supported: {reward.GetType().Name}"); break;
        }
    }

    private DailyLoginRewardContainerBehavior AddBox(RewardType type, int index)
    {
        bool isFinal = index == FINAL_INDEX;
        var place = isFinal ? _finalDayRewardParent : _rewardParent;
        var box = _rewardContainer.Create(place.Object).Require<DailyLoginRewardContainerBehavior>();
        box.Setup();
        box.SetRewardType(type);
        box.SetDayText(index);
        int today = UIHandle.CurrentClaimableIndex;
        // With today at 2, boxes 0 and 1 are claimed, 2 is claimable and the later ones are
        // locked.
        box.SetState(index < today ? ClaimState.Claimed : index == today ? ClaimState.Claimable : ClaimState.Unclaimable);
        if (index == today) _claimableRewardContainerButton = box._button;
        // The remaining steps place and enlarge the last day's box; other days keep the placement
        // they got under their parent.
        if (!isFinal) return box;
        box.Transform.Position = place.Position;
        box.Transform.LocalScale = new(FINAL_REWARD_SCALE);
        return box;
    }

    /// <summary>
    /// There is a single container for games, so several unlocks in one week would share it. The
    /// container shows at once, and the banner follows when loaded, or not at all if the game has
    /// no info.
    /// </summary>
    private void ShowGame(GameId game, bool isToday)
    {
        _gameRewardContainer.SetActive(true);
        foreach (var info in UIHandle.GameInfoProvider.GetGameInfo(game)) LoadBanner(info).Forget();
        // On other days the container keeps its authored look.
        if (!isToday) return;
        _claimableRewardContainerButton = _gameRewardButton;
        _gameRewardButton.Interactable = true;
        _unclaimableBanner.SetActive(false);
        _claimableBanner.SetActive(true);
        _claimableRim.SetActive(true);
        _gameRewardUITween.Enabled = true;
    }

    /// <summary>The screen does not wait for it.</summary>
    private async Task LoadBanner(IGameInfo game)
    {
        var banner = await game.LoadGameBanner(DestroyToken);
        // Releases the banner of an earlier load, so that one at most is held.
        _loadedBanner?.Dispose();
        _loadedBanner = banner;
        // Without a sprite the image keeps what it showed before.
        foreach (var sprite in banner.Asset) _gameBanner.Sprite = sprite;
    }
}
