namespace Quandrel.FuseSprint;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Something that may stand on cells of a grid.</summary>
public class Item : Component
{
    /// <summary>None for whatever stands free.</summary>
    public Cell? parentCell;

    /// <summary>All that it covers.</summary>
    public List<Cell> parentCells = [];

    /// <summary>What it was stacked on.</summary>
    public Item? parentItem;

    /// <summary>How many cells it covers.</summary>
    public Vector2Int itemSize = new(1, 1);

    public bool immovable, stackable;

    /// <summary>Where it stood when it started.</summary>
    public Vector3 newPos;

    protected override void OnStarted() => newPos = Transform.Position;
}
