/*
 * Holds the restaurant's sound clips, each of which must be set when the object is created and
 * stays fixed afterwards. The nested provider names the addressable resource and offers it as
 * ISoundsConfig.
 */
namespace Quandrel.GrillRush.Sounds;

using Quandrel.AddressableResources;
using Quandrel.Runtime;

/// <summary>The authored sounds.</summary>
public sealed class SoundsConfig : ISoundsConfig
{
    public required SoundClip MoneyCollectedSound { get; init; }
    public required SoundClip DepositMoneySound { get; init; }
    public required SoundClip UpgradeSound { get; init; }
    public required SoundClip SellBurgerSound { get; init; }
    public required SoundClip DoorOpenSound { get; init; }
    public required SoundClip DoorCloseSound { get; init; }
    public required SoundClip ConfettiSound { get; init; }

    public sealed class Provider : AddressableResourcesProvider<SoundsConfig, ISoundsConfig>
    {
        /// <summary>
        /// Must match the key under which the sounds are stored as an addressable resource.
        /// </summary>
        protected override IEnumerable<string> AddressableKeys => ["GrillRush/Sounds"];
    }
}
