/*
 * Puts a gain on screen and passes additions on to the experience controller. The two are separate
 * calls: AddExperience shows nothing, and its steps must be given to ShowUI.
 */
namespace Quandrel.Application.Experience;

using Quandrel.Application.UI;

/// <inheritdoc cref="IExperienceUIController"/>
public sealed class ExperienceUIController(IUIController uiController, IExperienceController experienceController) : IExperienceUIController
{
    public Task ShowUI(IEnumerable<ExperienceAdditionStep> steps, CancellationToken ct)
    {
        // Copied because the handle sums the steps and the screen walks them again.
        List<ExperienceAdditionStep> shown = [.. steps];
        return shown.Count == 0 ? Task.CompletedTask : uiController.ShowUI(new ExperienceUIHandle(shown), ct);
    }

    public IEnumerable<ExperienceAdditionStep> AddExperience(int amount, string source) => experienceController.AddExperience(amount, source);
}
