namespace Quandrel.HamletCraft.SaveState;

/// <summary>The village has changed: all of it is stored anew.</summary>
/// <param name="blocks">None empties the grid.</param>
public sealed class SavePlayerProgressCommand(int level, int coins, int currentTask, IReadOnlyList<Block>? blocks) : HamletCraftSaveStateCommand
{
    protected override void Execute(HamletCraftSaveState saveState)
    {
        (saveState.Level, saveState.Coins, saveState.CurrentTask) = (level, coins, currentTask);
        saveState.Blocks = [];
        foreach (var block in blocks ?? [])
        {
            var cell = block.Coordinates;
            saveState.Blocks.Add(new() { X = cell.X, Y = cell.Y, Z = cell.Z, TypeIndex = block.TypeIndex });
        }
    }
}
