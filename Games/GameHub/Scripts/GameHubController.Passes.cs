/*
 * Loads the scene, shows one house and waits for the way the player leaves it. RunGameHubFlow owns
 * what lasts for the pass; ShowHouse sets up the state, the screens and the character in turn,
 * lifts the loading screen, and lets LiveInHouse race playing against leaving. Results are
 * optional games: a value names what runs next, an absent one asks for another house. Which house
 * that is depends on _socialPlayerConfig, shared by these methods and set or cleared just before
 * an absent result for a change of house.
 */
namespace Quandrel.GameHub;

using System.Numerics;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.LoadingScreen;
using Quandrel.Application.SaveState;
using Quandrel.Application.SaveState.FirstTimeUserExperience;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.GameHub.House;
using Quandrel.GameHub.UI;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>One visit to one house, from its loading to its end.</summary>
public sealed partial class GameHubController
{
    private const string GAME_HUB_SCENE = "GameHub/GameHub";
    private const float TimeIntoGame = 2, TimeBetweenTimerUpdates = .5f;

    private static readonly Vector3 PlayerStart = new(0, 0, -3);

    /// <returns>The game to run next; absent when another house follows.</returns>
    private async Task<Option<GameId>> RunGameHubFlow(CancellationToken ct)
    {
        // Held for the whole pass; ShowHouse adds a None block for just the time in which the
        // player may act.
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        _soundsConfig = await soundsConfigProvider.Get(ct);
        using var subscriptions = new CompositeDisposable();
        saveStateController.ModifyState(new MarkGameHubSeenCommand(), SerializationTime.NextFrame);
        // Disposal runs backwards: the scene goes first, then the subscriptions, then the block.
        await using var scene = await scenesController.LoadScene(GAME_HUB_SCENE, ct);
        cameraController.SetupFromCurrentScene();

        var house = await houseConfigProvider.Get(ct);
        // Runs at most once, and only if both the engine and the house configuration are there;
        // otherwise the error below is logged.
        foreach (var (engine, houseConfig) in (sceneEnginesController.GetEngineAtSceneRoot<IGameHubEngine>(), house).Join())
            return await ShowHouse(engine, houseConfig, subscriptions, ct);
        Log.Error("The hub has no house to show.");
        return new(CommonGameIds.GAME_HUB);
    }

    private async Task<Option<GameId>> ShowHouse(
        IGameHubEngine engine, IHouseConfig houseConfig, CompositeDisposable subscriptions, CancellationToken ct)
    {
        // Kept aside because the ways out change _socialPlayerConfig before the exit event is
        // sent, which must still name the friend visited.
        var visitedPlayer = _socialPlayerConfig;
        var houseState = CreateHouseState(houseConfig, subscriptions);
        UpdateRoomTimerStatuses(houseState, ct).Forget();
        experienceController.ExperienceStatus.Subscribe(_ => UpdateCheapestAvailableRoomUnlock(houseState)).AddTo(subscriptions);
        await gameRoomController.Setup(engine, ct);
        if (!IsVisitingOtherPlayer) SetupOwnHouse(engine, houseState, houseConfig, subscriptions);
        engine.Setup(houseState);
        chestsController.SetupAfterSceneLoad(engine);
        chestsController.RegisterChestOpenCallbackHandler(this);

        var leaving = new LeaveHubUIHandle();
        // The screens must be up before the loading screen is hidden further down, or the player
        // would see them appear.
        await OpenUIs(engine, houseState, leaving, ct);
        playerCharacterController.SetupFromCurrentScene(PlayerStart);
        playerCharacterController.ActivateCharacterCamera();
        playerCharacterController.UpdatePlayerCharacterVisuals(hatsController.CurrentHat.CurrentValue, default);
        visitorController.RunVisitorLoop(houseState, ct).Forget();
        await loadingScreenController.HideLoadingScreen(ct);

        foreach (var friend in visitedPlayer) analyticsController.SendVisitPlayer(friend.DisplayName);
        if (!visitedPlayer.HasValue)
        {
            await TryLevelUp(ct);
            await chestsController.TrySpawnPendingChests(engine, ct);
        }

        Option<GameId> result;
        using (uiBlockerController.AddUIBlock(UIBlockType.None)) result = await LiveInHouse(engine, houseState, leaving, ct);
        // The player may leave while a purchase is still running in a zone, so it is ended here.
        CancelCurrentPurchaseFlow();
        foreach (var friend in visitedPlayer) analyticsController.SendVisitPlayerExit(friend.DisplayName);
        await loadingScreenController.ShowLoadingScreen(LoadingScreenType.Secondary, ct);
        return result;
    }

    private void SetupOwnHouse(IGameHubEngine engine, HouseState houseState, IHouseConfig houseConfig, CompositeDisposable subscriptions)
    {
        // RoomBuilt tells only of later buildings, so the exit zone is worked out once for the
        // rooms already open.
        UpdateExitZone(houseState);
        void Update() => UpdateExitZone(houseState);
        gameRoomController.RoomBuilt += Update;
        // The handler holds this pass's house state, so it has to come off when the pass ends.
        Disposable.Create(() => gameRoomController.RoomBuilt -= Update).AddTo(subscriptions);
        engine.PlayerEnteredPurchaseZone += room => StartPurchaseFlowForRoom(engine, houseState, room, houseConfig);
        engine.PlayerExitedPurchaseZone += LeavePurchaseZone;
    }

