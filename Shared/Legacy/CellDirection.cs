/// <summary>From a hexagonal cell to its neighbours, clockwise.</summary>
public enum CellDirection
{
    UpperRight = 0,
    Right = 1,
    LowerRight = 2,
    LowerLeft = 3,
    Left = 4,
    UpperLeft = 5,
}
