namespace Quandrel.TimberFell;

using Quandrel.Application.Experience;
using Quandrel.Application.LoadingScreen;
using Quandrel.Application.SaveState;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Shared.MilestoneBar.GameTasks;
using Quandrel.Shared.Rounds;
using Quandrel.TimberFell.Level;
using Quandrel.TimberFell.SaveState;
using Quandrel.TimberFell.UI;
using Quandrel.Utils;

// One level, from its building to its end.
public sealed partial class TimberFellController
{
    private const string CHEST_SOURCE = "tf";
    private const float ChestDelay = 0.05f;
    private const uint Decimals = 2;

    private enum LevelResult
    {
        Complete = 0,
        GoHome = 1,
    }

    /// <summary>True when the visit ends with it.</summary>
    private async Task<bool> PlayLevel(Round round, CancellationToken ct)
    {
        SendLevelStartedAnalytics();
        await _levelController.LoadCurrentLevel(ct);
        await SetupLevelFeatures(ct);
        ShowMilestoneBar();
        _premiumCurrencyConversionController.UpdateOffers();
        await Wait.All(_loadingScreenController.HideLoadingScreen(ct), _levelTransitionController.StartLevelTransition(ct));
        var result = await RunLevel(round, ct);
        bool hasUnlockedGame = await _milestoneBarController.TryUnlockGameThroughMilestoneReached(CompletedLevelCount, ct);
        if (result == LevelResult.Complete) await _levelTransitionController.ExitLevelTransition(ct);
        bool isLeaving = result == LevelResult.GoHome || _gameFlowController.ShouldReturnHome || hasUnlockedGame;
        await _loadingScreenController.ShowLoadingScreen(isLeaving ? LoadingScreenType.Secondary : LoadingScreenType.Brief, ct);
        await _levelController.UnloadCurrentLevel(ct);
        _milestoneBarController.HideMilestoneBar();
        return isLeaving;
    }

    private async Task SetupLevelFeatures(CancellationToken ct)
    {
        await _woodLogsController.SetupAfterLevelLoad(ct);
        _treeController.SetupAfterLevelLoad(_playerCharacterController.PlayerStrengthAtLevelStart);
        _playerCharacterController.SetupAfterLevelLoad();
        _economyController.SetupAfterLevelLoad();
        var hat = await _saveStateController.GetPlayerHatConfig(_hatsController, ct);
        _triggerZonesController.SetEnabledForHomePortal(false);
        _environmentController.SetEnabledForHomePortal(false);
        await _playerCharacterController.SetupHat(hat, ct);
    }

    private void ShowMilestoneBar()
    {
        int levelNumber = _levelController.CurrentLevelIndex.CurrentValue + 1;
        _currentTask = LevelGameTaskUtils.GetTaskFromLevels(
            levelNumber, _levelController.RewardsEveryXLevels, LevelGameTaskUtils.COMPLETE_LEVELS, default).ToOption();
        _milestoneBarController.ShowMilestoneBar(new(levelNumber), new(new GameCurrency(_economyController.Coins, default)), _currentTask);
    }

    /// <summary>Whatever happens first ends the level.</summary>
    private async Task<LevelResult> RunLevel(Round round, CancellationToken ct)
    {
        _triggerZonesController.SetWaypointsAllowed(true);
        bool hasTakenPortal = false;
        bool isGoingHome = await round.Play(async level => hasTakenPortal = await Wait.First(
            level, _triggerZonesController.WaitUntilPlayerConfirmedToGoHome(level), LevelCompleteFlow(level), WaitForRestartFlow(level)) == 0, ct);
        _triggerZonesController.SetWaypointsAllowed(false);
        if (!isGoingHome && !hasTakenPortal) return LevelResult.Complete;
        SendLevelSuspendedAnalytics();
        return LevelResult.GoHome;
    }

    private async Task WaitForRestartFlow(CancellationToken ct)
    {
        while (!_isRestartRequested) await Wait.NextFrame(ct);
        _isRestartRequested = false;
    }

    private async Task LevelCompleteFlow(CancellationToken ct)
    {
        int levelsBefore = CompletedLevelCount;
        _joystickController.SetJoystickEnabled(true);
        try { await _triggerZonesController.WaitUntilPlayerEnteredNextLevelZone(ct); }
        finally { _joystickController.SetJoystickEnabled(false); }

        _triggerZonesController.SetWaypointsAllowed(false);
        _woodLogsController.StopCollecting();
        using (_uiBlockerController.AddUIBlock(UIBlockType.Blocked)) await _triggerZonesController.SellAllRemainingLogs(ct);

        _saveStateController.ModifyState(new CompleteTimberFellLevelCommand(
            _levelController.IsCurrentLevelLastInSeason, _levelController.IsCurrentLevelLastBeforeReferenceStrengthUpdate),
            SerializationTime.NextFrame);
        _analyticsController.SendLevelCompleted(
            CompletedLevelCount, PassedTimeSinceLevelStartOrZero, _playerCharacterController.GetRelativePlayerStrength());
        foreach (var rewards in _levelController.LevelRewards) await PayRewards(rewards, levelsBefore, ct);
    }

    private async Task PayRewards(LevelRewards rewards, int levelsBefore, CancellationToken ct)
    {
        _economyController.GainLevelReward(rewards.GameCurrency);
        var winnings = _prizeController.Pay(new(rewards.SoftCurrency, rewards.ExperienceAmount, ExperienceSource.TIMBERFELL_WIN)
        {
            Task = _currentTask, GameEconomy = _economyController.CreateEconomyHandle(rewards.GameCurrency), IsCountedAtOnce = true,
        });
        bool hasAd = winnings.Doubling.IsReadyToShow;
        _analyticsController.SendRewardUIOpen(levelsBefore, hasAd);
        var screen = new LevelRewardsUIHandle(rewards.SoftCurrency, rewards.GameCurrency, () => winnings.ShowExperience(ct), winnings.Doubling);
        await _uiController.ShowUI(screen, ct);
        _analyticsController.SendRewardUIClose(levelsBefore, hasAd,
            screen.Result == OfferResult.Watched, screen.Result == OfferResult.WatchError);

        _economyController.UpdateFromSaveState();
        await winnings.ShowChests(CHEST_SOURCE, ct, ChestDelay);
    }

    /// <summary>A level that is taken up again was reported before.</summary>
    private void SendLevelStartedAnalytics()
    {
        if (_saveStateController.GetTimberFellSaveState().Exists(static record => record.CompletedLevelCount == record.TrackedLevelCount)) return;
        _saveStateController.ModifyState(new UpdateTrackedLevelTimberFellCommand(_timeController.UtcNow), SerializationTime.NextFrame);
        _analyticsController.SendLevelStarted(CompletedLevelCount);
    }

    private void SendLevelSuspendedAnalytics() => _analyticsController.SendLevelLeftForHome(
        CompletedLevelCount, PassedTimeSinceLevelStartOrZero, _levelController.CurrentLevelProgress.RoundToPrecision(Decimals),
        _playerCharacterController.GetRelativePlayerStrength());
}
