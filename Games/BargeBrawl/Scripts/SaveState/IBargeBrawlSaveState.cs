namespace Quandrel.BargeBrawl.SaveState;

/// <summary>How far the player has come.</summary>
public interface IBargeBrawlSaveState
{
    /// <summary>The level to play next; the first is 0.</summary>
    int CurrentLevelIndex { get; }

    /// <summary>How often it was lost.</summary>
    int CurrentAttemptIndex { get; }
}
