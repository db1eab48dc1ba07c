/*
 * Holds a friend's data in fields and offers it through read-only interfaces, with house and rooms
 * as nested configs. The pictures are references until one of the load methods is called.
 * SocialController compares the level and the number of rooms with the player's own to decide
 * whether the friend is listed.
 */
namespace Quandrel.GameHub.Social;

using Quandrel.AddressableResources;
using Quandrel.Runtime;

/// <inheritdoc cref="ISocialPlayerConfig"/>
public sealed class SocialPlayerConfig : ISocialPlayerConfig
{
    public required string _displayName;
    public int _level = 1;
    public required HouseConfig _house;
    public required AssetReference<Sprite> _avatar, _flag;

    public string DisplayName => _displayName;
    public int Level => _level;
    public ISocialPlayerHouseConfig House => _house;

    /// <summary>
    /// The loaded asset is passed on and not kept here, so disposing it is up to the caller.
    /// </summary>
    public Task<IDisposableAsset<Sprite>> LoadAvatar(CancellationToken ct) => _avatar.LoadAssetAsTask(ct);

    public Task<IDisposableAsset<Sprite>> LoadFlag(CancellationToken ct) => _flag.LoadAssetAsTask(ct);

    /// <inheritdoc cref="ISocialPlayerHouseConfig"/>
    public sealed class HouseConfig : ISocialPlayerHouseConfig
    {
        public int _styleIndex;
        /// <summary>
        /// The length matters beyond looks: it limits who sees the friend and how many games count
        /// as the friend's.
        /// </summary>
        public required RoomConfig[] _rooms;

        public int StyleIndex => _styleIndex;
        public IReadOnlyList<ISocialPlayerHouseRoomConfig> Rooms => _rooms;

        /// <inheritdoc cref="ISocialPlayerHouseRoomConfig"/>
        public sealed class RoomConfig : ISocialPlayerHouseRoomConfig
        {
            public int _styleIndex;

            public int StyleIndex => _styleIndex;
        }
    }
}
