/*
 * Names the sound clips for money, upgrades, sales, doors and confetti, so that users depend on no
 * particular source.
 */
namespace Quandrel.GrillRush.Sounds;

using Quandrel.Runtime;

/// <summary>What the restaurant sounds like.</summary>
public interface ISoundsConfig
{
    SoundClip MoneyCollectedSound { get; }
    SoundClip DepositMoneySound { get; }
    SoundClip UpgradeSound { get; }
    SoundClip SellBurgerSound { get; }
    SoundClip DoorOpenSound { get; }
    SoundClip DoorCloseSound { get; }
    SoundClip ConfettiSound { get; }
}
