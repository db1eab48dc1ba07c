namespace Quandrel.ClashPair;

using Quandrel.Runtime;

/// <summary>A board as its file holds it.</summary>
public sealed class LevelData
{
    public CellData[]? gridData = [];

    /// <summary>The colours of the ground are drawn by lot.</summary>
    public bool randomizeBlockTypes;

    /// <summary>How often each kind of ground comes; empty leaves it as it is.</summary>
    public float[]? blockChanges = [];

    public LevelData() { }

    public LevelData(GridManager grid)
    {
        gridData = [.. grid.cells.Select(static cell => new CellData
        {
            coordinates = cell.coordinates, blockID = cell.block == null ? "" : cell.block.Object.Name,
            propID = cell.prop == null || cell.prop.team == Prop.Team.enemy ? "" : cell.prop.Object.Name,
        })];
        randomizeBlockTypes = grid.saveWithRandomizeBlockTypes;
        blockChanges = [.. grid.blockTypes.Select(static type => type.spawnChange)];
    }

    /// <summary>One cell, with the names of what is on it; empty for nothing.</summary>
    public record struct CellData
    {
        public Vector3Int coordinates;
        public string? blockID;
        public string? propID;
    }
}
