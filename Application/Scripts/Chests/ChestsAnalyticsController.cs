namespace Quandrel.Application.Chests;

using Quandrel.Application.Analytics;

/// <inheritdoc cref="IChestsAnalyticsController"/>
public sealed class ChestsAnalyticsController(IAnalyticsController analyticsController) : IChestsAnalyticsController
{
    private readonly IAnalyticsController _analyticsController = analyticsController;

    public void SendChestClaimed(int claimedChestNumber) =>
        _analyticsController.SendEvent(new("claim_chest", [AnalyticsParameters.Metrics.Count(claimedChestNumber)]), false);

    public void SendChestOpened(int openedChestNumber) =>
        _analyticsController.SendEvent(new("open_chest", [AnalyticsParameters.Metrics.Count(openedChestNumber)]), false);

    public void HiddenChestOpened() => _analyticsController.SendEvent(new("hidden_chest_opened"), false);
}
