namespace Quandrel.PileDelve.SaveState;

/// <summary>How far the player has come.</summary>
public interface IPileDelveSaveState
{
    /// <summary>The level to play next; the first is 0.</summary>
    int CurrentLevelIndex { get; }

    /// <summary>How often it was begun.</summary>
    int AttemptCount { get; }
}
