/*
 * Turns the cells of the given sections into wall boxes for the engine's colliders. It marks the
 * floor in a flat array one cell larger on each side, then covers what is left empty, both border
 * and holes, with rectangles that do not overlap. Height is ignored when marking, so cells that
 * differ only in Y fall together.
 */
namespace Quandrel.Home.Grid;

using Quandrel.Utils;

/// <summary>Surrounds the open floor with as few boxes as it takes, holes in it included.</summary>
public sealed class GridSectionCollisionController : IGridSectionCollisionController
{
    private const int WallHeight = 10;

    private enum CellState
    {
        Empty = 0,
        Section = 1,
        Blocked = 2,
    }

    public void SetupCollisionFromGridSections(IEnumerable<IGridSectionConfig> sections, IGridEngine engine)
    {
        // Kept as a list because it is walked twice. Without cells there is no bounding box, and
        // the engine is not called.
        var floor = sections.SelectMany(static section => section.GridPositions).ToList();
        foreach (var box in floor.ToBoundingGridBox())
        {
            // One cell more on every side, for the walls.
            int left = box.Min.X - 1, front = box.Min.Z - 1;
            var cells = new CellState[box.Size.X + 2, box.Size.Z + 2];
            foreach (var cell in floor) cells[cell.X - left, cell.Z - front] = CellState.Section;
            engine.UpdateGridColliders(FindWalls(cells, left, front));
        }
    }

    /// <summary>
    /// Each free cell grows a box along X first, then along Z for as long as the whole row is free.
    /// A single floor cell at 5, 5 gives a 3 by 3 array from 4, 4 and four walls: 3 by 1, 1 by 2, 2
    /// by 1 and 1 by 1.
    /// </summary>
    private static List<GridBox> FindWalls(CellState[,] cells, int left, int front)
    {
        var walls = new List<GridBox>();
        for (int x = 0; x < cells.GetLength(0); x++)
            for (int z = 0; z < cells.GetLength(1); z++)
            {
                if (cells[x, z] != CellState.Empty) continue;
                int width = 1, depth = 1;
                while (IsEmpty(cells, x + width, 1, z)) width++;
                while (IsEmpty(cells, x, width, z + depth)) depth++;
                // Marked as taken, so later cells neither start a box here nor grow into it.
                for (int i = x; i < x + width; i++)
                    for (int j = z; j < z + depth; j++) cells[i, j] = CellState.Blocked;
                walls.Add(new(new(left + x, 0, front + z), new(width, WallHeight, depth)));
            }

        return walls;
    }

    /// <summary>Whether a row of cells lies inside and is free.</summary>
    private static bool IsEmpty(CellState[,] cells, int x, int width, int z)
    {
        // Must come before the loop, which would otherwise index past the array; this is also what
        // stops the growth at the border.
        if (x + width > cells.GetLength(0) || z >= cells.GetLength(1)) return false;
        for (int i = x; i < x + width; i++)
            if (cells[i, z] != CellState.Empty) return false;
        return true;
    }
}
