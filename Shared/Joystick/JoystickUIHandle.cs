/*
 * Carries the switch, the tutorial flag and the callbacks from the controller to the joystick's
 * screen, which reads them as public fields.
 */
namespace Quandrel.Shared.Joystick;

using System.Numerics;
using Quandrel.Application.UI;
using R3;

/// <summary>Opens the joystick's screen.</summary>
public sealed class JoystickUIHandle(Observable<bool> enableJoystick, bool shouldShowJoystickTutorial, JoystickUIHandle.ICallbacks callbacks)
    : UIHandle
{
    public readonly Observable<bool> EnableJoystick = enableJoystick;
    public readonly bool ShouldShowJoystickTutorial = shouldShowJoystickTutorial;
    public readonly ICallbacks Callbacks = callbacks;

    public override string AddressableKey => "JoystickUI";

    public override bool IsBlockingLowerUI => false;

    /// <summary>What the player does with the stick.</summary>
    public interface ICallbacks
    {
        /// <summary>
        /// Comes once in a movement, before its direction changes and its HandleRelease; a hold
        /// that ends in HandleTap never gets here.
        /// </summary>
        void HandlePress(Vector2 direction);

        void HandleDirectionChange(Vector2 direction);

        void HandleRelease(Vector2 direction);

        void HandleTap(Vector2 screenPosition);
    }
}
