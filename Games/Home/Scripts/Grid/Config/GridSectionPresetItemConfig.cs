/*
 * Holds one preset item in public fields and converts them, on each read, into the id and cell
 * that the interface promises.
 */
namespace Quandrel.Home.Grid;

using Quandrel.Application.Items;
using Quandrel.Runtime;

/// <inheritdoc cref="IGridSectionPresetItemConfig"/>
public sealed class GridSectionPresetItemConfig : IGridSectionPresetItemConfig
{
    public string? _id;
    public Vector3Int _position;
    public GridRotation _rotation;

    public ItemId Id => new(_id);
    public GridPosition Position => _position.ToGridPosition();
    public GridRotation Rotation => _rotation;
}
