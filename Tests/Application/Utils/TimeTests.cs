/*
 * Checks timer texts, the conversion of numbers into time spans, and delays that run on the
 * world's clock.
 */
namespace Quandrel.Tests.Application.Utils;

using Quandrel.Application.Scripts.Utils;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Xunit;

public sealed class TimeTests
{
    /// <summary>
    /// Fractions of a second are cut towards zero, so -0.5 shows 0s. Hours do not turn into days:
    /// 49 h 5 min 59 s shows 49h 05m and drops the seconds.
    /// </summary>
    [Theory]
    [InlineData(-5, "-5s")]
    [InlineData(-0.5, "0s")]
    [InlineData(59.9, "59s")]
    [InlineData(60, "1m 00s")]
    [InlineData(307, "5m 07s")]
    [InlineData(3599, "59m 59s")]
    [InlineData(3600, "1h 00m")]
    [InlineData(49 * 3600 + 359, "49h 05m")]
    public void Timers_show_their_two_largest_units(double seconds, string text) =>
        Assert.Equal(text, TimeSpan.FromSeconds(seconds).ToShortenedTimerString());

    /// <summary>
    /// Halves go away from zero: 0.5 ms becomes 1 and -0.5 ms becomes -1.
    /// </summary>
    [Theory]
    [InlineData(0.0004, 0)]
    [InlineData(0.0005, 1)]
    [InlineData(-0.0005, -1)]
    [InlineData(1.2345, 1235)]
    public void Seconds_are_rounded_to_milliseconds(double seconds, int milliseconds)
    {
        Assert.Equal(TimeSpan.FromMilliseconds(milliseconds), seconds.Seconds());
        Assert.Equal(TimeSpan.FromMilliseconds(milliseconds), (seconds / 60).Minutes());
    }

    [Fact]
    public void A_delay_counts_game_time_and_can_be_cancelled()
    {
        using var world = new World();
        using var cancel = new CancellationTokenSource();
        Assert.True(TimeSpan.Zero.ToTaskDelay(default).IsCompletedSuccessfully);
        using var half = Clock.Scale(0.5f, "test");
        // At half speed one game second takes 120 frames, so the delay is still open after 119 and
        // done one step later.
        var (second, later) = (1.Seconds(default), 5f.Seconds(cancel.Token));
        world.Step(119);
        Assert.False(second.IsCompleted);
        world.Step();
        Assert.True(second.IsCompletedSuccessfully);
        cancel.Cancel();
        Assert.True(later.IsCanceled);
    }

    [Fact]
    public void The_later_date_gives_a_positive_difference() =>
        Assert.Equal(1.5, new DateTime(2026, 1, 2).AddSeconds(1.5).DifferenceInTimeInSeconds(new(2026, 1, 2)));
}
