namespace Quandrel.GrillRush.SaveState;

/// <summary>The base of changes that need the list of restaurants.</summary>
public abstract class GrillRushLevelSaveStateCommand : GrillRushSaveStateCommand
{
    protected override void Execute(GrillRushSaveState saveState)
    {
        saveState.Levels ??= [];
        ExecuteWithNonNullLevel(saveState);
    }

    protected abstract void ExecuteWithNonNullLevel(GrillRushSaveState saveState);
}
