namespace Quandrel.Tests.Runtime.Input;

using System.Diagnostics;
using System.Numerics;
using Quandrel.Runtime;
using Xunit;

public sealed class ClickWatchTests
{
    private static readonly long Moment = Stopwatch.Frequency / 100;

    private readonly ClickWatch watch = new();
    private long now = Stopwatch.Frequency;

    /// <summary>d and u: the button goes down and up. c: both at once. a: the library is asked and hears nothing. p: it hears a press.</summary>
    [Theory]
    [InlineData("a d u a a", 1)]
    [InlineData("a d p u a a", 0)]
    [InlineData("a d u a d u a a", 2)]
    [InlineData("d p u d u a a a", 1)]
    [InlineData("a c a c a", 2)]
    [InlineData("a p c a a", 0)]
    [InlineData("p d u a a", 0)]                            // heard before the watch looked
    [InlineData("a a a a a a a a a a a a p a a d u a a", 0)]    // heard, and asked again, before the watch looked
    [InlineData("p a a a a a a a a a a a a d u a a", 1)]    // a press elsewhere, of which the watch knows nothing, is forgotten
    public void Only_a_click_that_nobody_heard_is_missed(string course, int missed)
    {
        int found = 0;
        foreach (char step in course.Replace(" ", ""))
        {
            now += Moment;
            if (step is 'd' or 'u' or 'c') watch.Note(new(step == 'd', step != 'u', default), now);
            else if (watch.HasMissed(step == 'p', now, out _)) found++;
        }

        Assert.Equal(missed, found);
    }

    [Fact]
    public void A_drag_begins_where_the_button_went_down()
    {
        watch.Note(new(false, false, new(5, 5)), now);
        watch.Note(new(true, true, new(10, 20)), now);
        watch.Note(new(true, false, new(40, 25)), now);
        Assert.Equal(new Vector2(30, 5), watch.Drawn);
    }
}
