/*
 * Builds the whole sea as a lazy stream of scene objects: air and sound, the water with its land
 * and borders, then the rafts, the flotsam, the camera and the signs that lead to a foe. Build
 * runs step by step while its caller enumerates it, and takes everything in and around the water
 * from Sea. Rafts are made before whatever watches them, because camera focus, spirits, bulletin
 * and arrow are given references to them. Most places are laid out around Middle, within a square
 * reaching Half to each side.
 */
namespace Quandrel.Rafts.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>A bay with two islands, three rivals, some castaways, and more things afloat than anybody can gather.</summary>
internal static class SeaScene
{
    /// <summary>Degrees by which the camera looks down.</summary>
    public const float Pitch = 36;

    /// <summary>
    /// With Middle at (0, 20), a Half of 24 makes the sea run from -24 to 24 in X and from -4 to 44
    /// in Z.
    /// </summary>
    private const float Half = 24, Distance = 13.5f, FieldOfView = 31, BuoyGap = 4, RockRadius = .44f;

    /// <summary>What drifts between a buoy and the arms of a raft is out of its reach.</summary>
    private const float AwayFromBuoys = 3.5f;

    /// <summary>Nothing is to be had so near the far shore, or rivals could not lie between it and the player.</summary>
    private const float FarWaters = 8;

    /// <summary>Over the land: farther out they would fly before the faces of those who sail past.</summary>
    private const float GullsRound = 2;

    /// <summary>
    /// Beyond has room for just 32: number 32 would land exactly on number 24. The 42 shoals make
    /// seven full rows of six.
    /// </summary>
    private const int Outside = 32, Shoals = 42, ShoalsWide = 6;
    private const float ShoalsApart = 6.6f;

    private static readonly Vector2 Middle = new(0, 20);

    private static readonly (Vector2 Place, float Size)[] Rocks = [(new(-19, 9), 1.6f), (new(18, 27), 1.9f), (new(-6, 41), 1.5f), (new(19, 3), 1.4f)];

    /// <summary>How much flatter than boulders on land, and how high they are then: nobody is hidden behind them.</summary>
    private const float Low = .55f, RockHeight = .48f * Low;

    /// <summary>From the camera, each with its size. They never come nearer.</summary>
    private static readonly Vector3[] HorizonIslets = [new(-12, 61, 17), new(3, 73, 13), new(15, 63, 18), new(-32, 56, 17), new(35, 58, 17)];

    /// <summary>
    /// X is sideways, Y is how far ahead and Z the size; the height is 7 for all of them.
    /// </summary>
    private static readonly Vector3[] Clouds = [new(-9, 80, 5), new(8, 82, 6), new(-30, 78, 6), new(30, 78, 5)];

    private static readonly Vector2 West = new(-9.5f, 8.5f), East = new(9, 29);

    /// <summary>
    /// Must stay below West, East and Rocks, as static fields are set in the order they are
    /// written. A rock's radius grows with its size: 1.6 gives 1.6 * .44 = .704.
    /// </summary>
    private static readonly (Vector2 Middle, float Radius)[] Lands =
        [(West, Settlement.Radius), (East, Settlement.Radius), .. Rocks.Select(static rock => (rock.Place, rock.Size * RockRadius))];

    /// <summary>Wherever one sails, one of them lightens the water.</summary>
    private static readonly (Vector2 Place, float Radius)[] Banks =
    [
        (new(5, 12), 2), (new(-12, 30), 2.6f), (new(-3, 2.5f), 1.3f), (new(11, 6), 1.7f), (new(-17, 0), 2.2f), (new(19, 14), 2), (new(-3, 22), 1.8f),
        (new(4, 38), 2.3f), (new(-20, 20), 1.6f), (new(16, 39), 2.4f), (new(-17, 40), 2), (new(3, 29), 1.2f),
    ];

