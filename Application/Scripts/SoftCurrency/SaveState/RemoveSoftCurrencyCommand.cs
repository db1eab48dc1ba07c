/*
 * Lowers the stored balance by a price, all of it or nothing. A refusal returns false, and
 * SoftCurrencyCommand then holds back the follow-up commands. PayBack adds the amount without any
 * check, so it presupposes that the coins were taken.
 */
namespace Quandrel.Application.SoftCurrency.SaveState;

using Quandrel.Application.SaveState;
using Quandrel.Runtime;

/// <summary>Takes coins away, if there are enough.</summary>
public sealed class RemoveSoftCurrencyCommand(int amount, IEnumerable<ISaveStateCommand> successFollowUpCommands)
    : SoftCurrencyCommand(amount, successFollowUpCommands), IPayingSaveStateCommand
{
    /// <summary>Nothing follows unless the coins were taken.</summary>
    public void PayBack(ApplicationSaveState saveState) => saveState.SoftCurrency += _amount;

    protected override bool TryChange(ApplicationSaveState saveState)
    {
        // Refuses zero, negative amounts and prices above the balance; paying 200 out of exactly
        // 200 passes and leaves 0.
        if (_amount < 1 || saveState.SoftCurrency < _amount)
        {
            Log.Warning(
                $"Attempt to remove non positive amount ({_amount}) of soft currency in RemoveSoftCurrencyCommand, consider using AddSoftCurrencyCommand instead.");
            return false;
        }

        saveState.SoftCurrency -= _amount;
        return true;
    }
}
