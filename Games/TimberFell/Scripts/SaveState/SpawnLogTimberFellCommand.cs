/*
 * Counts one more log for a tree; a tree without an entry is passed over, so its health must be
 * stored first.
 */
namespace Quandrel.TimberFell.SaveState;

using Quandrel.TimberFell.Trees;

/// <summary>A tree has dropped a log.</summary>
public sealed class SpawnLogTimberFellCommand(TreeId treeId, TreeType treeType) : TimberFellSaveStateCommand
{
    protected override void Execute(TimberFellSaveState saveState)
    {
        if (saveState.FindTree(treeId) is not { } tree) return;
        // Only the first log sets the type; later ones just raise Amount.
        tree.Logs ??= new() { TreeTypeIndex = treeType.Index };
        tree.Logs.Amount++;
    }
}
