/*
 * Raises the stored balance by a positive amount and marks that the player has gained coins.
 * TryChange reports the outcome to SoftCurrencyCommand, which releases the follow-up commands only
 * on true.
 */
namespace Quandrel.Application.SoftCurrency.SaveState;

using Quandrel.Application.SaveState;
using Quandrel.Runtime;

/// <summary>Adds coins; the balance stops at what a number can hold.</summary>
public sealed class AddSoftCurrencyCommand(int amount, IEnumerable<ISaveStateCommand> successFollowUpCommands)
    : SoftCurrencyCommand(amount, successFollowUpCommands)
{
    protected override bool TryChange(ApplicationSaveState saveState)
    {
        if (_amount < 1)
        {
            Log.Warning(
                "Attempt to add negative amount of soft currency in AddSoftCurrencyCommand, consider using RemoveSoftCurrencyCommand instead.");
            return false;
        }

        // Adding as long keeps the sum from wrapping round: 2,147,483,600 plus 100 is stored as
        // 2,147,483,647.
        saveState.SoftCurrency = (int)Math.Min((long)saveState.SoftCurrency + _amount, int.MaxValue);
        saveState.HasGainedSoftCurrency = true;
        return true;
    }
}
