/*
 * Builds the tree's front door, a furnished round room far away from it, and two warps that join
 * them. Build yields the scene's objects and, on the way, hands the grid its door animator, two
 * cameras and the warp that leads out. The outer warp leads to the arrival point in the room, the
 * inner one to the doorstep. Room and cameras begin inactive, and the furniture is left to a
 * Furnishing that makes it later. Places around the room come from a heading and a distance from
 * its middle, by way of Way.
 */
namespace Quandrel.OlderHome;

using System.Numerics;
using global::Home;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The house in the foot of the tree: its door outside, the round room behind it, and the ways between the two.</summary>
internal static class House
{
    /// <summary>
    /// The shell, the walls, the exit and what Against places follow this radius. The armchair,
    /// floor lamp, rug, blocks and both halos have fixed places, so a new radius means moving them
    /// by hand.
    /// </summary>
    public const float RoomRadius = 3.15f;

    private const float Ajar = 104, Wide = 128, Shut = 12, WallHeight = 2.7f, ExitHeading = -58;

    /// <summary>
    /// The room lies some 89 units from the door. Both cameras therefore have BlendSeconds 0: a
    /// blend would fly across all that lies between.
    /// </summary>
    private static readonly Vector3 Door = new(0, .02f, -1.95f), BeforeDoor = new(0, 0, -3.7f), Room = new(-80, 0, -40);

    /// <summary>
    /// Both clips turn the child named "Leaf", so that name must match the one in Build. Enter
    /// begins at Ajar, as the leaf is built, and ends at Shut, where Exit begins; Exit ends at Ajar
    /// again, so taking turns they never make the door jump.
    /// </summary>
    private static readonly StateTable DoorMoves = new StateTable().Add("Waiting")
        .AddTriggered("Enter", new Clip("Enter", 1).Turn("Leaf", [(0, Turn(Ajar)), (.35f, Turn(Wide)), (1, Turn(Shut))]))
        .AddTriggered("Exit", new Clip("Exit", .8f).Turn("Leaf", [(0, Turn(Shut)), (.6f, Turn(Wide)), (1, Turn(Ajar))]));

    private static readonly MeshRecipe Shell = new("Tree Room", 12_000, static () =>
    {
        var room = new Shape(Kit.Cylinder(RoomRadius + .3f, .3f, .05f, 60).At(0, -.36f, 0).Paint(0xD08A55),
            Kit.Wedge(RoomRadius + .26f, RoomRadius + .62f, .34f, 0, 359.9f, .05f, .25f).At(0, -.34f, 0).Paint(0x8A5A6E, 0xC98F7E));
        const float plank = .44f;
        int number = 0;
        for (float x = -RoomRadius - .1f; x < RoomRadius + .1f; x += plank, number++)
        {
            const float rim = RoomRadius + .28f;
            // A plank is as long as the circle allows at whichever of its sides is farther out, so
            // its corners stay within the rim. The first runs from x = -3.25 to -2.81: edge is
            // 3.25, half is sqrt(3.43² - 3.25²), about 1.1. Max keeps the root from NaN where a
            // plank reaches past the rim.
            float edge = MathF.Max(MathF.Abs(x), MathF.Abs(x + plank)), half = MathF.Sqrt(MathF.Max(0, rim * rim - edge * edge));
            if (half < .1f) continue;
            room.Add(Kit.Box(plank - .02f, .08f, half * 2, .015f, 1, 1.2f).At(x + plank / 2, -.08f, 0)
                .Paint(number % 2 == 0 ? (Rgba)0xE7A56B : 0xD9935C));
        }

        // the bark around it is cut open, and its rings are seen from above
        foreach (var (inner, outer, from, height, colour) in ((float, float, float, float, Rgba)[])[
            (RoomRadius + .02f, RoomRadius + .25f, 0, .85f, 0xA9644A),
            (RoomRadius - .02f, RoomRadius + .27f, .85f, .09f, 0xFFE9C8),
            (RoomRadius + .02f, RoomRadius + .25f, .94f, WallHeight - .94f, 0xF6C48C),
            (RoomRadius, RoomRadius + .34f, WallHeight, .09f, 0xFFE9C8), (RoomRadius + .25f, RoomRadius + .62f, 0, WallHeight - .05f, 0x8A5A6E)])
            room.Add(Kit.Wedge(inner, outer, height, -108, 108, .02f, .2f).At(0, from, 0).Paint(colour));
        return room.Occlude(.45f, .7f, ground: false);
    });

