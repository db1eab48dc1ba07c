namespace Quandrel.RailFrenzy.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Frames the place where the rails break off next, and a piece that fits there. The crew stands before them.</summary>
public sealed class NextGap : Component
{
    private const float Size = .5f, Beat = .14f, Height = .03f, AboveFlowers = .09f, LineHeight = .14f, PerSecond = 1.1f, Hurry = 2.6f, Near = 3;

    private readonly SceneObject hole = Frame(), piece = Frame();

    public required GameManager Manager { get; init; }

    /// <summary>Where a piece is due, and how many blocks away that is; none where the rails reach the way out.</summary>
    public static Cell? Find(GameManager manager, out Cell? fits, out int away)
    {
        var (grid, block) = (manager.train.grid, manager.train.currentBlock);
        var way = block.exitDirection;
        (Cell Cell, CellDirection Side)? astray = null;     // a piece that lies there by chance may lead nowhere
        fits = null;
        for (away = 1; away <= grid.cells.Length; away++)
        {
            if (block.parentCell == grid.endCell && way == CellDirection.Up) return null;
            var (next, side) = (grid.GetNext(block.parentCell, way), way.GetOpposite());
            if (next == null || next.block == null || !next.block.track || next.block == grid.activeBlock || !next.block.Opens(side))
            {
                if (next != null) fits = FindPiece(grid, next, side);
                if (fits != null || astray is not { } wrong) return next;
                fits = FindPiece(grid, wrong.Cell, wrong.Side);
                return wrong.Cell;
            }

            block = next.block;
            way = block.entryDirection == side ? block.exitDirection : block.entryDirection;
            if (!block.inmovable && Laid(next) is var laid && laid != null && laid.blockTypeIndex != block.blockTypeIndex) astray ??= (next, side);
        }

        return null;
    }

    protected override void OnCreated()
    {
        Object.Add(hole);
        Object.Add(piece);
    }

    protected override void OnUpdate()
    {
        var train = Manager.train;
        bool isAsked = train.IsMoving && !train.boosting && train.grid.levelName != CellGrid.STATION && !Manager.introAnim.IsPlaying;
        Cell? fits = null;
        int away = 0;
        var gap = isAsked ? Find(Manager, out fits, out away) : null;
        float beat = 1 + Beat * MathF.Sin(Clock.Time * MathF.Tau * (away <= Near ? Hurry : PerSecond));
        Show(hole, gap, beat, AboveFlowers);
        Show(piece, fits, 2 - beat, Height);
    }

    private static void Show(SceneObject frame, Cell? cell, float size, float height)
    {
        frame.Transform.Position = cell == null ? GameManager.OutOfSight : cell.Transform.Position + new Vector3(0, height, 0);
        frame.Transform.LocalScale = new(Size * size);
    }

    /// <summary>The nearest one that lies about and is shaped like what was laid there.</summary>
    private static Cell? FindPiece(CellGrid grid, Cell gap, CellDirection side)
    {
        if (Laid(gap) is not { track: true } wanted || !wanted.Opens(side)) return null;
        Cell? best = null;
        foreach (var cell in grid.cells)
            if (cell != gap && cell.block != null && cell.block != grid.activeBlock && !cell.block.inmovable
                && cell.block.blockTypeIndex == wanted.blockTypeIndex && Laid(cell)?.blockTypeIndex != wanted.blockTypeIndex
                && (best == null || Distance(cell, gap) < Distance(best, gap))) best = cell;
        return best;
    }

    /// <summary>A block stays the child of the cell that it was made for.</summary>
    private static Block? Laid(Cell cell)
    {
        foreach (var child in cell.Object.Children)
            if (child.Get<Block>() is { } block && block != cell.feature) return block;
        return null;
    }

    private static int Distance(Cell one, Cell other) =>
        Math.Abs(one.coordinates.X - other.coordinates.X) + Math.Abs(one.coordinates.Y - other.coordinates.Y);

    private static SceneObject Frame()
    {
        return new("Frame", position: GameManager.OutOfSight)
        {
            Play.ZoneFill.Airy(Palette.Blue), new SceneObject("Line", new Vector3(0, LineHeight, 0)) { Play.Zone.Airy(Palette.White) },
        };
    }
}
