/*
 * Searches the loaded item list from front to back on each call.
 */
namespace Quandrel.Application.Items;

using Quandrel.AddressableResources;
using Quandrel.Utils;

/// <summary>Looks items up in the one list of them.</summary>
public sealed class ItemsController(IAddressableResourcesProvider<IItemsResources> itemsResourcesProvider) : IItemsController
{
    public async Task<Option<IItemConfig>> GetItemConfigById(ItemId id, CancellationToken ct)
    {
        // The first config with the id wins. Missing resources skip the loop, so they end in the
        // same empty result as an unknown id.
        foreach (var resources in await itemsResourcesProvider.Get(ct))
            foreach (var config in resources.ItemConfigs)
                if (config.Id == id) return config.ToOption();
        return default;
    }
}
