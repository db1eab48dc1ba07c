/*
 * Lets callers of HubSounds.Play pick a clip by its occasion, without knowing the SoundsConfig
 * that holds the clips.
 */
namespace Quandrel.GameHub.Sounds;

using Quandrel.Runtime;

/// <summary>The sounds of the hub.</summary>
public interface ISoundsConfig
{
    SoundClip RoomOpenedSound { get; }
    SoundClip RoomBuildingCompleteSound { get; }
    SoundClip CollectSoftCurrencySound { get; }
    SoundClip DepositSoftCurrencyLoopSound { get; }
    SoundClip CancelDepositSound { get; }
    SoundClip EnterGameSound { get; }
    SoundClip UnlockNewRoomPurchaseZone { get; }
}
