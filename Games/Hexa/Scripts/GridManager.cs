namespace Hexa;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>The island: its cells of land, the ring of water around them, and which place each of them offers.</summary>
public sealed partial class GridManager : SingletonBehaviour<GridManager>, ILevelGrid
{
    private readonly List<Cell> _cells = [];
    private readonly Dictionary<Vector3Int, Cell> byPlace = [];

    public required HexGrid grid;
    public required Template<Ground> groundTemplate;
    public Vector2Int gridSize = new(7, 9);

    /// <summary>From the middle of a place to its cell.</summary>
    public Vector3 gridOffset = new(0, -1, 0);

    /// <summary>A level was asked for, and there is none.</summary>
    public bool loadedLevel = true;

    /// <summary>How far land may lie beside its place, on each axis.</summary>
    public Vector3 randomOffset;

    /// <summary>Places that somebody offers.</summary>
    public List<Vector3Int> coodinatesToBeFilled { get; } = [];

    /// <summary>Who offers one.</summary>
    public List<Cell> cellsWithFillableNeighbor { get; } = [];

    /// <summary>Carries the prices.</summary>
    public required Canvas canvas;
    public required Template<Cell> cellTemplate;

    /// <summary>What creatures walk on.</summary>
    public required WalkGround surface;

    /// <summary>Every place next to land that was ever found empty.</summary>
    public List<Vector3Int> waterCells { get; } = [];
    public LevelData? savedData;

    public static GridManager? instance => Instance;

    /// <summary>Land and water, in the order in which they came.</summary>
    public IReadOnlyList<Cell> cells => _cells;

    /// <summary>A cell of water has become land.</summary>
    public event Action<Cell>? Filled;

    /// <summary>What is stored: loading turns each place into land, so water stays out, but for what is paid in full and about to rise.</summary>
    IEnumerable<Vector3Int> ILevelGrid.Coordinates => _cells.Where(static cell => cell.ground != null).Select(static cell => cell.coordinates)
        .Concat(cellsWithFillableNeighbor.Where(static cell => cell.cellUI == null).Select(static cell => cell.cellToFillCoodinates));

    public static Vector3Int GetCoodinatesByDirection(Cell cell, CellDirection direction) =>
        cell.coordinates + ((cell.coordinates.Y & 1) == 0 ? direction.ToVector3Int() : direction.ToOddVector3Int());

    public Cell? GetCellByDirection(Cell cell, CellDirection direction) => GetCell(GetCoodinatesByDirection(cell, direction));

    /// <summary>Those that exist, clockwise.</summary>
    public List<Cell> GetNeighbours(Cell cell)
    {
        var found = new List<Cell>(CellDirections.Count);
        for (int i = 0; i < CellDirections.Count; i++)
        {
            var neighbour = GetCellByDirection(cell, (CellDirection)i);
            if (neighbour != null) found.Add(neighbour);
        }

        return found;
    }

    public Cell? GetCell(Vector3Int coordinates) => byPlace.GetValueOrDefault(coordinates with { Z = 0 });

    public Cell CreateCell(Vector3Int coordinates, bool createGround)
    {
        if (byPlace.TryGetValue(coordinates, out var cell)) Log.Info($"Cell already exists: {cell}");
        else
        {
            cell = cellTemplate.Create(Object);
            cell.Object.Name = $"Cell {coordinates.X}, {coordinates.Y}";
            cell.Transform.LocalPosition = grid.LocalCentreOf(coordinates) + gridOffset;
            cell.coordinates = coordinates;
            _cells.Add(cell);
            byPlace.Add(coordinates, cell);
        }

        if (cell.ground != null || !createGround) return cell;
        cell.ground = groundTemplate.Create(cell.Object);
        cell.ground.Object.Name = $"Ground {coordinates.X}, {coordinates.Y}";
        cell.ground.Transform.LocalPosition = cell.depositIndicator.Transform.LocalPosition =
            RandomizedVector3(Transform.LocalPosition, randomOffset);
        return cell;
    }

    /// <summary>Lets all land that offers nothing yet offer a free place, and lays water around the island.</summary>
    public void CheckFillableCells()
    {
        var free = new List<CellDirection>(CellDirections.Count);
        foreach (var cell in _cells)
        {
            if (cell.ground == null || cellsWithFillableNeighbor.Contains(cell)) continue;
            FindFree(cell, free);
            if (free.Count == 0) cell.depositIndicator.SetActive(false);
            else Offer(cell, free[Dice.Range(0, free.Count - 1)]);
        }

        foreach (var place in waterCells)
            if (GetCell(place) == null) CreateCell(place, createGround: false);
    }

    /// <summary>Makes land of the place that a cell offers.</summary>
    public void FillCell(Cell source)
    {
        var land = CreateCell(source.cellToFillCoodinates, createGround: true);
        Filled?.Invoke(land);
        CheckFillableCells();
        RequestNavmeshRebuild();
    }

    protected override void OnStarted()
    {
        CheckFillableCells();
        RebuildSurface(DestroyToken).Forget();
    }

    /// <summary>For developers: Q lets any offered place rise.</summary>
    protected override void OnUpdate()
    {
        if (Quandrel.Shared.DeveloperKeys.IsPressed(Key.Q) && cellsWithFillableNeighbor.Count > 0)
            FillCell(cellsWithFillableNeighbor[Dice.Range(0, cellsWithFillableNeighbor.Count - 1)]);
    }

    private void FindFree(Cell cell, List<CellDirection> free)
    {
        free.Clear();
        for (int i = 0; i < CellDirections.Count; i++)
        {
            var place = GetCoodinatesByDirection(cell, (CellDirection)i);
            var there = GetCell(place);
            if (there == null && !waterCells.Contains(place)) waterCells.Add(place);
            bool isWater = there == null || there.ground == null;
            if (isWater && !coodinatesToBeFilled.Contains(place)) free.Add((CellDirection)i);
        }
    }

    private void Offer(Cell cell, CellDirection direction)
    {
        cell.cellToFillCoodinates = GetCoodinatesByDirection(cell, direction);
        coodinatesToBeFilled.Add(cell.cellToFillCoodinates);
        cellsWithFillableNeighbor.Add(cell);
        cell.depositIndicator.SetActive(true);
        cell.depositIndicator.Transform.LocalRotation = direction.ToRotation();
        if (cell.depositIndicator.TryGet<ClipPlayer>(out var arrow)) arrow.Play();
        cell.SetUpCellUI();
    }
}
