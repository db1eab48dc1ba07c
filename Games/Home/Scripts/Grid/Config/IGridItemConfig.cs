namespace Quandrel.Home.Grid;

using Quandrel.Application.Items;

/// <summary>How an item stands on the grid.</summary>
public interface IGridItemConfig
{
    ItemId Id { get; }

    /// <summary>The cells that it covers while it looks north, and its height.</summary>
    GridSize Size { get; }

    bool CanBeMoved { get; }

    /// <summary>Whether it fits into the drawer.</summary>
    bool CanBeStored { get; }
}
