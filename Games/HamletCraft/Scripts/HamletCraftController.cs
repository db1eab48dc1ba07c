/*
 * Plays level after level until the player leaves or the token is cancelled. RunLevel opens a
 * round on the scene, shows the screen, ties the engine's events to saving, analytics and prizes,
 * and then has the engine set up and played. Events and play meet in one completion source:
 * GoToNextLevel fills it with the winnings, and PlayLevel waits for them. _currentLevel is shared
 * by all of this; it is read from the save at the start of each round and raised as soon as the
 * level is won.
 */
namespace Quandrel.HamletCraft;

using Quandrel.Application.ExperienceAnalytics;
using Quandrel.Application.GameFlow;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.Haptics;
using Quandrel.Application.Hats;
using Quandrel.Application.SaveState;
using Quandrel.Application.UI;
using Quandrel.HamletCraft.Analytics;
using Quandrel.HamletCraft.SaveState;
using Quandrel.HamletCraft.UI;
using Quandrel.Runtime;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Shared.Rounds;
using Quandrel.Utils;
using R3;

/// <summary>Runs the game: one village after the other, each on open water, until the player goes home.</summary>
public sealed class HamletCraftController(
    IRoundController roundController,
    IPrizeController prizeController,
    IUIController uiController,
    ISaveStateController saveStateController,
    IHatsController hatsController,
    IMilestoneBarController milestoneBarController,
    IGameFlowController gameFlowController,
    IHamletCraftAnalyticsController analyticsController,
    IHapticsController hapticsController) : IHamletCraftController
{
    private const string GAME_SCENE = "HamletCraft.Scene", CHEST_SOURCE = "hc";

    /// <summary>
    /// Counts from 0; analytics gets it plus one.
    /// </summary>
    private int _currentLevel;

    public async Task<GameId> Run(CancellationToken ct)
    {
        while (!ct.IsCancellationRequested)
            if (await RunLevel(ct)) break;
        return CommonGameIds.HOME;
    }

    /// <summary>True when the player leaves the game.</summary>
    private async Task<bool> RunLevel(CancellationToken ct)
    {
        await using var round = await roundController.Begin(GAME_SCENE, ct);
        var engine = round.GetEngine<IHamletCraftEngine>();
        var record = saveStateController.GetGameSaveState();
        // No save gives level 0, and a negative saved level is lifted to 0.
        _currentLevel = record.Match(static village => Math.Max(village.Level, 0), static () => 0);
        using var shouldClose = new ReactiveProperty<bool>(false);
        var screen = new HamletCraftUIHandle(shouldClose);
        uiController.ShowUI(screen, ct).Forget();
        milestoneBarController.ShowMilestoneBar(new(_currentLevel), default, default);
        await screen.WaitUntilShown(ct);        // the village looks for its screen

        var finished = new TaskCompletionSource<Winnings>();
        // Attached before BeginLevel, so that events raised while the engine is set up are heard
        // too.
        Listen(engine, finished);
        using var hats = hatsController.PutOnFirstHat(engine.InitializeHats, ct);
        bool hasBegun = false;
        bool isLeaving = await round.Run(async token =>
        {
            // Set before the first wait, so that a beginning cut short is not repeated after the
            // round.
            hasBegun = true;
            await BeginLevel(engine, record, token);
            await PlayLevel(engine, finished.Task, token);
        }, () => _currentLevel, ct);
        if (!hasBegun) await BeginLevel(engine, record, ct);        // whoever was called home has been here all the same
        // The screen is hidden before the method returns, because only then are the hats, the flag
        // and last of all the round disposed.
        shouldClose.Value = true;
        await screen.WaitUntilHidden(ct);
        return isLeaving;
    }

    private async Task BeginLevel(IHamletCraftEngine engine, Option<IHamletCraftSaveState> record, CancellationToken ct)
    {
        engine.SetUp(record, gameFlowController.ShouldReturnHome);
        foreach (var hat in await saveStateController.GetPlayerHatConfig(hatsController, ct)) await engine.InitializeHats(hat, ct);
        analyticsController.SendLevelStarted(_currentLevel + 1);
    }

    /// <summary>The engine goes with its scene, and takes its listeners along.</summary>
    private void Listen(IHamletCraftEngine engine, TaskCompletionSource<Winnings> finished)
    {
        // Raised after a removal as well as after building, so both are saved.
        engine.BlockPlaced += () => Store(new SavePlayerProgressCommand(_currentLevel, engine.Coins, engine.CurentTask, engine.LevelBlocks));
        engine.TaskComplete += (index, type) =>
        {
            var (ground, buildings) = GetBlockCounts(engine);
            analyticsController.SendTaskComplete(_currentLevel + 1, index, type, ground, buildings, engine.Coins);
            // The next index is stored: with task 2 done, 3 is saved, and the finished task does
            // not come back.
            Store(new SavePlayerProgressCommand(_currentLevel, engine.Coins, index + 1, engine.LevelBlocks));
        };
        engine.LevelComplete += () =>
        {
            milestoneBarController.SetReturnHomeInteractable(false);
            var (ground, buildings) = GetBlockCounts(engine);
            analyticsController.SendLevelWon(_currentLevel + 1, ground, buildings, engine.Coins);
        };
        engine.GoToNextLevel += () =>
        {
            // Raised first, so that the save already describes the start of the next village:
            // starting coins, task 0, no blocks. Whoever leaves during the victory screen goes on
            // there. The analytics of the win were sent earlier, by LevelComplete, with the old
            // number.
            _currentLevel++;
            Store(new SavePlayerProgressCommand(_currentLevel, engine.GetGameSettings().StartingCoins, 0, null));
            // The prize is paid here, before any victory screen. It is looked up through the
            // engine, not through _currentLevel, which is one further by now.
            finished.TrySetResult(prizeController.Pay(GetPrize(engine)));
        };
        engine.CoinsAdded += amount => Store(new AddCoinsCommand(amount));
        engine.LightHapticsFeedBack += hapticsController.LightFeedback;
    }

    private void Store(HamletCraftSaveStateCommand command) => saveStateController.ModifyState(command, SerializationTime.NextFrame);

    private static (int Ground, int Buildings) GetBlockCounts(IHamletCraftEngine engine)
    {
        // Height 0 is land and the rest counts as buildings: of 12 blocks with 7 at height 0, the
        // result is (7, 5).
        int ground = engine.LevelBlocks.Count(static block => block.Coordinates.Y == 0);
        return (ground, engine.LevelBlocks.Count - ground);
    }

    private async Task PlayLevel(IHamletCraftEngine engine, Task<Winnings> finished, CancellationToken ct)
    {
        await Wait.First(ct, finished);
        var winnings = await finished;
        // _currentLevel has been raised already, so after the first village, level 0, the screen
        // gets 1.
        await uiController.ShowUI(new HamletCraftVictoryUIHandle(GetPrize(engine).Coins, _currentLevel, winnings.Doubling), ct);
        await winnings.Show(CHEST_SOURCE, ct);
    }

    private static Prize GetPrize(IHamletCraftEngine engine)
    {
        // The rewards come as a set, either all from the level or all from the settings; the two
        // are not mixed.
        var (level, settings) = (engine.GetCurrentLevel(), engine.GetGameSettings());
        return level.OverrideDefaultLevelRewards
            ? new(level.SoftCurrency, level.Experience, ExperienceSource.HAMLETCRAFT_WIN) { ChestProgress = level.ChestProgression }
            : new(settings.SoftCurrency, settings.Experience, ExperienceSource.HAMLETCRAFT_WIN) { ChestProgress = settings.ChestProgression };
    }
}
