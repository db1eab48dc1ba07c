/*
 * Brings the cameras and the enemy rafts to the name tag screen and carries one flag back from it
 * to whoever made the handle.
 */
namespace Quandrel.BargeBrawl;

using Quandrel.Application.UI;
using Quandrel.Shared.Camera;
using R3;

/// <summary>A name over each enemy. It also knows when another screen covers the game.</summary>
public sealed class NameTagUIHandle : UIHandle
{
    public NameTagUIHandle(ICameraController cameraController, IEnumerable<IRaft> enemyRafts, out ReadOnlyReactiveProperty<bool> isBlockedByHigherUI)
    {
        (CameraController, Rafts) = (cameraController, enemyRafts);
        // The same property under a read-only type, so the caller sees each later change. It
        // exists already, since initializers run before the constructor's body.
        isBlockedByHigherUI = IsBlockedByHigherUI;
    }

    public override string AddressableKey => "Barge Brawl/NameTagUI";

    public override bool IsBlockingLowerUI => false;

    public ICameraController CameraController { get; }

    public IEnumerable<IRaft> Rafts { get; }

    public ReactiveProperty<bool> IsBlockedByHigherUI { get; } = new(false);
}
