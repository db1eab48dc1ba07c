namespace Quandrel.Home.Grid;

/// <summary>Where a thing looks. Each step is a quarter turn about the vertical axis.</summary>
public enum GridRotation
{
    North = 0,
    East = 1,
    South = 2,
    West = 3,
}
