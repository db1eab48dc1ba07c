/*
 * Raises the saved gem balance and marks that the player has ever gained gems. An amount below 1
 * is logged and changes neither.
 */
namespace Quandrel.Application.PremiumCurrency.SaveState;

using Quandrel.Application.SaveState;
using Quandrel.Runtime;

/// <summary>Adds gems. Beyond what a number can hold, the balance stays full.</summary>
public sealed class AddPremiumCurrencyCommand(int amount) : ApplicationSaveStateCommand
{
    protected override void Execute(ApplicationSaveState saveState)
    {
        if (amount < 1)
        {
            Log.Warning($"Attempt to add an invalid amount of premium currency: {amount}");
            return;
        }

        saveState.HasGainedPremiumCurrency = true;
        // Added as 64-bit numbers, which cannot wrap here: 2,147,483,640 plus 10 ends at
        // 2,147,483,647.
        saveState.PremiumCurrency = (int)Math.Min((long)saveState.PremiumCurrency + amount, int.MaxValue);
    }
}
