namespace SandBox;

using System.Numerics;
using Quandrel.Legacy;
using Quandrel.Runtime;

/// <summary>
/// A building site. Its blocks stand in the scene as they will stand in the end; it takes them away, tells what is missing, and sets them up
/// again one by one from what the player carries while he is there.
/// </summary>
public sealed class Construction : Component, ITriggerEnter, ITriggerExit
{
    private const float FirstPause = .2f, ShorterBy = .02f, LeastPause = .1f, HopSeconds = .6f, StartSize = .5f, GrowSeconds = .5f, VanishSeconds = 2;

    /// <summary>Blocks whose <see cref="Block.constructionID"/> says so belong to it.</summary>
    public required string ID;
    public required Template<ConstructionRequirement> requirementTemplate;
    public required Transform requirementsParent;

    /// <summary>Between neighbouring labels.</summary>
    public float ReqWitdh = 1;

    /// <summary>Takes the place of all blocks in the end.</summary>
    public Block? finalBlock;

    private GridManager? grid;
    private SceneObject? blocksParent;
    private bool isBuilding, hasEntered, isComplete;

    /// <summary>The first cells of those that stand.</summary>
    public List<Vector3Int> activeCoodinates { get; } = [];

    /// <summary>Those that are missing.</summary>
    public List<Block> blocks { get; } = [];

    /// <summary>Those that stand, in the order in which they came.</summary>
    public List<Block> buildBlocks { get; } = [];
    public List<ConstructionRequirement> requirements { get; } = [];

    /// <summary>The player is there.</summary>
    public bool active { get; private set; }
    public bool initialized { get; private set; }

    /// <summary>The last block stands.</summary>
    public event Action? Completed;

    public void Initialize(GridManager gridManager)
    {
        grid = gridManager;
        if (initialized)
        {
            SetUpCoordinates();
            return;
        }

        blocksParent = new SceneObject("Blocks");
        Object.Add(blocksParent);
        Utilities.DestroyChildren(requirementsParent);
        foreach (var block in gridManager.blocks)
            if (block.constructionID == ID) blocks.Add(block);
        foreach (var block in blocks)
        {
            block.immovable = block.indestructible = true;
            block.Object.SetParent(blocksParent);
        }

        HideUnbuild();
        foreach (var block in blocks)
        {
            gridManager.blocks.Remove(block);
            if (!AddToAmountIfReqExists(block.Object.Name)) CreateNewReq(block);
        }

        initialized = true;
        gridManager.Placed += Adopt;
        gridManager.Erased += Miss;
    }

    public void SetUpCoordinates()
    {
        if (grid == null) return;
        foreach (var block in blocks) grid.SetUpBlockCoordinates(block);
    }

    /// <summary>Sets up what the player carries, faster and faster. One at a time: whoever comes back meanwhile lets it go on.</summary>
    public async Task Build()
    {
        if (isBuilding || grid == null) return;
        isBuilding = true;
        while (active && hasEntered)
        {
            hasEntered = false;
            await BuildRound(grid);
        }

        isBuilding = false;
        if (blocks.Count == 0 && !isComplete) Complete(grid);
    }

    public void OnTriggerEnter(Collider other)
    {
        if (other.Object.Get<PlayerController>() == null || active) return;
        active = hasEntered = true;
        Build().Forget();
    }

    public void OnTriggerExit(Collider other)
    {
        if (other.Object.Get<PlayerController>() != null) active = false;
    }

    protected override void OnStarted()
    {
        if (initialized)
        {
            grid = GridManager.instance;
            SetUpCoordinates();
            HideUnbuild();
        }

        if (finalBlock != null) finalBlock.Object.SetActive(false);
    }

    protected override void OnDisabled() => active = isBuilding = false;

    protected override void OnDestroyed()
    {
        if (grid == null) return;
        grid.Placed -= Adopt;
        grid.Erased -= Miss;
    }

    private async Task BuildRound(GridManager grid)
    {
        float pause = FirstPause;
        foreach (var block in blocks.ToArray())
        {
            if (!active) return;
            if (!blocks.Contains(block)) continue;      // set down by hand meanwhile
            string kind = block.Object.Name;
            var button = ItemInventoryMenu.Exists(out var menu) ? menu.GetBlockInvetoryButton(kind) : null;
            if (button == null) continue;
            var (place, target) = (block.Transform, block.Transform.Position);
            block.Object.SetActive(true);
            place.Position = StorageArray.TakeFromPlayer(kind);
            grid.AnimateBlockPlace(block, target, HopSeconds);
            place.LocalScale = new(StartSize);
            place.TweenScale(1, GrowSeconds);
            grid.blocks.Add(block);
            Count(block, block);
            button.DecreaseAmount(removeFromPack: false);
            await Wait.Seconds(pause, DisableToken);
            pause = pause > LeastPause ? pause - ShorterBy : LeastPause;
        }
    }

