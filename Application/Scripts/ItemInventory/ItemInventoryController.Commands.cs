namespace Quandrel.Application.ItemInventory;

using Quandrel.Application.Items;
using Quandrel.Application.SaveState;

/// <content>How the inventory changes the save.</content>
public sealed partial class ItemInventoryController
{
    /// <summary>Adds pieces of an item, and marks it as new if it is.</summary>
    public sealed class AddItemToInventoryCommand(ItemId itemId, bool isNewItem, int amount) : ApplicationSaveStateCommand
    {
        protected override void Execute(ApplicationSaveState saveState)
        {
            foreach (string id in itemId.Value)
            {
                var items = saveState.InventoryItems ??= [];
                var newItems = saveState.NewInventoryItems ??= [];
                if (isNewItem && !newItems.Contains(id)) newItems.Add(id);
                if (items.Find(entry => entry?.ItemId == id) is { } held) held.Amount += amount;
                else items.Add(new() { ItemId = id, Amount = amount });
            }
        }
    }

    /// <summary>Takes one piece of an item out.</summary>
    public sealed class RemoveItemFromInventoryCommand(ItemId itemId) : ApplicationSaveStateCommand
    {
        protected override void Execute(ApplicationSaveState saveState)
        {
            foreach (string id in itemId.Value)
            {
                var items = saveState.InventoryItems ??= [];
                if (items.Find(entry => entry?.ItemId == id) is { } held && --held.Amount <= 0) items.Remove(held);
            }
        }
    }

    /// <summary>Stores that all items have been seen.</summary>
    public sealed class ClearNewInventoryItemsCommand : ApplicationSaveStateCommand
    {
        protected override void Execute(ApplicationSaveState saveState) => saveState.NewInventoryItems?.Clear();
    }
}
