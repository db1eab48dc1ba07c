namespace Quandrel.Home.Grid;

/// <summary>Which way a thing is turned.</summary>
public enum GridRotateDirection
{
    None = 0,
    Left = -1,
    Right = 1,
}
