namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>
/// The ground on which agents walk, around its object: one height a cell, made from the still colliders there, or from a game's own
/// grid.
/// </summary>
public sealed class WalkGround : Component
{
    /// <summary>Its width along x and its depth along z.</summary>
    public required Vector2 Size { get; set; }

    public float CellSize { get; set; } = .25f;

    /// <summary>What one climbs without jumping.</summary>
    public float StepHeight { get; set; } = .4f;

    /// <summary>How far agents keep from walls and edges.</summary>
    public float Margin { get; set; } = .3f;

    /// <summary>What carries, given as bits. What lies on one of these layers alone carries at any height.</summary>
    public int GroundLayers { get; set; } = 1 << Layers.Ground;

    /// <summary>What stands in the way, given as bits. What also lies on a ground layer may be stepped on, if it is low enough.</summary>
    public int ObstacleLayers { get; set; } = Layers.Pickable;

    /// <summary>A game's own heights by column and row, in place of colliders; none where nobody walks.</summary>
    public Func<int, int, float?>? HeightOf { get; set; }

    /// <summary>Rises whenever the ground was made anew.</summary>
    internal int Version { get; private set; }

    internal WalkGrid Grid
    {
        get
        {
            if (grid is null) Build();
            return grid!;
        }
    }

    private WalkGrid? grid;
    private bool isOutdated;

    public void Build()
    {
        isOutdated = false;
        var make = Measure();
        grid = make();
        Version++;
    }

    /// <summary>
    /// The same without holding up a frame: the heights are read now, the rest is done beside the game. Until then agents keep the ground
    /// that they know.
    /// </summary>
    public async Task BuildAside(CancellationToken ct = default)
    {
        isOutdated = false;
        int before = Version;
        var made = await Worker.Run(Measure(), ct);
        if (Version != before) return;      // there is newer ground by now
        grid = made;
        Version++;
    }

    /// <summary>Something has come, gone or moved. The ground is made anew once at the end of the frame, however often this is asked.</summary>
    public void Refresh() => isOutdated = true;

    /// <summary>The nearest place where one can walk.</summary>
    public bool FindNearest(Vector3 point, float within, out Vector3 found)
    {
        found = point;
        if (Grid.HeightAt(point) is { } height)
        {
            found.Y = height;
            return true;
        }

        int cell = Grid.FindNearest(point, within);
        if (cell >= 0) found = Grid.PointOf(cell);
        return cell >= 0;
    }

    /// <summary>True when a way leads all along, not only near.</summary>
    public bool CanReach(Vector3 from, Vector3 to)
    {
        int area = Grid.AreaOf(Grid.CellAt(from));
        return area != 0 && Grid.AreaOf(Grid.CellAt(to)) == area;
    }

    /// <summary>Reads the heights, and answers with what is left to do.</summary>
    private Func<WalkGrid> Measure()
    {
        int columns = Math.Max(1, (int)MathF.Ceiling(Size.X / CellSize)), rows = Math.Max(1, (int)MathF.Ceiling(Size.Y / CellSize));
        var corner = new Vector2(Transform.Position.X, Transform.Position.Z) - Size / 2;
        var heights = WalkPainter.Paint(this, corner, columns, rows);
        var (cellSize, stepHeight) = (CellSize, StepHeight);
        return () => new(corner, columns, rows, cellSize, stepHeight, heights);
    }

    internal bool Contains(Vector3 point)
    {
        var away = Vector3.Abs(point - Transform.Position);
        return away.X <= Size.X / 2 && away.Z <= Size.Y / 2;
    }

    protected override void OnEnabled() => Object.World!.Get<WalkSystem>().Grounds.Add(this);

    protected override void OnDisabled() => Object.World!.Get<WalkSystem>().Grounds.Remove(this);

    protected override void OnLateUpdate()
    {
        if (isOutdated) Build();
    }
}
