namespace Quandrel.Shared.Village;

using Quandrel.Runtime;

/// <summary>Doors, windows, and the poles of houses without ground.</summary>
public abstract partial class HouseBlock<TBlock>
{
    private const string DoorFrame = "Door Frame", DoorLeaf = "Door";
    private const float FrontDoor = .5f, WindowChance = .5f, Opening = .5f, Open = 1, Closing = .1f;

    private readonly SceneObject?[] _sideProps = new SceneObject?[BlockDirections.SIDESCOUNT];

    /// <summary>The first stands one unit below the block, the next two ...</summary>
    private readonly List<SceneObject> _supports = [];

    private Transform? _activeDoor;
    private TBlock? _closestDoorBlock;

    /// <summary>The block through whose door the people of this one go: its own, a neighbour's, or that of the storey below.</summary>
    protected TBlock? ClosestDoorBlock => _closestDoorBlock;

    /// <summary>The leaf of this block's own door, if it has one.</summary>
    public Transform? GetDoor() => _activeDoor;

    public void AddToSideProps(SceneObject prop, int sideIndex) => _sideProps[sideIndex] = prop;

    /// <summary>A door or window that a neighbour now covers is gone for good.</summary>
    public void CheckWhetherToClearSideProps()
    {
        for (int side = 0; side < BlockDirections.SIDESCOUNT; side++)
            if (SurroundingBlocks[side] != null) ClearSide(side);
    }

    /// <summary>Lets somebody out.</summary>
    public static void OpenDoor(Transform? door)
    {
        if (door is null || door.Object == null) return;
        Tweens.Sequence().Append(door.TweenLocalRotate(new System.Numerics.Vector3(0, 90, 0), Opening)).Wait(Open)
            .Append(door.TweenLocalRotate(System.Numerics.Vector3.Zero, Closing)).For(door.Object);
    }

    /// <summary>Puts poles below a house that nothing holds up, down to the next block or into the water.</summary>
    /// <param name="coordinates">The first cell below it.</param>
    /// <param name="downIndex">How many poles stand above that cell.</param>
    public void CheckForSupport(Vector3Int coordinates, int downIndex)
    {
        for (var cell = coordinates; cell.Y >= 0 && !IsHeldBy(cell); cell += BlockDirection.Below.ToVector3Int())
        {
            downIndex++;
            if (_supports.Count >= downIndex) continue;
            var support = AddSupport(Object, -downIndex);
            _supports.Add(support);
            if (cell.Y == 0) AddSupport(support, -1);
        }

        if (_supports.Count <= downIndex) return;
        _supports[downIndex].Destroy();
        _supports.RemoveAt(downIndex);
    }

    /// <summary>For a house that is carried elsewhere.</summary>
    public void ClearSupports()
    {
        foreach (var support in _supports) support.Destroy();
        _supports.Clear();
    }

    /// <summary>It draws its doors and windows anew where it stands now.</summary>
    public void SetNewAsNewBlock()
    {
        _newBlock = true;
        for (int side = 0; side < BlockDirections.SIDESCOUNT; side++) ClearSide(side);
    }

    private void ClearSide(int side)
    {
        var prop = _sideProps[side];
        if (prop == null) return;
        if (prop.Name == DoorFrame) _activeDoor = null;
        prop.Destroy();
        _sideProps[side] = null;
    }

    /// <summary>One door serves a row of houses on the ground: at the front half of the time, else on the right.</summary>
    private void CreateDoorAndWindows()
    {
        bool needsDoor = Coordinates.Y == 1;
        for (int side = 0; Coordinates.Y == 1 && side < BlockDirections.SIDESCOUNT; side++)
        {
            var neighbour = SurroundingBlocks[side];
            if (neighbour == null || neighbour._activeDoor is null) continue;
            _closestDoorBlock = neighbour;
            needsDoor = false;
        }

        var below = BlockBelow;
        if (Coordinates.Y > 1 && below != null) _closestDoorBlock = below._closestDoorBlock;
        for (int side = 0; side < BlockDirections.SIDESCOUNT; side++)
        {
            if (SurroundingBlocks[side] != null) continue;
            var direction = (BlockDirection)side;
            if (needsDoor && ((direction == BlockDirection.Front && Chance() < FrontDoor) || direction == BlockDirection.Right))
            {
                _activeDoor = AddToSide(_parts._door, DoorFrame, side).Find(DoorLeaf)!.Transform;
                _closestDoorBlock = (TBlock)this;
                needsDoor = false;
            }
            else if (Chance() < WindowChance) AddToSide(_parts._window, "Window", side);
        }
    }

    private SceneObject AddToSide(Template template, string name, int side)
    {
        var prop = template.Create(Object);
        prop.Name = name;
        prop.Transform.LocalRotation = ((BlockDirection)side).ToRotation();
        AddToSideProps(prop, side);
        return prop;
    }

    private SceneObject AddSupport(SceneObject parent, float height)
    {
        var support = _parts._support.Create(parent);
        support.Transform.LocalPosition = new(0, height, 0);
        return support;
    }
}
