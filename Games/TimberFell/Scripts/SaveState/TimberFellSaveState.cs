/*
 * Holds the game's progress in public fields that the save state commands change, while readers
 * see the same values through the explicit ITimberFellSaveState members. AddCoins sums in long and
 * stops at int.MaxValue, so 2,147,483,000 plus 1,000 gives 2,147,483,647 and does not wrap round.
 */
namespace Quandrel.TimberFell.SaveState;

using System.Text.Json;
using System.Text.Json.Serialization;
using Quandrel.Application.SaveState;
using Quandrel.TimberFell.PremiumCurrencyConversion;
using Quandrel.Utils;

/// <summary>The game's record in the save.</summary>
public sealed class TimberFellSaveState : ITimberFellSaveState
{
    public int CoinsAmount;
    public int CompletedLevelCount;
    /// <summary>
    /// Set equal to CompletedLevelCount when a level's start is reported; while the two match, it
    /// is not reported again.
    /// </summary>
    public int TrackedLevelCount;
    public int LevelSeasonIndex;
    public int StrengthLevelIndex;
    /// <summary>
    /// Readers know this value as StrengthLevelIndexAtLevelStart.
    /// </summary>
    public int StrengthLevelIndexReference;
    public int CapacityLevelIndex;
    public int CurrentLevelSoldLogs;
    public List<TimberFellTreeSaveState>? Trees;
    public List<int>? CollectedLogsTreeTypeIndexes;
    public DateTime StrengthUpEndDate;
    public DateTime SpeedUpEndDate;
    public List<TimberFellPowerUpSaveState>? SpawnedPowerUps;
    /// <summary>
    /// Changes together with TrackedLevelCount, so a level that is resumed keeps its first start
    /// date.
    /// </summary>
    public DateTime CurrentLevelStartDate;
    public PremiumCurrencyConversionSaveState? PremiumCurrencyConversionSaveState;
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    int ITimberFellSaveState.CoinsAmount => CoinsAmount;
    int ITimberFellSaveState.CompletedLevelCount => CompletedLevelCount;
    int ITimberFellSaveState.TrackedLevelCount => TrackedLevelCount;
    int ITimberFellSaveState.LevelSeasonIndex => LevelSeasonIndex;
    int ITimberFellSaveState.StrengthLevelIndex => StrengthLevelIndex;
    int ITimberFellSaveState.StrengthLevelIndexAtLevelStart => StrengthLevelIndexReference;
    int ITimberFellSaveState.CapacityLevelIndex => CapacityLevelIndex;
    int ITimberFellSaveState.CurrentLevelSoldLogs => CurrentLevelSoldLogs;
    IEnumerable<ITimberFellTreeSaveState> ITimberFellSaveState.Trees => Trees.View();
    /// <summary>
    /// A null list reads as an empty sequence, and the field itself stays null.
    /// </summary>
    IEnumerable<int> ITimberFellSaveState.CollectedLogsTreeTypeIndexes => CollectedLogsTreeTypeIndexes ?? [];
    DateTime ITimberFellSaveState.StrengthUpEndDate => StrengthUpEndDate;
    DateTime ITimberFellSaveState.SpeedUpEndDate => SpeedUpEndDate;
    IEnumerable<ITimberFellPowerUpSaveState> ITimberFellSaveState.SpawnedPowerUps => SpawnedPowerUps.View();
    DateTime ITimberFellSaveState.CurrentLevelStartDate => CurrentLevelStartDate;

    Option<IPremiumCurrencyConversionSaveState> ITimberFellSaveState.PremiumCurrencyConversionSaveState => new(PremiumCurrencyConversionSaveState);

    /// <summary>Riches never turn into debts.</summary>
    internal void AddCoins(int amount) => CoinsAmount = (int)Math.Min((long)CoinsAmount + amount, int.MaxValue);

    /// <summary>
    /// Even a search creates a missing list, and SetTreeHealthTimberFellCommand relies on that.
    /// Null entries are passed over, the first match wins, and null comes back when no entry has
    /// the id.
    /// </summary>
    internal TimberFellTreeSaveState? FindTree(Trees.TreeId id) => (Trees ??= []).Find(tree => tree?.TreeId == id.Value);
}
