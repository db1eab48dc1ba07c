namespace Quandrel.Application.Items;

/// <summary>All items that there are.</summary>
public interface IItemsResources
{
    IEnumerable<IItemConfig> ItemConfigs { get; }
}
