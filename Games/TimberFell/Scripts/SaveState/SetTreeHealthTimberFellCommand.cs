/*
 * Stores the health a tree has left, overwriting the entry that FindTree finds or adding a new
 * one.
 */
namespace Quandrel.TimberFell.SaveState;

using Quandrel.TimberFell.Trees;

/// <summary>A tree was hit.</summary>
public sealed class SetTreeHealthTimberFellCommand(TreeId treeId, float remainingHealth) : TimberFellSaveStateCommand
{
    protected override void Execute(TimberFellSaveState saveState)
    {
        // FindTree creates the list when it is null, so Trees can be used without a check after
        // it.
        if (saveState.FindTree(treeId) is { } tree) tree.RemainingHealth = remainingHealth;
        else saveState.Trees!.Add(new() { TreeId = treeId.Value, RemainingHealth = remainingHealth });
    }
}
