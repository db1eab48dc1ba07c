namespace Quandrel.Home.Grid;

using Quandrel.Application.Items;
using Quandrel.Runtime;

/// <inheritdoc cref="IGridItemConfig"/>
public sealed class GridItemConfig : IGridItemConfig
{
    public string? _id;
    public Vector3Int _size = Vector3Int.One;
    public bool _canBeMoved = true;
    public bool _canBeStored = true;

    public ItemId Id => new(_id);
    public GridSize Size => _size.ToGridSize();
    public bool CanBeMoved => _canBeMoved;
    public bool CanBeStored => _canBeStored;
}
