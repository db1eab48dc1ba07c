/*
 * Leaves the balance alone and passes on its follow-up commands without a condition.
 * SoftCurrencyController uses it when the prepared price is not above zero.
 */
namespace Quandrel.Application.SoftCurrency.SaveState;

using Quandrel.Application.SaveState;

/// <summary>Stores together what costs nothing.</summary>
public sealed class TakeForNothingCommand(IEnumerable<ISaveStateCommand> successFollowUpCommands) : ApplicationSaveStateCommand,
IPayingSaveStateCommand
{
    public IEnumerable<ISaveStateCommand> FollowUpCommands => successFollowUpCommands;

    public void PayBack(ApplicationSaveState saveState) { }

    protected override void Execute(ApplicationSaveState saveState) { }
}
