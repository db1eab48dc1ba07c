namespace Quandrel.Application.SaveState.Stats;

/// <summary>The base of changes of the play statistics.</summary>
public abstract class StatsSaveStateCommand : RecordSaveStateCommand<StatsSaveState>
{
    protected sealed override ref StatsSaveState? Member(ApplicationSaveState saveState) => ref saveState.StatsSaveState;
}
