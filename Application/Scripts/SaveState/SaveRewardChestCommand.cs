/*
 * Appends the chest to the list, which is made when missing, without looking for an equal Guid:
 * executed twice, it stores two entries, and RemoveRewardChestCommand takes out both.
 */
namespace Quandrel.Application.SaveState;

using Quandrel.Application.Chests;
using Quandrel.Application.SaveState.Chests;
using Quandrel.Runtime;

/// <summary>Stores a chest that was gained.</summary>
public sealed class SaveRewardChestCommand(RewardChest rewardChest) : ApplicationSaveStateCommand
{
    protected override void Execute(ApplicationSaveState saveState)
    {
        if (rewardChest.ChestId.Guid.ToString() is { } guid)
            (saveState.RewardChests ??= []).Add(new ChestSaveState { Guid = guid, ConfigType = rewardChest.ConfigType });
        else Log.Warning("Unable to save reward chest: The given chest has no valid Chest id.");
    }
}
