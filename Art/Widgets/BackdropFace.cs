/*
 * Paints a gradient and over it staggered rows of tilted white icons that climb slowly. Nothing is
 * stored between frames: Draw derives the scroll from the clock and lays out just the rows and
 * columns that can show.
 */
namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A calm backdrop: a gradient, and the game's own icons as a drifting pattern that one only just notices.</summary>
public sealed class BackdropFace : Graphic
{
    private const float ColumnWidth = 260, RowHeight = 236, MarkSize = 120, UnitsPerSecond = 9;

    private static readonly string[] Marks = ["Star", "Paw", "PC", "Bolt", "Heart"];

    public Rgba Top { get; set; } = Theme.SkyTop;

    public Rgba Bottom { get; set; } = Theme.SkyBottom;

    public float Pattern { get; set; } = 0.09f;

    protected override void Draw(ShapeBatch batch, in Box box)
    {
        batch.Plain(box, Top, Bottom);
        if (Pattern <= 0) return;
        var colour = Rgba.White.Fade(Pattern);
        // Wraps after ten rows, 2360 units, where both the half-column shift (every 2 rows) and
        // the icon order (every 5) repeat, so the jump is invisible.
        float moved = Clock.RealTime * UnitsPerSecond % (RowHeight * 2 * Marks.Length);
        // Rows already scrolled out are skipped: moved = 500 starts at row 2, 68 above the top
        // edge.
        int first = (int)(moved / RowHeight), rows = (int)(box.H / RowHeight) + 3, columns = (int)(box.W / ColumnWidth) + 2;
        for (int row = first; row < first + rows; row++)
        {
            for (int column = 0; column < columns; column++)
            {
                var at = new Vector2(box.Left + (column + row % 2 * 0.5f) * ColumnWidth - 40, box.Top + row * RowHeight - moved - 40);
                batch.Push(at, 1, 1, -0.25f);
                batch.Silhouette(at, MarkSize, IconSheet.Shared[Marks[(row * 2 + column) % Marks.Length]], colour, 1);
                batch.Pop();
            }
        }
    }
}
