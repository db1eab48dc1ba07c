namespace Quandrel.Application.SaveState;

/// <summary>Counts one start of the application.</summary>
public sealed class IncreaseSessionCountCommand : ApplicationSaveStateCommand
{
    protected override void Execute(ApplicationSaveState saveState) => saveState.SessionCount++;
}
