namespace Quandrel.TitanDash.UI;

using Quandrel.Application.UI;
using R3;

/// <summary>The glass on which a finger steers, from the menu to the end of the road.</summary>
public sealed class TitanDashMovementInputUIHandle(
    ReadOnlyReactiveProperty<bool> runSegmentCompleted, ReadOnlyReactiveProperty<bool> closeAllUIs,
    TitanDashMovementInputUIHandle.ICallbacks callbacks) : UIHandle
{
    public interface ICallbacks
    {
        /// <param name="amount">How far the finger went aside; 1 is the whole screen.</param>
        void OnMovement(float amount);
    }

    public override string AddressableKey => "TitanDashMovementInputUiRoot";

    public override bool IsBlockingLowerUI => true;

    public ReadOnlyReactiveProperty<bool> RunSegmentCompleted { get; } = runSegmentCompleted;
    public ReadOnlyReactiveProperty<bool> CloseAllUIs { get; } = closeAllUIs;
    public ICallbacks Callbacks { get; } = callbacks;
}
