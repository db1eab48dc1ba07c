namespace Quandrel.SplashChute.SaveState;

/// <summary>How far the player has come.</summary>
public interface ISplashChuteSaveState
{
    /// <summary>The player has swiped since the last race that he lost.</summary>
    bool HasShownTutorial { get; }

    /// <summary>The world of the next race; the first is 0.</summary>
    int CurrentWorld { get; }

    /// <summary>The track of the next race within its world; the first is 0.</summary>
    int CurrentLevel { get; }

    int TotalWonLevelsCount { get; }

    /// <summary>Races begun since the last one that was finished.</summary>
    int CurrentLevelAttemptCount { get; }
}
