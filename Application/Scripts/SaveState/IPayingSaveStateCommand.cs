namespace Quandrel.Application.SaveState;

/// <summary>
/// A change that pays for those that follow it. When one of them fails, the player gets back what was paid. Who only listens comes too
/// late for that: his failure is logged and kept from the buyer, who must grant what is paid.
/// </summary>
public interface IPayingSaveStateCommand : ISaveStateCommandWithFollowUpCommands
{
    void PayBack(ApplicationSaveState saveState);
}
