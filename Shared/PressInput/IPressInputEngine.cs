namespace Quandrel.Shared.PressInput;

using Quandrel.Application.UI;
using Quandrel.Runtime;
using R3;

/// <summary>One button as large as the screen.</summary>
public interface IPressInputEngine
{
    ReadOnlyReactiveProperty<PressStatus> PressStatus { get; }

    void Initialize(IUIController uiController, CancellationToken ct);

    /// <summary>Ends when pressing was switched off.</summary>
    Task OpenPress(bool showTutorial, CancellationToken token);

    void SetPressEnabled(bool isEnabled);

    SceneObject Engine { get; }

    /// <summary>The player has understood; may be raised several times.</summary>
    event Action? TutorialShown;
}
