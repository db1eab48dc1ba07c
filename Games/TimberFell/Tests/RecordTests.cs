/*
 * Checks how commands change the stored record of the game, and that damaged records do not get in
 * the way. Most tests give an Office some JSON, run commands on it and compare the members of the
 * record afterwards. One builds the real scene instead, to compare two settings of its level
 * engine.
 */
namespace Quandrel.Tests.Games.TimberFell;

using Quandrel.Runtime;
using Quandrel.TimberFell.Content;
using Quandrel.TimberFell.Level;
using Quandrel.TimberFell.SaveState;
using Xunit;

public sealed class RecordTests
{
    [Fact]
    public void Logs_go_from_their_tree_onto_the_back()
    {
        using var office = new Office();
        // A log is noted at a tree that already has an entry. Setting the health of tree 4 makes
        // that entry, and from then on its logs count.
        office.Run(new SpawnLogTimberFellCommand(new(4), new(2)));      // no such tree was ever hit
        Assert.Empty(office.Record.Trees);

        office.Run(new SetTreeHealthTimberFellCommand(new(4), 30));
        office.Run(new SpawnLogTimberFellCommand(new(4), new(2)));
        office.Run(new SpawnLogTimberFellCommand(new(4), new(1)));      // keeps the kind of the first
        office.Run(new CollectLogTimberFellCommand(new(4), new(2)));
        // Tree 9 has no entry, but its log still goes onto the back. Tree 4 is left with 2 - 1 = 1
        // log.
        office.Run(new CollectLogTimberFellCommand(new(9), new(0)));
        foreach (var logs in Assert.Single(office.Record.Trees).Logs) Assert.Equal((2, 1), (logs.TreeTypeIndex, logs.Amount));
        Assert.Equal([2, 0], office.Record.CollectedLogsTreeTypeIndexes);
    }

    [Fact]
    public void Damaged_entries_and_levels_that_cannot_be_stop_nobody()
    {
        using var office = new Office("""
            "CompletedLevelCount": -1, "Trees": [null, { "TreeId": 4, "RemainingHealth": 9 }]
            """);
        Assert.Equal(0, office.CompletedLevels);
        office.Run(new SetTreeHealthTimberFellCommand(new(4), 3));
        office.Run(new SetTreeHealthTimberFellCommand(new(5), 3));
        // Tree 4 is changed in place and tree 5 is added. The null entry must be gone, or reading
        // its TreeId would throw.
        Assert.Equal([4, 5], office.Record.Trees.Select(static tree => tree.TreeId));
    }

    /// <summary>Whatever was felled towards a chest when a season ends would be forgotten.</summary>
    [Fact]
    public void Each_season_fills_whole_chests()
    {
        using var world = new World();
        // Single throws unless the scene holds exactly one level engine, switched on or not.
        var levels = TimberScene.Build().ToList().SelectMany(static root => root.GetAllInChildren<LevelEngine>(includeInactive: true)).Single();
        // Twelve levels with a chest after every five, for example, would leave 2 levels that lead
        // to no chest.
        Assert.Equal(0, levels._levelCollectionConfig._levels.Count % levels._rewardsEveryLevels);
    }

    [Fact]
    public void A_completed_level_is_forgotten_but_for_what_the_player_has_become()
    {
        using var office = new Office("""
            "CoinsAmount": 7, "StrengthLevelIndex": 3, "CurrentLevelSoldLogs": 80, "CollectedLogsTreeTypeIndexes": [1],
            "Trees": [{ "TreeId": 1, "RemainingHealth": 0 }], "SpawnedPowerUps": [{ "TypeIndex": 1 }]
            """);
        // The two flags decide what else changes: the season stays at 0, while the strength of 3
        // is noted as that at the start of the next level.
        office.Run(new CompleteTimberFellLevelCommand(isIncreasingSeasonIndex: false, isUpdatingReferenceStrength: true));
        var record = office.Record;
        Assert.Equal((1, 0, 3, 0, 7),
            (record.CompletedLevelCount, record.LevelSeasonIndex, record.StrengthLevelIndexAtLevelStart, record.CurrentLevelSoldLogs,
            record.CoinsAmount));
        // Trees, load and power-ups belong to the finished level and are emptied; the coins and
        // the strength remain.
        Assert.Equal((0, 0, 0), (record.Trees.Count(), record.CollectedLogsTreeTypeIndexes.Count(), record.SpawnedPowerUps.Count()));
    }
}
