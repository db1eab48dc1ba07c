/*
 * Plays attempts in a loop. Each one begins a round, takes the dive's engine and the press engine
 * from it, prepares the level, opens the UIs and then runs the game to its end. The level is read
 * from the save at the start of every attempt, so a win recorded in between leads on to the next
 * level. SetupLevel connects the engine's progress, boosts and sounds to the handlers here.
 */
namespace Quandrel.PileDelve;

using Quandrel.Application.Experience;
using Quandrel.Application.GameFlow;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.GameUnlocking;
using Quandrel.Application.Haptics;
using Quandrel.Application.Hats;
using Quandrel.Application.SaveState;
using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.PileDelve.Analytics;
using Quandrel.PileDelve.SaveState;
using Quandrel.Runtime;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Shared.MilestoneBar.GameTasks;
using Quandrel.Shared.PressInput;
using Quandrel.Shared.Rounds;
using Quandrel.Utils;
using R3;

/// <summary>
/// Runs the game: one attempt after the other, each in a fresh scene at the saved level, until the player goes home.
/// </summary>
public sealed partial class PileDelveController(
    IRoundController roundController,
    IPrizeController prizeController,
    IUIController uiController,
    ISaveStateController saveStateController,
    IHatsController hatsController,
    IMilestoneBarController milestoneBarController,
    IGameFlowController gameFlowController,
    IPileDelveAnalyticsController analyticsController,
    IHapticsController hapticsController,
    IGameUnlockingController gameUnlockingController,
    ISoundsController soundsController,
    GameId gameId) : IGameController
{
    private const string GAME_SCENE = "PileDelve/PileDelve";

    private Option<GameTask> _currentTask;
    /// <summary>
    /// _levelIndex is set in SetupLevel and stays the level being played, even once a win has moved
    /// SavedLevelIndex on.
    /// </summary>
    private int _levelIndex, _tapReleasesCount;

    /// <summary>How often the saved level was begun.</summary>
    public int Attempt => saveStateController.GetPileDelveSaveState().Match(static record => record.AttemptCount, static () => 1);

    private int SavedLevelIndex => saveStateController.GetPileDelveSaveState().GetLevelIndex();

    public async Task<GameId> Run(CancellationToken ct)
    {
        // A cancellation noticed here still returns HOME; an exception from an attempt goes
        // through to the caller.
        while (!ct.IsCancellationRequested)
            if (await RunAttempt(ct)) break;
        return CommonGameIds.HOME;
    }

    /// <summary>True when the player leaves the game.</summary>
    private async Task<bool> RunAttempt(CancellationToken ct)
    {
        // Disposal runs in reverse order: the round goes first, the subscriptions after it.
        using var subscriptions = new CompositeDisposable();
        await using var round = await roundController.Begin(GAME_SCENE, ct);
        var engine = round.GetEngine<IPileDelveEngine>();
        var press = round.GetEngine<IPressInputEngine>();
        await SetupLevel(engine, press, subscriptions, ct);
        await OpenUIs(engine, press, ct);
        return await round.Run(token => Game(engine, press, token), () => SavedLevelIndex, ct);
    }

    private async Task SetupLevel(IPileDelveEngine engine, IPressInputEngine press, CompositeDisposable subscriptions, CancellationToken ct)
    {
        _levelIndex = SavedLevelIndex;
        // Progress steps since the last release. Three steps in one hold play pops 1, 2 and 3;
        // after letting go, the next is 1 again.
        int streak = 0;
        press.Initialize(uiController, ct);
        engine.InitialSetup(_levelIndex, press.PressStatus);
        press.PressStatus.Subscribe(status =>
        {
            if (status != PressStatus.Up) return;
            _tapReleasesCount++;
            streak = 0;
        }).AddTo(subscriptions);
        engine.LevelProgress.Subscribe(progress =>
        {
            // Subscribing delivers the starting 0 at once, and this test keeps it silent.
            if (progress >= 1) PlayPop(++streak);
        }).AddTo(subscriptions);
        engine.OnBoostStarted += SendBoostEvent;
        engine.PlaySoundEvent += PlaySoundEvent;
        hatsController.PutOnFirstHat(engine.InitializeHats, ct).AddTo(subscriptions);
        // One at a time, because each hat that fits clears the slot first: the last one stays on.
        foreach (var hat in await saveStateController.GetPlayerHatConfig(hatsController, ct)) await engine.InitializeHats(hat, ct);
    }
}
