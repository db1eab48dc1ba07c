namespace Quandrel.Home.Grid;

using Quandrel.Application.Items;
using Quandrel.Utils;

/// <summary>Finds how items stand on the grid.</summary>
public interface IGridItemConfigLoader
{
    Task<Option<IGridItemConfig>> LoadGridItemConfig(ItemId itemId, CancellationToken ct);
}
