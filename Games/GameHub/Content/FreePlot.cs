namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.GameHub.House;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>A garden beside the hallway, for as long as there is neither a room nor one for sale.</summary>
internal sealed class FreePlot : Component
{
    /// <param name="Turn">Whither it looks, in degrees; 180 is towards the viewer for most things.</param>
    public readonly record struct Thing(MeshRecipe Look, float X, float Z, float Size = 1, float Turn = 180);

    private static readonly Thing[] Flowers =
    [
        new(Nature.Bush, -1.1f, 1.1f, 1.1f), new(Nature.Bush, 1.05f, 1, .8f, 60), new(Nature.Flower, -.7f, -.4f, 1.6f),
        new(Nature.Flower, .2f, .5f, 1.8f, 40), new(Nature.Flower, .8f, -.5f, 1.5f, 90),
        new(Nature.Flower, -.1f, -1, 1.7f, 10), new(Nature.Tuft, -1.1f, -1, 1.3f), new(Nature.Tuft, .5f, -1.2f, 1.2f, 50),
        new(Nature.Tuft, 1.2f, .1f, 1.3f, 80),
    ];

    public required RoomBehaviour _room;
    public required SceneObject _pad, _garden;

    /// <summary>-1 is left of the hallway, 1 right of it.</summary>
    public required int _side;

    private HouseBehaviour? _house;
    private SceneObject? _plants;

    public bool IsFree => !_room.IsAccessible && !_pad.IsActive && IsBesideHallway();

    public static SceneObject Create(RoomBehaviour room, SceneObject pad, Vector3 place, int side)
    {
        var garden = HubPads.Plot(side);
        garden.SetActive(false);
        return new("Free Plot", position: place) { garden, new FreePlot { _room = room, _pad = pad, _garden = garden, _side = side } };
    }

    /// <summary>Puts other things there than the usual flowers.</summary>
    public void Plant(Thing[] things)
    {
        if (_plants != null) _plants.Destroy();
        _plants = new("Plants");
        foreach (var (look, x, z, size, turn) in things)
            _plants.Add(Scenery.Stand(look, x * _side, z, turn, size, .8f / size, things == Flowers ? 0 : .4f));
        _garden.Add(_plants);
    }

    protected override void OnUpdate()
    {
        bool isFree = IsFree;
        if (_garden.ActiveSelf == isFree) return;
        if (_plants == null) Plant(Flowers);
        _garden.SetActive(isFree);
    }

    private bool IsBesideHallway()
    {
        if (_house == null) _house = Scenes.Find<HouseBehaviour>();
        return _house != null && _house.HasWayTo(_room.Coordinates.Z);
    }
}
