namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.GameHub.House;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>A playground beside the hallway, for as long as there is neither a room nor one for sale.</summary>
internal sealed class FreePlot : Component
{
    /// <param name="Turn">Whither it looks, in degrees; 180 is towards the viewer for most things.</param>
    public readonly record struct Thing(MeshRecipe Look, float X, float Z, float Size = 1, float Turn = 180)
    {
        /// <param name="side">-1 is left of the hallway, 1 right of it: there it stands mirrored.</param>
        public SceneObject Stand(int side, float solid = 0) => Scenery.Stand(Look, X * side, Z, Turn, Size, .8f / Size, solid);
    }

    private const float ThingSolid = .4f;

    public required RoomBehaviour _room;
    public required SceneObject _pad, _garden;

    /// <summary>-1 is left of the hallway, 1 right of it.</summary>
    public required int _side;

    private HouseBehaviour? _house;
    private SceneObject? _things;

    public bool IsFree => !_room.IsAccessible && !_pad.IsActive && IsBesideHallway();

    public static SceneObject Create(RoomBehaviour room, SceneObject pad, Vector3 place, int side)
    {
        var garden = HubPads.Plot(side);
        garden.SetActive(false);
        return new("Free Plot", position: place) { garden, new FreePlot { _room = room, _pad = pad, _garden = garden, _side = side } };
    }

    /// <summary>Puts other things there than toys.</summary>
    public void Plant(Thing[] things)
    {
        var plants = new SceneObject("Plants");
        foreach (var thing in things) plants.Add(thing.Stand(_side, ThingSolid));
        Fill(plants);
    }

    protected override void OnUpdate()
    {
        bool isFree = IsFree;
        if (_garden.ActiveSelf == isFree) return;
        if (_things == null) Fill(Playground.Create(_side, _room.Coordinates.Z));
        _garden.SetActive(isFree);
    }

    private void Fill(SceneObject things)
    {
        if (_things != null) _things.Destroy();
        _garden.Add(_things = things);
    }

    private bool IsBesideHallway()
    {
        if (_house == null) _house = Scenes.Find<HouseBehaviour>();
        return _house != null && _house.HasWayTo(_room.Coordinates.Z);
    }
}
