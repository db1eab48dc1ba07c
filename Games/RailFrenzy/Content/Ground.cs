/*
 * Holds the two tables a board is filled from: blocks, and the features entry, exit and stop.
 * Their entries hold functions that build an object, not finished objects. Track, Plain, Obstacle
 * and Still all go through Build, which makes the block, its clip player and a "Look" child with
 * two tinted variants; each then sets its own flags and adds its own extras. Person and Waiting
 * also supply the people for other scenery.
 */
namespace Quandrel.RailFrenzy.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>All that a board is made of.</summary>
public static class Ground
{
    /// <summary>Beyond the rails, as we see them.</summary>
    private const float Aside = -.36f;

    /// <summary>
    /// Smallest is a share of the size given to Thing: a cactus of .46 comes out between .36 and
    /// .46.
    /// </summary>
    private const float Guest = .52f, House = .9f, Turned = 40, Smallest = .78f;

    private static readonly (Rgba, Rgba) Sand = (0xFFCB8C, 0xFBB673), Paving = (0xFFE3CF, 0xF9CDBB);

    /// <summary>
    /// The clips find their targets by name: "Look" is made in Build and "Coin" in Track, so a
    /// renamed child would no longer move. Block Complete scales Look from 1 to 1, which undoes the
    /// 1.08 that Block Moving ends with. Its coin comes to rest at .30, the height at which Track
    /// places it.
    /// </summary>
    private static readonly Clip[] Clips =
    [
        new Clip("Block Moving", .2f).Scale("Look", [(0, 1), (1, 1.08f)]),
        new Clip("Block Place", .3f).Scale("Look", [(0, new Vector3(1.1f, .6f, 1.1f)), (.5f, new(.96f, 1.15f, .96f)), (1, Vector3.One)]),
        new Clip("Block Complete", .45f).Move("Look", [(0, Vector3.Zero), (.35f, new(0, .24f, 0)), (1, Vector3.Zero)]).Scale("Look", [(0, 1), (1, 1)])
            .Switch("Coin", (0, true)).Scale("Coin", [(0, 0), (.6f, 1.4f), (1, 1)])
            .Move("Coin", [(0, new(0, .2f, 0)), (.5f, new(0, .8f, 0)), (1, new(0, .30f, 0))]),
        new Clip("Block Complete Collect", .3f).Move("Look", [(0, Vector3.Zero), (.4f, new(0, .12f, 0)), (1, Vector3.Zero)])
            .Switch("Coin", (0, false)),
    ];

    /// <summary>
    /// Has a length but no keys, so it moves nothing by itself.
    /// </summary>
    private static readonly Clip Boards = new("Passanger Board", .5f);

    /// <summary>
    /// All curves share one mesh, so angle and directions must agree: at 0 it joins Left and Up,
    /// and each further 90 degrees moves both on clockwise, to Up and Right, then Right and Down,
    /// then Down and Left. A straight track at 0 runs from Down to Up.
    /// </summary>
    public static readonly Spawnable[] Blocks =
    [
        new(null),
        Track("Track", CellDirection.Down, CellDirection.Up, Railway.Straight, 0),
        Track("Cross Track", CellDirection.Left, CellDirection.Right, Railway.Straight, 90),
        Track("Curve", CellDirection.Left, CellDirection.Up, Railway.Curve, 0),
        Track("Curve", CellDirection.Up, CellDirection.Right, Railway.Curve, 90),
        Track("Curve", CellDirection.Right, CellDirection.Down, Railway.Curve, 180),
        Track("Curve", CellDirection.Down, CellDirection.Left, Railway.Curve, 270),
        new(new(Plain), 3), new(new(Obstacle), 1),
        new(new(static () => Still("Paving").Object)),
        new(
            new(static () => Still("House", new SceneObject("House", new Vector3(-.3f, 0, -2.8f), new(0, 194, 0), House)
            {
                new RisesBehind(), Railway.Station.Drawn(), new ContactShade { Sides = new(3.2f, 2.4f) }
            }).Object)),
    ];

    public static readonly Spawnable[] Features =
    [
        new(null), new(new(static () => new("Entry") { new Block { gridEntry = true } })),
        new(new(static () => new("Exit")
        {
            new Block { gridExit = true }, new SceneObject("Flags", new Vector3(0, 0, .42f)) { Railway.WayOut.Drawn() }
        })), new(new(Stop)),
    ];

    /// <summary>So many numbers on is somebody who looks quite different.</summary>
    public const int Others = 3;

    public static SceneObject Person(int number, Clip clip)
    {
        var figure = Figure.Create(Outfit.Guest(number));
        figure.Add(new ClipPlayer(clip) { PlaysAtOnce = true });
        return figure;
    }

    private static Spawnable Track(string name, CellDirection entry, CellDirection exit, MeshRecipe look, float turn) => new(new(() =>
    {
        var block = Build(name, Sand, look, turn);
        (block.track, block.entryDirection, block.exitDirection) = (true, entry, exit);
        // Inactive until the clip Block Complete switches it on. The mesh and SweptCoin sit one
        // level lower, on "Face", so the clips have the outer object to themselves.
        block.Object.Add(new SceneObject("Coin", new Vector3(0, .3f, 0), new(24, 190, 0), 1.25f, active: false)
        {
            new SceneObject("Face") { new SweptCoin { Block = block }, Treasure.PlayCoin.Drawn() }
        });
        return block.Object;
    }), .02f);

