namespace Quandrel.Application.TargetFrameRate;

using Quandrel.Application.GameInitialization;

/// <summary>Reports how well the frame rate was kept.</summary>
public interface ITargetFrameRateAnalyticsController
{
    void SendFrameRateTrackingReport(
        GameId gameId, string reportId, float averageFrameTime, float averageDifferenceFromTargetFrameRate, int frameCount,
        TimeSpan measurementDuration);
}
