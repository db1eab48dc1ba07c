namespace Quandrel.MunchSwell.SaveState;

using static MunchSwellStatic;

/// <summary>How far the player has come, what he owns, and what he has raised for the current level.</summary>
public interface IMunchSwellSaveState
{
    /// <summary>The level to play next; the first is 1.</summary>
    int Level { get; }

    /// <summary>How often it was begun.</summary>
    int LevelAttempts { get; }

    /// <summary>The gifts after a lost fight come once a level.</summary>
    bool GivenFreeUpgradesForThisLevel { get; }

    /// <summary>Fights at the current level that came to their end.</summary>
    int LevelBossFights { get; }

    /// <summary>The same for all levels but the first.</summary>
    int TotalBossFights { get; }

    /// <summary>The game's own money.</summary>
    int Coins { get; }

    int SizeLevel { get; }
    int TimeLevel { get; }
    int ExpLevel { get; }
    string? SelectedSkinId { get; }
    IEnumerable<IMunchSwellSkinState> SkinStates { get; }

    /// <summary>By the names of their types.</summary>
    IEnumerable<string> AvailableFreeUpgrades { get; }

    int GetStatLevel(UpgradeType type);
}
