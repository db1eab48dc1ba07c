/*
 * Takes a price from the saved gems and releases the commands for the goods only if that worked.
 * Execute decides the outcome, so success and follow-ups mean something only after it has run.
 */
namespace Quandrel.Application.PremiumCurrency.SaveState;

using Quandrel.Application.SaveState;
using Quandrel.Runtime;

/// <summary>Takes gems and, only if they were there, stores what they pay for.</summary>
public sealed class RemovePremiumCurrencyCommand(int amount, IEnumerable<ISaveStateCommand> successCommands)
    : ApplicationSaveStateCommand, IPayingSaveStateCommand
{
    private bool _isSuccess;

    /// <summary>Whether the gems were there.</summary>
    public bool IsSuccess => _isSuccess;

    public IEnumerable<ISaveStateCommand> FollowUpCommands => _isSuccess ? successCommands : [];

    /// <summary>
    /// Returns exactly what Execute took, so it belongs after a successful run only.
    /// </summary>
    public void PayBack(ApplicationSaveState saveState) => saveState.PremiumCurrency += amount;

    protected override void Execute(ApplicationSaveState saveState)
    {
        // With 30 gems and a price of 50 the balance stays 30. A price of 0 is refused as well.
        if (amount <= 0 || saveState.PremiumCurrency < amount)
        {
            Log.Warning($"Unable to remove {amount} of {saveState.PremiumCurrency} premium currency");
            return;
        }

        saveState.PremiumCurrency -= amount;
        _isSuccess = true;
    }
}
