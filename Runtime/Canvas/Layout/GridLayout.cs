/*
 * Cells are filled from left to right, whatever size the children have themselves. PreferredSize
 * and PlaceAll share Count and ColumnsIn, so the measured size matches the placing. LayoutGroup
 * runs PlaceAll with write off to detect changes, and with write on to move the children.
 */
namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>Children in cells of one size, row by row from the top.</summary>
public sealed class GridLayout : LayoutGroup
{
    public Vector2 CellSize { get; set; } = new(100, 100);

    public Vector2 Spacing { get; set; }

    /// <summary>0 = as many as the width has room for.</summary>
    public int Columns { get; set; }

    /// <summary>Where each row stands in the width: 0 left, 0.5 in the middle, 1 right.</summary>
    public float RowAlign { get; set; }

    public override Vector2 PreferredSize(float width)
    {
        // Columns without children take no width, and at least one remains as divisor. Rows round
        // up: 7 children in 3 columns give (7 + 2) / 3 = 3.
        int count = Count(), columns = Math.Min(ColumnsIn(width - Padding.Width), Math.Max(count, 1)), rows = (count + columns - 1) / columns;
        return new(Span(columns, 0) + Padding.Width, (rows > 0 ? Span(rows, 1) : 0) + Padding.Height);
    }

    protected override void PlaceAll(bool write)
    {
        float inner = Rect.Width - Padding.Width;
        int count = Count(), columns = ColumnsIn(inner), number = 0;
        var children = Object.Children;
        for (int i = 0; i < children.Count; i++)
        {
            if (!IsPlaced(children[i])) continue;
            // The last row may be shorter and is aligned by its own cells: of 7 in 3 columns, row
            // 2 holds 7 - 6 = 1.
            int row = number / columns, inRow = Math.Min(columns, count - row * columns);
            float start = (inner - Span(inRow, 0)) * RowAlign;
            var corner = new Vector2(Padding.Left + start, Padding.Top) + new Vector2(number % columns, row) * (CellSize + Spacing);
            Place(children[i], corner, CellSize, write);
            number++;
        }
    }

    private float Span(int cells, int axis) => cells * CellSize[axis] + (cells - 1) * Spacing[axis];

    /// <summary>
    /// A row has one gap fewer than cells, so one is added before dividing: width 320, cells 100,
    /// spacing 10 give 330.01 / 110, so 3. The 0.01 absorbs rounding errors; the clamp also bounds
    /// the unlimited width used for fitting.
    /// </summary>
    private int ColumnsIn(float width) =>
        Columns > 0 ? Columns : (int)Math.Clamp((width + Spacing.X + 0.01f) / MathF.Max(CellSize.X + Spacing.X, 1), 1, 1000);

    private int Count()
    {
        int count = 0;
        var children = Object.Children;
        for (int i = 0; i < children.Count; i++)
            if (IsPlaced(children[i])) count++;
        return count;
    }
}
