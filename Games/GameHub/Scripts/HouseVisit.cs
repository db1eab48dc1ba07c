/*
 * Sets up one house, lets the player live in it and cleans up behind the loading screen. ShowHouse
 * builds the state, connects rooms and chests, opens the UIs and places the character before it
 * hides the loading screen. Then HouseExits decides how the visit ends, and its result is handed
 * to the caller. The caller also owns the subscriptions and ct, which bound what was started here
 * and not awaited.
 */
namespace Quandrel.GameHub;

using System.Numerics;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.Hats;
using Quandrel.Application.LoadingScreen;
using Quandrel.Application.UIBlocker;
using Quandrel.GameHub.Analytics;
using Quandrel.GameHub.GameRoom;
using Quandrel.GameHub.House;
using Quandrel.GameHub.House.Chests;
using Quandrel.GameHub.UI;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Utils;
using R3;

/// <summary>One visit to one house, the player's own or a friend's, from its first picture to its last.</summary>
public sealed class HouseVisit(
    Houses houses,
    HouseScreens screens,
    HouseExits exits,
    RoomPurchases purchases,
    HubLevelUps levelUps,
    IGameRoomController gameRoomController,
    IGameHubChestsController chestsController,
    IVisitorController visitorController,
    IPlayerCharacterController playerCharacterController,
    IHatsController hatsController,
    ILoadingScreenController loadingScreenController,
    IUIBlockerController uiBlockerController,
    IGameHubAnalyticsController analyticsController)
{
    private static readonly Vector3 PlayerStart = new(0, 0, -3);

    /// <returns>The game to run next; absent when another house follows.</returns>
    public async Task<Option<GameId>> ShowHouse(
        IGameHubEngine engine, IHouseConfig houseConfig, CompositeDisposable subscriptions, CancellationToken ct)
    {
        // Kept for the whole visit, because LiveInHouse may change exits.VisitedFriend before it
        // returns. Read again at the end, it could name the next friend, and the exit event would
        // be sent for the wrong one.
        var visitedFriend = exits.VisitedFriend;
        var houseState = houses.CreateHouseState(houseConfig, visitedFriend, subscriptions);
        houses.Watch(houseState, subscriptions, ct);
        gameRoomController.Setup(engine);
        if (!visitedFriend.HasValue) SetupOwnHouse(engine, houseState, houseConfig, subscriptions);
        engine.Setup(houseState);
        chestsController.SetupAfterSceneLoad(engine);
        chestsController.RegisterChestOpenCallbackHandler(levelUps);

        var leaving = new LeaveHubUIHandle();
        await screens.OpenUIs(engine, houseState, visitedFriend, leaving, ct);
        playerCharacterController.SetupFromCurrentScene(PlayerStart);
        playerCharacterController.ActivateCharacterCamera();
        playerCharacterController.UpdatePlayerCharacterVisuals(hatsController.CurrentHat.CurrentValue, default);
        // Not awaited: it runs beside the visit until ct is cancelled, not until this method
        // returns.
        visitorController.RunVisitorLoop(houseState, ct).Forget();
        await loadingScreenController.HideLoadingScreen(ct);

        foreach (var friend in visitedFriend) analyticsController.SendVisitPlayer(friend.DisplayName);
        // Only at home, and only once the loading screen is gone, so that the player sees it.
        // LiveInHouse starts afterwards, so the ways out are not yet watched while rewards are
        // shown or chests appear.
        if (!visitedFriend.HasValue)
        {
            await levelUps.TryLevelUp(ct);
            await chestsController.TrySpawnPendingChests(engine, ct);
        }

        Option<GameId> result;
        using (uiBlockerController.AddUIBlock(UIBlockType.None)) result = await exits.LiveInHouse(engine, houseState, leaving, ct);
        // The player may leave while a purchase is still under way; it is stopped before the
        // loading screen comes up.
        purchases.CancelCurrentPurchaseFlow();
        foreach (var friend in visitedFriend) analyticsController.SendVisitPlayerExit(friend.DisplayName);
        await loadingScreenController.ShowLoadingScreen(LoadingScreenType.Secondary, ct);
        return result;
    }

    /// <summary>
    /// Connects what only the player's own house has: buying rooms, and an exit zone that changes
    /// as rooms are built. At a friend's none of this is hooked up.
    /// </summary>
    private void SetupOwnHouse(IGameHubEngine engine, HouseState houseState, IHouseConfig houseConfig, CompositeDisposable subscriptions)
    {
        houses.UpdateExitZone(houseState);
        // A named function, so that the handler added and the one removed are equal. Two separate
        // lambdas would not be, and the handler would outlive the visit.
        void Update() => houses.UpdateExitZone(houseState);
        gameRoomController.RoomBuilt += Update;
        Disposable.Create(() => gameRoomController.RoomBuilt -= Update).AddTo(subscriptions);
        engine.PlayerEnteredPurchaseZone += room => purchases.StartPurchaseFlowForRoom(engine, houseState, room, houseConfig);
        engine.PlayerExitedPurchaseZone += purchases.LeavePurchaseZone;
    }
}
