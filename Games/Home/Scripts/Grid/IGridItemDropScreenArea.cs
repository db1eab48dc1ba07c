namespace Quandrel.Home.Grid;

using R3;

/// <summary>A part of the screen that takes things in.</summary>
public interface IGridItemDropScreenArea
{
    ReadOnlyReactiveProperty<GridItemDropScreenAreaState> State { get; }
}
