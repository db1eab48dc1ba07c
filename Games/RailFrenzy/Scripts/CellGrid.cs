namespace Quandrel.RailFrenzy;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A board of square blocks, one unit each. Several lie one behind the other, and trains go from each to the next.</summary>
public sealed partial class CellGrid : Component
{
    public const string STATION = "Station";

    private const float PlacePace = 10, PlaceLift = .2f;

    public Vector2Int gridSize = new(20, 20);

    /// <summary>Tracks, plain ground at 7 and obstacles at 8. The first one is never set by a file.</summary>
    public required Spawnable[] blockTypes;

    /// <summary>Where trains come in (1), where they leave (2) and where people wait (3).</summary>
    public required Spawnable[] featureBlocks;

    public string levelName = "default";

    /// <summary>It comes with ground drawn by lot.</summary>
    public bool randomize;

    /// <summary>Row by row from the nearest.</summary>
    public Cell[] cells = [];
    public Cell? startCell, endCell;

    /// <summary>It takes no touches, and the train has left it.</summary>
    public bool inactive, complete;

    public GameManager gm = null!;

    public Vector2Int RandomCoordinates => new(Dice.Next(gridSize.X), Dice.Next(gridSize.Y));

    public bool ContainsCoordinates(Vector2Int at) => at.X >= 0 && at.Y >= 0 && at.X < gridSize.X && at.Y < gridSize.Y;

    public Cell? GetCell(Vector2Int at) => ContainsCoordinates(at) && cells.Length > 0 ? cells[at.X + gridSize.X * at.Y] : null;

    public Cell? GetNext(Cell cell, CellDirection direction)
    {
        var step = direction.ToIntVector2();
        return GetCell(new(cell.coordinates.X + step.X, cell.coordinates.Y + step.Y));
    }

    /// <summary>Those that exist, first the one behind it, then clockwise.</summary>
    public IEnumerable<Cell> GetCellNeighbours(Cell cell)
    {
        for (int i = 0; i < CellDirections.Count; i++)
            if (GetNext(cell, (CellDirection)i) is { } neighbour) yield return neighbour;
    }

    public void CreateGrid()
    {
        ClearGrid();
        CreateCells();
    }

    /// <summary>Ground drawn by lot.</summary>
    public void CreateBlocks()
    {
        CreateGrid();
        foreach (var cell in cells) PickAndCreateBlock(cell);
    }

    public void PickAndCreateBlock(Cell cell) => CreateBlock(cell, blockTypes, RandomBlockIndex(blockTypes));

    public static void ClearBlock(Cell cell)
    {
        if (cell.block != null) cell.block.Object.DestroyNow();
    }

    public static void ClearFeature(Cell cell)
    {
        if (cell.feature != null) cell.feature.Object.DestroyNow();
    }

    public void CreateBlock(Cell cell, Spawnable[] category, int index)
    {
        if (category[index].block is not { } template) return;
        var block = template.Create(cell.Object);
        block.blockTypeIndex = index;
        SetupBlock(cell, block, category);
    }

    public static int RandomBlockIndex(Spawnable[] category)
    {
        float draw = category.Sum(static kind => kind.spawnChange) * Dice.Range(0f, 1f), sum = 0;
        for (int i = 0; i < category.Length; i++)
            if ((sum += category[i].spawnChange) >= draw) return i;
        return category.Length - 1;
    }

    /// <summary>After its file; made up where that is missing, or shows no way in and out.</summary>
    public void Fill()
    {
        if (levelName != GameManager.GENERATED) LoadLevel(levelName);
        if (startCell == null || endCell == null) GenerateLevel(true);
    }

    /// <summary>Leaves the board as it is where there is no such file.</summary>
    public void LoadLevel(string name)
    {
        if (SaveSystem.LoadLevel(name) is not { gridData: { } data } level) return;
        if (level.gridSize.X <= 0 || level.gridSize.Y <= 0 || data.Length != level.gridSize.X * level.gridSize.Y)
        {
            Log.Warning($"The board \"{name}\" has {data.Length} cells, which don't make {level.gridSize.X} by {level.gridSize.Y}");
            return;
        }

        gridSize = level.gridSize;
        CreateGrid();
        for (int i = 0; i < data.Length; i++)
        {
            if (data[i].blockIndex > 0 && data[i].blockIndex < blockTypes.Length) CreateBlock(cells[i], blockTypes, data[i].blockIndex);
            if (data[i].featureIndex > 0 && data[i].featureIndex < featureBlocks.Length) CreateBlock(cells[i], featureBlocks, data[i].featureIndex);
        }
    }

