/*
 * Assembles the sections of the house from a side and a row: rooms, hallway pieces and the
 * terrace, each a tree with a RoomBehaviour or HallwayBehaviour that holds references to its
 * parts. What depends on a style, such as walls, floors and furniture, is handed over as
 * templates, lambdas that build a new object when they are used; a missing wall mesh therefore
 * shows itself then and not while the scene is built. Walls, WallOf and Gable serve the walls,
 * Templates the floors, and Furnished the contents of a room. Materials and particle styles are
 * static and shared between rooms.
 */
namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.Application;
using Quandrel.Art;
using Quandrel.GameHub.House;
using Quandrel.GameHub.House.Visitors;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using static Quandrel.GameHub.Content.DollHouse;

/// <summary>Rooms and pieces of the hallway, ready to be built by the player.</summary>
public static class HubSections
{
    /// <summary>A room that has something to show is seen with the house around it, above the keys: nobody who plays next to it is cut off.</summary>
    private const float ShotDistance = 32, ShotAbove = 1.2f, NearestShot = 1, BelowRoom = 3.6f;

    /// <summary>Furniture nobody plays at lies in a soft shade.</summary>
    private static readonly Material Lit = new("Lit Room"), Dark = new("Dark Room") { Cover = ((Rgba)0x2B2468).Fade(.12f) };

    /// <summary>
    /// Dust and Party have no Rate and get a count through Burst, so they come in one go; Sparks
    /// has a Rate and is set emitting where it is used. Its negative gravity lets it rise.
    /// </summary>
    private static readonly ParticleStyle
        Dust = new()
        {
            Mesh = Play.PlainBall, Colours = [Palette.White, Palette.CreamDark], Size = .34f, Growth = .1f, Speed = 4, Spread = 85, Radius = 1.3f,
            Gravity = 2, Drag = 3, Life = .8f,
        },
        Party = new()
        {
            Mesh = Treasure.Confetti[0], Colours = [Palette.Yellow, Palette.Pink, Palette.Blue, Palette.Mint], Size = .22f, Speed = 8, Spread = 40,
            Radius = 1, Gravity = 9, Drag = 1, Life = 1.6f,
        },
        Sparks = new()
        {
            Mesh = Treasure.StarShape, Colours = [Palette.Yellow, Palette.White], Glow = .8f, Size = .12f, Speed = 1.2f, Spread = 40, Radius = 1,
            Gravity = -.6f, Life = 1.3f, Rate = 9,
        };

    /// <param name="side">-1 is left of the hallway, 1 right of it.</param>
    public static SceneObject Room(int index, int side, int row)
    {
        var place = Cell(side, row);
        // The pad brings its own position from Cell and stays outside the Section, so the place
        // must not be added to it again.
        var pad = HubPads.Purchase(side, row);
        SceneObject floor = new("Floor"), wallParent = new("Walls");
        var create = Burst("Dust", Dust, 40);
        var contentCreate = Burst("Party", Party, 60);
        var inactive = new SceneObject("Dusk")
        {
            new ContactShade { Sides = new(RoomSize + .4f, RoomSize + .4f), Colour = ((Rgba)0x2B2468).Fade(.3f) }
        };
        var timer = new SceneObject("Building Site", active: false) { RoomMeshes.Site.Drawn(), Solid(0, .5f, 1.8f, .9f) };
        // Mirrored on the right, where -side is -1. Its solid is centred on x = 0 and so keeps its
        // place.
        timer.Transform.LocalScale = new(-side, 1, 1);
        create.Add(new Rising { _things = [wallParent.Transform, timer.Transform] });
        var ready = new SceneObject("Ready", active: false)
        {
            new SceneObject("Hammer", new Vector3(0, .9f, .2f), new(0, 0, 30), 1.9f)
            {
                Tools.Hammer.Drawn(), new Application.Utils.YoyoMoveTween { _endValue = .3f, _duration = .5f },
            },
            new SceneObject("Sparks", position: new(0, .3f, 0)) { new Particles { Style = Sparks, IsEmitting = true } },
        };
        var trigger = new PlayerColliderTriggerBehaviour();
        // The box of Inside ends .35 short of the room's border at the sides and .25 at front and
        // back, half of .7 and .5, so whoever merely brushes the border is not yet inside.
        var model = new SceneObject("Model")
        {
            floor, wallParent, create, contentCreate, inactive, timer, ready,
            new SceneObject("Inside")
            {
                new BoxCollider { Size = new(RoomSize - .7f, 2, RoomSize - .5f), Centre = new(0, 1, 0), IsTrigger = true }, trigger,
            },
        };
        // In the order full, low, door: a room takes its full wall for the door as well.
        var walls = Walls(wallParent, HouseMeshes.FullWalls, HouseMeshes.LowWalls, HouseMeshes.FullWalls);
        var floors = new FloorBehaviour { _floorTemplates = Templates("Floor", HouseMeshes.RoomFloors, airy: true) };
        floor.Add(floors);
        // This camera hangs on the room's root, which stays at the origin, so ViewOf is used as it
        // is; Furnished needs it relative to the room.
        var shot = Shot("Room Camera", ViewOf(place), ShotDistance);
        // The content templates follow the order of RoomStyle.All, so an index into them is an
        // index into the styles. Coordinates hold the side in x and the row in z; the hallway has
        // x = 0 and the terrace row -1.
        var room = new RoomBehaviour
        {
            _coordinates = (side, 0, row), _model = model, _walls = walls, _floor = floors, _purchaseZone = pad.Require<PurchaseZoneBehaviour>(),
            _roomContentTemplates = [.. RoomStyle.All.Select(style => new Template<RoomContent>(() => Furnished(style, side, place)))],
            _leftSide = side < 0, _roomCreateEffect = create, _roomContentCreateEffect = contentCreate, _roomInactiveEffect = inactive,
            _roomContentTimerEffect = timer, _roomContentUnlockReady = ready, _roomTrigger = trigger,
            _focusRoomCamera = shot.Require<VirtualCamera>(),
        };
        return new SceneObject($"Room {index}")
        {
            shot, pad, new SceneObject("Section", position: place) { room, walls, model }, FreePlot.Create(room, pad, place, side),
        };
    }

