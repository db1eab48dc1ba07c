namespace Quandrel.Runtime;

/// <summary>A box of cells: its lowest one and how many there are.</summary>
public readonly record struct BoundsInt(Vector3Int Position, Vector3Int Size);
