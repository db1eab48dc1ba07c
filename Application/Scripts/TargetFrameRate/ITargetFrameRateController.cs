namespace Quandrel.Application.TargetFrameRate;

using Quandrel.Application.GameInitialization;

/// <summary>Lets features ask for a frame rate, and measures how well it is kept.</summary>
public interface ITargetFrameRateController
{
    /// <summary>The latest request that still holds counts, whatever its rate.</summary>
    ITargetFrameRateHandle AddTarget(FrameRate frameRate);

    void RemoveTarget(ITargetFrameRateHandle handle);

    void ResetFrameRateTracking();

    /// <summary>Reports what was measured since the last reset, and starts anew.</summary>
    void SendFrameRateTrackingReport(GameId gameId, string reportId);
}
