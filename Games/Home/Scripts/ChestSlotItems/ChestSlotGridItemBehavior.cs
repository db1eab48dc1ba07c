/*
 * Puts a slot's chest on its pedestal and passes opening, cancelling and disappearing on to it.
 * Spawn creates the chest if the slot has one, then follows the slot's end time to start the
 * chest's waiting. The chest is held as an option, so calls that come while there is none do
 * nothing.
 */
namespace Quandrel.Home.ChestSlotItems;

using System.Numerics;
using Quandrel.Application.ChestUnlockSlots;
using Quandrel.Application.Time;
using Quandrel.Runtime;
using Quandrel.Shared.WaypointGuide;
using Quandrel.Utils;
using R3;

/// <inheritdoc cref="IChestSlotItem"/>
public sealed class ChestSlotGridItemBehavior : Component, IChestSlotItem
{
    public required Template<PedestalChestBehaviour> _pedestalChestTemplate;
    public required Transform _pedestalChestContainer;
    public required WaypointGuideTarget _waypointGuideTarget;

    private Option<PedestalChestBehaviour> _chestInstance;

    public IWaypointGuideTarget WaypointGuideTarget => _waypointGuideTarget;

    public void TrySpawn(IChestUnlockSlotHandle slotHandle, ITimeController timeController) => Spawn(slotHandle, timeController, isInstant: false);

    public void TrySpawnInstant(IChestUnlockSlotHandle slotHandle, ITimeController timeController) =>
        Spawn(slotHandle, timeController, isInstant: true);

    public void OpenChest()
    {
        foreach (var chest in _chestInstance) chest.Open();
    }

    public void CancelOpenChest()
    {
        foreach (var chest in _chestInstance) chest.CancelOpen();
    }

    public void DisappearChest()
    {
        foreach (var chest in _chestInstance) chest.DisappearAndDestroy();
        // Forgotten at once, so later calls and end times no longer reach a chest that is on its
        // way out.
        _chestInstance = default;
    }

    /// <summary>
    /// Empty once the scene object is gone, so a caller that still holds this item can ask without
    /// touching a destroyed transform.
    /// </summary>
    public Option<Vector3> GetWorldPosition() => Object == null || Object.IsDestroyed ? default : new(Transform.Position);

    private void Spawn(IChestUnlockSlotHandle slotHandle, ITimeController timeController, bool isInstant)
    {
        if (slotHandle.HasChest.CurrentValue)
        {
            var chest = _pedestalChestTemplate.Create(_pedestalChestContainer.Object);
            chest.Setup(isInstant, timeController);
            _chestInstance = new(chest);
        }

        // Comes after the chest is created, so that an end time delivered on subscribing finds it.
        // An empty end time starts nothing. The subscription ends when this component is
        // destroyed.
        slotHandle.EndTime.Subscribe(end =>
        {
            foreach (var chest in _chestInstance)
                foreach (var endTime in end) chest.StartWaiting(endTime);
        }).RegisterTo(DestroyToken);
    }
}