    public void swapBlockDirections(Block block) => (block.entryDirection, block.exitDirection) = (block.exitDirection, block.entryDirection);

    public void AssignBlockToCell(Block block, Cell cell)
    {
        (cell.block, block.parentCell) = (block, cell);
        TweenBlockPosition(block, block.Transform.Position, cell.Transform.Position, DestroyToken).Forget();
        block.CheckBlockVariation();
    }

    /// <summary>Exchanges so many pieces of track for other ground; a later exchange may undo an earlier one.</summary>
    public void DisplaceTrackPieces(int count)
    {
        List<Block> tracks = [], others = [];
        foreach (var cell in cells)
            if (cell != startCell && cell.coordinates.Y > 1 && cell.feature == null && cell.block != null && !cell.block.inmovable)
                (cell.block.track ? tracks : others).Add(cell.block);
        for (int i = 0; i < count && tracks.Count > 0 && others.Count > 0; i++)
        {
            var (track, other) = (Pick(tracks), Pick(others));
            var (from, to) = (track.parentCell, other.parentCell);
            AssignBlockToCell(track, to);
            AssignBlockToCell(other, from);
        }
    }

    /// <summary>The manager has filled the board before.</summary>
    protected override void OnStarted()
    {
        if (randomize) CreateBlocks();
        foreach (var cell in cells)
            if (cell.block != null) cell.block.CheckBlockVariation();
        if (startCell == null) startCell = GetCell(default);
        if (startCell != null && startCell.block != null) startCell.block.inmovable = true;
        if (gm.autoDisplace && levelName != STATION) DisplaceTrackPieces(gm.totalLevel + gm.piecesToDisplaceAtStart);
    }

    /// <summary>The last of several is never drawn.</summary>
    private static T Pick<T>(List<T> candidates) => candidates[candidates.Count == 1 ? 0 : Dice.Next(candidates.Count - 1)];

    private void ClearGrid()
    {
        (cells, startCell, endCell) = ([], null, null);
        for (int i = Object.Children.Count - 1; i >= 0; i--) Object.Children[i].DestroyNow();
    }

    private void CreateCells()
    {
        cells = new Cell[gridSize.X * gridSize.Y];
        for (int y = 0; y < gridSize.Y; y++)
            for (int x = 0; x < gridSize.X; x++)
            {
                var cell = cells[x + gridSize.X * y] = new() { coordinates = new(x, y), grid = this };
                Object.Add(new SceneObject($"Cell {x}, {y}", new Vector3(x - gridSize.X * .5f + .5f, 0, y - gridSize.Y * .5f + .5f)) { cell });
            }
    }

    private void SetupBlock(Cell cell, Block block, Spawnable[] category)
    {
        ref var place = ref category == blockTypes ? ref cell.block : ref cell.feature;     // a cell has one of each
        if (place != null) place.Object.DestroyNow();
        place = block;
        if (block.gridEntry) startCell = cell;
        if (block.gridExit) endCell = cell;
        (block.grid, block.parentCell) = (this, cell);
        block.CheckRandomizations();
        block.CheckBlockVariation();
        block.CheckAdaptiveRotation();
    }

    private async Task TweenBlockPosition(Block block, Vector3 from, Vector3 to, CancellationToken ct)
    {
        var lift = new Vector3(0, PlaceLift, 0);
        for (float t = 0; t < 1; t += PlacePace * Clock.Delta)
        {
            block.Transform.Position = Vector3.Lerp(from, to, t) + lift;
            await Wait.NextFrame(ct);
            if (block == null || block == activeBlock) return;
        }

        block.Transform.Position = to;
        if (!block.complete) block.Play("Block Place");
    }
}
