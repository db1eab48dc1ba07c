namespace Quandrel.Application.Chests;

/// <summary>Reports chests that are gained and opened.</summary>
public interface IChestsAnalyticsController
{
    void SendChestClaimed(int claimedChestNumber);

    void SendChestOpened(int openedChestNumber);

    void HiddenChestOpened();
}
