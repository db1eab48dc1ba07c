/*
 * Books a finished race and shows its end. PostRacePhase reports a loss and shows the game-over
 * screen, or saves the win and goes on to ResultPhase, which moves to the next track, pays the
 * prize and waits for the result screen. The order matters, because counts and the current track
 * are read around the commands that change them.
 */
namespace Quandrel.SplashChute;

using Assets.Games.SplashChute.SaveState;
using Quandrel.Application.Experience;
using Quandrel.Application.ExperienceAnalytics;
using Quandrel.Application.SaveState;
using Quandrel.Shared.Rounds;
using Quandrel.SplashChute.SaveState;
using Quandrel.SplashChute.UI;

/// <summary>What a race brings. To arrive is to win: the place decides how much.</summary>
public sealed partial class SplashChuteController
{
    private const string CHEST_SOURCE = "sp";

    private async Task PostRacePhase(ISplashChuteEngine engine, bool won, TimeSpan duration, double flyRatio, CancellationToken ct)
    {
        // Read before the win is saved, so it names the race just run: with 4 won it is 5.
        int levelNumber = TotalWonLevelCount + 1, attempt = CurrentLevelAttemptCount;
        if (!won)
        {
            _splashChuteAnalyticsController.SendSlideFailed(levelNumber, attempt, duration, flyRatio);
            await GameOverPhase(ct);
            return;
        }

        _splashChuteAnalyticsController.SendSlideWon(levelNumber, attempt, engine.CurrentPlayerRank.CurrentValue, duration, flyRatio);
        _saveStateController.ModifyState(new WinSplashChuteLevelCommand(), SerializationTime.NextFrame);
        await ResultPhase(engine, ct);
    }

    private async Task ResultPhase(ISplashChuteEngine engine, CancellationToken ct)
    {
        // Kept before UpdateToNextLevel, as the screen and the analytics are about the track just
        // run, not the next one.
        int track = CurrentLevel, attempt = CurrentLevelAttemptCount, world = CurrentWorld;
        UpdateToNextLevel(engine);
        // Ranks count from 1 and rewards from 0: rank 3 gives index 2, and a rank of 0 is held at
        // index 0.
        int rankIndex = Math.Clamp(engine.CurrentPlayerRank.CurrentValue - 1, 0, _rewardDataConfig.MaxContestants);
        var (softCurrency, experience) = _rewardDataConfig.GetRewardsForRankOnLevel(rankIndex, TotalWonLevelCount - 1);
        var winnings = _prizeController.Pay(new(softCurrency, experience, ExperienceSource.SPLASHCHUTE_WIN) { Task = _currentTask });
        bool hasAd = winnings.Doubling.HasVideo;
        var screen = new ResultsUIHandle(
            engine.FinishedRacers, softCurrency, world, track, engine.GetCurrentWorldTrackCount(), winnings.Doubling);
        _splashChuteAnalyticsController.SendRewardUIOpen(track + 1, attempt + 1, hasAd);
        await _uiController.ShowUI(screen, ct);
        var result = screen.Result.Value;
        _splashChuteAnalyticsController.SendRewardUIClose(
            track + 1, attempt + 1, hasAd, result == ResultsUIHandle.ResultType.Watched, result == ResultsUIHandle.ResultType.WatchError);
        await winnings.Show(CHEST_SOURCE, ct);
    }

    private async Task GameOverPhase(CancellationToken ct)
    {
        // A loss clears the tutorial mark and leaves track and world as they are.
        _saveStateController.ModifyState(new SetHasShownTutorialCommand(false), SerializationTime.NextFrame);
        await _uiController.ShowUI(new GameOverUIHandle(), ct);
    }

    /// <summary>All tracks of a world, then the next world; after the last one the first again.</summary>
    private void UpdateToNextLevel(ISplashChuteEngine engine)
    {
        int track = CurrentLevel + 1, world = CurrentWorld;
        // With 5 tracks and 3 worlds, track 4 of world 1 leads to track 0 of world 2, and track 4
        // of world 2 to track 0 of world 0.
        if (track >= engine.GetCurrentWorldTrackCount()) (track, world) = (0, world + 1 < engine.GetTotalWorldCount() ? world + 1 : 0);
        _saveStateController.ModifyState(new UpdateLevelCommand(track, world), SerializationTime.NextFrame);
    }
}
