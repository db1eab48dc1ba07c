namespace Quandrel.Home.Grid;

/// <summary>One cell. X and Z span the floor, Y goes up.</summary>
public readonly record struct GridPosition(int X, int Y, int Z);
