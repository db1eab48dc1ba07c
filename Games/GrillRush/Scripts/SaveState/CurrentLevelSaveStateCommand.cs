namespace Quandrel.GrillRush.SaveState;

using Quandrel.Runtime;

/// <summary>The base of changes of the restaurant that is being played.</summary>
public abstract class CurrentLevelSaveStateCommand : GrillRushLevelSaveStateCommand
{
    protected override void ExecuteWithNonNullLevel(GrillRushSaveState saveState)
    {
        if (saveState.FindCurrentLevel() is { } level) ExecuteWithNonNullLevel(level);
        else Log.Error("Current level was not useable");
    }

    protected abstract void ExecuteWithNonNullLevel(GrillRushLevel level);
}
