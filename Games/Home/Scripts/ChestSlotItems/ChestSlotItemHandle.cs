namespace Quandrel.Home.ChestSlotItems;

using Quandrel.Application.ChestUnlockSlots;
using Quandrel.Utils;

/// <summary>Ties a pedestal of the home to one of the application's slots.</summary>
public sealed class ChestSlotItemHandle(ShortGuid guid, IChestUnlockSlotHandle slotHandle, IChestSlotItem item)
{
    public ShortGuid Guid { get; } = guid;
    public IChestUnlockSlotHandle SlotHandle { get; } = slotHandle;
    public IChestSlotItem Item { get; } = item;
}
