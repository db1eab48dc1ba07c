namespace Quandrel.Home.Grid;

using Quandrel.Application.Items;
using Quandrel.Utils;

/// <summary>What last happened over a part of the screen that takes things in.</summary>
public readonly record struct GridItemDropScreenAreaState(GridItemDropScreenAreaAction LastAction, Option<ItemId> ItemId, Option<ShortGuid> Guid)
{
    public GridItemDropScreenAreaState(GridItemDropScreenAreaAction action, ItemId itemId, ShortGuid guid)
        : this(action, new(itemId), new Option<ShortGuid>(guid)) { }
}