    /// <summary>Ends when all of them are shown.</summary>
    private Task OpenUIs(IGameHubEngine engine, HouseState houseState, LeaveHubUIHandle leaving, CancellationToken ct)
    {
        // The calls start as the list is filled, so the screens open side by side and the wait
        // lasts as long as the slowest.
        var shown = new List<Task>
        {
            visitorController.OpenCalloutUIAndWaitUntilShown(ct),
            joystickController.ShowUI(true, ct).FirstAsync(static state => state == UIState.Idle, ct),
            gameRoomController.OpenOverlayUIAndWaitUntilShown(houseState, engine, ct),
        };
        foreach (var friend in _socialPlayerConfig) shown.Add(socialController.OpenVisitingOverlayUIAndWaitUntilShown(friend, ct));
        if (!IsVisitingOtherPlayer)
        {
            shown.Add(chestsController.OpenOverlayUIAndWaitUntilShown(ct));
            shown.Add(OpenGameHubUI(ct));
        }

        uiController.ShowUI(leaving, ct).Forget();
        shown.Add(leaving.WaitUntilShown(ct));
        return Wait.All(shown);
    }

    /// <summary>The way out stands open all the time, also while the player is being taught.</summary>
    private async Task<Option<GameId>> LiveInHouse(IGameHubEngine engine, HouseState houseState, LeaveHubUIHandle leaving, CancellationToken ct)
    {
        // When one way has ended, cancelling this source stops the other, which would otherwise go
        // on waiting in a house already left.
        using var life = CancellationTokenSource.CreateLinkedTokenSource(ct);
        try
        {
            Task<Option<GameId>>[] ways = [PlayInHouse(engine, houseState, life.Token), WaitUntilLeft(leaving, life.Token)];
            // Wait.First gives the index of the way that ended; awaiting that task yields its game
            // or throws its error.
            return await ways[await Wait.First(ct, ways)];
        }
        finally { life.Cancel(); }
    }

    private async Task<Option<GameId>> PlayInHouse(IGameHubEngine engine, HouseState houseState, CancellationToken ct)
    {
        // Rooms and the exit zone are watched only after the tutorials have finished.
        await tutorialController.TryShowTutorialsOnEntry(houseState, engine, ct);
        Task<Option<GameId>>[] ways = [WaitForGameHubPlayGameResult(engine, ct), WaitForGameHubExitHouseResult(houseState, engine, ct)];
        return await ways[await Wait.First(ct, ways)];
    }

    /// <summary>From a friend one comes home first.</summary>
    private async Task<Option<GameId>> WaitUntilLeft(LeaveHubUIHandle leaving, CancellationToken ct)
    {
        // In the own house this returns the hub's id, which ends the hub's run; at a friend's it
        // clears the friend and returns nothing, so the own house comes next.
        await leaving.IsLeaving.FirstAsync(static isLeaving => isLeaving, ct);
        if (!IsVisitingOtherPlayer) return new(CommonGameIds.GAME_HUB);
        _socialPlayerConfig = default;
        return default;
    }

    private async Task<Option<GameId>> WaitForGameHubPlayGameResult(IGameHubEngine engine, CancellationToken ct) =>
        await TryPlayRoom(engine, await gameRoomController.WaitUntilPlayGameRequested(ct), ct);

    /// <summary>
    /// Without an assigned game or an entry position the result is absent, which ends the pass just
    /// as a change of house does.
    /// </summary>
    private async Task<Option<GameId>> TryPlayRoom(IGameHubEngine gameHubEngine, IRoomState roomState, CancellationToken ct)
    {
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        foreach (var (game, entry) in (roomState.AssignedGame.CurrentValue, gameHubEngine.GetGoIntoGameTargetPosition(roomState)).Join())
        {
            Play(static sounds => sounds.EnterGameSound);
            playerCharacterController.GoIntoGame(entry);
            // The focus lasts through the two seconds of walking in and is released on return.
            using var camera = gameHubEngine.PushFocusGameCamera(roomState, cameraController);
            await Wait.Seconds(TimeIntoGame, ct);
            analyticsController.SendRoomPlayGame(roomState.RoomIndex, game);
            return new(game);
        }

        return default;
    }

    /// <summary>The way out of the own house leads to a friend, and from there back home.</summary>
    private async Task<Option<GameId>> WaitForGameHubExitHouseResult(HouseState houseState, IGameHubEngine engine, CancellationToken ct)
    {
        while (true)
        {
            await engine.PlayerIsInExitZone.FirstAsync(static isInside => isInside, ct);
            if (IsVisitingOtherPlayer)
            {
                _socialPlayerConfig = default;
                return default;
            }

            _socialPlayerConfig = await socialController.ShowAndSelectSocialPlayer(houseState, ct);
            if (IsVisitingOtherPlayer) return default;
            // If nobody was chosen, the player still stands in the zone. Without waiting for him
            // to step out, the list would open again at once.
            await engine.PlayerIsInExitZone.FirstAsync(static isInside => !isInside, ct);
        }
    }

    /// <summary>
    /// Updates at once and then every half second. It is started without being awaited, so only the
    /// token ends it.
    /// </summary>
    private async Task UpdateRoomTimerStatuses(HouseState houseState, CancellationToken ct)
    {
        while (!ct.IsCancellationRequested)
        {
            houseState.UpdateUnlockRoomTimerStatuses(timeController);
            await Wait.Seconds(TimeBetweenTimerUpdates, ct);
        }
    }
}
