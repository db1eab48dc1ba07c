/*
 * Stores a new default chest with a fresh id on each click, writing straight to the save state, so
 * neither the tutorial count nor the claim report of ChestController is touched.
 */
namespace Quandrel.Application.Chests.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Application.SaveState;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Adds chests that wait for a decision.</summary>
public sealed class ChestCheatsPageUI : CheatsPageUI
{
    public required Button _addPendingRewardChestButton;

    public void Setup(ISaveStateController saveStateController) => _addPendingRewardChestButton.Clicked += () =>
        saveStateController.ModifyState(new SaveRewardChestCommand(new(new(ShortGuid.New()), ChestConfigTypes.DEFAULT)), SerializationTime.NextFrame);
}
