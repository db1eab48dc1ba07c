/*
 * Runs the boss fight and then pays out the attempt. FightBoss swaps in the boss behind a loading
 * screen and waits until health or ammunition runs out, or the player goes home. Reward stores the
 * result and coins, shows the result screen, offers to multiply the coins, and finally clears the
 * boss or the level. Both methods are handed closeBossUI: the first gives it to the boss display,
 * the second sets it to close that display. Health below 1 counts as a win in both.
 */
namespace Quandrel.MunchSwell;

using Quandrel.Application.LoadingScreen;
using Quandrel.Application.TargetFrameRate;
using Quandrel.Application.UI;
using Quandrel.MunchSwell.SaveState;
using Quandrel.MunchSwell.UI;
using Quandrel.Runtime;
using R3;

/// <summary>The fight against the boss, and what an attempt is worth.</summary>
public sealed partial class MunchSwellController
{
    private const float BeforeAttack = 1, AfterFight = 3, AfterMultiplying = 1, TaskSeconds = 2;

    /// <returns>False when the player has gone home instead: who does not throw would stay for ever.</returns>
    private async Task<bool> FightBoss(int extensions, ReactiveProperty<bool> closeBossUI, CancellationToken ct)
    {
        await loadingScreenController.ShowLoadingScreen(LoadingScreenType.Secondary, ct);
        // The low frame rate target holds just for the loading and is released before the camera
        // is set up.
        using (targetFrameRateController.AddTarget(FrameRate.Low)) await levelController.LoadBoss(_levelConfig, ct);
        _playerEngine.ResetPlayerPosition();
        cameraController.ApplyCamera(_playerEngine.BossCamera);
        _playerEngine.CheckBossCameraAngle();
        _playerEngine.HideUi();
        ShowUi(new MunchSwellBossUIHandle(bossCallbacks, LevelState, closeBossUI, _closeAllUIs), ct).Forget();
        await loadingScreenController.HideLoadingScreen(ct);
        analyticsController.SendStartBossFight(GetCurrentLevel(), LevelBossFights, extensions);
        var began = timeController.UtcNow;
        targetFrameRateController.ResetFrameRateTracking();
        milestoneBarController.SetReturnHomeInteractable(true);
        // Wait.Race gives the index of the task that finished first: 0 when the fight has been
        // decided, 1 when the player has confirmed going home. The button for it works during this
        // wait and is switched off right after.
        bool isLeaving = await Wait.Race(
            ct, token => Wait.Until(() => LevelState.BossHp.Value < 1 || LevelState.PlayerAmmunition.Value < 1, token),
            milestoneBarController.WaitUntilUserConfirmedToGoHome) == 1;
        milestoneBarController.SetReturnHomeInteractable(false);
        if (isLeaving) return false;
        targetFrameRateController.SendFrameRateTrackingReport(_gameId, "mq_boss");
        // Health is looked at before ammunition matters: if the last throw brings the boss below
        // 1, it is a win even with nothing left to throw.
        bool hasWon = LevelState.BossHp.Value < 1;
        analyticsController.SendFinishBossFight(GetCurrentLevel(), LevelBossFights, extensions, hasWon, timeController.UtcNow - began);
        if (hasWon) return true;
        // A lost fight also returns true, after the boss has struck. The result tells whether the
        // fight was played to its end, not who won it.
        await Wait.Seconds(BeforeAttack, ct);
        levelController.AttackPlayer();
        _playerEngine.PlayerDeadAnimation();
        return true;
    }

    private async Task Reward(int extensions, ReactiveProperty<bool> closeBossUI, CancellationToken ct)
    {
        int coins = _levelConfig.GetLevelCoinReward(LevelState);
        // A level without a boss counts as won as soon as it gets here.
        bool hasWon = _levelConfig.DisableBoss || LevelState.BossHp.Value < 1;
        // Stored before any waiting or display, so the base reward doesn't depend on what the
        // player does with the result screen.
        Store(new MunchSwellLevelCompleteCommand(_gameId, hasWon, coins));
        milestoneBarController.HideMilestoneBar();      // it tells of the prize after the result
        var winnings = PayTask();
        ShowCoins();
        _playerEngine.HideUi();
        if (!_levelConfig.DisableBoss) await Wait.Seconds(AfterFight, ct);
        analyticsController.SendShowRewardScreen(GetCurrentLevel(), LevelBossFights, extensions, hasWon, coins);
        closeBossUI.Value = true;
        var screen = new MunchSwellLevelCompleteUIHandle(this, LevelState, coins, _levelConfig, _closeAllUIs);
        ShowUi(screen, ct).Forget();
        await screen.WaitUntilShown(ct);
        // Ends when the screen is closed or the advertisement button is clicked. In the second
        // case the screen is still open, and MultiplyReward has to close it.
        await Wait.Race(ct, screen.WaitUntilHidden, token => Wait.Until(() => screen.AdButtonClicked, token));
        if (screen.AdButtonClicked) await MultiplyReward(screen, extensions, hasWon, ct);
        else analyticsController.SendDiscardRewardScreen(GetCurrentLevel(), LevelBossFights, extensions, hasWon, coins);

        await AdvanceTask(winnings, ct);
        // The level is tested first, so during the tutorial levels the milestone bar isn't asked
        // at all and play goes straight on. Asking can itself send the player home, so it is more
        // than a query.
        bool isLeaving = GetCurrentLevel() > MunchSwellStatic.TUTORIAL_LEVELS && await IsWantedHome(ct);
        if (isLeaving) await Leave(ct);
        else await loadingScreenController.ShowLoadingScreen(LoadingScreenType.Secondary, ct);
        // Without a boss the eaten level is still loaded and is disposed of here; otherwise the
        // boss is removed. Either happens after the loading screen or the way home has been
        // awaited.
        if (_levelConfig.DisableBoss) await levelController.DisposeLevel(_ct);
        else levelController.RemoveBoss();
        await screen.WaitUntilHidden(ct);
    }

    private async Task MultiplyReward(MunchSwellLevelCompleteUIHandle screen, int extensions, bool hasWon, CancellationToken ct)
    {
        if (await advertisementController.ShowLevelCompleteMultiplierAd(ct))
        {
            int coins = screen.LevelCoinReward, multiplier = screen.AdMultiplier;
            Store(new MunchSwellMultiplierAdRewardCommand(_gameId, coins, multiplier));
            // The base reward is already stored, so the report holds what the video added: 100
            // coins times 3 are reported as 200.
            analyticsController.SendMultiplyRewards(
                GetCurrentLevel(), LevelBossFights, extensions, hasWon, (multiplier - 1) * coins, multiplier);
            ShowCoins();
        }

        await Wait.Seconds(AfterMultiplying, ct);
        // Reached with or without a watched video. Reward waits for this screen to be hidden, and
        // would not go on if it stayed open.
        screen.CloseSelf = true;
    }

    /// <summary>The game has just been unlocked, or a new player is needed elsewhere.</summary>
    private async Task<bool> IsWantedHome(CancellationToken ct) =>
        await milestoneBarController.TryUnlockGameThroughMilestoneReached(GetCurrentLevel() - 1, ct)
            || await milestoneBarController.TryForcingPlayerHomeDuringFTUE(ct);
}
