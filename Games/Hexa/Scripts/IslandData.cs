namespace Hexa;

using Quandrel.Shared.Legacy;

/// <summary>The player's own island: its land, and what more of it costs.</summary>
public sealed class IslandData : LevelData
{
    /// <summary>What a cell asks for its next place, and how much of that is paid.</summary>
    public record struct Price
    {
        public SavedCell coordinates;
        public int amount;
        public int filled;
    }

    /// <summary>Older files have none.</summary>
    public Price[]? prices = [];

    public IslandData() { }

    public IslandData(GridManager grid) : base(grid) => prices = [.. grid.cells.Where(static cell => cell.ground != null).Select(static cell =>
    {
        var (_, amount, filled) = cell.requiredResources[0];
        return new Price { coordinates = cell.coordinates, amount = amount, filled = filled };
    })];
}
