namespace Quandrel.Home.Grid;

/// <summary>Marks what features find on a thing through the grid.</summary>
public interface IGridItemComponent;
