namespace Quandrel.Application.SaveState;

/// <summary>One change of the save document.</summary>
public interface ISaveStateCommand
{
    void Execute(ApplicationSaveState saveState);
}
