/*
 * Pins the arithmetic and number formatting helpers with tables of inputs and results. Most rows
 * sit at an edge, such as the end of a list, an exact multiple, a half or a change of unit. Only
 * the test that expects a warning needs a World, because it reads the message from that world's
 * log.
 */
namespace Quandrel.Tests.Application.Utils;

using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Utils;
using Xunit;

public sealed class NumberTests
{
    /// <summary>
    /// Level is a zero-based index. Beyond the last entry, one way adds 5 per extra level, 30 + 3 ×
    /// 5 = 45 at level 5, and the other grows by half each time: 300 × 1.5³ = 1012.5, which gives
    /// 1012.
    /// </summary>
    [Theory]
    [InlineData(0, 10, 100)]
    [InlineData(2, 30, 300)]
    [InlineData(3, 35, 450)]
    [InlineData(5, 45, 1012)]
    public void Lists_go_on_beyond_their_end(int level, int constant, int percentual)
    {
        Assert.Equal(constant, CalculationUtilities.CalculateResultFromConstantInterpolation([10, 20, 30], level, 5));
        Assert.Equal(percentual, CalculationUtilities.CalculateResultFromPercentualInterpolation([100, 200, 300], level, 0.5f));
    }

    [Theory]
    [InlineData(10, 5, 10)]
    [InlineData(11, 5, 15)]
    [InlineData(0, 5, 0)]
    public void Costs_are_rounded_up_to_a_step(int number, int multiple, int result) => Assert.Equal(result, number.ToNextMultiple(multiple));

    [Fact]
    public void A_step_of_nothing_is_reported()
    {
        using var world = new World();
        // A multiple of 0 does not throw: the result is 0 and one warning is logged.
        Assert.Equal(0, 7.ToNextMultiple(0));
        Assert.Equal(new LogEntry(LogLevel.Warning, "Multiple was 0, CeilToNextMultiple is not expecting 0 as multiple!"),
            Assert.Single(world.Log.Entries));
    }

    [Theory]
    [InlineData(100, 9, 100)]
    [InlineData(100, 25, 124)]
    public void Obstacles_grow_with_the_level(int health, int level, int result) =>
        Assert.Equal(result, CalculationUtilities.ScaleWithDifficulty(health, level));

    [Fact]
    public void A_seed_always_picks_the_same_layout_and_seeds_reach_all()
    {
        string[] layouts = ["a", "b", "c", "d"];
        string Pick(int level) => CalculationUtilities.PickRandomDeterministically(layouts, level * 525);
        var picked = Enumerable.Range(0, 40).Select(Pick).ToArray();
        Assert.Equal(picked, Enumerable.Range(0, 40).Select(Pick));
        // Distinct keeps the order of first appearance, so the picks are sorted before they are
        // compared with the full list.
        Assert.Equal(layouts, picked.Distinct().Order());
    }

    /// <summary>
    /// RoundToPrecision cuts towards zero and does not round: 2.789 gives 2.78 and -2.71 gives
    /// -2.7, where FloorToPrecision goes down to -2.8.
    /// </summary>
    [Theory]
    [InlineData(2.789f, 2, 2.78f, 2.78f, 2.79f)]
    [InlineData(-2.71f, 1, -2.7f, -2.8f, -2.7f)]
    [InlineData(0.999f, 2, 0.99f, 0.99f, 1f)]
    [InlineData(2.5f, 0, 2f, 2f, 3f)]
    public void Numbers_are_cut_to_decimal_places(float value, uint digits, float cut, float floor, float ceiling) =>
        Assert.Equal((cut, floor, ceiling), (value.RoundToPrecision(digits), value.FloorToPrecision(digits), value.CeilToPrecision(digits)));

    /// <summary>
    /// 2.5 ms becomes 2 and 3.5 ms becomes 4; rounding halves upwards would give 3 for the first.
    /// </summary>
    [Theory]
    [InlineData(0.0025f, 2)]
    [InlineData(0.0035f, 4)]
    public void Halves_of_milliseconds_go_to_the_even_neighbour(float seconds, int milliseconds) =>
        Assert.Equal(milliseconds, seconds.SecondsToMilliseconds());

    [Fact]
    public void Percentages_are_floored() => Assert.Equal("25%", 0.257f.AsPercentageString());

    /// <summary>
    /// The decimal is dropped when it is zero, as for 1099, and otherwise cut, so 1550 reads 1.5K.
    /// Amounts below a thousand, negative ones included, stay in full.
    /// </summary>
    [Theory]
    [InlineData(-5000, "-5000")]
    [InlineData(999, "999")]
    [InlineData(1000, "1K")]
    [InlineData(1099, "1K")]
    [InlineData(1550, "1.5K")]
    [InlineData(999_999, "999.9K")]
    [InlineData(1_000_000, "1M")]
    [InlineData(12_345_678, "12.3M")]
    [InlineData(999_999_999, "1000M")]
    [InlineData(1_000_000_000, "1B")]
    [InlineData(int.MaxValue, "2.1B")]
    public void Large_amounts_have_short_texts(int number, string text) => Assert.Equal(text, number.ToCompactNumber());
}
