/*
 * Turns experience gains and level-ups into analytics events, none of them forced. The source of a
 * gain is passed on as given, without a check against the known names.
 */
namespace Quandrel.Application.ExperienceAnalytics;

using Quandrel.Application.Analytics;
using Quandrel.Application.Utils;

/// <inheritdoc cref="IExperienceAnalyticsController"/>
public sealed class ExperienceAnalyticsController(IAnalyticsController analyticsController) : IExperienceAnalyticsController
{
    public void ExperienceGained(int amount, string experienceSource) => analyticsController.SendEvent(
        new("experience_gained", [AnalyticsParameters.Metrics.Count(amount), AnalyticsParameters.Dimensions.Source(experienceSource)]),
        forced: false);

    public void LevelUp(int level)
    {
        // The user property is set before the event, so the level is already up to date when the
        // event is sent.
        analyticsController.SetUserProperty(new(AnalyticsParameterNames.UserProperty.PLAYER_LEVEL_NUMBER, level.ToInvariantString()));
        analyticsController.SendEvent(new("level_up", [AnalyticsParameters.Metrics.Level(level)]), forced: false);
    }
}
