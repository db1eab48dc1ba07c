namespace Quandrel.Tests.Application.SaveState;

using Quandrel.Application.SaveState;

/// <summary>A change of the save made of a lambda, with others that follow it.</summary>
public class Change(Action<ApplicationSaveState> change, params ISaveStateCommand[] followUps)
    : ApplicationSaveStateCommand, ISaveStateCommandWithFollowUpCommands
{
    public IEnumerable<ISaveStateCommand> FollowUpCommands => followUps;

    /// <summary>Sets the coins, which most tests look for.</summary>
    public static Change Coins(int amount) => new(save => save.SoftCurrency = amount);

    protected override void Execute(ApplicationSaveState saveState) => change(saveState);
}
