/*
 * Turns the figures of one frame rate measurement into a single analytics event, sent without
 * being forced.
 */
namespace Quandrel.Application.TargetFrameRate;

using Quandrel.Application.Analytics;
using Quandrel.Application.GameInitialization;
using static Quandrel.Application.Analytics.AnalyticsParameters;

/// <inheritdoc/>
public sealed class TargetFrameRateAnalyticsController(IAnalyticsController analyticsController) : ITargetFrameRateAnalyticsController
{
    /// <summary>
    /// The event uses general parameters: the average frame time travels as Progress and the
    /// average difference from the target as Ratio. As TargetFrameRateController computes them,
    /// both are seconds a frame, so neither is a share between 0 and 1.
    /// </summary>
    public void SendFrameRateTrackingReport(
        GameId gameId, string reportId, float averageFrameTime, float averageDifferenceFromTargetFrameRate, int frameCount,
        TimeSpan measurementDuration) =>
        analyticsController.SendEvent(
            new("target_frame_rate_report",
            [
                Dimensions.GameId(gameId),
                Dimensions.Id(reportId),
                Metrics.Progress(averageFrameTime),
                Metrics.Ratio(averageDifferenceFromTargetFrameRate),
                Metrics.Count(frameCount),
                Metrics.Duration(measurementDuration),
            ]),
            forced: false);
}
