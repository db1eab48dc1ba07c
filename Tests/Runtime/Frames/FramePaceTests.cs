/*
 * Feeds FramePace with the time since the last drawing and counts the frames it declares due. One
 * test uses a steady rate, the other a simulated clock that also obeys Wait.
 */
namespace Quandrel.Tests.Runtime.Frames;

using Quandrel.Runtime;
using Xunit;

public sealed class FramePaceTests
{
    [Theory]
    [InlineData(60, 60)]
    [InlineData(59.94, 60)]      // a screen that nearly keeps our pace sets it
    [InlineData(144, 60)]
    [InlineData(30, 60)]
    [InlineData(12, 60)]
    [InlineData(6, 30)]          // slower than that: the game slows down
    public void PlaysSixtyFramesASecondAtAnySpeedOfDrawing(double drawings, int expected)
    {
        var pace = new FramePace();
        int played = 0, most = 0;
        for (int i = 0; i < (int)Math.Round(drawings) * 10; i++)
        {
            int due = pace.Due(1 / drawings);
            played += due;
            most = Math.Max(most, due);
        }

        Assert.InRange(played, expected * 10 - 2, expected * 10 + 2);
        // With at most 5 frames due per call, 12 drawings a second still reach 60, but 6 reach
        // just 30.
        Assert.InRange(most, 1, 5);
    }

    [Theory]
    [InlineData(.0005)]
    [InlineData(.002)]
    [InlineData(.006)]
    public void AWindowThatNoScreenHoldsBackWaitsForItsFramesAndPlaysNoneTooMany(double drawing)
    {
        const double late = 5e-5, seconds = 10;
        var pace = new FramePace();
        int played = 0;
        double now = 0, last = 0;
        while (now < seconds)
        {
            int due = pace.Due(now - last);
            (last, played) = (now, played + due);
            // With nothing due the clock passes the requested wait and wakes 50 microseconds late;
            // otherwise it passes the time of a drawing.
            now += due == 0 ? pace.Wait + late : drawing;
        }

        Assert.InRange(played, 598, 601);
    }
}
