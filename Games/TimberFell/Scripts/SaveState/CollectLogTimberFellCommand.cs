namespace Quandrel.TimberFell.SaveState;

using Quandrel.TimberFell.Trees;

/// <summary>A log has gone from the ground onto the back.</summary>
public sealed class CollectLogTimberFellCommand(TreeId treeId, TreeType treeType) : TimberFellSaveStateCommand
{
    protected override void Execute(TimberFellSaveState saveState)
    {
        if (saveState.FindTree(treeId)?.Logs is { Amount: > 0 } lying) lying.Amount--;
        (saveState.CollectedLogsTreeTypeIndexes ??= []).Add(treeType.Index);
    }
}
