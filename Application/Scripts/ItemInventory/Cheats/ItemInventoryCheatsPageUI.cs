/*
 * Lets a tester change the inventory by hand. Setup starts Load, which keeps the controls disabled
 * until the items are there, fills the selector and connects the buttons. Adding and removing go
 * through Repeat, which calls the inventory once per piece for the selected item; the third button
 * ignores selector and amount.
 */
namespace Quandrel.Application.ItemInventory.Cheats;

using System.Globalization;
using Quandrel.AddressableResources;
using Quandrel.Application.Cheats;
using Quandrel.Application.Items;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Gives and takes items, one piece after the other as play does.</summary>
public sealed class ItemInventoryCheatsPageUI : CheatsPageUI
{
    public required Dropdown _itemSelector;
    public required TextField _amountSelector;
    public required Button _addButton;
    public required Button _removeButton;
    public required Button _addOneOfEachButton;

    /// <summary>
    /// Text that is no whole number counts as 0: "3" gives 3, "abc" gives 0.
    /// </summary>
    private int Amount => int.TryParse(_amountSelector.Text, CultureInfo.InvariantCulture, out int amount) ? amount : 0;

    /// <summary>
    /// Call it once per page, as each call adds another set of click handlers.
    /// </summary>
    public void Setup(IAddressableResourcesProvider<IItemsResources> itemsResourcesProvider, IItemInventoryController itemInventoryController) =>
        Load(itemsResourcesProvider, itemInventoryController, DestroyToken).Forget();

    private async Task Load(IAddressableResourcesProvider<IItemsResources> provider, IItemInventoryController inventory, CancellationToken ct)
    {
        SetInteractable(false);
        // Without resources the list is empty, and the buttons then change nothing.
        var items = (await provider.Get(ct)).Match(static resources => resources.ItemConfigs.ToList(), static () => []);
        _itemSelector.SetOptions(items.Select(static item => item.Id.ToString()).Where(static id => !string.IsNullOrEmpty(id))!);
        _addButton.Clicked += () => Repeat(id => inventory.AddItem(id, isNewItem: true, amount: 1));
        _removeButton.Clicked += () => Repeat(inventory.RemoveItem);
        _addOneOfEachButton.Clicked += () => items.ForEach(item => inventory.AddItem(item.Id, isNewItem: true, amount: 1));
        SetInteractable(true);
    }

    private void Repeat(Action<ItemId> change)
    {
        // With no options there is nothing at the selected index to read.
        if (_itemSelector.Options.Count == 0) return;
        var id = new ItemId(_itemSelector.Options[_itemSelector.Value]);
        // An amount of 3 makes three calls; zero or less makes none.
        for (int i = Amount; i > 0; i--) change(id);
    }

    private void SetInteractable(bool interactable)
    {
        foreach (var control in (Control[])[_itemSelector, _amountSelector, _addButton, _removeButton, _addOneOfEachButton])
            control.Interactable = interactable;
    }
}
