namespace Quandrel.Application.Items;

/// <inheritdoc cref="IItemsResources"/>
public sealed class ItemsResources : IItemsResources
{
    public List<ItemConfig> _itemConfigs = [];

    public IEnumerable<IItemConfig> ItemConfigs => _itemConfigs;
}
