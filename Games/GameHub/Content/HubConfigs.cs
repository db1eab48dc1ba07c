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
        [(1, 100, 6), (1, 150, 8), (3, 350, 600), (6, 600, 840), (9, 900, 1080), (12, 1250, 1320), (15, 1550, 1560), (18, 1650, 1800)];

    /// <summary>What stands in the dark until a game comes: in the later rooms, what is left when the first games have a place.</summary>
    private static readonly int[] EmptyRooms = [2, 0, 1, 3, 4, 6, 5, 7];

    public static HouseConfig House() => new()
    {
        _rooms =
        [
            .. Rooms.Select(static (room, index) => new HouseConfig.RoomConfig
            {
                _requiredLevel = room.Level, _unlockCost = room.Cost, _unlockDurationSeconds = room.Seconds, _styleIndex = EmptyRooms[index],
            }),
        ],
    };

    public static SocialConfig Social() => new()
    {
        _playerFriends = [.. Neighbour.All.Select(static (friend, index) => new SocialPlayerConfig
        {
            _displayName = friend.Name, _level = friend.Level, _avatar = new(() => friend.Portrait), _flag = new(() => $"Flag{friend.Face}"),
            _house = new()
            {
                _styleIndex = index + 1,
                _rooms = [.. friend.Rooms.Select(static style => new SocialPlayerConfig.HouseConfig.RoomConfig { _styleIndex = style })],
            },
        })],
    };

    public static SoundsConfig Sounds() => new()
    {
        _roomOpenedSound = SoundBook.Unlock, _roomBuildingCompletedSound = SoundBook.Success, _collectSoftCurrencySound = SoundBook.Coins,
        _depositSoftCurrencyLoopSound = SoundBook.Coin,
        _cancelDepositSound = SoundBook.Vanish, _enterGameSound = SoundBook.Whoosh, _unlockNewRoomPurchaseZone = SoundBook.Reveal,
    };
}
