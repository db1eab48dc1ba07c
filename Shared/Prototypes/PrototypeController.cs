/*
 * Run finds the config whose id matches the game, opens the top menu and repeats PlayLevel until a
 * report asks to return to the game selection. PlayLevel loads the scene for the saved level and
 * waits for LevelEnded, which the level reaches through PrototypeMainBehaviour. The outcome goes
 * into the save state as a command, and the next round reads its level from there. The three flags
 * carry a report from the level to the loop and are cleared as each level starts.
 */
namespace Quandrel.Prototype;

using Quandrel.AddressableResources;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.Haptics;
using Quandrel.Application.Hats;
using Quandrel.Application.LoadingScreen;
using Quandrel.Application.SaveState;
using Quandrel.Application.UI;
using Quandrel.GameSelection.UI;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Plays a prototype level by level: all that the prototype itself brings are its scenes, and each says when it is over.</summary>
public sealed class PrototypeController(
    ILoadingScreenController loadingScreenController, ISaveStateController saveStateController,
    IAddressableResourcesProvider<IPrototypeConfig> configProvider, IUIController uiController, GameId gameId,
    IHatsController hatsController, IHapticsController hapticsController) : IGameController, IPrototypeController
{
    private const string HatSlot = "Prop Slot";

    private readonly ILoadingScreenController _loadingScreenController = loadingScreenController;
    private readonly ISaveStateController _saveStateController = saveStateController;
    private bool _levelEnded;
    private bool _levelCompleted;
    private bool _returnToGameSelection;

    public int Level => GetSaveState().Level;

    public int Attempts => GetSaveState().LevelAttempts;

    /// <summary>
    /// Only notes the report; PlayLevel's wait picks it up. Until the outcome is stored, a later
    /// call replaces the whole report.
    /// </summary>
    public void LevelEnded(bool completed, bool returnToGameSelection) =>
        (_levelEnded, _levelCompleted, _returnToGameSelection) = (true, completed, returnToGameSelection);

    /// <summary>
    /// Moves the saved level on without setting the flags, so PlayLevel keeps waiting in the same
    /// scene.
    /// </summary>
    public void LevelPassed() => _saveStateController.ModifyState(new PrototypeLevelEndCommand(gameId, true), SerializationTime.NextFrame);

    public void DressPlayer(Transform figure, CancellationToken ct) => hatsController.AttachCurrentHatToObject(figure, HatSlot, ct).Forget();

    public void LightFeedback() => hapticsController.LightFeedback();

    public async Task<GameId> Run(CancellationToken ct)
    {
        if (await GetConfig(ct) is not { } config) return CommonGameIds.GAME_SELECTION;
        var topMenu = new TopMenuUIHandle();
        // Not awaited, since the menu stays open beside all the levels until the finally below
        // closes it.
        uiController.ShowUI(topMenu, ct).Forget();
        try
        {
            while (!_returnToGameSelection) await PlayLevel(config, ct);
        }
        finally { topMenu.Close = true; }
        return CommonGameIds.GAME_SELECTION;
    }

    /// <summary>From behind the loading screen until it covers the level again and the outcome is stored.</summary>
    private async Task PlayLevel(IPrototypeConfig config, CancellationToken ct)
    {
        (_levelEnded, _levelCompleted, _returnToGameSelection) = (false, false, false);
        var before = Scenes.Active;
        // Both names mean the same scene until the load succeeds, so the cleanup has something to
        // unload even if loading fails or is cancelled.
        Scene surroundings = Scenes.Create("Level"), level = surroundings;
        Scenes.Active = surroundings;       // whatever the level makes without a parent lands here, and goes with it
        var main = new PrototypeMainBehaviour();
        try
        {
            // Comes before the level is loaded, so that the level's own components already find
            // this behaviour through Instance.
            surroundings.Add(new SceneObject("MainBehaviour") { main });
            main.Initialize(this);
            await SaveSystem.WaitUntilFree(ct);
            level = await Scenes.Load(config.GetLevelSceneName(Level), ct);
            await _loadingScreenController.HideLoadingScreen(ct);
            try
            {
                await Wait.Until(() => _levelEnded, ct);
                // The level is still loaded while the screen closes over it, so a report made
                // meanwhile still counts.
                await _loadingScreenController.ShowLoadingScreen(LoadingScreenType.Secondary, ct);
            }
            finally     // a victory counts also for those who close the window at once
            {
                // With neither a report nor a victory, a cancelled level stores nothing and counts
                // no attempt. A victory without a report is stored as completed: level 3 after 2
                // attempts becomes level 4 with 0.
                if (_levelEnded || main.IsWon)
                    _saveStateController.ModifyState(new PrototypeLevelEndCommand(gameId, _levelCompleted || main.IsWon), SerializationTime.Instant);
            }
        }
        finally
        {
            // The earlier scene may have been unloaded while the level ran.
            if (before.IsLoaded) Scenes.Active = before;
            Scenes.Unload(level).Forget();
            Scenes.Unload(surroundings).Forget();
        }
    }

    private async Task<IPrototypeConfig?> GetConfig(CancellationToken ct)
    {
        string id = gameId.ToString();
        var config = (await configProvider.GetAll(ct))?.FirstOrDefault(config => config.GameId == id);
        if (config is null) Log.Error($"Could not find config for prototype {id}");
        return config;
    }

    private IPrototypeSaveState GetSaveState()
    {
        // Returns the first record found for this game; a game without one gets a fresh state,
        // which is not stored here.
        foreach (var game in _saveStateController.GetCurrentState()[gameId])
            foreach (var record in game.As<PrototypeSaveState, IPrototypeSaveState>()) return record;
        return new PrototypeSaveState();
    }
}
