namespace Quandrel.Application.ItemInventory;

using Quandrel.Application.Items;
using Quandrel.Runtime;

/// <summary>The items that the player holds but has not placed.</summary>
public interface IItemInventoryController
{
    /// <summary>Only held items are keys.</summary>
    IReadOnlyReactiveDictionary<ItemId, int> InventoryItems { get; }

    void AddItem(ItemId itemId, bool isNewItem, int amount);

    void RemoveItem(ItemId itemId);

    void ItemsSeen();
}
