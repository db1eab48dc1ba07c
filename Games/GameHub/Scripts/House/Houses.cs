namespace Quandrel.GameHub.House;

using Quandrel.Application.Experience;
using Quandrel.Application.FirebaseSDK;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.GameUnlocking;
using Quandrel.Application.SaveState;
using Quandrel.Application.Time;
using Quandrel.GameHub.SaveState;
using Quandrel.GameHub.Social;
using Quandrel.Home.SaveState;
using Quandrel.Runtime;
using Quandrel.Shared;
using Quandrel.Utils;
using Quandrel.Utils.Options;
using R3;

/// <summary>Builds the house that is visited, and keeps what follows from the rooms of the own one.</summary>
public sealed class Houses(
    ISaveStateController saveStateController,
    IExperienceController experienceController,
    IGameUnlockingController gameUnlockingController,
    IGameInfoProvider gameInfoProvider,
    IRemoteConfigController remoteConfigController,
    ITimeController timeController)
{
    public const string OwnHouseName = "Game House";
    private const float TimeBetweenTimerUpdates = .5f;

    private readonly ReactiveProperty<bool> _isExitZoneAvailable = new(false), _hasNewGamesAvailableAtOtherHouses = new(false);
    private Option<HouseState> _currentHouseState;

    /// <summary>What changes in a house by itself: its building sites get ready, and a new level may open a cheaper room.</summary>
    public void Watch(HouseState houseState, CompositeDisposable subscriptions, CancellationToken ct)
    {
        UpdateRoomTimerStatuses(houseState, ct).Forget();
        experienceController.ExperienceStatus.Subscribe(_ => UpdateCheapestAvailableRoomUnlock(houseState)).AddTo(subscriptions);
    }

    /// <summary>The level may have opened rooms, and the way to friends.</summary>
    public void UpdateAfterLevelUp()
    {
        foreach (var houseState in _currentHouseState)
        {
            UpdateCheapestAvailableRoomUnlock(houseState);
            UpdateExitZone(houseState);
        }
    }

    /// <param name="visitedFriend">None for the player's own house.</param>
    public HouseState CreateHouseState(
        IHouseConfig houseConfig, Option<ISocialPlayerConfig> visitedFriend, CompositeDisposable subscriptions)
    {
        foreach (var friend in visitedFriend) return CreateFriendsHouse(houseConfig, friend);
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
        var record = saveStateController.GetGameHubSaveState();
        var saved = record.Match(static record => record.Rooms, static () => []).Where(room => room.Index == index).ToList();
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
    public void UpdateExitZone(IHouseState houseState)
    {
        int open = houseState.Rooms.Count(static room => !room.IsLocked.CurrentValue);
        _isExitZoneAvailable.Value = open > 1;
        _hasNewGamesAvailableAtOtherHouses.Value = gameUnlockingController.HasNewGamesAtFriends(gameInfoProvider, open);
    }

    /// <summary>
    /// Tells the games at what price the player should come back. As long as players go home instead of to the hub, that price belongs to
    /// the home.
    /// </summary>
    public void UpdateCheapestAvailableRoomUnlock(IHouseState houseState)
    {
        if (!remoteConfigController.GetBooleanValue("game_hub", false).IsTrue()) return;
        int level = experienceController.ExperienceStatus.CurrentValue.Level;
        var candidates = houseState.Rooms.Where(room =>
            room.RequiredPlayerLevel <= level && room.IsLocked.CurrentValue && room.IsTeased.CurrentValue
                && !room.UnlockEndTime.CurrentValue.HasValue);
        int? price = candidates.Min(static room => (int?)room.UnlockCost);
        saveStateController.ModifyState(
            price is { } lowest ? new StoreLowestExpansionPriceCommand(lowest) : new ResetLowestExpansionPriceCommand(), SerializationTime.NextFrame);
    }

    /// <summary>For developers: each press of N finishes the next of these rooms. Nothing of it is stored.</summary>
    public async Task EDITOR_RoomUnlockByKeypress(IEnumerable<RoomState> rooms, CancellationToken ct)
    {
        foreach (var room in rooms)
        {
            await Wait.Until(static () => DeveloperKeys.IsPressed(Key.N), ct);
            room.StartUnlock(timeController.UtcNow);
            await Wait.NextFrame(ct);
        }
    }

    private async Task UpdateRoomTimerStatuses(HouseState houseState, CancellationToken ct)
    {
        while (!ct.IsCancellationRequested)
        {
            houseState.UpdateUnlockRoomTimerStatuses(timeController);
            await Wait.Seconds(TimeBetweenTimerUpdates, ct);
        }
    }
}
