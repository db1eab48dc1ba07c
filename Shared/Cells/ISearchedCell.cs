namespace Quandrel.Shared.Cells;

using Quandrel.Runtime;

/// <summary>A cell on which a search for a way leaves its notes.</summary>
public interface ISearchedCell<TCell> where TCell : class, ISearchedCell<TCell>
{
    Vector2Int Coordinates { get; }

    /// <summary>How far it is from the start, and at least to the goal.</summary>
    (int Gone, int Left) Costs { get; set; }

    /// <summary>The cell before it on the best way that is known.</summary>
    TCell? Previous { get; set; }
}