    /// <summary>Sets what the grid wants to know of it.</summary>
    public static IEnumerable<SceneObject> Build(GridManager grid)
    {
        // As an iterator, this sets the grid's fields only while the caller goes through the
        // result. It has to be gone through to the end, and just once, or a second house is built.
        var exitWay = Way(ExitHeading);
        // The guest arrives 1.4 from the middle, while the trigger of the way out is centred at
        // 2.8; any nearer, and arriving could set off the way back.
        SceneObject arrival = new("Arrival", Room + exitWay * (RoomRadius - 1.75f)), outside = new("Doorstep", BeforeDoor);
        yield return arrival;
        yield return outside;
        grid.houseAnimator = new Animator(DoorMoves);
        yield return new SceneObject("House", Door)
        {
            grid.houseAnimator, HomeTree.Front.Drawn(), new SceneObject("Leaf", new Vector3(-.5f, 0, -.2f), Turn(Ajar)) { HomeTree.DoorLeaf.Drawn() },
            Warp(arrival.Transform, new(0, .8f, -.35f)),
        };
        // The left window turns by 34 and the right one by -34, so that both look outwards, away
        // from the trunk.
        foreach (int side in (int[])[-1, 1]) yield return Window(new(side * 1.22f, 1.45f, -1.28f), side * -34, .86f);
        foreach (var part in Interior(grid, outside.Transform, exitWay)) yield return part;
        yield return Exterior(grid);
    }

    /// <summary>Close to the door; the usual view draws back from there.</summary>
    private static SceneObject Exterior(GridManager grid) => new("Exterior Camera", new Vector3(0, 5.2f, -14), new(20, 0, 0), active: false)
    {
        (grid.exteriorCamera = new VirtualCamera { Priority = 14, FieldOfView = 28, BlendSeconds = 0 }),
    };

    private static SceneObject[] Interior(GridManager grid, Transform outside, Vector3 exitWay)
    {
        const float pitch = 36, distance = 13;
        // Starts from a point a little above the floor and steps back 13 against the line of
        // sight, about 7.6 up and 10.5 towards -z. The camera has the same pitch, so that point
        // stays in the middle of the picture.
        var seat = Room + new Vector3(0, .75f, .5f) - Vector3.Transform(Vector3.UnitZ, Angles3.ToRotation(pitch, 0, 0)) * distance;
        var interior = new SceneObject("Interior Camera", seat, new(pitch, 0, 0), active: false)
        {
            (grid.interiorCamera = new VirtualCamera { Priority = 15, FieldOfView = 28, BlendSeconds = 0 }),
        };
        var exit = Warp(outside, exitWay * (RoomRadius - .35f) + new Vector3(0, .8f, 0));
        grid.warpPointToExterior = exit.Require<WarpPoint>();
        var room = new SceneObject("Room", Room, active: false)
        {
            Lamplight(), exit, Walls(), new Furnishing { Things = () => Furniture(exitWay) },
            new SceneObject("Floor", layer: Layers.Ground, tag: "Ground")
            {
                new BoxCollider { Size = new(2 * RoomRadius + 2, 1, 2 * RoomRadius + 2), Centre = new(0, -.5f, 0) },
                new WalkGround { Size = new(2 * RoomRadius, 2 * RoomRadius) },
            },
        };
        // Added last because it needs the finished room. The player is looked up when Guest is
        // called, so the grid may still be without one here.
        interior.Add(new RoomView { Room = room, Guest = () => grid.player.Transform });
        return [interior, room];
    }

    private static Mood Lamplight() => new()
    {
        Sun = new Vector3(1.1f, .86f, .62f) * .66f, SkyLight = new Vector3(1.05f, .86f, .92f) * .56f,
        GroundLight = new Vector3(1.12f, .80f, .66f) * .52f, SunAside = 30, SunHeight = 58,
        SkyTop = 0x2A2358, SkyHorizon = 0x4A3A78, SkyBottom = 0x6B4A86, Horizon = .5f, FogFrom = 200, FogTo = 400, Clouding = 0,
    };

    /// <summary>Nobody walks through the wall, nor over the open side.</summary>
    private static IEnumerable<SceneObject> Walls()
    {
        const int sides = 18;
        // One box every 20 degrees: their middles are about 1.2 apart and each is 1.5 wide, so
        // neighbours overlap and leave no gap. Being .6 deep at RoomRadius + .3, their inner faces
        // lie just at RoomRadius.
        for (int i = 0; i < sides; i++)
        {
            float heading = i * 360f / sides;
            yield return new SceneObject("Wall", Way(heading) * (RoomRadius + .3f), new(0, heading, 0))
            {
                new BoxCollider { Size = new(1.5f, 3, .6f), Centre = new(0, 1.5f, 0) },
            };
        }
    }

