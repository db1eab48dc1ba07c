namespace Quandrel.Shared.Village;

using Quandrel.Runtime;

/// <summary>
/// A block that dresses itself from its neighbours: land at height 0, a storey of a house above it. What is left to chance is drawn once,
/// when the block is new; later only the neighbours change what is seen.
/// </summary>
public abstract partial class HouseBlock<TBlock> : Component, IHouseBlock where TBlock : HouseBlock<TBlock>
{
    private const int LowestPointedRoof = 2;
    private const float PointedRoofB = .3f, PointedRoofC = .2f, WidePier = .15f, BackPier = .1f;

    private static readonly (BlockDirection Side, float Chance)[] Piers =
    [
        (BlockDirection.Front, WidePier), (BlockDirection.Right, WidePier), (BlockDirection.Left, BackPier), (BlockDirection.Back, BackPier),
    ];

    public required HouseParts _parts;

    /// <summary>x and z span the ground, y is the height.</summary>
    public Vector3Int Coordinates;

    /// <summary>By the number of their direction.</summary>
    public TBlock?[] SurroundingBlocks = new TBlock?[BlockDirections.COUNT];

    private bool _newBlock, _pierCreated;

    public event Action? Dressed;

    public TBlock? BlockAbove => At(BlockDirection.Above);
    public TBlock? BlockBelow => At(BlockDirection.Below);
    public TBlock? BlockLeft => At(BlockDirection.Left);
    public TBlock? BlockRight => At(BlockDirection.Right);
    public TBlock? BlockFront => At(BlockDirection.Front);
    public TBlock? BlockBack => At(BlockDirection.Back);

    /// <summary>How many new houses in one have a chimney.</summary>
    protected virtual float ChimneyChance => .2f;

    /// <summary>What is left to chance is drawn here, 0 to 1.</summary>
    protected virtual float Chance() => Dice.Value;

    /// <summary>Everything that belongs to it switches off before the first look at its neighbours.</summary>
    protected void SetNew()
    {
        _newBlock = true;
        foreach (var part in _parts.All) part.SetActive(false);
    }

    /// <summary>To be called for every block after each change, once all know their neighbours.</summary>
    public void SetBlockProps()
    {
        HideBodies();
        if (Coordinates.Y > 0) DressHouse();
        else DressLand();
        _newBlock = false;
        Dressed?.Invoke();
    }

    IHouseBlock? IHouseBlock.GetNeighbour(BlockDirection direction)
    {
        var block = At(direction);
        return block != null ? block : null;
    }

    bool IHouseBlock.IsBlankWall(BlockDirection side) => Coordinates.Y > 0 && At(side) == null && _sideProps[(int)side] == null;

    /// <summary>Whether something stands in a cell on which a house can rest.</summary>
    protected abstract bool IsHeldBy(Vector3Int cell);

    /// <summary>A new house has its doors and windows; somebody may move in.</summary>
    protected virtual void OnNewHouse() { }

    /// <summary>Land has chosen its piers.</summary>
    protected virtual void OnLand() { }

    private TBlock? At(BlockDirection direction) => SurroundingBlocks[(int)direction];

    private bool HasSideNeighbour()
    {
        for (int side = 0; side < BlockDirections.SIDESCOUNT; side++)
            if (SurroundingBlocks[side] != null) return true;
        return false;
    }

    private void HideBodies()
    {
        _parts._houseBase.SetActive(false);
        _parts._ground.SetActive(false);
        foreach (var edge in _parts._roofEdges) edge.SetActive(false);
        for (int side = 0; side < BlockDirections.SIDESCOUNT; side++) _parts.BottomEdgeOn((BlockDirection)side).SetActive(false);
    }

    private void DressHouse()
    {
        _parts._houseBase.SetActive(true);
        DressRoof();
        for (int side = 0; Coordinates.Y == 1 && side < BlockDirections.SIDESCOUNT; side++)
            _parts.BottomEdgeOn((BlockDirection)side).SetActive(SurroundingBlocks[side] == null);
        CheckWhetherToClearSideProps();
        if (_newBlock)
        {
            if (Chance() < ChimneyChance && BlockAbove == null) _parts._chimney.SetActive(true);
            CreateDoorAndWindows();
            OnNewHouse();
        }

        if (BlockBelow == null) CheckForSupport(Coordinates + BlockDirection.Below.ToVector3Int(), 0);
    }

    private void DressRoof()
    {
        if (BlockAbove != null)
        {
            HidePointedRoofs();
            _parts._chimney.SetActive(false);
        }
        else if (Coordinates.Y < LowestPointedRoof || HasSideNeighbour())
        {
            HidePointedRoofs();
            for (int side = 0; side < _parts._roofEdges.Length; side++) _parts._roofEdges[side].SetActive(SurroundingBlocks[side] == null);
        }
        else if (!_parts._singleRoof.ActiveSelf && !_parts._singleRoofB.ActiveSelf && !_parts._singleRoofC.ActiveSelf)
        {
            var roof = Chance() < PointedRoofB ? _parts._singleRoofB : Chance() < PointedRoofC ? _parts._singleRoofC : _parts._singleRoof;
            roof.SetActive(true);
            _parts._chimney.SetActive(false);
        }
    }

    private void HidePointedRoofs()
    {
        _parts._singleRoof.SetActive(false);
        _parts._singleRoofB.SetActive(false);
        _parts._singleRoofC.SetActive(false);
    }

    /// <summary>One pier at the most, and none again where a neighbour has covered it.</summary>
    private void DressLand()
    {
        _parts._ground.SetActive(true);
        foreach (var (side, chance) in Piers)
        {
            if (At(side) != null) _parts.PierOn(side).SetActive(false);
            else if (Chance() < chance && _newBlock && !_pierCreated)
            {
                _parts.PierOn(side).SetActive(true);
                _pierCreated = true;
            }
        }

        OnLand();
    }
}