    private static Block Build(string name, (Rgba Even, Rgba Odd) colours, MeshRecipe look, float turn = 0)
    {
        MeshRenderer even = look.Drawn(colours.Even), odd = look.Drawn(colours.Odd);
        // The turn belongs to the variants and not to Look or the block, so a curve's angle does
        // not turn the coin or the clips' movements with it.
        SceneObject one = new("Even", angles: new(0, turn, 0)) { even }, other = new("Odd", angles: new(0, turn, 0)) { odd };
        var anim = new ClipPlayer(Clips);
        var block = new Block { VariationA = one, VariationB = other, ColorTweenObjects = [even, odd], anim = anim };
        // Looks unused, but adding the block here is what gives it the object that callers reach
        // through block.Object.
        _ = new SceneObject(name) { block, anim, new SceneObject("Look") { one, other } };
        return block;
    }

    private static SceneObject Plain()
    {
        var block = Build("Sand", Sand, Railway.Block);
        // Below Look, so that what grows there is moved and squashed together with the ground. The
        // name must be the one that Build gives.
        block.Object.Find("Look")!.Add(new SceneObject("Growth") { new Bloom { Block = block } });
        return block.Object;
    }

    /// <summary>Low enough not to hide the track behind it.</summary>
    private static SceneObject Obstacle()
    {
        var block = Build("Obstacle", Sand, Railway.Block);
        // All four are built for each obstacle and handed to the block as a choice. Farmland
        // switches every one of them off where it puts a field or a pasture instead.
        SceneObject[] things =
        [
            Thing(Canyon.Cactus, .46f), Thing(Canyon.BallCactus, 1.05f), Thing(Canyon.BallCactus, .9f), Thing(Nature.Rock, .7f, 0xFFA884),
        ];
        (block.inmovable, block.enableOne, block.randomEnableObjects, block.RandomRotateObjects) =
            (true, true, things, Array.ConvertAll(things, static thing => thing.Transform));
        foreach (var thing in things) block.Object.Add(thing);
        block.Object.Add(new SceneObject("Farmland") { new Farmland { Block = block } });
        return block.Object;
    }

    /// <param name="size">At most.</param>
    private static SceneObject Thing(MeshRecipe look, float size, Rgba? colour = null) => new(look.Name)
    {
        look.Drawn(colour), new ContactShade { Radius = .4f },
        new RandomScaleRotation { minRotation = -Turned, maxRotation = Turned, minScale = new(size * Smallest), maxScale = new(size) },
    };

    private static Block Still(string name, params ReadOnlySpan<SceneObject> things)
    {
        var block = Build(name, Paving, Railway.Block);
        block.inmovable = true;
        // Added to the block itself and not to Look, so the clips leave these things alone.
        foreach (var thing in things) block.Object.Add(thing);
        return block;
    }

    public static SceneObject Waiting(float x, float z, int number) =>
        new("Friend", new Vector3(x, 0, z), default, .6f)
        {
            new Onlooker { Room = new(.38f, 1), LooksAtUs = true }, Person(number, FigureClips.Cheer), new ContactShade { Radius = .4f },
        };

    /// <summary>
    /// Handed over as a function and evaluated late, so a stop can be built before there is a
    /// manager; without one the sequence is empty.
    /// </summary>
    private static IEnumerable<Transform> Driver() => Scenes.FindAll<GameManager>().Select(static manager => manager.characterPoint);

    /// <summary>A few planks beside the rails.</summary>
    private static SceneObject Stop()
    {
        // FarSide mirrors only the direct children of this object, from z = -.36 to .36, when the
        // object has been turned. Planks and guests must therefore both hang here, or they would
        // part.
        var aside = new SceneObject("Aside")
        {
            new FarSide(), new SceneObject("Planks", new Vector3(0, .03f, Aside)) { Hamlet.Deck.Drawn(Palette.WoodLight) },
        };
        // The planks are still the only child; scaling them and not the whole leaves the guests in
        // shape.
        aside.Children[0].Transform.LocalScale = new(.94f, 1, .3f);
        var guests = new Passanger[3];
        // The start is random, the distance fixed: 5 gives the guests 5, 8 and 11, so the three
        // never share a number.
        int first = Dice.Next(12);
        for (int i = 0; i < guests.Length; i++)
        {
            var guest = new SceneObject("Guest", new Vector3((i - 1) * .3f, .07f, Aside), default, Guest)
            {
                new ClipPlayer(Boards), new SceneObject("Look")
                {
                    Person(first + i * Others, i == 1 ? FigureClips.Cheer : FigureClips.WaveHand),
                    new FliesBehind { Whom = Driver, Height = Figure.Neck * 2, Covers = .75f, Beside = 1.2f },
                },
            };
            guests[i] = new(guest);
            aside.Add(guest);
        }

        return new("Stop") { new Block { passangers = guests, randomPassangerCount = true, adaptiveRotationObject = aside.Transform }, aside };
    }
}