    public static IEnumerable<SceneObject> Build()
    {
        // The fog hangs on the camera's distance: it begins at 13.5 + 34 = 47.5 and ends at 113.5.
        yield return new SceneObject("Air")
        {
            new Mood { SkyTop = 0x8FDCFA, SkyHorizon = 0xD8F6FF, FogFrom = Distance + 34, FogTo = Distance + 100, FogMost = .7f },
        };
        yield return Ambience.Of(SoundBook.Sea);
        foreach (var thing in Sea()) yield return thing;

        var player = Fleet.Player(new(0, 0, 3));
        SceneObject[] rivals = [Fleet.Rival(0, new(-12, 0, 19), 5), Fleet.Rival(1, new(.6f, 0, 13.6f), 7), Fleet.Rival(2, new(0, 0, 35), 9)];
        yield return player;
        foreach (var rival in rivals) yield return rival;
        var wreck = Fleet.Wreck(new(9, 0, 6.5f));
        yield return wreck;

        // One collider serves both the engine and the scattering. It measures (24 - 3.5) * 2 = 41
        // across, and 41 - 8 = 33 in depth.
        var area = new BoxCollider { Size = new((Half - AwayFromBuoys) * 2, 1, (Half - AwayFromBuoys) * 2 - FarWaters), IsTrigger = true, Meets = 0 };
        yield return new SceneObject("Flotsam")
        {
            new RaftsEngine
            {
                _resourceSpawnArea = area,
                _resourceTemplates = [new(Flotsam.Part, 48), new(Flotsam.Keg, 48), new(Flotsam.Swimmer, 3), new(Flotsam.Gun, 1)],
            },
            new Scattering { Area = area },
        };
        // Moved nearer by half of what was cut off, to Z 16, so that only the far side loses
        // water: it spans Z -.5 to 32.5, still 3.5 from the near buoys.
        yield return new SceneObject("Spawn Area", new Vector3(Middle.X, 0, Middle.Y - FarWaters / 2)) { area };

        var raft = player.Require<Raft>();
        // The wreck is among the others, whom camera and spirits heed, but not among the foes, to
        // whom bulletin and arrow refer.
        List<Raft> foes = [.. rivals.Select(static rival => rival.Require<Raft>())], others = [.. foes, wreck.Require<Raft>()];
        var focus = new SceneObject("Focus", player.Transform.LocalPosition);
        var cameras = SceneCamera.Build(SceneCamera.Follow(focus.Transform, Pitch, 0, Distance, FieldOfView, new(0, .7f, 1)));
        // Added only now, since each needs the other: the camera is built to follow the focus, and
        // Watching needs the finished camera.
        focus.Add(new Watching { Raft = raft, Others = others, Camera = cameras.GetInChildren<VirtualCamera>(true)! });
        yield return focus;
        yield return new SceneObject("Spirits") { new Spirits { Rafts = [raft, .. others] } };
        yield return cameras;
        yield return OlderPlayer.Stick();
        var bulletin = Bulletin.Build(raft, foes);
        yield return bulletin;
        var news = bulletin.Require<Bulletin>();
        yield return new SceneObject("Way To Foe")
        {
            new WayOut
            {
                // There is no place to point at unless the bulletin says we are at sea and the
                // nearest living foe is beyond BattleReach.
                Walker = focus.Transform, Place = () => news.IsAtSea ? FarFoe(foes, raft.Transform.Position) : null, Size = 1.3f,
                Edge = way => EdgeOf(raft, focus.Transform.Position, way),
            },
        };
    }

    /// <summary>The nearest one, unless he is so near that an arrow would lie on somebody's face.</summary>
    private static Vector3? FarFoe(List<Raft> foes, Vector3 from) =>
        Nearest(foes, from) is { } foe && Vector3.Distance(foe, from) > Watching.BattleReach ? foe : null;

    /// <summary>
    /// The farthest that a block's middle lies along the given way, which should have length 1.
    /// Blocks at 2, 1 and -1 give 2; starting from 0 keeps it from going negative when all lie
    /// behind, or when there are none.
    /// </summary>
    private static float EdgeOf(Raft raft, Vector3 from, Vector3 way)
    {
        float edge = 0;
        foreach (var block in raft.Blocks) edge = MathF.Max(edge, Vector3.Dot(block.Transform.Position - from, way));
        return edge;
    }

    /// <summary>
    /// Skips the dead and gives null if nobody is left. Squared distances are enough to compare,
    /// and of two equally near the first stays.
    /// </summary>
    private static Vector3? Nearest(List<Raft> foes, Vector3 to)
    {
        Vector3? nearest = null;
        foreach (var foe in foes)
            if (!foe.Dead && (nearest is null || Vector3.DistanceSquared(foe.Transform.Position, to) < Vector3.DistanceSquared(nearest.Value, to)))
                nearest = foe.Transform.Position;
        return nearest;
    }

