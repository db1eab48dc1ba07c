namespace Quandrel.FuseSprint.SaveState;

/// <summary>Puts something else in the place of all that was remembered.</summary>
public sealed class VomitWholeRunCommand(FuseSprintData _runData) : FuseSprintSaveStateCommand
{
    protected override void Execute(FuseSprintSaveState saveState) => saveState.FuseSprintData = _runData;

    protected override void Change(FuseSprintData data) { }
}
