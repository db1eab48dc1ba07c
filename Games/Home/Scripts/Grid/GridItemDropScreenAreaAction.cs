namespace Quandrel.Home.Grid;

/// <summary>What a dragged thing did.</summary>
public enum GridItemDropScreenAreaAction
{
    None = 0,
    Enter = 1,
    Exit = 2,
    Drop = 3,
}
