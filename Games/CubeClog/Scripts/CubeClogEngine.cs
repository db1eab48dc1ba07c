/*
 * Builds the board, fills it with blocks of random colours and turns taps into walks. OnStarted
 * sets everything up; after that OnUpdate passes each released pointer to Tap and looks for the
 * end. Tap takes a movable block off its cell and out of _blocks, starts MoveBlockToGoal, and has
 * CheckIfBlocksCanReachGoal mark the rest anew. Row 0 is the exit, and a cell is free when its
 * MyBlock is null; the path search, the marks and the taps all depend on that.
 */
namespace Quandrel.CubeClog;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared;
using Quandrel.Shared.Village;

/// <summary>A crowd on the ice, packed so tightly that only its edge can move. Tap, and somebody goes to where the cars stop.</summary>
public sealed partial class CubeClogEngine : Component
{
    /// <summary>
    /// Colours has to match the number of BlockType values, since the numbers drawn below it are
    /// cast to that type.
    /// </summary>
    private const int Colours = 6, LeastTurn = 165, MostTurn = 195;
    private const float PunchSeconds = .3f;

    public Vector2Int _gridSize = new(8, 8);
    public required Template<Cell> _cellTemplate;
    public required Template<Block> _blockTemplate;
    public required Template<Vehicle> _vehicleTemplate;
    public required CellGrid _grid;

    /// <summary>Those of the board, row by row from the exit.</summary>
    public List<Cell> _cells = [];

    /// <summary>
    /// First needed when a cell of row 0 is empty, which on a full board takes a tap.
    /// </summary>
    public Pathfinder _pathfinder = null!;

    /// <summary>Seconds for each cell of a walk.</summary>
    public float _characterMoveSpeed = .1f;

    /// <summary>Places to wait in for a car of one's colour.</summary>
    public required Cell[] _trayCells;

    public required Transform _currentVehicleSlot, _nextVehicleSlot;

    /// <summary>Those who still stand on the board.</summary>
    private readonly List<Block> _blocks = [];

    /// <summary>How many have found a seat, and how many have slipped away.</summary>
    public (int Home, int Gone) Tally { get; private set; }

    public IReadOnlyList<Block> Blocks => _blocks;

    /// <summary>
    /// None beyond the board, which is how the searches notice its sides.
    /// </summary>
    public Cell? GetCell(Vector2Int coordinates)
    {
        foreach (var cell in _cells)
            if (cell.Coordinates == coordinates) return cell;
        return null;
    }

    public IEnumerable<Cell> GetNeighboursForPathfinder(Cell cell)
    {
        for (int i = 0; i < CellDirections.COUNT; i++)
        {
            var step = ((CellDirection)i).ToVector2Int();
            var neighbour = GetCell(new(cell.Coordinates.X + step.X, cell.Coordinates.Y + step.Y));
            // Occupied cells are left out, so a search that asks here goes around the crowd.
            if (neighbour != null && neighbour.MyBlock == null) yield return neighbour;
        }
    }

    protected override void OnStarted()
    {
        _cells.RemoveAll(static cell => cell == null);
        if (_cells.Count == 0) CreateGrid();
        // The order matters: blocks need cells, and both the marks and the choice of cars need the
        // blocks.
        FillGridWithRandomBlocks();
        CheckIfBlocksCanReachGoal();
        OrderFirstVehicles();
    }

    protected override void OnUpdate()
    {
        if (DeveloperKeys.IsPressed(Key.N)) RequestNextVehicle(DestroyToken).Forget();
        var finger = Input.Pointer;
        if (finger.IsReleased && !Input.IsOverElement(finger.Position)) Tap(GetBlockUnderCursor(finger.Position));
        // Comes after the tap, whose walker is already counted in _walking by now.
        LookForTheEnd();
    }

