namespace Quandrel.Home.Grid;

using Quandrel.Application.Items;
using Quandrel.Runtime;

/// <summary>How an item stands on the grid, and what it can do there.</summary>
public interface IGridItemConfig
{
    ItemId Id { get; }

    /// <summary>The cells that it covers while it looks north, and its height.</summary>
    GridSize Size { get; }

    bool CanBeMoved { get; }

    /// <summary>Whether it fits into the drawer.</summary>
    bool CanBeStored { get; }

    /// <summary>Gives the item's model what makes it a part of the home: in the drawer and among rewards it is only looked at.</summary>
    void Equip(SceneObject item);
}
