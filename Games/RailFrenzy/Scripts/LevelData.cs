namespace Quandrel.RailFrenzy;

using Quandrel.Runtime;

/// <summary>A board as its file holds it.</summary>
public sealed class LevelData
{
    /// <summary>Row by row from the nearest.</summary>
    public CellData[]? gridData = [];
    public Vector2Int gridSize;

    public LevelData() { }

    public LevelData(CellGrid grid)
    {
        gridSize = grid.gridSize;
        gridData = Array.ConvertAll(grid.cells, static cell => new CellData
        {
            blockIndex = cell.block == null ? 0 : cell.block.blockTypeIndex, featureIndex = cell.feature == null ? 0 : cell.feature.blockTypeIndex,
        });
    }

    /// <summary>Kinds of block and feature; 0 for none.</summary>
    public record struct CellData
    {
        public int blockIndex, featureIndex;
    }
}
