namespace Quandrel.Application.Experience;

using R3;

/// <summary>The player's experience. The stored level rises only when somebody takes it, one at a time.</summary>
public interface IExperienceController
{
    Task SetupController(CancellationToken ct);

    ReadOnlyReactiveProperty<ExperienceStatus> ExperienceStatus { get; }

    /// <summary>Stores experience; the steps are for the bar to show.</summary>
    IEnumerable<ExperienceAdditionStep> AddExperience(int experienceGained, string source);

    /// <summary>Takes one pending level.</summary>
    bool LevelUp();

    bool HasPendingLevel { get; }

    ReadOnlyReactiveProperty<string> ExperienceTitle { get; }

    int SavedLevel { get; }

    ReadOnlyReactiveProperty<int> DisplayedLevel { get; }
}
