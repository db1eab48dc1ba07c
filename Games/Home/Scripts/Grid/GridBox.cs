namespace Quandrel.Home.Grid;

/// <summary>A box of cells, from its lowest one.</summary>
public readonly record struct GridBox(GridPosition Position, GridSize Size)
{
    public GridPosition Min => Position;

    /// <summary>The first cell beyond the box on each axis.</summary>
    public GridPosition Max => new(Position.X + Size.X, Position.Y + Size.Y, Position.Z + Size.Z);
}
