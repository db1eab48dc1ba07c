using Quandrel.Shared.Legacy;

/// <summary>The cells of a level, as its file holds them.</summary>
public class LevelData
{
    /// <summary>One cell of the grid.</summary>
    public record struct CellData
    {
        public SavedCell coordinates;
    }

    public CellData[] gridData = [];

    public LevelData() { }

    public LevelData(ILevelGrid grid) => gridData = [.. grid.Coordinates.Select(static cell => new CellData { coordinates = cell })];
}