    private static IEnumerable<SceneObject> Furniture(Vector3 exitWay)
    {
        yield return new SceneObject("Shell") { Shell.Drawn() };
        // This door is only for show: its leaf stands still at 70, and the warp that does the work
        // belongs to the room itself.
        yield return new SceneObject("Exit", exitWay * (RoomRadius - .12f), new(0, ExitHeading, 0))
        {
            HomeTree.Front.Drawn(), new SceneObject("Leaf", new Vector3(-.5f, 0, -.2f), Turn(70)) { HomeTree.DoorLeaf.Drawn() },
        };
        yield return Against(Rooms.Fireplace, 0, .55f, .8f);
        yield return Against(Quandrel.Art.Home.Bookshelf, -29, .42f, .6f);
        yield return Against(Quandrel.Art.Home.Bed, 62, 1.15f, 1);
        yield return Against(Rooms.Clock, 31, .35f, .4f);
        yield return Against(Quandrel.Art.Home.Plant, 94, .45f, .4f);
        yield return Against(Rooms.Gramophone, -94, .55f, .5f);
        yield return new SceneObject("Rug", position: new(.2f, .02f, -.3f), angles: new(0, 12, 0), scale: 1.25f) { Leisure.BearRug.Airy() };
        yield return Scenery.Stand(Rooms.Armchair, 1.75f, -1.25f, 318, .95f, .7f, .5f);
        yield return Scenery.Stand(Quandrel.Art.Home.FloorLamp, 2.5f, -.4f, 0, 1, .3f, .2f);
        foreach (float heading in (float[])[-15, 47, 78])
            yield return Window(Way(heading) * (RoomRadius + .02f) + new Vector3(0, 1.95f, 0), heading, .8f);
        foreach (float heading in (float[])[-84, -50, -17, 17, 50, 84])
            yield return new SceneObject("Leaves", Way(heading) * (RoomRadius + 1.5f) + new Vector3(0, 1.5f, .4f), new(0, heading * 3, 0), 1.5f)
            {
                (heading > 0 ? HomeTree.Leafage : HomeTree.Foliage).Airy(),
            };
        foreach (float heading in (float[])[104, 128, 152, 176, 200, 224, 248])     // the tree's crown goes on below the room, too
            yield return new SceneObject("Leaves", Way(heading) * (RoomRadius + 1.9f) - new Vector3(0, 1.9f, 0), new(0, heading * 3, 0), 1.5f)
            {
                (heading > 180 ? HomeTree.Leafage : HomeTree.Foliage).Airy(),
            };
        yield return Scenery.Stand(Nursery.Blocks, -.9f, -1.7f, 20, .9f, .3f, .3f);
        // These two glow at the fireplace, 3.15 - .55 = 2.6 from the middle, and at the floor
        // lamp; move them along with those.
        yield return TreeLook.Halo(new(0, .8f, 2.6f), 1.3f, .35f);
        yield return TreeLook.Halo(new(2.5f, 1.6f, -.45f), .9f, .4f);

        static SceneObject Against(MeshRecipe thing, float heading, float away, float solid)
        {
            // Turning the thing by the heading it stands at keeps its -z side towards the middle
            // of the room.
            var place = Way(heading) * (RoomRadius - away);
            return Scenery.Stand(thing, place.X, place.Z, heading, 1, solid, solid * .8f);
        }
    }

    private static SceneObject Window(Vector3 place, float heading, float size) =>
        new("Window", place, new(0, heading, 0), size) { HomeTree.Porthole.Drawn() };

    /// <summary>
    /// The place is the middle of the trigger: at a height of .8, a box 1.6 high just reaches down
    /// to the ground.
    /// </summary>
    private static SceneObject Warp(Transform destination, Vector3 place) => new("Warp", place)
    {
        new WarpPoint { destination = destination }, new BoxCollider { IsTrigger = true, Size = new(1, 1.6f, .9f) },
    };

    /// <summary>
    /// A unit step along the ground for a heading in degrees: 0 is +z, 90 is +x, and the exit's -58
    /// gives about (-.85, 0, .53).
    /// </summary>
    private static Vector3 Way(float heading)
    {
        var (sin, cos) = MathF.SinCos(heading * (MathF.PI / 180));
        return new(sin, 0, cos);
    }

    private static Vector3 Turn(float heading) => new(0, heading, 0);
}
