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

    /// <summary>Adds components and objects to a fresh instance of the item's model.</summary>
    public Action<SceneObject>? _equip;

    public ItemId Id => new(_id);
    public GridSize Size => _size.ToGridSize();
    public bool CanBeMoved => _canBeMoved;
    public bool CanBeStored => _canBeStored;

    public void Equip(SceneObject item) => _equip?.Invoke(item);
}
