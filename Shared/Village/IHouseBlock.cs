namespace Quandrel.Shared.Village;

/// <summary>A block of a village, for whoever gives it its look.</summary>
public interface IHouseBlock
{
    /// <summary>Raised whenever the block has chosen its parts anew.</summary>
    event Action? Dressed;

    /// <summary>None where the cell is free.</summary>
    IHouseBlock? GetNeighbour(BlockDirection direction);

    /// <summary>Whether a wall is seen there that has neither door nor window.</summary>
    bool IsBlankWall(BlockDirection side);
}
