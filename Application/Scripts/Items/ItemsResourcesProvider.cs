/*
 * Tells the base class which key to load the item list from, and offers it as IItemsResources.
 */
namespace Quandrel.Application.Items;

using Quandrel.AddressableResources;

/// <summary>Finds the list of items.</summary>
public sealed class ItemsResourcesProvider : AddressableResourcesProvider<ItemsResources, IItemsResources>
{
    public const string KEY = "Application/ItemsResources";

    protected override IEnumerable<string> AddressableKeys => [KEY];
}
