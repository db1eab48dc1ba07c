/*
 * Lets the slots' controller put up, open and clear a pedestal's chest without knowing the scene
 * component behind it.
 */
namespace Quandrel.Home.ChestSlotItems;

using System.Numerics;
using Quandrel.Application.ChestUnlockSlots;
using Quandrel.Application.Time;
using Quandrel.Home.Grid;
using Quandrel.Shared.WaypointGuide;
using Quandrel.Utils;

/// <summary>A pedestal for the chest of one slot.</summary>
public interface IChestSlotItem : IGridItemComponent
{
    void TrySpawn(IChestUnlockSlotHandle slotHandle, ITimeController timeController);

    /// <summary>Without a show.</summary>
    void TrySpawnInstant(IChestUnlockSlotHandle slotHandle, ITimeController timeController);

    void OpenChest();

    /// <summary>
    /// Takes back OpenChest when the slot did not open.
    /// </summary>
    void CancelOpenChest();

    void DisappearChest();

    /// <summary>
    /// Empty when the pedestal's scene object no longer exists.
    /// </summary>
    Option<Vector3> GetWorldPosition();

    IWaypointGuideTarget WaypointGuideTarget { get; }
}
