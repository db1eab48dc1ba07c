namespace Quandrel.Application.ItemInventory;

using Quandrel.Application.Items;
using Quandrel.Application.SaveState;
using Quandrel.Runtime;

/// <summary>Counts the items, in the save and for those who watch.</summary>
public sealed partial class ItemInventoryController(ISaveStateController saveStateController) : IItemInventoryController, IInitializable
{
    private readonly ReactiveDictionary<ItemId, int> _inventoryItems = new();

    public IReadOnlyReactiveDictionary<ItemId, int> InventoryItems => _inventoryItems;

    public void Initialize()
    {
        // A save may list an item twice: taking it out uses up one entry after the other, so the amounts add up.
        foreach (var entry in saveStateController.GetCurrentState().InventoryItems)
            if (entry.ItemId.Value.HasValue) Count(entry.ItemId, entry.Amount);
    }

    public void AddItem(ItemId itemId, bool isNewItem, int amount)
    {
        saveStateController.ModifyState(new AddItemToInventoryCommand(itemId, isNewItem, amount), SerializationTime.NextFrame);
        Count(itemId, amount);
    }

    public void RemoveItem(ItemId itemId)
    {
        if (_inventoryItems.TryGetValue(itemId, out int held))
        {
            if (held < 2) _inventoryItems.Remove(itemId);
            else _inventoryItems[itemId] = held - 1;
        }

        saveStateController.ModifyState(new RemoveItemFromInventoryCommand(itemId), SerializationTime.NextFrame);
    }

    public void ItemsSeen() => saveStateController.ModifyState(new ClearNewInventoryItemsCommand(), SerializationTime.NextFrame);

    private void Count(ItemId itemId, int amount) =>
        _inventoryItems[itemId] = _inventoryItems.TryGetValue(itemId, out int held) ? held + amount : amount;
}
