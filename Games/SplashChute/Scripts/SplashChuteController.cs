/*
 * Plays races one after another: Run loads the rewards config, calls RunPass until it returns true
 * or the run is cancelled, and then gives back the home game id. RunPass opens a round on the
 * slide scene, has the engine build the saved world and track, shows the milestone bar and hands
 * Play to the round. Three tokens nest here: the caller's, the run's, which Restart cancels, and
 * the pass's, which ends the swipe control. Progress is read from the saved state when it is
 * needed, so a pass starts from what is saved by then.
 */
namespace Quandrel.SplashChute;

using Games.SplashChute.Scripts.SaveState;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.Haptics;
using Quandrel.Application.Hats;
using Quandrel.Application.SaveState;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Shared.MilestoneBar.GameTasks;
using Quandrel.Shared.Rounds;
using Quandrel.Shared.Swipe;
using Quandrel.SplashChute.Analytics;
using Quandrel.SplashChute.SaveState;
using Quandrel.Utils;
using R3;

/// <summary>Runs the game: race after race, each in a fresh scene on the saved track, until the player goes home.</summary>
public sealed partial class SplashChuteController(
    IRoundController _roundController,
    IPrizeController _prizeController,
    IUIController _uiController,
    IMilestoneBarController _milestoneBarController,
    ISaveStateController _saveStateController,
    IHatsController _hatsController,
    ISwipeController _swipeController,
    ICameraController _cameraController,
    ISplashChuteAnalyticsController _splashChuteAnalyticsController,
    IHapticsController _hapticsController) : ISplashChuteController, IGameController, IInitializable, IDisposable
{
    private const string SLIDE_GAME_SCENE = "SplashChute/Slide", REWARDS_CONFIG = "SplashChute/RewardsConfig";

    /// <summary>
    /// Run sets it at its start and back to null at its end, so Restart does nothing once a run is
    /// over.
    /// </summary>
    private CancellationTokenSource? _cancellationTokenSource;
    private ISplashChuteRewardsConfig _rewardDataConfig = null!;
    private Option<GameTask> _currentTask;

    private Option<ISplashChuteSaveState> SplashChuteSaveState => _saveStateController.GetSplashChuteSaveState();

    private int TotalWonLevelCount => SplashChuteSaveState.GetTotalWonLevelsCount();

    private int CurrentLevelAttemptCount => SplashChuteSaveState.Match(static record => record.CurrentLevelAttemptCount, static () => 0);

    private int CurrentWorld => SplashChuteSaveState.GetWorldNumber();

    private int CurrentLevel => SplashChuteSaveState.GetTrackNumber();

    public void Initialize() => _swipeController.TutorialShown += SaveTutorialShown;

    public void Dispose() => _swipeController.TutorialShown -= SaveTutorialShown;

    public void Restart() => _cancellationTokenSource?.Cancel();

    public async Task<GameId> Run(CancellationToken ct)
    {
        using var rewards = Assets.Load<SplashChuteRewardsConfig>(REWARDS_CONFIG);
        _rewardDataConfig = rewards.Result;
        using var end = _cancellationTokenSource = CancellationTokenSource.CreateLinkedTokenSource(ct);
        try
        {
            while (!end.IsCancellationRequested)
                if (await RunPass(end.Token)) break;
            return CommonGameIds.HOME;
        }
        finally
        {
            // Ends whatever still holds the token of the run. The field is cleared before the
            // using disposes the source, so Restart does not reach a disposed one.
            end.Cancel();
            _cancellationTokenSource = null;
        }
    }

    /// <summary>One race in its own scene. True when the player leaves the game.</summary>
    private async Task<bool> RunPass(CancellationToken ct)
    {
        using var pass = CancellationTokenSource.CreateLinkedTokenSource(ct);
        await using var round = await _roundController.Begin(SLIDE_GAME_SCENE, ct);
        try
        {
            _cameraController.SetupFromCurrentScene();
            bool hasShownTutorial = SplashChuteSaveState.Match(static record => record.HasShownTutorial, static () => false);
            // Not awaited: it runs beside the race until the pass is cancelled. Without a saved
            // state the tutorial counts as not yet shown.
            _swipeController.OpenControl(!hasShownTutorial, pass.Token).Forget();
            var engine = round.GetEngine<ISplashChuteEngine>();
            await SetupFromCurrentScene(engine, pass.Token);
            // Looks ahead to the next win: after 4 wins the task for 5 is looked up, and the bar
            // gets the same number.
            _currentTask = _rewardDataConfig.GetTask(TotalWonLevelCount + 1).ToOption();
            _milestoneBarController.ShowMilestoneBar(new(TotalWonLevelCount + 1), default, _currentTask);
            return await round.Run(token => Play(engine, token), () => CurrentLevel, ct);
        }
        finally { pass.Cancel(); }
    }

    private async Task SetupFromCurrentScene(ISplashChuteEngine engine, CancellationToken ct)
    {
        // Has to come before the hats, because it fills the list of sliders that SetupHats goes
        // through.
        await engine.InitialSetup(CurrentWorld, CurrentLevel, ct);
        var own = await _saveStateController.GetPlayerHatConfig(_hatsController, ct);
        var hats = await _hatsController.GetAllHatConfigs(ct);
        // Opponents draw from the hats that the player does not wear; if he wears none, all of
        // them remain.
        await engine.SetupHats(own, hats.Where(hat => !own.Exists(worn => worn.Id == hat.Id)), ct);
        // The empty list leaves the opponents' hats as they are, so the callback changes the
        // player's alone.
        _hatsController.PutOnFirstHat((hat, end) => engine.SetupHats(hat.ToOption(), [], end), ct).RegisterTo(ct);
    }

    private void SaveTutorialShown() => _saveStateController.ModifyState(new SetHasShownTutorialCommand(true), SerializationTime.NextFrame);
}
