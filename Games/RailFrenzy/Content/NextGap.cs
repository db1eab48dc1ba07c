namespace Quandrel.RailFrenzy.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Draws the missing rails where the way breaks off next, and lifts a piece that fits there. The crew stands before them.</summary>
public sealed class NextGap : Component
{
    private const float Size = .5f, Beat = .14f, Height = .03f, AboveFlowers = .09f, LineHeight = .14f, PerSecond = 1.1f, Hurry = 2.6f, Near = 3;

    /// <summary>So low that whoever grasps the lifted piece still touches its own cell.</summary>
    private const float Lift = .08f;

    private const float PlanHeight = .04f, Outline = 1.05f;

    private readonly SceneObject hole = Frame(), piece = Frame(), straight = Plan(Railway.PlannedStraight), curve = Plan(Railway.PlannedCurve);

    private Block? lifted;

    public required GameManager Manager { get; init; }

    /// <summary>What the player looks for; none while nothing is missing.</summary>
    public Transform? Gap => IfShown(hole);

    /// <summary>What belongs there.</summary>
    public Transform? Piece => IfShown(piece);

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
        hole.Add(Play.ZoneFill.Airy(Palette.Blue));
        hole.Add(straight);
        hole.Add(curve);
        Object.Add(hole);
        Object.Add(piece);
    }

    protected override void OnUpdate()
    {
        var train = Manager.train;
        bool isAsked = (train.IsMoving || Manager.gameOverPopup.Object.ActiveSelf) && !train.boosting && train.grid.levelName != CellGrid.STATION;
        Cell? fits = null;
        int away = 0;
        var gap = isAsked ? Find(Manager, out fits, out away) : null;
        float beat = 1 + Beat * MathF.Sin(Clock.Time * MathF.Tau * (away <= Near ? Hurry : PerSecond));
        float lift = Lift * beat;
        Show(hole, gap == null ? null : gap.Transform, beat, AboveFlowers);
        var held = train.grid.activeBlock;
        if (held != null) Show(piece, held.Transform, Outline, Height);
        else Show(piece, fits == null ? null : fits.Transform, Outline, Height + lift);
        Draw(gap);
        Raise(fits == null ? null : fits.block, lift);
    }

    /// <summary>Not over a wrong piece, which has rails of its own.</summary>
    private void Draw(Cell? gap)
    {
        var missing = gap == null || (gap.block != null && gap.block.track) ? null : Laid(gap);
        bool isPlanned = missing != null && missing.track;
        straight.SetActive(isPlanned && missing!.IsStraight);
        curve.SetActive(isPlanned && !missing!.IsStraight);
        if (isPlanned) straight.Transform.LocalRotation = curve.Transform.LocalRotation = missing!.VariationA!.Transform.LocalRotation;
    }

    private void Raise(Block? block, float height)
    {
        if (lifted != null && lifted != block) SetHeight(lifted, 0);
        lifted = block;
        if (block != null) SetHeight(block, height);
    }

    private static void SetHeight(Block block, float height) =>
        block.VariationA!.Transform.LocalPosition = block.VariationB!.Transform.LocalPosition = new(0, height, 0);

    private static Transform? IfShown(SceneObject frame) => frame.Transform.Position == GameManager.OutOfSight ? null : frame.Transform;

    private static void Show(SceneObject frame, Transform? place, float size, float height)
    {
        frame.Transform.Position = place == null ? GameManager.OutOfSight : place.Position + new Vector3(0, height, 0);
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

    private static SceneObject Frame() => new("Frame", position: GameManager.OutOfSight)
    {
        new SceneObject("Line", new Vector3(0, LineHeight, 0)) { Play.Zone.Airy(Palette.White) },
    };

    private static SceneObject Plan(MeshRecipe rails) => new("Plan", new Vector3(0, PlanHeight, 0), default, 1 / Size, active: false) { rails.Airy() };
}
