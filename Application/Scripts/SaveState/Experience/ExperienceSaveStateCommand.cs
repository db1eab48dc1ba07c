namespace Quandrel.Application.SaveState.Experience;

/// <summary>The base of changes of the experience record, which starts at level 1.</summary>
public abstract class ExperienceSaveStateCommand : RecordSaveStateCommand<ExperienceSaveState>
{
    protected sealed override ref ExperienceSaveState? Member(ApplicationSaveState saveState) => ref saveState.ExperienceSaveState;

    protected sealed override ExperienceSaveState Create() => new() { Level = 1 };
}
