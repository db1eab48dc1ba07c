namespace Quandrel.TimberFell.SaveState;

using Quandrel.TimberFell.PremiumCurrencyConversion;
using Quandrel.Utils;

/// <summary>What the player has reached, and how the level in play stands.</summary>
public interface ITimberFellSaveState
{
    /// <summary>The game's own currency.</summary>
    int CoinsAmount { get; }

    /// <summary>Over all seasons.</summary>
    int CompletedLevelCount { get; }

    /// <summary>The completed levels when a start was reported last.</summary>
    int TrackedLevelCount { get; }

    /// <summary>How often the whole list of levels was played.</summary>
    int LevelSeasonIndex { get; }

    int StrengthLevelIndex { get; }

    /// <summary>The strength that the trees of this level were sized by.</summary>
    int StrengthLevelIndexAtLevelStart { get; }

    int CapacityLevelIndex { get; }

    int CurrentLevelSoldLogs { get; }

    /// <summary>Those that were hit.</summary>
    IEnumerable<ITimberFellTreeSaveState> Trees { get; }

    /// <summary>The load on the back; the last one lies on top.</summary>
    IEnumerable<int> CollectedLogsTreeTypeIndexes { get; }

    DateTime StrengthUpEndDate { get; }

    DateTime SpeedUpEndDate { get; }

    IEnumerable<ITimberFellPowerUpSaveState> SpawnedPowerUps { get; }

    DateTime CurrentLevelStartDate { get; }

    Option<IPremiumCurrencyConversionSaveState> PremiumCurrencyConversionSaveState { get; }
}
