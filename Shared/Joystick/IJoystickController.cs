namespace Quandrel.Shared.Joystick;

using System.Numerics;
using Quandrel.Application.UI;
using R3;

/// <summary>The stick with which the player walks. Directions are at most 1 long, x to the right, y up.</summary>
public interface IJoystickController
{
    /// <summary>True from the moment a hold becomes a movement until it ends.</summary>
    ReadOnlyReactiveProperty<bool> IsPressed { get; }

    Observable<Vector2> Pressed { get; }

    Observable<Vector2> DirectionChanged { get; }

    /// <summary>Carries the last direction.</summary>
    Observable<Vector2> Released { get; }

    /// <summary>A touch that never became a movement, in pixels of the screen.</summary>
    Observable<Vector2> Tap { get; }

    Observable<UIState> ShowUI(bool shouldShowTutorial);

    /// <summary>The stick stays until the token is cancelled.</summary>
    Observable<UIState> ShowUI(bool shouldShowTutorial, CancellationToken ct);

    void SetJoystickEnabled(bool isEnabled);
}
