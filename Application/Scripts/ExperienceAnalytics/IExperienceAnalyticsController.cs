/*
 * Contract for reporting experience gains with their source, and level-ups.
 */
namespace Quandrel.Application.ExperienceAnalytics;

/// <summary>Reports experience and levels.</summary>
public interface IExperienceAnalyticsController
{
    void ExperienceGained(int amount, string experienceSource);

    void LevelUp(int level);
}
