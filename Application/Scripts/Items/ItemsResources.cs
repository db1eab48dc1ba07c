namespace Quandrel.Application.Items;

/// <inheritdoc cref="IItemsResources"/>
public sealed class ItemsResources : IItemsResources
{
    public List<ItemConfig> _itemConfigs = [];

    /// <summary>Without the places that were left empty.</summary>
    public IEnumerable<IItemConfig> ItemConfigs => _itemConfigs.OfType<ItemConfig>();
}
