/*
 * Adds an amount to the stored purse, summed as long and capped at int.MaxValue so that it cannot
 * wrap round; a negative amount is only logged.
 */
namespace Quandrel.HamletCraft.SaveState;

using Quandrel.Runtime;

/// <summary>Villagers have earned something.</summary>
public sealed class AddCoinsCommand(int amount) : HamletCraftSaveStateCommand
{
    protected override void Execute(HamletCraftSaveState saveState)
    {
        if (amount < 0) Log.Warning($"Trying to add negative coins {amount}");
        else saveState.Coins = (int)Math.Min((long)saveState.Coins + amount, int.MaxValue);
    }
}
