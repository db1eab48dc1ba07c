namespace SandBox;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// A world of blocks in cells. This file knows where everything is; the others make and remove blocks, let them fall and flow, and take
/// them from the player's hand.
/// </summary>
public sealed partial class GridManager : Component
{
    private sealed class Registry
    {
        public GridManager? Grid;
    }

    /// <summary>The answer of all who look for a cell and find none.</summary>
    public static readonly Vector3Int NoCell = new(-1, -1, -1);

    private const float ShortRay = .6f, StartGrowth = .001f;

    public required GridLayout grid;

    /// <summary>Added to the place of every block.</summary>
    public Vector3 gridOffset;
    public required GridPallette pallette;

    /// <summary>Solid blocks of the scene stay where they are; those that come later sink.</summary>
    public bool makeStonesInmovableAtStart = true;

    /// <summary>Asks the colliders who is in a cell, not the list.</summary>
    public bool checkWithRaycast;

    /// <summary>The scene's grid; a later one takes the place of an earlier one.</summary>
    public static GridManager? instance
    {
        get => World.Current.Get<Registry>().Grid;
        private set => World.Current.Get<Registry>().Grid = value;
    }

    /// <summary>Every live block. Those of the scene stand in it from the beginning, with their cells.</summary>
    public BlockList blocks { get; } = [];

    public static bool Exists([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out GridManager? found) => (found = instance) != null;

    // ---- places ----------------------------------------------------------------------------------------------------

    public Vector3 CoodinatesToWorldPosition(Vector3Int cell) => grid.GetCellCenterWorld(cell);

    /// <summary>From the middle of its first cell to the middle of a block.</summary>
    public Vector3 ItemOffset(Block? block) => ItemOffsetWithoutVertical(block) + ItemVerticalOffset(block);

    public Vector3 ItemOffsetWithoutVertical(Block? block) =>
        block == null ? default : new((block.size.X - 1) * grid.cellSize.X / 2, 0, (block.size.Y - 1) * grid.cellSize.Y / 2);

    public Vector3 ItemVerticalOffset(Block? block) => block == null ? default : new(0, (block.size.Z - 1) * grid.cellSize.Z / 2, 0);

    public static List<Vector3Int> GetBlockSubCoordinates(Vector3Int cell, Vector3Int size)
    {
        var box = new CellBox(cell, size);
        var all = new List<Vector3Int>(box.Count);
        for (int i = 0; i < box.Count; i++) all.Add(box[i]);
        return all;
    }

    public static bool BlockOccupiesCoodinates(Block block, Vector3Int cell)
    {
        var (x, y, z) = cell - block.coordinates;
        return x >= 0 && y >= 0 && z >= 0 && x < block.size.X && y < block.size.Y && z < block.size.Z;
    }

    /// <summary>Where a block stands whose first cell is the given one.</summary>
    public Vector3 PlaceOf(Block block, Vector3Int cell) => grid.GetCellCenterWorld(cell) + gridOffset + ItemOffset(block);

    // ---- who is where ----------------------------------------------------------------------------------------------

    public Block? GetBlock(Vector3Int cell) => checkWithRaycast ? GetBlockWithMatchingCoodinatesByRay(cell) : blocks.At(cell);

    /// <summary>The same among those that take part in the present pass, where they are by now.</summary>
    public Block? GetBlockFromArray(Vector3Int cell) => checkWithRaycast ? GetBlockWithMatchingCoodinatesByRay(cell) : blocks.At(cell, pass);

    public Block? GetBlockWithMatchingCoodinatesByRay(Vector3Int cell)
    {
        if (!CastDown(cell, Physics.Unlimited, out var hit)) return null;
        var block = hit.Object.Get<Block>();
        if (block == null)
        {
            Log.Info($"No match on coodinates: {hit.Object.Name} ({nameof(SceneObject)})");
            return null;
        }

        Log.Info($"Got block {block} {Text(block.coordinates)}, looking for {Text(cell)}");
        return block.coordinates == cell ? block : null;
    }

    /// <summary>Whatever stands close below the middle of the cell above.</summary>
    public Block? GetBlockByRay(Vector3Int cell) => CastDown(cell, ShortRay, out var hit) ? hit.Object.Get<Block>() : null;

    /// <summary>The top of the unbroken column that begins in a cell.</summary>
    public Block? GetTopmostBlock(Vector3Int cell)
    {
        Block? top = null;
        while (GetBlock(cell) is var next && next != null) (top, cell) = (next, cell + Up);
        return top;
    }

    public Template<Block>? GetBlockByName(string name) => Array.Find(pallette.Blocks, block => block.Inert.Object.Name == name);

    private bool CastDown(Vector3Int cell, float length, out CastHit hit) => Physics.Raycast(
        CoodinatesToWorldPosition(cell) + new Vector3(0, grid.cellSize.Y, 0), -Vector3.UnitY, out hit, length, Layers.Mask(Layers.Blocks));

    private static string Text(Vector3Int cell) => $"({cell.X}, {cell.Y}, {cell.Z})";

    // ---- life ------------------------------------------------------------------------------------------------------

    protected override void OnCreated() => instance = this;

    protected override void OnStarted()
    {
        foreach (var block in blocks)
        {
            block.immovable |= makeStonesInmovableAtStart && block.solid;
            CheckGrowth(block, StartGrowth, instant: false);
        }

        InitializeContructions(onlyInitialize: false);
        Simulate(0).Forget();
        if (Manager.Exists(out var purse)) purse.HideManagerCanvas();
        if (surface != null) surface.Build();
    }

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(instance, this)) instance = null;
    }
}
