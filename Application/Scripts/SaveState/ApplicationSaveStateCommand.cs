namespace Quandrel.Application.SaveState;

/// <summary>The base of all changes of the save document.</summary>
public abstract class ApplicationSaveStateCommand : ISaveStateCommand
{
    void ISaveStateCommand.Execute(ApplicationSaveState saveState) => Execute(saveState);

    protected abstract void Execute(ApplicationSaveState saveState);
}