    /// <summary>A piece of the hallway with low walls that let one through to the rooms; the last one carries the gable.</summary>
    public static SceneObject Hallway(int row)
    {
        SceneObject floor = new("Floor"), wallParent = new("Walls");
        // Walls and their solids are laid out for the width of a room, and this brings them to
        // that of the hallway. The floor is not scaled, as it has meshes of its own.
        wallParent.Transform.LocalScale = new(HallWide / RoomSize, 1, 1);
        var model = new SceneObject("Model") { floor, wallParent };
        var walls = Walls(wallParent, HouseMeshes.HallWalls, HouseMeshes.HallWalls, HouseMeshes.HallWalls, isHall: true);
        var floors = new FloorBehaviour { _floorTemplates = Templates("Floor", HouseMeshes.HallFloors, airy: true) };
        floor.Add(floors);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            model.Add(new SceneObject("Plant", new Vector3(side * .84f, 0, 1.42f), new(0, side * 70, 0), .55f)
            {
                Airy(Art.Home.Plant), new ContactShade { Radius = .4f },
            });
        if (row > 0) model.Add(Onlooker(row));
        model.Add(walls);       // what it puts up at the end of the house goes with the hallway
        return new SceneObject($"Hallway {row}", position: Cell(0, row))
        {
            new HallwayBehaviour { _coordinates = (0, 0, row), _model = model, _walls = walls, _floor = floors }, model,
        };
    }

    /// <summary>Has come to watch the others play, on the side where rooms are built later: at each door somebody else stands.</summary>
    private static SceneObject Onlooker(int row)
    {
        // The row picks guest and hat, so that they differ from door to door: row 1 gives guest 7
        // and the hat of style 3, row 2 guest 12 and style 4. RoomStyle.All has to reach the last
        // row + 2. Row 0 has no onlooker.
        var figure = PlainFigure.Create(Outfit.Guest(row * 5 + 2), "Onlooker");
        figure.FindDeep("Prop Slot")!.Add(new SceneObject("Hat") { RoomStyle.All[row + 2].Hat.Drawn() });
        figure.Add(new ClipPlayer(FigureClips.Cheer) { PlaysAtOnce = true });
        return new("Onlooker", new Vector3(-.6f, 0, -.9f))
        {
            new SceneObject("Stance", angles: new(0, 205, 0))
            {
                new GivesView { Most = .5f }, figure, new ContactShade { Radius = .42f },
            },
            Solid(-.15f, 0, .2f, .3f),        // nobody has to squeeze past him
        };
    }

    /// <summary>The terrace before the house: always there, and open.</summary>
    public static SceneObject Terrace()
    {
        var parent = new SceneObject("Walls");
        var walls = Walls(parent, HouseMeshes.HallWalls, HouseMeshes.HallWalls, HouseMeshes.HallWalls);
        walls._noWalls = true;
        var floor = new FloorBehaviour { _floorTemplates = Templates("Floor", HouseMeshes.Terraces, airy: true) };
        var model = new SceneObject("Model") { floor };
        return new SceneObject("Terrace")
        {
            new HallwayBehaviour { _coordinates = (0, 0, -1), _model = model, _walls = walls, _floor = floor }, walls, parent, model,
        };
    }

    /// <summary>
    /// Makes one set for each entry of HouseStyle.All and picks the meshes by the same index, so
    /// the arrays need at least as many meshes as there are styles. The gable goes with hallway
    /// pieces; for rooms and the terrace it is null.
    /// </summary>
    private static SectionWallsBehaviour Walls(
        SceneObject parent, MeshRecipe[] full, MeshRecipe[] low, MeshRecipe[] door, bool isHall = false) => new()
    {
        _wallParent = parent.Transform, _strechTopWall = isHall,
        _wallsets = [.. HouseStyle.All.Select((_, i) => new SectionWallsBehaviour.WallSet
        {
            FullWallTemplate = new(() => WallOf(full[i], isHall)), LowWallTemplate = new(() => WallOf(low[i], isHall)),
            DoorWallTemplate = new(() => WallOf(door[i], isHall)), HallwayEndContent = isHall ? new(() => Gable(i)) : null,
        })],
    };

