/*
 * Checks which frame rate is in force as requests come and go, and what a tracking report
 * contains. The constructor builds a container over a fresh World from the time and frame rate
 * installers, with a recording Analytics bound as the analytics controller. The tests then advance
 * World by whole frames and read either Target or the recorded events.
 */
namespace Quandrel.Tests.Application.TargetFrameRate;

using Quandrel.Application.Analytics;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.TargetFrameRate;
using Quandrel.Application.Time;
using Quandrel.Runtime;
using Quandrel.Utils;
using Xunit;

public sealed class TargetFrameRateTests : IDisposable
{
    private readonly World world = new();
    private readonly Analytics analytics = new();
    private readonly Container container;
    private readonly TargetFrameRateController frameRate;

    public TargetFrameRateTests()
    {
        container = Container.Create(world, bindings =>
        {
            bindings.BindInstance<IAnalyticsController>(analytics);
            bindings.Install<TimeInstaller>();
            bindings.Install<TargetFrameRateInstaller>();
        });
        frameRate = container.Resolve<TargetFrameRateController>();
    }

    public void Dispose()
    {
        container.Dispose();
        world.Dispose();
    }

    /// <summary>
    /// Without requests the target is 30. High (60) and then Low (15) are held, and the later one
    /// wins, so dropping High changes nothing: 30, 60, 15, 15, 30.
    /// </summary>
    [Fact]
    public void The_latest_request_that_holds_counts()
    {
        var seen = new List<int> { (int)frameRate.Target };
        void Do(Action change)
        {
            change();
            seen.Add((int)frameRate.Target);
        }

        ITargetFrameRateHandle high = null!, low = null!;
        Do(() => high = frameRate.AddTarget(FrameRate.High));
        Do(() => low = frameRate.AddTarget(FrameRate.Low));
        Do(high.Dispose);
        Do(low.Dispose);
        Assert.Equal([30, 60, 15, 15, 30], seen);
        // Has to be empty here, so that the single warning below can only come from the second
        // Dispose of low.
        Assert.Empty(world.Log.Entries);
        low.Dispose();
        Assert.Equal(new LogEntry(LogLevel.Warning, "Trying to remove not existing target frame rate"), Assert.Single(world.Log.Entries));
    }

    /// <summary>
    /// Only the 15 frames after the reset count: at 60 a second they last 0.25 s, and 0.25 / 15
    /// gives 0.0167.
    /// </summary>
    [Fact]
    public void A_report_covers_the_frames_since_the_last_one()
    {
        using var high = frameRate.AddTarget(FrameRate.High);
        world.Step(30);
        frameRate.ResetFrameRateTracking();
        world.Step(15);
        frameRate.SendFrameRateTrackingReport(new("Pile Delve"), "level");
        // Sending a report starts a new count, and a report over no frames gives zeros instead of
        // dividing by zero.
        frameRate.SendFrameRateTrackingReport(new("Pile Delve"), "nothing yet");
        Assert.Equal(["game_id=piledelve", "id=level", "progress=0.0167", "ratio=0.0000", "count=15", "duration=0.2500"], analytics.Sent[0]);
        Assert.Equal(["game_id=piledelve", "id=nothing yet", "progress=0.0000", "ratio=0.0000", "count=0", "duration=0.0000"], analytics.Sent[1]);
    }

    private sealed class Analytics : IAnalyticsController
    {
        public List<string[]> Sent { get; } = [];

        public void SendEvent(AnalyticsEvent analyticsEvent, bool forced)
        {
            Assert.True(analyticsEvent.Name.Exists(name => name == "target_frame_rate_report") && !forced);
            Sent.Add([.. analyticsEvent.Parameters.Select(Text)]);
        }

        public void SetUserProperty(AnalyticsUserProperty analyticsUserProperty) => Assert.Fail("No property is set.");

        /// <summary>
        /// Doubles are rounded to four decimals. Other values are what follows the first '=' in
        /// ToString.
        /// </summary>
        private static string Text(AnalyticsParameter parameter) => parameter.Name.GetOrElse("") + "="
            + parameter.DoubleValue.Match(number => number.ToString("0.0000"), () => parameter.ToString().Split('=')[1]);
    }
}
