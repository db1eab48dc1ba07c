/*
 * Holds the hub's clips in fields and hands them out through the read-only properties of
 * ISoundsConfig. Its nested Provider names the key under which the config is found.
 */
namespace Quandrel.GameHub.Sounds;

using Quandrel.AddressableResources;
using Quandrel.Runtime;

/// <inheritdoc cref="ISoundsConfig"/>
public sealed class SoundsConfig : ISoundsConfig
{
    public required SoundClip _roomOpenedSound;
    public required SoundClip _roomBuildingCompletedSound;
    public required SoundClip _collectSoftCurrencySound;
    public required SoundClip _depositSoftCurrencyLoopSound;
    public required SoundClip _cancelDepositSound;
    public required SoundClip _enterGameSound;
    public required SoundClip _unlockNewRoomPurchaseZone;

    /// <summary>
    /// Each property only passes on its field, so a new sound needs a field and a property here and
    /// a property in ISoundsConfig.
    /// </summary>
    public SoundClip RoomOpenedSound => _roomOpenedSound;
    public SoundClip RoomBuildingCompleteSound => _roomBuildingCompletedSound;
    public SoundClip CollectSoftCurrencySound => _collectSoftCurrencySound;
    public SoundClip DepositSoftCurrencyLoopSound => _depositSoftCurrencyLoopSound;
    public SoundClip CancelDepositSound => _cancelDepositSound;
    public SoundClip EnterGameSound => _enterGameSound;
    public SoundClip UnlockNewRoomPurchaseZone => _unlockNewRoomPurchaseZone;

    /// <summary>Finds the sounds.</summary>
    public sealed class Provider : AddressableResourcesProvider<SoundsConfig, ISoundsConfig>
    {
        /// <summary>
        /// The key has to match that of the stored asset, or the sounds can't be found.
        /// </summary>
        protected override IEnumerable<string> AddressableKeys => ["GameHub/Sounds"];
    }
}