    private void CreateGrid()
    {
        Transform.Position = Vector3.Zero;
        // A copy, because destroying a child may change the list being walked through.
        foreach (var child in Object.Children.ToArray()) child.DestroyNow();
        _cells.Clear();
        _blocks.Clear();
        for (int y = 0; y < _gridSize.Y; y++)
            for (int x = 0; x < _gridSize.X; x++) _cells.Add(CreateCell(new(x, y)));
        // Half the columns to the left: with eight, four cell widths.
        Transform.Position = new(_grid.CellSize.X * (-_gridSize.X / 2), 0, 0);
    }

    private Cell CreateCell(Vector2Int coordinates)
    {
        var cell = _cellTemplate.Create(Object);
        cell.Object.Name = $"Cell {coordinates.X}, {coordinates.Y}";
        cell.Transform.LocalPosition = _grid.LocalCentreOf(new(coordinates.X, 0, coordinates.Y))
            + new Vector3(_grid.CellSize.X, 0, _grid.CellSize.Z) / 2;
        cell.Coordinates = coordinates;
        return cell;
    }

    private void FillGridWithRandomBlocks()
    {
        foreach (var block in _blocks) block.Object.DestroyNow();
        _blocks.Clear();
        // Each colour is drawn on its own, so the numbers needn't divide by three: eleven red fill
        // three cars and leave two over.
        foreach (var cell in _cells)
        {
            var block = _blockTemplate.Create(cell.Object);
            block.Object.Name = $"Block {cell.Coordinates.X}, {cell.Coordinates.Y}";
            block.Transform.LocalAngles = new(0, Dice.Range(LeastTurn, MostTurn), 0);
            (block.MyCell, cell.MyBlock, block.Type) = (cell, block, (Block.BlockType)Dice.Next(Colours));
            block.SetBlockColor(block.Type);
            _blocks.Add(block);
        }
    }

    /// <summary>Marks those who can leave, and finds each of them the shortest way.</summary>
    private void CheckIfBlocksCanReachGoal()
    {
        foreach (var block in _blocks)
        {
            block.PathToGoal = null;
            // Those in row 0 can go without a path, so PathToGoal stays null for them though they
            // are movable.
            bool isAtEdge = block.MyCell!.Coordinates.Y == 0;
            for (int x = 0; !isAtEdge && x < _gridSize.X; x++)
            {
                var exit = GetCell(new(x, 0))!;
                if (exit.MyBlock != null) continue;
                var path = _pathfinder.FindPath(block.MyCell, exit, false);
                // Only a shorter path replaces the one found, so among equals the exit with the
                // lowest x wins.
                if (path is not null && (block.PathToGoal is null || path.Count < block.PathToGoal.Count)) block.PathToGoal = path;
            }

            block.SetMovable(isAtEdge || block.PathToGoal is not null);
        }
    }

    private static Block? GetBlockUnderCursor(Vector2 position)
    {
        var ray = Stage.Current.ScreenRay(position);
        return Physics.Raycast(ray.Origin, ray.Direction, out var hit) ? hit.Object.Get<Block>() : null;
    }

    private void Tap(Block? block)
    {
        if (block == null) return;
        // A punch still under way is brought to its end first, so that quick taps don't start from
        // a swollen size.
        block.Transform.CompleteTweens();
        block.Transform.KillTweens();
        block.Transform.TweenPunchScale(new(.3f), PunchSeconds, 1, .2f);
        Tapped?.Invoke(block);
        if (!block.CanMove) return;
        block.SetMovable(false);
        block.Object.SetLayer(Layers.IgnorePicks);      // nobody behind a walker is hidden from the finger
        // The cell must be empty before the others are checked below, or the way he opens would
        // stay shut. His own MyCell is left as it is until he has a place.
        block.MyCell!.MyBlock = null;
        _blocks.Remove(block);
        // He is out of _blocks by now, so the check that follows doesn't clear the path he is
        // walking.
        MoveBlockToGoal(block, DestroyToken).Forget();
        CheckIfBlocksCanReachGoal();
    }
}