    private static IEnumerable<SceneObject> Sea()
    {
        // All rocks and banks must be added before sea.Build is called below.
        var sea = new OpenSea(Middle, Half + 14).Add(Settlement.West, West).Add(Settlement.East, East);
        foreach (var (place, size) in Rocks) sea.AddRock(place, size, place.X * 40);
        foreach (var (place, radius) in Banks) sea.AddBank(place, radius);
        // Numbers 0, 3 up to 30 become eleven yachts, the other 21 rocks, in four sizes from 1.3
        // to 2.8.
        for (int i = 0; i < Outside; i++)
            if (i % 3 == 0) yield return Yacht(Beyond(i), i * 70);
            else sea.AddRock(Beyond(i), 1.3f + i % 4 * .5f, i * 50);
        foreach (var thing in sea.Build())
        {
            // Things are known by their names here, and changed before they are handed on. Only
            // the height of the rock's look shrinks, for the outer rocks as well.
            if (thing.Name == "Rock") thing.Find("Look")!.Transform.LocalScale *= new Vector3(1, Low, 1);
            if (thing.Name == Settlement.West.Name) Settlement.Found(thing, Settlement.West, isWest: true);
            if (thing.Name == Settlement.East.Name) Settlement.Found(thing, Settlement.East, isWest: false);
            yield return thing;
        }

        foreach (var (place, size) in Rocks)
            yield return new SceneObject("Gull", new Vector3(place.X, RockHeight * size, place.Y), new(0, 160, 0), 1.5f)
            {
                Waves.Gull.Drawn(), new Shy(),
            };
        // Runs from -24 to 20, twelve buoys a side. Each side leaves out its last corner, with
        // which the next side begins, so no corner gets two.
        for (float along = -Half; along < Half; along += BuoyGap)
        {
            yield return Buoy(new(along, -Half));
            yield return Buoy(new(Half, along));
            yield return Buoy(new(-along, Half));
            yield return Buoy(new(-Half, -along));
        }

        yield return new SceneObject("Shallows")
        {
            new Shallows
            {
                // The near left corner and the size: from (-24, -4), 48 each way, which is the
                // square marked by the buoys.
                Waters = new(Middle.X - Half, Middle.Y - Half, Half * 2, Half * 2),
                Lands = Lands,
            },
        };
        yield return new SceneObject("Horizon")
        {
            new AroundCamera(),
            HorizonIslets.Select(static islet =>
                new SceneObject("Islet", new Vector3(islet.X, 0, islet.Y), new(0, islet.X * 50, 0), islet.Z) { FarLand.Islet.Airy(Palette.Grass) }),
            Clouds.Select(static cloud => new SceneObject("Cloud", new Vector3(cloud.X, 7, cloud.Y), default, cloud.Z) { Nature.Cloud.Airy() }),
        };
        yield return Circling.Gull(new(West.X, 0, West.Y), GullsRound, 0);
        yield return Circling.Gull(new(East.X, 0, East.Y), GullsRound, 2);
        for (int i = 0; i < Shoals; i++)
        {
            var (row, column) = Math.DivRem(i, ShoalsWide);
            // Odd rows are shifted by half a step, and the .25 centres both kinds together:
            // columns run from -2.75 to 2.25 or from -2.25 to 2.75. Shoal 0 lies at (-18.15, .2),
            // shoal 6 at (-14.85, 6.8).
            yield return Shoal.Build(Middle + new Vector2(column - ShoalsWide / 2f + row % 2 * .5f + .25f, row - 3) * ShoalsApart, i);
        }
    }

    /// <summary>Where no raft gets to, but whoever comes to the buoys sees it: eight places along each side.</summary>
    private static Vector2 Beyond(int number)
    {
        // Along a side they stand 6 apart, from -21 to 21. Times five modulo eight mixes the
        // depths, 27 to 31.9, so that neighbours don't form a line. Number 9 has along -15 and
        // away 30.5, and on side 1 comes to (30.5, 35).
        float along = Half * (number % 8 / 4f - 1) + 3, away = Half + 3 + number * 5 % 8 * .7f;
        return Middle + (number / 8) switch
        {
            0 => new(along, away), 1 => new(away, -along), 2 => new(-along, -away), _ => new Vector2(-away, along),
        };
    }

    /// <summary>
    /// Takes a place in the scene, as Beyond has already added Middle.
    /// </summary>
    private static SceneObject Yacht(Vector2 place, float heading) => new("Yacht", new Vector3(place.X, 0, place.Y), new(0, heading, 0))
    {
        new SceneObject("Floating", scale: 1.3f) { new Afloat { Liveliness = 1.6f }, Harbour.Boat.Drawn() },
        new SceneObject("Foam", scale: .9f) { Waves.Ripple.Airy() },
    };

    /// <summary>
    /// Takes a place counted from Middle, unlike Yacht.
    /// </summary>
    private static SceneObject Buoy(Vector2 place) => new("Buoy", new Vector3(Middle.X + place.X, 0, Middle.Y + place.Y))
    {
        new SceneObject("Floating")
        {
            // Neighbours differ by one gap, so the colours alternate, even round the corners:
            // (-24, -24) gives -12, red, and (-20, -24) gives -11, yellow. Its remainder is -1, so
            // compare with 0 and not with 1.
            new Afloat { Liveliness = 2 }, Waves.Buoy.Drawn((int)(place.X + place.Y) / (int)BuoyGap % 2 == 0 ? Palette.Red : Palette.Yellow),
        },
        new SceneObject("Foam", scale: .42f) { Waves.Ripple.Airy() },
    };
}
