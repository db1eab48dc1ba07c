/*
 * Repeats passes until one names a game. Run gives each pass its own token and calls
 * RunGameHubFlow, which loads sounds and scene, finds the engine and the house, and hands both to
 * HouseVisit. An absent result starts another pass on the next frame; a game ends the loop after
 * the trail has been told whether there are guests.
 */
namespace Quandrel.GameHub;

using Quandrel.AddressableResources;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;
using Quandrel.Application.SaveState.FirstTimeUserExperience;
using Quandrel.Application.StartUp;
using Quandrel.Application.UIBlocker;
using Quandrel.GameHub.House;
using Quandrel.GameHub.House.Visitors;
using Quandrel.GameHub.SaveState;
using Quandrel.GameHub.Sounds;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.SceneEngines;
using Quandrel.Shared.Scenes;
using Quandrel.Utils;
using Quandrel.Utils.Options;
using R3;

/// <summary>
/// Runs the hub pass by pass: each shows one house, the player's own or a friend's, in a fresh scene, until a game is entered or the
/// player leaves.
/// </summary>
public sealed class GameHubController(
    HouseVisit visit,
    HubSounds sounds,
    IAddressableResourcesProvider<IHouseConfig> houseConfigProvider,
    IUIBlockerController uiBlockerController,
    ISaveStateController saveStateController,
    IScenesController scenesController,
    ISceneEnginesController sceneEnginesController,
    ICameraController cameraController,
    GameTrail trail) : IGameHubController
{
    private const string GAME_HUB_SCENE = "GameHub/GameHub";

    public async Task<GameId> Run(CancellationToken ct)
    {
        while (!ct.IsCancellationRequested)
        {
            // Cancelling this after each pass, also after an error, stops background work started
            // under its token before the next house loads.
            using var pass = CancellationTokenSource.CreateLinkedTokenSource(ct);
            Option<GameId> next;
            try { next = await RunGameHubFlow(pass.Token); }
            finally { pass.Cancel(); }

            foreach (var game in next)
            {
                // Counts different unlocked rooms, since one may be stored twice: entries for
                // rooms 0, 0 and 1 count as two. Without a saved record the answer is false.
                trail.HasGuests = saveStateController.GetGameHubSaveState()
                    .Exists(static record => record.Rooms.Where(static room => room.IsUnlocked).DistinctBy(static room => room.Index).Count()
                        >= VisitorController.FewestRooms);
                return game;
            }

            await Wait.NextFrame(ct);
        }

        return CommonGameIds.GAME_HUB;
    }

    /// <returns>The game to run next; absent when another house follows.</returns>
    private async Task<Option<GameId>> RunGameHubFlow(CancellationToken ct)
    {
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        await sounds.Load(ct);
        using var subscriptions = new CompositeDisposable();
        saveStateController.ModifyState(new MarkGameHubSeenCommand(), SerializationTime.NextFrame);
        await using var scene = await scenesController.LoadScene(GAME_HUB_SCENE, ct);
        cameraController.SetupFromCurrentScene();

        var house = await houseConfigProvider.Get(ct);
        // The body runs only when engine and configuration are both present, and returns at once.
        foreach (var (engine, houseConfig) in (sceneEnginesController.GetEngineAtSceneRoot<IGameHubEngine>(), house).Join())
            return await visit.ShowHouse(engine, houseConfig, subscriptions, ct);
        Log.Error("The hub has no house to show.");
        // Naming the hub itself ends Run; an absent result would make it load the same scene over
        // and over.
        return new(CommonGameIds.GAME_HUB);
    }
}
