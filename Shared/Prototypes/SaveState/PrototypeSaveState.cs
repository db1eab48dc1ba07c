namespace Quandrel.Prototype;

/// <summary>A prototype's record in the save.</summary>
public sealed class PrototypeSaveState : IPrototypeSaveState
{
    public int Level = 1;
    public int LevelAttempts;

    int IPrototypeSaveState.Level => Level;
    int IPrototypeSaveState.LevelAttempts => LevelAttempts;
}
