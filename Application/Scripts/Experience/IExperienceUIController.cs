namespace Quandrel.Application.Experience;

/// <summary>Shows experience as it comes in.</summary>
public interface IExperienceUIController
{
    /// <summary>Ends when the bar has filled and closed; at once when there is nothing to show.</summary>
    Task ShowUI(IEnumerable<ExperienceAdditionStep> steps, CancellationToken ct);

    IEnumerable<ExperienceAdditionStep> AddExperience(int amount, string source);
}
