/*
 * Finds an item's config by its id, asynchronously and possibly without result.
 */
namespace Quandrel.Application.Items;

using Quandrel.Utils;

/// <summary>Looks items up.</summary>
public interface IItemsController
{
    Task<Option<IItemConfig>> GetItemConfigById(ItemId id, CancellationToken ct);
}
