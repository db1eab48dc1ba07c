/*
 * Turns the opening of a section into one analytics event, with the section's id as dimension and
 * the unlock number as metric.
 */
namespace Quandrel.Home.Grid;

using Quandrel.Application.Analytics;

/// <inheritdoc/>
public sealed class GridAnalyticsController(IAnalyticsController analyticsController) : IGridAnalyticsController
{
    public void SendGridSectionUnlocked(IGridSectionConfig config, int unlockNumber) => analyticsController.SendEvent(
        new("h_section_unlocked", [AnalyticsParameters.Dimensions.Id(config.Id), AnalyticsParameters.Metrics.Count(unlockNumber)]), forced: false);
}
