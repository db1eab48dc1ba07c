namespace Quandrel.Home.MainButtons;

using Quandrel.Application.Experience;
using Quandrel.Application.UI;
using R3;

/// <summary>What stays on the screen over the home: coins, gems, the level, and the buttons.</summary>
public interface IMainButtonsController
{
    /// <summary>Ends when the experience bar has shown every step.</summary>
    Task ShowExperienceDispatchSteps(IEnumerable<ExperienceAdditionStep> steps, CancellationToken ct);

    Observable<UIState> ShowUI();
}