    private static SceneObject WallOf(MeshRecipe look, bool isHall)
    {
        // Half the thickness inwards, so that the outer face lies flush with the border of the
        // section.
        const float half = RoomSize / 2, z = half - Thick / 2;
        var wall = new SceneObject("Wall") { look.Drawn() };
        if (!isHall)
        {
            wall.Add(Solid(0, z, RoomSize, Thick));
            return wall;
        }

        // Leaves the doorway open between DoorFrom and DoorTo, measured from the middle. With half
        // = 2, DoorFrom = -.5 and DoorTo = .5, both pieces are 1.5 wide and cover -2 to -.5 and .5
        // to 2.
        float near = half + DoorFrom, far = half - DoorTo;
        wall.Add(Solid(-half + near / 2, z, near, Thick));
        wall.Add(Solid(half - far / 2, z, far, Thick));
        return wall;
    }

    /// <summary>The end of the house, with the owner's name over the door.</summary>
    private static SceneObject Gable(int style)
    {
        var name = new Label("", Theme.Title(52, Theme.Way));
        var sign = WorldPanel.WithText("Name", name, new(0, 2.45f, -.25f), facesCamera: false);
        sign.Add(new ClearOfBubble());
        // Stands .1 past the far edge of the hallway, while its solid is as wide as the house and
        // not just the hallway.
        return new SceneObject("Gable", position: new(0, 0, RoomSize / 2 + .1f))
        {
            Airy(HouseMeshes.Gables[style]), new HousePlayerNameDisplayBehaviour { _nameLabel = name },
            sign, Solid(0, 0, HouseWide, .3f, 2),
        };
    }

    private static List<Template> Templates(string name, MeshRecipe[] meshes, bool airy) =>
        [.. meshes.Select(mesh => new Template(() => new SceneObject(name) { airy ? Airy(mesh) : mesh.Drawn() }))];

    private static SceneObject Burst(string name, ParticleStyle style, int count) =>
        new(name, position: new(0, .4f, 0), active: false) { new Particles { Style = style, Burst = count } };

    /// <summary>
    /// With x = 0 the view stays on the middle of the house, whichever side the room is on. In z it
    /// keeps 3.6 before the room but not less than 1: a room at z = 9 gives 5.4, one at z = 3 gives
    /// 1 instead of -.6.
    /// </summary>
    private static Vector3 ViewOf(Vector3 room) => new(0, ShotAbove, MathF.Max(NearestShot, room.Z - BelowRoom));

    private static SceneObject Furnished(RoomStyle style, int side, Vector3 place)
    {
        // Takes just the number of seats from the style; the new seats have no position yet and
        // are handed to RoomFurniture.
        List<VisitorSeatBehaviour> seats = [.. style.Seats.Select(static _ =>
        {
            var seat = new SceneObject("Seat");
            var behaviour = new VisitorSeatBehaviour { _visitorSlotTransform = seat.Transform };
            seat.Add(behaviour);
            return behaviour;
        })];
        var zone = new PlayerColliderTriggerBehaviour();
        SceneObject left = new("Left"), right = new("Right"), tooltip = new("Tooltip", position: new(0, 1.9f, 1.2f)) { new Steady() },
            entry = new("Entry");
        var on = new SceneObject("Fun", active: false) { new Particles { Style = Sparks, IsEmitting = true } };
        // Relative to the content, which hangs in the room, hence minus the place: both cameras
        // are set to the same spot. For z = 9 that is 5.4 - 9 = -3.6.
        var shot = Shot("Game Camera", ViewOf(place) - place, ShotDistance);
        var furniture = new RoomFurniture
        {
            _usual = style, _side = side, _container = side < 0 ? left : right, _seats = seats, _entry = entry.Transform, _sparks = on.Transform,
        };
        var coat = new Coat();
        // RoomContent reaches the furniture through the Suit delegate, so it has to be this very
        // instance, whose container and seats are in the tree.
        return new SceneObject("Content")
        {
            coat, left, right, tooltip, entry, on, shot, seats.ConvertAll(static seat => seat.Object), furniture,
            new SceneObject("Game Zone")
            {
                new BoxCollider { Size = new(RoomSize - 1, 2, RoomSize - .8f), Centre = new(0, 1, 0), IsTrigger = true }, zone,
            },
            new RoomContent
            {
                _visitorSeats = seats, _gameOnEffect = on, _gameZoneTrigger = zone, _gameTooltipPosition = tooltip.Transform,
                _goIntoGamePosition = entry.Transform,
                _gameFocusCamera = shot.Require<VirtualCamera>(), _leftSideContent = left, _rightSideContent = right, _activeMaterial = Lit,
                _inactiveMaterial = Dark, _coat = coat, _furnish = furniture.Suit,
            },
        };
    }
}
