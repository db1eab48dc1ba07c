namespace Quandrel.Home.Grid;

/// <summary>So many cells along each axis.</summary>
public readonly record struct GridSize(int X, int Y, int Z);
