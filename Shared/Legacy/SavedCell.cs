namespace Quandrel.Shared.Legacy;

using Quandrel.Runtime;

/// <summary>A cell in the spelling of the older games' files.</summary>
public readonly record struct SavedCell(int x, int y, int z)
{
    public static implicit operator SavedCell(Vector3Int cell) => new(cell.X, cell.Y, cell.Z);

    public static implicit operator Vector3Int(SavedCell cell) => new(cell.x, cell.y, cell.z);
}
