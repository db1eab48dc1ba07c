/*
 * Takes the cost from the stored purse and appends the block in one go; with too few coins it logs
 * a warning and leaves the record as it was.
 */
namespace Quandrel.HamletCraft.SaveState;

using Quandrel.Runtime;

/// <summary>Pays for a single block and stores it.</summary>
public sealed class AddBlockCommand(int cost, Vector3Int coordinates) : HamletCraftSaveStateCommand
{
    protected override void Execute(HamletCraftSaveState saveState)
    {
        // A purse that equals the cost is enough: 5 coins pay for 5 and leave 0.
        if (saveState.Coins < cost)
        {
            Log.Warning($"Trying to build with insufficent coins. Cost: {cost} , coins: {saveState.Coins} ");
            return;
        }

        saveState.Coins -= cost;
        (saveState.Blocks ??= []).Add(new() { X = coordinates.X, Y = coordinates.Y, Z = coordinates.Z });
    }
}
