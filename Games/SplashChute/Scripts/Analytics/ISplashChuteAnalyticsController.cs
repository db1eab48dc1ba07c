namespace Quandrel.SplashChute.Analytics;

/// <summary>What the game reports. Numbers of levels and attempts begin with 1.</summary>
public interface ISplashChuteAnalyticsController
{
    void SendSlideStarted(int totalLevelNumber, int attemptNumber);

    /// <param name="flyRatio">The share of the race that was spent in the air.</param>
    void SendSlideWon(int totalLevelNumber, int attemptNumber, int rank, TimeSpan duration, double flyRatio);

    void SendSlideFailed(int totalLevelNumber, int attemptNumber, TimeSpan duration, double flyRatio);

    void SendRewardUIOpen(int levelNumber, int attemptNumber, bool hasAd);

    void SendRewardUIClose(int levelNumber, int attemptNumber, bool hasAd, bool hasWatchedAd, bool hasWatchError);
}
