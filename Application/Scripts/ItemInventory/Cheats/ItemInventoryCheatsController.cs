/*
 * Connects the item cheats page to the game: when the page is set up, it receives the source of
 * the item list and the inventory, and does the rest itself.
 */
namespace Quandrel.Application.ItemInventory.Cheats;

using Quandrel.AddressableResources;
using Quandrel.Application.Cheats;
using Quandrel.Application.Items;

/// <summary>Fills the page of the items.</summary>
public sealed class ItemInventoryCheatsController(
    ICheatsController cheatsController, IAddressableResourcesProvider<IItemsResources> itemsResourcesProvider,
    IItemInventoryController itemInventoryController) : CheatsPageController<ItemInventoryCheatsPageUI>(cheatsController)
{
    protected override void SetupUI(ItemInventoryCheatsPageUI page) => page.Setup(itemsResourcesProvider, itemInventoryController);
}
