namespace Quandrel.Application.ChestRewards.Analytics;

/// <summary>Reports the chest bar and its button.</summary>
public interface IChestRewardsAnalyticsController
{
    void SendProgressShow(Permille previousProgress, Permille currentProgress, int claimedChestCount, bool isClaimable);

    void SendClaimButtonPress(int claimedChestCount);
}
