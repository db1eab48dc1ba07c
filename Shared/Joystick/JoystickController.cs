/*
 * Links the joystick's screen to the rest of the game. ShowUI opens the screen with a handle that
 * carries this object as its callbacks; the screen calls them, and they pass each press, turn,
 * release or tap on to the matching subject. A movement comes as Pressed, then its direction
 * changes, then Released, while a tap comes alone.
 */
namespace Quandrel.Shared.Joystick;

using System.Numerics;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using R3;

/// <summary>Shows the stick and tells everybody what the player does with it. It rests while anything blocks touches.</summary>
public sealed class JoystickController(IUIController uiController, IUIBlockerController uiBlockerController, CancellationToken cancellationToken)
    : IJoystickController, JoystickUIHandle.ICallbacks
{
    private readonly ReactiveProperty<bool> _isJoystickEnabled = new(true);
    private readonly ReactiveProperty<bool> _isPressed = new(false);
    private readonly Subject<Vector2> _pressed = new();
    private readonly Subject<Vector2> _directionChanged = new();
    private readonly Subject<Vector2> _released = new();
    private readonly Subject<Vector2> _tap = new();

    public ReadOnlyReactiveProperty<bool> IsPressed => _isPressed;

    public Observable<Vector2> Pressed => _pressed;

    public Observable<Vector2> DirectionChanged => _directionChanged;

    public Observable<Vector2> Released => _released;

    public Observable<Vector2> Tap => _tap;

    public Observable<UIState> ShowUI(bool shouldShowTutorial) => ShowUI(shouldShowTutorial, cancellationToken);

    public Observable<UIState> ShowUI(bool shouldShowTutorial, CancellationToken ct)
    {
        // Both must agree: the stick works only while it is switched on and the block type is
        // None. The switch keeps its value, so SetJoystickEnabled also counts when it is called
        // before the screen opens.
        var isEnabled = _isJoystickEnabled.CombineLatest(
            uiBlockerController.CurrentBlockType, static (isEnabled, blockType) => isEnabled && blockType == UIBlockType.None);
        var handle = new JoystickUIHandle(isEnabled, shouldShowTutorial, this);
        uiController.ShowUI(handle, ct).Forget();
        return handle.State;
    }

    public void SetJoystickEnabled(bool isEnabled) => _isJoystickEnabled.Value = isEnabled;

    void JoystickUIHandle.ICallbacks.HandlePress(Vector2 direction)
    {
        // Set before the event, so whoever handles Pressed already reads IsPressed as true;
        // HandleRelease likewise clears it before Released.
        _isPressed.Value = true;
        _pressed.OnNext(direction);
    }

    void JoystickUIHandle.ICallbacks.HandleDirectionChange(Vector2 direction) => _directionChanged.OnNext(direction);

    void JoystickUIHandle.ICallbacks.HandleRelease(Vector2 direction)
    {
        _isPressed.Value = false;
        _released.OnNext(direction);
    }

    void JoystickUIHandle.ICallbacks.HandleTap(Vector2 screenPosition) => _tap.OnNext(screenPosition);
}
