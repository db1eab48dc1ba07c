/*
 * Checks the rules that need no playing: the order of levels, rewards, upgrade prices, the clock's
 * text and the wheel's multipliers. The config is the registered one, not one made for the tests,
 * so a change of balance can break them. The world is created before the content is registered and
 * lives as long as the test object, which xUnit makes anew for each case.
 */
namespace Quandrel.Tests.Games.MunchSwell;

using Quandrel.MunchSwell.Configs;
using Quandrel.MunchSwell.Content;
using Quandrel.MunchSwell.Level;
using Quandrel.MunchSwell.UI;
using Quandrel.Runtime;
using Xunit;
using static Quandrel.MunchSwell.MunchSwellStatic;

public sealed class RuleTests : IDisposable
{
    private readonly World world = new();
    private readonly MunchSwellConfig config;

    public RuleTests()
    {
        Content.RegisterAll(typeof(MunchSwellContent).Assembly);
        config = Assets.Load<MunchSwellConfig>("MunchSwellConfig").Result;
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void After_the_last_level_all_but_the_lesson_come_again()
    {
        int count = config._levelConfigs.Length;
        Assert.True(config.GetLevelConfig(1).IsTutorial);
        for (int level = 2; level < 60; level++) Assert.False(config.GetLevelConfig(level).IsTutorial);
        // The round after the last level is one shorter than the list, for the lesson is left out.
        // With 10 levels, level 11 is level 2 again and level 19 is level 10.
        Assert.Same(config.GetLevelConfig(2), config.GetLevelConfig(count + 1));
        Assert.Same(config.GetLevelConfig(count), config.GetLevelConfig(count * 2 - 1));
    }

    /// <summary>
    /// The rows fit 10 coins plus up to 50 for the share fed: half of 900 gives 10 + 25 = 35, and
    /// with 1 point left it rounds to 60. Only a boss at 0 brings the full 100.
    /// </summary>
    [Theory]
    [InlineData(900, 10)]
    [InlineData(450, 35)]
    [InlineData(1, 60)]
    [InlineData(0, 100)]
    public void An_attempt_is_paid_by_how_far_the_boss_was_fed(int hp, int coins)
    {
        var level = config._levelConfigs[1];
        var state = new MunchSwellLevelState(level);
        (state.BossMaxHp.Value, state.BossHp.Value) = (900, hp);
        Assert.Equal(coins, level.GetLevelCoinReward(state));
    }

    [Fact]
    public void A_level_without_a_boss_pays_all_for_an_empty_table_although_sizes_are_rounded()
    {
        var level = Array.Find(config._levelConfigs, static level => level.DisableBoss)!;
        var state = new MunchSwellLevelState(level);
        // Nothing is in the level yet, and 0 of 0 has to count as 0.
        Assert.Equal(0, level.GetLevelCompletePercentage(state));
        (state.TotalSizeInLevel.Value, state.TotalSizeCollected.Value) = (163, 163.4f);
        // 163.4 of 163 is slightly more than the whole, so the share has to be held at 1.
        Assert.Equal(1, level.GetLevelCompletePercentage(state));
        Assert.Equal(100, level.GetLevelCoinReward(state));
    }

    [Fact]
    public void Prices_end_where_a_stat_ends()
    {
        foreach (var stat in Enum.GetValues<UpgradeType>())
        {
            int last = 0, level = 1;
            // Runs until a level has no price, which leaves that level in the variable: for a cap
            // of 5, prices exist for 1 to 4 and the loop stops at 5.
            for (; config.GetUpgradeCost(stat, level, out int cost); level++)
            {
                // Each step costs more than the one before, and the first more than 0.
                Assert.True(cost > last, $"{stat} {level}");
                last = cost;
            }

            Assert.Equal(config._levelConfigs[1].GetStatCap(stat), level);
        }
    }

    /// <summary>
    /// Rounded up to whole seconds before splitting: 59.5 becomes 60 and so "01 : 00", 58.9 becomes
    /// "00 : 59". Only a true zero shows zero.
    /// </summary>
    [Theory]
    [InlineData(60, 0, "01 : 00")]
    [InlineData(59, 500, "01 : 00")]
    [InlineData(58, 900, "00 : 59")]
    [InlineData(9, 100, "00 : 10")]
    [InlineData(0, 0, "00 : 00")]
    public void A_second_that_has_begun_counts_as_a_whole_one(int seconds, int milliseconds, string shown) =>
        Assert.Equal(shown, MunchSwellLevelUiRoot.FormatTime(new(0, 0, 0, seconds, milliseconds)));

    /// <summary>
    /// The sign matters for the fields: at -20 the arrow is still on the 4, at 20.5 it is on the 2
    /// already. The angle alone decides, so no screen is opened.
    /// </summary>
    [Theory]
    [InlineData(0, 4)]
    [InlineData(-20, 4)]
    [InlineData(20.5f, 2)]
    [InlineData(-72, 2)]
    [InlineData(90, 3)]
    public void The_arrow_of_the_wheel_points_at_its_multiplier(float angle, int multiplier) =>
        Assert.Equal(multiplier, MunchSwellLevelCompleteUiRoot.GetMultiplier(angle));
}
