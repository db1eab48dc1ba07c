namespace Quandrel.Home.Grid;

using Quandrel.Application.Analytics;

/// <inheritdoc/>
public sealed class GridAnalyticsController(IAnalyticsController analyticsController) : IGridAnalyticsController
{
    private readonly IAnalyticsController _analyticsController = analyticsController;

    public void SendGridSectionUnlocked(IGridSectionConfig config, int unlockNumber) => _analyticsController.SendEvent(
        new("h_section_unlocked", [AnalyticsParameters.Dimensions.Id(config.Id), AnalyticsParameters.Metrics.Count(unlockNumber)]), forced: false);
}
