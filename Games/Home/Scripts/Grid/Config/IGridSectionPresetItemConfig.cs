namespace Quandrel.Home.Grid;

using Quandrel.Application.Items;

/// <summary>Something that comes with a section.</summary>
public interface IGridSectionPresetItemConfig
{
    ItemId Id { get; }

    /// <summary>The lowest cell that it covers.</summary>
    GridPosition Position { get; }

    GridRotation Rotation { get; }
}
