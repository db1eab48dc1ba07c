namespace Quandrel.Application.SoftCurrency.SaveState;

using Quandrel.Application.SaveState;

/// <summary>A change of the balance that takes others along: they are stored with it, or not at all.</summary>
public abstract class SoftCurrencyCommand(int amount, IEnumerable<ISaveStateCommand> successFollowUpCommands)
    : ApplicationSaveStateCommand, ISaveStateCommandWithFollowUpCommands
{
    protected readonly int _amount = amount;
    private bool _isSuccess;

    public IEnumerable<ISaveStateCommand> FollowUpCommands => _isSuccess ? successFollowUpCommands : [];

    protected sealed override void Execute(ApplicationSaveState saveState) => _isSuccess = TryChange(saveState);

    protected abstract bool TryChange(ApplicationSaveState saveState);
}
