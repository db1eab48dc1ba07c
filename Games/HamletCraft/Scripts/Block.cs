namespace Quandrel.HamletCraft;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Village;

/// <summary>A piece of land, or a storey of a house that somebody moves into.</summary>
public sealed class Block : HouseBlock<Block>
{
    private const string WalkPoint = "Walk Point";
    private const float DoorStep = .5f, WaterLevel = -.3f;

    /// <summary>Of the button that chooses this kind.</summary>
    public Rgba UIColor;

    /// <summary>Its number among the engine's templates.</summary>
    public int TypeIndex;

    /// <summary>Whether a field may lie on this land where fields keep away from houses.</summary>
    public bool CanFarm;

    /// <summary>The field on this land.</summary>
    public Farm? MyFarm;

    private HamletCraftCharacter? _myVillager;
    private HamletCraftEngine _engine = null!;
    private Random _chance = null!;

    public void SetUp(HamletCraftEngine engine)
    {
        _engine = engine;
        _chance = new(unchecked((Coordinates.X * 73_856_093) ^ (Coordinates.Y * 19_349_663) ^ (Coordinates.Z * 83_492_791) ^ engine.LevelIndex));
        SetNew();
    }

    /// <summary>Its villager and its field go before it does.</summary>
    public void RemoveBlock()
    {
        if (_myVillager != null) _engine.RemoveCharacter(_myVillager);
        if (MyFarm != null) MyFarm.RemoveFarm();
    }

    /// <summary>By its cell, so that whoever comes back finds his houses as he left them.</summary>
    protected override float Chance() => _chance.NextSingle();

    protected override bool IsHeldBy(Vector3Int cell) => _engine.GetBlock(cell) != null;

    /// <summary>Somebody steps out of the nearest door; where there is none, he lands beside the house.</summary>
    protected override void OnNewHouse()
    {
        _engine.AddCharacter();
        var home = Transform.Position;
        var door = GetDoor();
        var neighbour = ClosestDoorBlock;
        if (door is null && neighbour != null)
        {
            door = neighbour.GetDoor();
            home = neighbour.Transform.Position;
        }

        home.Y -= DoorStep;
        if (door is null)
        {
            _myVillager = _engine.CreateCharacter(home, Transform.Position with { Y = WaterLevel }, lookAtNextPos: false);
            return;
        }

        _myVillager = _engine.CreateCharacter(home, door.Object.Find(WalkPoint)!.Transform.Position, lookAtNextPos: true);
        OpenDoor(door);
    }

    protected override void OnLand()
    {
        if (!_engine.Settings.NoFarmsNextToBuildings || BlockAbove != null) return;
        CanFarm = true;
        for (int x = -1; x <= 1; x++)
            for (int z = -1; z <= 1; z++)
                if ((x, z) != (0, 0) && _engine.GetBlock(Coordinates + new Vector3Int(x, 1, z)) != null) CanFarm = false;
        _parts._farmSpot.SetActive(CanFarm);
    }
}
