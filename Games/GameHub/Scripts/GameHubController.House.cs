namespace Quandrel.GameHub;

using Quandrel.Application.GameInitialization;
using Quandrel.GameHub.House;
using Quandrel.GameHub.SaveState;
using Quandrel.GameHub.Social;
using Quandrel.Utils;
using Quandrel.Utils.Options;
using R3;

/// <summary>Builds the house that a pass shows.</summary>
public sealed partial class GameHubController
{
    private const string OwnHouseName = "Game House";

    private HouseState CreateHouseState(IHouseConfig houseConfig, CompositeDisposable subscriptions)
    {
        foreach (var friend in _socialPlayerConfig) return CreateFriendsHouse(houseConfig, friend);
        var houseState = new HouseState(
            houseConfig.Rooms.Select((room, index) => CreateOwnRoom(room, index, subscriptions)), 0, false, OwnHouseName,
            _isExitZoneAvailable, _hasNewGamesAvailableAtOtherHouses);
        houseState.UpdateRoomTeasers();
        _currentHouseState = houseState.ToOption();
        return houseState;
    }

    /// <summary>
    /// A room may have been stored more than once: it stands as soon as one entry says so; all else is told by the first. It is empty if its
    /// game is gone.
    /// </summary>
    private RoomState CreateOwnRoom(IRoomConfig config, int index, CompositeDisposable subscriptions)
    {
        var saved = SaveState.Match(static record => record.Rooms, static () => []).Where(room => room.Index == index).ToList();
        var first = saved.FirstAsOption();
        var canBeUnlocked = experienceController.DisplayedLevel.Select(level => level >= config.RequiredPlayerLevel).ToReadOnlyReactiveProperty();
        return new(
            index, config.StyleIndex, config.RequiredPlayerLevel, config.UnlockCost, config.UnlockDuration, canBeUnlocked.AddTo(subscriptions),
            !saved.Exists(static room => room.IsUnlocked), false,
            first.FlatMap(static room => room.UnlockEndTime),
            first.FlatMap(static room => room.AssignedGame).Filter(game => gameInfoProvider.GetGameInfo(game).HasValue));
    }

    /// <summary>A friend has the first games of the order in which they open, whether or not the player has them.</summary>
    private HouseState CreateFriendsHouse(IHouseConfig houseConfig, ISocialPlayerConfig friend)
    {
        var rooms = friend.House.Rooms;
        var games = gameUnlockingController.GetFriendsGames(gameInfoProvider).Take(rooms.Count).ToList();
        return new(
            houseConfig.Rooms.Select(CreateRoom), friend.House.StyleIndex, true, friend.DisplayName, new ReactiveProperty<bool>(true),
            new ReactiveProperty<bool>(false));

        RoomState CreateRoom(IRoomConfig config, int index) => new(
            index, index < rooms.Count ? rooms[index].StyleIndex : 0, config.RequiredPlayerLevel, config.UnlockCost, config.UnlockDuration,
            new ReactiveProperty<bool>(false), index >= games.Count, false, default,
            index < games.Count ? new(games[index]) : default(Option<GameId>));
    }

    /// <summary>Friends are worth a visit once there is a room for what may be found there.</summary>
    private void UpdateExitZone(IHouseState houseState)
    {
        int open = houseState.Rooms.Count(static room => !room.IsLocked.CurrentValue);
        _isExitZoneAvailable.Value = open > 1;
        _hasNewGamesAvailableAtOtherHouses.Value = gameUnlockingController.HasNewGamesAtFriends(gameInfoProvider, open);
    }
}
