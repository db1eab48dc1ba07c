namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.GameHub.House;
using Quandrel.GameHub.House.Chests;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.Content;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Shared.WaypointGuide;
using static Quandrel.GameHub.Content.DollHouse;

/// <summary>A doll's house on a lawn: terrace, hallway, and rooms on both sides as the player builds them.</summary>
public static class HubScene
{
    private const float CameraDistance = 19, CameraAhead = .9f, CameraHeight = 40;

    /// <summary>Farther than any camera stands from the end of the house.</summary>
    private const float ClearAir = 50;

    private static readonly Vector3 ExitPlace = new(-2.6f, 0, -4.2f);

    /// <summary>In the order in which they are for sale: side and row.</summary>
    private static readonly (int Side, int Row)[] Rooms = [(1, 0), (-1, 0), (1, 1), (-1, 1), (1, 2), (-1, 2), (1, 3), (-1, 3)];

    public static IEnumerable<SceneObject> Build()
    {
        var output = new OutputCamera { FieldOfView = 30 };
        var brain = new CameraBrain { Output = output };
        yield return new SceneObject("Eyes") { output, brain, new CameraEngine { _virtualCameraBrain = brain } };
        // The sun stands beside the camera, so that no wall throws its shadow far into a room.
        yield return new SceneObject("Air")
        {
            new Mood
            {
                SunAside = -32, SunHeight = 58, Clouding = .03f, SkyHorizon = 0xBFEBFC, Horizon = .8f, FogFrom = ClearAir, FogTo = 2 * ClearAir,
            },
        };
        yield return Ambience.Of(SoundBook.Meadow);
        var player = PlayerCharacterParts.Character(height: CameraHeight, distance: CameraDistance, ahead: CameraAhead);
        var walk = player.Require<PlayerCharacterEngine>();
        walk._characterFocusCamera = walk._followCharacterCamera;       // whoever sits down to play stays among his guests
        player.Add(new HouseView { _camera = walk._followCharacterCamera, _ahead = CameraAhead });
        player.GetInChildren<GlancesBack>(includeInactive: true)!.IsActor = true;
        var character = player.Find("Character")!;
        character.Add(new WalkAgent { Priority = 0, Radius = .6f });       // never sent anywhere: guests walk round him
        character.Add(new HopsAside { Body = character.Require<Body>() });
        character.Add(new SceneObject("Ring", new Transform { LocalPosition = new(0, .03f, 0), LocalScale = new(1.25f, .14f, 1.25f) })
        {
            Play.Ring.Drawn(Palette.Blue),       // among so many guests; a golden one is where one pays at home
        });
        yield return player;

        var rooms = Rooms.Select(static (place, index) => HubSections.Room(index, place.Side, place.Row)).ToList();
        var hallways = Enumerable.Range(0, DollHouse.Rows).Select(HubSections.Hallway).Prepend(HubSections.Terrace()).ToList();
        var chests = Enumerable.Range(0, 3).Select(static number => HubChests.Slot(number, new(-1.75f - number * HubChests.Apart, 0, -.85f)))
            .ToList();
        var gardens = HubGarden.OfEachHouse();
        var house = new HouseBehaviour
        {
            _rooms = rooms.ConvertAll(static room => room.GetInChildren<RoomBehaviour>(includeInactive: true)!),
            _hallways = hallways.ConvertAll(static hallway => hallway.Require<HallwayBehaviour>()),
            _chestSlots = chests.ConvertAll(static chest => chest.Require<ChestSlotBehaviour>()), _nameDisplays = [],
            _styleSets = [.. gardens.Select(static (garden, index) => new HouseBehaviour.StyleSet { Indexes = [index], Objects = [garden] })],
        };
        yield return new SceneObject("House") { house, rooms, hallways, chests, gardens };
        foreach (var thing in HubVisitors.Build(house)) yield return thing;
        foreach (var thing in HubGarden.Build(house)) yield return thing;

        var exit = HubPads.Exit(ExitPlace);
        yield return exit;
        WaypointGuideTarget[] ways = new WaypointGuideTarget[6];
        // The price of a room hangs over its pad: there the arrow is below it. To a room with its bubble it shows the way in.
        Vector3 low = new(0, -1.2f, 0), left = new(-1.3f, -.75f, -.4f), right = left with { X = -left.X };
        (Vector3 Place, Vector3 Aside)[] places =
            [(new(-1.75f, 0, -.85f), default), (Cell(1, 0), low), (Cell(1, 0), left), (Cell(-1, 0), low), (Cell(-1, 0), right), (ExitPlace, default)];
        for (int i = 0; i < ways.Length; i++)
        {
            var way = PlayerCharacterParts.Waypoint("Way", places[i].Place, places[i].Aside);
            ways[i] = way.Require<WaypointGuideTarget>();
            yield return way;
        }

        var exitShot = Shot("Exit Camera", ExitPlace, 14);
        yield return exitShot;
        yield return new SceneObject("Hub")
        {
            new GameHubEngine
            {
                _houseBehaviour = house, _exitZone = exit.Require<ExitZoneBehaviour>(), _firstChestWaypoint = ways[0],
                _firstRoomPurchaseWaypoint = ways[1],
                _firstRoomGameAssignmentWaypoint = ways[2], _secondRoomPurchaseWaypoint = ways[3], _secondRoomGameAssignmentWaypoint = ways[4],
                _exitWaypoint = ways[5], _exitAreaCamera = exitShot.Require<VirtualCamera>(),
            },
        };
    }
}
