/*
 * Turns the raw holds of the JoystickBehaviour into presses, direction changes, releases and taps
 * for the handle's callbacks. Init subscribes to the stick, and one flag, cleared at each press,
 * remembers whether the present hold has passed the threshold. Idle shows the tutorial if asked,
 * then waits until its token is cancelled.
 */
namespace Quandrel.Shared.Joystick;

using Quandrel.Application.UI;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;
using Vector2 = System.Numerics.Vector2;

/// <summary>The joystick's screen: tells taps from movements, and shows a new player what to do.</summary>
public sealed class JoystickUIRoot : UIRoot<JoystickUIHandle>
{
    private const int TUTORIAL_PARTICLES = 200;

    public required JoystickBehaviour _joystick;
    public required SceneObject _joystickTutorialSceneObject;
    public required SceneObject _knob;
    public required SparksFace _tutorialCompletedEffect;

    /// <summary>As a share of the knob's way.</summary>
    public float _moveThresholdRadius = 0.1f;

    private bool _hasMovedPastThreshold;

    protected override void Init()
    {
        UIHandle.EnableJoystick.WhenNotLatest(IsBlockedByHigherUI).Subscribe(EnableJoystick).RegisterTo(DestroyToken);
        _joystick.OnPress += HandlePress;
        _joystick.OnChange += HandleChange;
        _joystick.OnRelease += HandleRelease;
    }

    protected override Task Idle(CancellationToken ct)
    {
        ShowTutorial(UIHandle.ShouldShowJoystickTutorial);
        if (UIHandle.ShouldShowJoystickTutorial) _joystick.OnChange += CompleteTutorial;
        return Wait.Cancelled(ct);
    }

    protected override bool HandleAndroidBackButton() => false;

    private void EnableJoystick(bool isEnabled)
    {
        _joystick.Object.SetActive(isEnabled);
        // Switching off also ends a hold in progress, which raises OnRelease without a place: a
        // movement is reported as released, a mere touch not at all.
        _joystick.SetEnabled(isEnabled);
    }

    private void HandlePress() => _hasMovedPastThreshold = false;

    private void HandleChange()
    {
        var direction = _joystick.Direction;
        // With a threshold of 0.1, a direction 0.08 long does nothing, as 0.0064 is below 0.01,
        // while one 0.2 long starts the movement. From then on even a return to the centre counts
        // as a direction change.
        if (_hasMovedPastThreshold)
        {
            UIHandle.Callbacks.HandleDirectionChange(direction);
        }
        else if (direction.LengthSquared() > _moveThresholdRadius * _moveThresholdRadius)
        {
            _hasMovedPastThreshold = true;
            UIHandle.Callbacks.HandlePress(direction);
        }
    }

    private void HandleRelease(Option<Vector2> screenPosition)
    {
        // The stick raises OnRelease before it resets Direction, so the last direction can still
        // be read here.
        if (_hasMovedPastThreshold) UIHandle.Callbacks.HandleRelease(_joystick.Direction);
        else screenPosition.Match(UIHandle.Callbacks.HandleTap);
        _hasMovedPastThreshold = false;
    }

    private void CompleteTutorial()
    {
        _joystick.OnChange -= CompleteTutorial;
        _tutorialCompletedEffect.Emit(TUTORIAL_PARTICLES);
        ShowTutorial(false);
    }

    private void ShowTutorial(bool isShown)
    {
        _joystickTutorialSceneObject.SetActive(isShown);
        _knob.SetActive(!isShown);
    }
}
