namespace Quandrel.HamletCraft;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Village;

/// <summary>The blocks and their price.</summary>
public sealed partial class HamletCraftEngine
{
    private const float PunchSeconds = .3f, ShrinkSeconds = .3f, Elasticity = .2f;

    private static readonly Vector3 Punch = new(.2f, -.2f, .2f);

    /// <summary>In the order in which they were built.</summary>
    public readonly List<Block> Blocks = [];

    private readonly Dictionary<Vector3Int, Block> _cells = [];
    private Routine? _eraseLandPrompt;
    private bool _eraseMode;
    private int _blockIndex;

    /// <summary>The kind of the blocks to come.</summary>
    public int BlockIndex => _blockIndex;

    public void ToggleEraseMode()
    {
        _eraseMode = !_eraseMode;
        LightHapticsFeedBack?.Invoke();
    }

    /// <summary>Chooses the kind of the blocks to come.</summary>
    public void SetBlockIndex(int index) => _blockIndex = index;

    /// <summary>None when the cell is taken.</summary>
    public Block? CreateBlock(Template<Block> template, Vector3Int coordinates)
    {
        if (GetBlock(coordinates) != null) return null;
        var block = template.Create(Object);
        block.Transform.LocalPosition = _grid.LocalCentreOf(coordinates);
        block.Coordinates = coordinates;
        block.TypeIndex = Array.IndexOf(BlockTemplates, template);
        Blocks.Add(block);
        _cells[coordinates] = block;
        block.SetUp(this);
        return block;
    }

    /// <summary>Lets all blocks know their neighbours and dress for them.</summary>
    public void CheckBlocks()
    {
        foreach (var block in Blocks)
        {
            var around = new Block?[BlockDirections.COUNT];
            for (int i = 0; i < around.Length; i++) around[i] = GetBlock(block.Coordinates + ((BlockDirection)i).ToVector3Int());
            block.SurroundingBlocks = around;
        }

        foreach (var block in Blocks) block.SetBlockProps();
        _navMesh.Refresh();
        CheckTaskProgress();
    }

    public Block? GetBlock(Vector3Int coordinates) => _cells.GetValueOrDefault(coordinates);

    /// <summary>The lowest free cell of a column, at that height or above it.</summary>
    public Vector3Int GetFreeVerticalPosition(Vector3Int coordinates)
    {
        while (GetBlock(coordinates) != null) coordinates += BlockDirection.Above.ToVector3Int();
        return coordinates;
    }

    /// <summary>Land lies only where villagers can walk.</summary>
    private bool IsInReach(Vector3Int cell) => Math.Max(Math.Abs((long)cell.X), Math.Abs((long)cell.Z)) < _navMesh.Size.X / 2;

    /// <summary>A new block arrives with a bounce.</summary>
    private void Welcome(Block block)
    {
        block.Transform.TweenPunchScale(Punch, PunchSeconds, 1, Elasticity);
        _createEffect.Create(block.Transform.Position, Quaternion.Identity);
    }

    private void RemoveBlock(Block block)
    {
        if (!Blocks.Remove(block)) return;      // it is on its way out already
        _cells.Remove(block.Coordinates);
        block.RemoveBlock();
        foreach (var collider in block.Object.GetAllInChildren<Collider>(true)) collider.Enabled = false;
        _createEffect.Create(block.Transform.Position, Quaternion.Identity);
        block.Transform.KillTweens(complete: true);
        block.Transform.TweenScale(0, ShrinkSeconds).OnComplete(() =>
        {
            block.Object.Destroy();
            _navMesh.Refresh();
        });
        CheckBlocks();
        SetNextBlockCost();
        _coinCount = (int)Math.Min((long)_coinCount + _nextBlockCost, int.MaxValue);
        UpdateUI();
        BlockPlaced?.Invoke();
        LightHapticsFeedBack?.Invoke();
    }

    /// <summary>Each block that stands makes the next one dearer.</summary>
    private void SetNextBlockCost()
    {
        float cost = Settings.InitialBuildCost;
        for (int i = 0; i < Blocks.Count; i++) cost += cost * Settings.BuildCostIncrease;
        _nextBlockCost = cost < int.MaxValue ? (int)cost : int.MaxValue;
        (_eraseLandPrompt ??= new(this)).Start(ShowWayOutOfPoverty);
    }

    /// <summary>Without a house nobody earns anything: who can't pay the next block is told that land can be sold.</summary>
    private async Task ShowWayOutOfPoverty(CancellationToken ct)
    {
        if (CanPay() || Blocks.Exists(static block => block.Coordinates.Y > 0))
        {
            _ui.HideEraseLandPrompt();
            return;
        }

        _ui.ShowEraseLandPrompt();
        await Wait.Until(() => CanPay() || _eraseMode, ct);
        _ui.HideEraseLandPrompt();
    }

    private bool CanPay() => _coinCount >= _nextBlockCost;
}
