namespace Quandrel.Application.PremiumCurrency.SaveState;

using Quandrel.Application.SaveState;
using Quandrel.Runtime;

/// <summary>Takes gems and, only if they were there, stores what they pay for.</summary>
public sealed class RemovePremiumCurrencyCommand(int amount, IEnumerable<ISaveStateCommand> successCommands)
    : ApplicationSaveStateCommand, IPayingSaveStateCommand
{
    private readonly int _amount = amount;
    private readonly IEnumerable<ISaveStateCommand> _successCommands = successCommands;
    private bool _isSuccess;

    /// <summary>Whether the gems were there.</summary>
    public bool IsSuccess => _isSuccess;

    public IEnumerable<ISaveStateCommand> FollowUpCommands => _isSuccess ? _successCommands : [];

    public void PayBack(ApplicationSaveState saveState) => saveState.PremiumCurrency += _amount;

    protected override void Execute(ApplicationSaveState saveState)
    {
        if (_amount <= 0 || saveState.PremiumCurrency < _amount)
        {
            Log.Warning($"Unable to remove {_amount} of {saveState.PremiumCurrency} premium currency");
            return;
        }

        saveState.PremiumCurrency -= _amount;
        _isSuccess = true;
    }
}
