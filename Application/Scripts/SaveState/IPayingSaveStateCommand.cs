namespace Quandrel.Application.SaveState;

/// <summary>A change that pays for those that follow it. When one of them fails, the player gets back what was paid.</summary>
public interface IPayingSaveStateCommand : ISaveStateCommandWithFollowUpCommands
{
    void PayBack(ApplicationSaveState saveState);
}
