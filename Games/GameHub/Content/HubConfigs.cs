namespace Quandrel.GameHub.Content;

using Quandrel.Art;
using Quandrel.GameHub.House;
using Quandrel.GameHub.Social;
using Quandrel.GameHub.Sounds;
using Quandrel.Runtime;

/// <summary>What rooms cost, who the player's friends are, and how the hub sounds.</summary>
public static class HubConfigs
{
    /// <summary>
    /// The first two belong to the lesson: everybody can pay them, and they stand at once. What takes less than five minutes can be finished
    /// for nothing, so the others take longer.
    /// </summary>
    private static readonly (int Level, int Cost, float Seconds)[] Rooms =
        [(1, 100, 6), (1, 150, 8), (3, 350, 600), (5, 600, 900), (7, 850, 1200), (9, 1050, 1500), (11, 1250, 1800), (13, 1500, 1800)];

    /// <summary>What stands in the dark until a game comes: in the later rooms, what is left when the first games have a place.</summary>
    private static readonly int[] EmptyRooms = [2, 0, 1, 3, 4, 6, 5, 7];

    /// <summary>Name, level, face, flag, style of the house, and the style of each room. The first is there from the start and has what a new player lacks.</summary>
    private static readonly (string Name, int Level, string Avatar, string Flag, int Style, int[] Rooms)[] Friends =
    [
        ("Juniper", 1, "Person", "Star", 1, [2, 1]),
        ("Captain Oats", 1, "Hat", "Bolt", 3, [6, 0]),
        ("Mimi & Bo", 2, "Paw", "Heart", 2, [4, 2, 0]),
        ("Professor Plum", 2, "Person", "Gem", 1, [5, 3, 1]),
        ("Tilda", 3, "Hat", "Trophy", 3, [7, 6, 2, 4]),
        ("The Noodles", 4, "Paw", "Star", 2, [0, 4, 7, 1, 2]),
        ("Big Finn", 5, "Person", "Bolt", 0, [3, 1, 6, 0, 5]),
        ("Wanda Wow", 6, "Hat", "Heart", 1, [4, 5, 2, 7, 3, 0]),
        ("Old Gus", 7, "Person", "Gem", 3, [1, 0, 3, 6, 2, 5, 4]),
        ("Queen Zola", 9, "Paw", "Trophy", 2, [2, 7, 4, 5, 3, 6, 0, 1]),
    ];

    public static HouseConfig House() => new()
    {
        _rooms = [.. Rooms.Select(static (room, index) => new HouseConfig.RoomConfig { _requiredLevel = room.Level, _unlockCost = room.Cost, _unlockDurationSeconds = room.Seconds, _styleIndex = EmptyRooms[index] })],
    };

    public static SocialConfig Social() => new()
    {
        _playerFriends = [.. Friends.Select(static friend => new SocialPlayerConfig
        {
            _displayName = friend.Name, _level = friend.Level, _avatar = new(() => friend.Avatar), _flag = new(() => friend.Flag),
            _house = new() { _styleIndex = friend.Style, _rooms = [.. friend.Rooms.Select(static style => new SocialPlayerConfig.HouseConfig.RoomConfig { _styleIndex = style })] },
        })],
    };

    public static SoundsConfig Sounds() => new()
    {
        _roomOpenedSound = SoundBook.Unlock, _roomBuildingCompletedSound = SoundBook.Success, _collectSoftCurrencySound = SoundBook.Coins, _depositSoftCurrencyLoopSound = SoundBook.Coin,
        _cancelDepositSound = SoundBook.Vanish, _enterGameSound = SoundBook.Whoosh, _unlockNewRoomPurchaseZone = SoundBook.Reveal,
    };
}
