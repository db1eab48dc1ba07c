/*
 * Waits for the first way out that the player takes and turns it into what runs next. LiveInHouse
 * races the leave UI against PlayInHouse, which in turn races a request to play against the exit
 * zone. A returned GameId is the game to run; an absent one means that a house follows, and
 * VisitedFriend tells whose. That is why VisitedFriend is changed before such a result is
 * returned.
 */
namespace Quandrel.GameHub;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.UIBlocker;
using Quandrel.GameHub.Analytics;
using Quandrel.GameHub.GameRoom;
using Quandrel.GameHub.House;
using Quandrel.GameHub.Social;
using Quandrel.GameHub.Sounds;
using Quandrel.GameHub.Tutorial;
using Quandrel.GameHub.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Utils;
using Quandrel.Utils.Options;
using R3;

/// <summary>The ways out of a house: into a game, to a friend and back, and out of the hub.</summary>
public sealed class HouseExits(
    IGameRoomController gameRoomController,
    ISocialController socialController,
    ITutorialController tutorialController,
    IPlayerCharacterController playerCharacterController,
    ICameraController cameraController,
    IUIBlockerController uiBlockerController,
    IGameHubAnalyticsController analyticsController,
    HubSounds sounds)
{
    private const float TimeIntoGame = 2;

    /// <summary>Whose house is shown next; none for the player's own.</summary>
    public Option<ISocialPlayerConfig> VisitedFriend { get; private set; }

    /// <summary>The way out stands open all the time, also while the player is being taught.</summary>
    public async Task<Option<GameId>> LiveInHouse(IGameHubEngine engine, HouseState houseState, LeaveHubUIHandle leaving, CancellationToken ct)
    {
        // Linked to ct but cancelled on its own, so the losing way stops listening without ending
        // anything else that runs on ct.
        using var life = CancellationTokenSource.CreateLinkedTokenSource(ct);
        try
        {
            Task<Option<GameId>>[] ways = [PlayInHouse(engine, houseState, life.Token), WaitUntilLeft(leaving, life.Token)];
            // Wait.First gives the index of the way that finished; awaiting that task then yields
            // its result or throws its exception.
            return await ways[await Wait.First(ct, ways)];
        }
        finally { life.Cancel(); }
    }

    private async Task<Option<GameId>> PlayInHouse(IGameHubEngine engine, HouseState houseState, CancellationToken ct)
    {
        // Requests to play and the exit zone are not watched until the tutorials are through; the
        // leave UI is, as it runs beside this method.
        await tutorialController.TryShowTutorialsOnEntry(houseState, engine, ct);
        Task<Option<GameId>>[] ways = [WaitForGameHubPlayGameResult(engine, ct), WaitForGameHubExitHouseResult(houseState, engine, ct)];
        return await ways[await Wait.First(ct, ways)];
    }

    /// <summary>From a friend one comes home first.</summary>
    private async Task<Option<GameId>> WaitUntilLeft(LeaveHubUIHandle leaving, CancellationToken ct)
    {
        await leaving.IsLeaving.FirstAsync(static isLeaving => isLeaving, ct);
        // In the player's own house leaving gives the hub's own id. At a friend's it clears the
        // friend and gives no game, so the next house is the player's.
        if (!VisitedFriend.HasValue) return new(CommonGameIds.GAME_HUB);
        VisitedFriend = default;
        return default;
    }

    private async Task<Option<GameId>> WaitForGameHubPlayGameResult(IGameHubEngine engine, CancellationToken ct) =>
        await TryPlayRoom(engine, await gameRoomController.WaitUntilPlayGameRequested(ct), ct);

    private async Task<Option<GameId>> TryPlayRoom(IGameHubEngine gameHubEngine, IRoomState roomState, CancellationToken ct)
    {
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        // Runs only if the room has a game and the engine knows a place to enter it; otherwise
        // there is no game to return.
        foreach (var (game, entry) in (roomState.AssignedGame.CurrentValue, gameHubEngine.GetGoIntoGameTargetPosition(roomState)).Join())
        {
            sounds.Play(static config => config.EnterGameSound);
            playerCharacterController.GoIntoGame(entry);
            // The camera focus and the UI block both last until the method is left, and so for the
            // whole two seconds of walking in.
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
            // At a friend's the zone leads straight home, without asking for another friend.
            if (VisitedFriend.HasValue)
            {
                VisitedFriend = default;
                return default;
            }

            VisitedFriend = await socialController.ShowAndSelectSocialPlayer(houseState, ct);
            if (VisitedFriend.HasValue) return default;
            // Nobody was chosen and the player may still stand in the zone. Without this wait the
            // selection would open again at once; now he has to step out and back in.
            await engine.PlayerIsInExitZone.FirstAsync(static isInside => !isInside, ct);
        }
    }
}
