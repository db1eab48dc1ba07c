namespace Quandrel.Application.PremiumCurrency.SaveState;

using Quandrel.Application.SaveState;
using Quandrel.Runtime;

/// <summary>Adds gems. Beyond what a number can hold, the balance stays full.</summary>
public sealed class AddPremiumCurrencyCommand(int amount) : ApplicationSaveStateCommand
{
    private readonly int _amount = amount;

    protected override void Execute(ApplicationSaveState saveState)
    {
        if (_amount < 1)
        {
            Log.Warning($"Attempt to add an invalid amount of premium currency: {_amount}");
            return;
        }

        saveState.HasGainedPremiumCurrency = true;
        saveState.PremiumCurrency = (int)Math.Min((long)saveState.PremiumCurrency + _amount, int.MaxValue);
    }
}
