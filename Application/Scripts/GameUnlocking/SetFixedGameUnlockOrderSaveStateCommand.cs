/*
 * Writes the key only into a record that has none yet, and logs and drops a second or a null key.
 * GameUnlockingController issues it after choosing a key.
 */
namespace Quandrel.Application.GameUnlocking;

using Quandrel.Application.SaveState.GameUnlocking;
using Quandrel.Runtime;

/// <summary>Settles the order in which this player unlocks games, once for all.</summary>
public sealed class SetFixedGameUnlockOrderSaveStateCommand(string? unlockOrderKey) : GameUnlockingSaveStateCommand
{
    protected override void Execute(GameUnlockingSaveState record)
    {
        // With a key already kept, even a null is reported as a re-set.
        if (record.GameUnlockOrderKey is not null) Log.Warning($"Attempt to re-set game unlock order: {unlockOrderKey}");
        else if (unlockOrderKey is null) Log.Warning("Attempt to set null as game unlock order.");
        else record.GameUnlockOrderKey = unlockOrderKey;
    }
}
