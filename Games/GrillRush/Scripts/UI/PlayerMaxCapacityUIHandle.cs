/*
 * Carries what the full-arms notice needs: the flag that switches it, the camera controller, and
 * the transform it sticks to, which may be null. It does not block the UI beneath.
 */
namespace Quandrel.GrillRush.UI;

using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using R3;

/// <summary>A notice that follows the player while his arms are full.</summary>
public sealed class PlayerMaxCapacityUIHandle(
        ReadOnlyReactiveProperty<bool> isAtMaxCapacity, ICameraController cameraController, Transform? playerTransform)
    : UIHandle
{
    public override string AddressableKey => "PlayerMaxCapacityUI";

    public override bool IsBlockingLowerUI => false;

    public ReadOnlyReactiveProperty<bool> IsAtMaxCapacity { get; } = isAtMaxCapacity;

    public ICameraController CameraController { get; } = cameraController;

    public Transform? PlayerTransform { get; } = playerTransform;
}