    /// <summary>What the player has set down by hand where such a block is missing is part of the site from now on.</summary>
    private void Adopt(Block placed)
    {
        var missing = blocks.Find(block => block.coordinates == placed.coordinates);
        if (grid == null || missing == null || missing == placed || missing.Object.Name != placed.Object.Name) return;
        (placed.constructionID, placed.immovable, placed.indestructible) = (ID, true, true);
        placed.Object.SetParent(blocksParent);
        Count(missing, placed);
        missing.Object.Destroy();
        if (blocks.Count == 0 && !isBuilding) Complete(grid);
    }

    /// <summary>What the player takes away can be built again.</summary>
    private void Miss(Block erased)
    {
        if (grid == null || isComplete || !buildBlocks.Remove(erased) || grid.GetBlockByName(erased.Object.Name) is not { } kind) return;
        activeCoodinates.Remove(erased.coordinates);
        var missing = kind.Create(grid.PlaceOf(erased, erased.coordinates), Quaternion.Identity, blocksParent);     // it may still have flown
        missing.Object.SetActive(false);
        (missing.coordinates, missing.constructionID, missing.immovable, missing.indestructible) = (erased.coordinates, ID, true, true);
        blocks.Add(missing);
        if (!AddToAmountIfReqExists(missing.Object.Name)) CreateNewReq(missing);
    }

    /// <param name="built">Stands where the other one was missing; mostly it is the same.</param>
    private void Count(Block missing, Block built)
    {
        activeCoodinates.Add(built.coordinates);
        blocks.Remove(missing);
        buildBlocks.Add(built);
        RemoveReqByID(built.Object.Name);
    }

    /// <summary>What was built stays, or gives way to one finished thing; the site itself is gone.</summary>
    private void Complete(GridManager grid)
    {
        isComplete = true;
        blocksParent!.SetParent(null);
        if (finalBlock != null)
        {
            foreach (var block in buildBlocks)
                if (block != null && !block.dead) block.Die(collect: false);
            finalBlock.Object.SetActive(true);
            finalBlock.Object.SetParent(null);
            grid.SetUpBlockCoordinates(finalBlock);
            MakeRoom(grid, finalBlock);
            grid.blocks.Add(finalBlock);
        }

        Completed?.Invoke();
        Transform.TweenScale(0, VanishSeconds).OnComplete(() => Object.SetActive(false));
    }

    /// <summary>What the player has set down in its way goes back into his bag; sand of the site that got wet is used up.</summary>
    private void MakeRoom(GridManager grid, Block building)
    {
        foreach (var cell in building.subCoordinates)
        {
            var other = grid.GetBlock(cell);
            if (other == null || other.dead) continue;
            if (other.constructionID == ID) other.Die(collect: false);
            else if (!other.immovable) other.DieNoJump();
        }
    }

    private void HideUnbuild()
    {
        foreach (var block in blocks)
            if (!activeCoodinates.Contains(block.coordinates)) block.Object.SetActive(false);
    }

    // ---- labels ----------------------------------------------------------------------------------------------------

    private bool AddToAmountIfReqExists(string ID)
    {
        var label = requirements.Find(label => label.blockID == ID);
        if (label == null) return false;
        label.ChangeAmount(1);
        return true;
    }

    private void RemoveReqByID(string ID)
    {
        var label = requirements.Find(label => label.blockID == ID);
        if (label == null) return;
        label.ChangeAmount(-1);
        if (label.amount != 0) return;
        requirements.Remove(label);
        label.Object.Destroy();
        UpdateReqPositions();
    }

    private void CreateNewReq(Block block)
    {
        string kind = block.Object.Name;
        var label = requirementTemplate.Create(requirementsParent.Object);
        (label.Object.Name, label.blockID) = ("Required " + kind, kind);
        var model = grid!.GetBlockByName(kind) is { } known ? known.Inert.model : block.model;
        label.modelParent.Object.Add(new SceneObject(kind, scale: block.IconScale) { model() });
        label.ChangeAmount(1);
        requirements.Add(label);
        UpdateReqPositions();
    }

    /// <summary>Side by side, the middle of the row over the site.</summary>
    private void UpdateReqPositions()
    {
        if (requirements.Count == 0) return;
        for (int i = 0; i < requirements.Count; i++) requirements[i].Transform.LocalPosition = new(ReqWitdh * i, 0, 0);
        requirementsParent.LocalPosition = requirementsParent.LocalPosition with { X = ReqWitdh * .5f - ReqWitdh * requirements.Count * .5f };
    }
}
