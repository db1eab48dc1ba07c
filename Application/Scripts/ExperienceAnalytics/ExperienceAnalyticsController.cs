namespace Quandrel.Application.ExperienceAnalytics;

using Quandrel.Application.Analytics;
using Quandrel.Application.Utils;

/// <inheritdoc cref="IExperienceAnalyticsController"/>
public sealed class ExperienceAnalyticsController(IAnalyticsController analyticsController) : IExperienceAnalyticsController
{
    private readonly IAnalyticsController _analyticsController = analyticsController;

    public void ExperienceGained(int amount, string experienceSource) => _analyticsController.SendEvent(
        new("experience_gained", [AnalyticsParameters.Metrics.Count(amount), AnalyticsParameters.Dimensions.Source(experienceSource)]), forced: false);

    public void LevelUp(int level)
    {
        _analyticsController.SetUserProperty(new(AnalyticsParameterNames.UserProperty.PLAYER_LEVEL_NUMBER, level.ToInvariantString()));
        _analyticsController.SendEvent(new("level_up", [AnalyticsParameters.Metrics.Level(level)]), forced: false);
    }
}
