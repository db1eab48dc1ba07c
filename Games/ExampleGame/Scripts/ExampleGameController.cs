/*
 * Runs the example game from its loaded scene to its end. Run loads the scene, counts the start,
 * opens the screen and then stays in the chest loop until it is cancelled. Meanwhile Tick feeds
 * the frame count, which the screen observes through the handle, and OnLog answers its button.
 */
namespace Quandrel.ExampleGame;

using Quandrel.Application.ChestRewards;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.LoadingScreen;
using Quandrel.Application.SaveState;
using Quandrel.Application.UI;
using Quandrel.ExampleGame.SaveState;
using Quandrel.ExampleGame.UI;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>Counts its starts, shows its frames, and fills the chest bar by half every ten seconds for as long as it is open.</summary>
public sealed class ExampleGameController(
    IUIController uiController, IChestRewardsController chestRewardsController, ILoadingScreenController loadingScreenController,
    ISaveStateController saveStateController, GameId gameId) : IGameController, ITickable, IDisposable, ExampleUIHandle.ICallbacks
{
    private const string EXAMPLE_GAME_SCENE = "ExampleGame/Empty";
    private const double CHEST_PROGRESS_SECONDS = 10;
    private const int CHEST_PROGRESS = 500;
    private const float CHEST_OPENING_DELAY = 0.5f;

    private readonly ReactiveProperty<int> _frameCount = new(0);
    private Scene? _sceneHandle;

    public async Task<GameId> Run(CancellationToken ct)
    {
        _sceneHandle = await Scenes.Load(EXAMPLE_GAME_SCENE, ct);
        // Raised before it is read, so the very first start shows 1 and not 0.
        saveStateController.ModifyState(new IncreaseStartupCountCommand(), SerializationTime.NextFrame);
        int startupCount = saveStateController.GetGameSaveState().Match(static record => record.StartupCount, static () => 0);
        // Not awaited, since the loading screen must go and the loop must run while this screen is
        // open.
        uiController.ShowUI(new ExampleUIHandle(startupCount, _frameCount, this), ct).Forget();
        await loadingScreenController.HideLoadingScreen(ct);
        while (!ct.IsCancellationRequested)
        {
            // The wait comes first, so nothing is added in the first ten seconds; the next ten
            // begin only when the progress has been shown.
            await Wait.Seconds(CHEST_PROGRESS_SECONDS, ct);
            var steps = chestRewardsController.IncreaseChestProgression(gameId, new(CHEST_PROGRESS));
            await chestRewardsController.ShowChestRewardProgress(steps, CHEST_OPENING_DELAY, "example", ct);
        }

        return CommonGameIds.HOME;
    }

    public void OnLog() => Log.Info("Hello World!");

    public void Tick() => _frameCount.Value = (int)Clock.FrameCount;

    public void Dispose()
    {
        // The handle is null if the scene has not finished loading.
        if (_sceneHandle is not null) Scenes.Unload(_sceneHandle).Forget();
    }
}
