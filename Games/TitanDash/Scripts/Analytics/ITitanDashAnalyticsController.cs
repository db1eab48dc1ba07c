namespace Quandrel.TitanDash.Analytics;

using static Quandrel.TitanDash.TitanDashStatic;

/// <summary>What the game reports. Levels are given by their index and reported by their number.</summary>
public interface ITitanDashAnalyticsController
{
    void ShowMenu(int level, int attempt);

    void StartLevel(int level, int attempt);

    /// <param name="ratio">The runner's health by the titan's.</param>
    void StartFight(int level, int attempt, float ratio);

    /// <param name="ratio">What is left of the runner's health.</param>
    void FightWon(int level, int attempt, int size, float ratio);

    void PlayerDiedRunning(int level, int attempt, int size, float completePercentage, DeathSource source);

    /// <param name="ratio">What is left of the titan's health.</param>
    void PlayerDiedFighting(int level, int attempt, int size, float ratio);

    void WinResultScreen(int level, int attempt, ScoreWallHitState wallHit, float multiplier, int coinsCollected, int coinsInBank);

    void KickLevelUpgrade(int kickLevel, int level, int attempt, int cost, int coinsInBank, PurchaseSource source);

    void WallLevelUpgrade(int wallLevel, int level, int attempt, int cost, int coinsInBank, PurchaseSource source);

    void CloseFailScreen(int level, int attempt, CloseSource source, float completePercentage);

    void ReviveAdRewarded(int level, int attempt, DeathSource source, float completePercentage);

    void WinResultScreenClose(int level, int attempt);

    void WinAdMultiplierRewarded(int level, int attempt, int multiplier, int reward, int coinsInBank);

    void EnterRageMode(int level, int attempt, float completePercentage);
}
