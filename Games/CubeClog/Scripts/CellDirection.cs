namespace Quandrel.CubeClog;

/// <summary>The sides of a cell; up leads away from the exit.</summary>
public enum CellDirection
{
    Up = 0,
    Right = 1,
    Down = 2,
    Left = 3,
}
