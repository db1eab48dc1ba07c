/*
 * Checks that each increase returns the new total, and that totals are kept apart per game and per
 * kind of chest count.
 */
namespace Quandrel.Tests.Application.Stats;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;
using Quandrel.Application.Stats;
using Quandrel.Runtime;
using Quandrel.Tests.Application.SaveState;
using Xunit;

public sealed class StatsTests
{
    [Fact]
    public void Each_count_comes_back_increased()
    {
        using var world = new World();
        using var save = new SaveStateController(new MemoryFile(), default);
        var stats = new StatsController(save);
        int Enter(string? text) => stats.IncreaseEnteredGameCount(new GameId(text));
        // Case tells games apart, and a null id yields 0 without disturbing PileDelve, whose third
        // entry still returns 3.
        Assert.Equal([1, 2, 1, 1, 0, 3], [Enter("PileDelve"), Enter("PileDelve"), Enter("piledelve"), Enter("GrillRush"), Enter(null),
            Enter("PileDelve")]);
        Assert.Equal((1, 1, 2), (stats.IncreaseClaimedChestsCount(), stats.IncreaseOpenedChestsCount(), stats.IncreaseClaimedChestsCount()));
    }
}
