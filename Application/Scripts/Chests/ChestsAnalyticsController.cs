/*
 * Turns chest happenings into analytics events. The numbers are running counts that the caller
 * supplies, as nothing is counted here; a hidden chest is reported without a number, because it
 * has no count.
 */
namespace Quandrel.Application.Chests;

using Quandrel.Application.Analytics;

/// <inheritdoc cref="IChestsAnalyticsController"/>
public sealed class ChestsAnalyticsController(IAnalyticsController analyticsController) : IChestsAnalyticsController
{
    public void SendChestClaimed(int claimedChestNumber) =>
        analyticsController.SendEvent(new("claim_chest", [AnalyticsParameters.Metrics.Count(claimedChestNumber)]), false);

    public void SendChestOpened(int openedChestNumber) =>
        analyticsController.SendEvent(new("open_chest", [AnalyticsParameters.Metrics.Count(openedChestNumber)]), false);

    public void HiddenChestOpened() => analyticsController.SendEvent(new("hidden_chest_opened"), false);
}
