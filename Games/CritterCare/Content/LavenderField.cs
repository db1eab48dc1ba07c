/*
 * Builds the scene of the field piece by piece: Build yields camera, light, hero, ground, plants,
 * baskets, animals and the components of play, and each enumeration makes them anew. The soil is
 * an uneven ellipse with its middle at z = 5, and two kinds of coordinates meet here. ShareOfField
 * and IsOnSoil measure from that middle, while InRow, DistanceToWay, Trodden and OnShore use those
 * of the scene, so a z passed between them must gain or lose Middle. Plants and baskets vary by
 * sines and remainders, not by chance.
 */
namespace Quandrel.CritterCare.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Shared.WaypointGuide;

/// <summary>Rows of lavender before a storm, a clearing, and paths on which one is not alone.</summary>
public static class LavenderField
{
    /// <summary>
    /// Wide and Deep are half the field's axes, so the ground measures 24 by 34. Heading is in
    /// degrees, Shore a share of the axes.
    /// </summary>
    private const float Wide = 12, Deep = 17, Middle = 5, RowWidth = 1.25f, Step = .62f, Heading = 14, Shore = .9f, Part = .5f;
    private const int EdgeParts = 40;

    /// <summary>Where one walks it is sown anew, and still small; so far from there baskets stand, and so many plants apart.</summary>
    private const float Seedling = .6f, Aloof = .4f, MostAloof = 3;
    private const int BetweenBaskets = 13;

    /// <summary>Where holes lie: below a trodden way one would see nothing of them but their rims.</summary>
    private const float AbovePaths = .045f;

    /// <summary>Beside animals as large as these he would look lost.</summary>
    private const float HeroSize = 1.22f;

    private static readonly Rgba[] Blooms = [0x9A7BF0, 0x8A68E6, 0xAE90FA];

    private static readonly Rgba[] Seedlings = [0xAE90FA, 0xFF9CC8, 0x9A7BF0, 0xC08CF2];

    private static readonly MeshRecipe Soil = Ground.Island("Lavender Soil", Wide, Deep, 0xC99A78);

    /// <summary>Where the ground is trodden: the clearing, and ways through the rows.</summary>
    private static readonly (float X, float Z, float Radius)[] Trodden =
    [
        (0, 0, 2.4f), (-1.6f, .8f, 1.4f), (1.5f, -.6f, 1.5f), (.9f, 3, .9f), (1.5f, 4.7f, 1.2f), (2.4f, 2.2f, 1), (3.2f, 3.8f, .9f),
        (3.9f, 5.6f, .9f), (4.6f, 7.6f, 1.8f), (2.8f, 9.2f, .9f), (.8f, 10.4f, .9f),
        (-1.4f, 11.2f, 1.6f), (-3.4f, 10, .9f), (-4.9f, 8.4f, 1.3f), (-6.0f, 6.0f, .9f), (-6.8f, 3.6f, 1.5f), (-5.2f, 2.0f, .9f),
        (-3.4f, 1.4f, .9f), (5.4f, 1.4f, .9f),
        (7.2f, 2, 1.2f), (-4.2f, -3.8f, 1), (-5.5f, -5.6f, 1.2f), (-.7f, 13.3f, .9f), (.4f, 15.4f, 2),
    ];

    public static IEnumerable<SceneObject> Build()
    {
        // What is made before the first yield is held by several objects further down, which must
        // share the same instance.
        var character = PlayerCharacterParts.Character(height: 32, distance: 11.3f, above: .6f, ahead: 1.1f);
        var walker = character.Find("Character")!.Transform;
        walker.Object.Add(new WalkAgent { Radius = .75f, Priority = 0 });       // it never walks, but pets make room for him
        var guide = PlayerCharacterParts.Waypoint("Next Boar", default);
        var bars = new SceneObject("Health Bars", Canvas.NewRect()) { new Canvas { Band = CanvasBand.Labels } };
        var ground = new WalkGround
        {
            Size = new(2 * Wide, 2 * Deep), CellSize = Part,
            HeightOf = static (column, row) => IsOnSoil((column + .5f) * Part - Wide, (row + .5f) * Part - Deep) ? 0 : null,
        };

        yield return SceneCamera.Build();
        yield return new SceneObject("Before the Storm")
        {
            new Mood
            {
                Sun = new Vector3(1.18f, .88f, .48f) * .88f, SkyLight = new Vector3(.86f, .86f, 1.18f) * .52f,
                GroundLight = new Vector3(1.04f, .88f, .98f) * .48f,
                SunAside = 64, SunHeight = 46, Clouding = .05f, SkyTop = 0x9DB6F7, SkyHorizon = 0xFFD3BE, SkyBottom = 0xFFDFC4, FogFrom = 19,
                FogTo = 40, FogMost = .7f,
            },
            Ambience.Of(SoundBook.Meadow),
        };
        character.FindDeep("Skin")!.Transform.LocalScale = new(HeroSize);
        yield return character;
        yield return new SceneObject("Pets") { new PetEngine { HoleTemplate = new(Hole), _navMesh = ground, PlayerTransform = walker } };
        // The cells are counted out around 0, so the object itself has to stand at the middle of
        // the field.
        yield return new SceneObject("Ground", position: new(0, 0, Middle)) { ground };
        yield return new SceneObject("Creatures")
        {
            new CritterCareEngine
            {
                HealthBarTemplate = CritterScreens.Health, HealthBarCanvas = bars, NextBoar = guide.Require<WaypointGuideTarget>(),
            }
        };
        yield return bars;
        yield return new SceneObject("Soil", position: new(0, 0, Middle), layer: Layers.Ground)
        {
            new SceneObject("Earth", layer: Layers.Ground) { Soil.Drawn() },
            new SceneObject("Floor", position: new(0, -.5f, 0), layer: Layers.Ground) { new BoxCollider { Size = new(2 * Wide, 1, 2 * Deep) } },
        };
        foreach (var wall in Walls()) yield return wall;
        // The neighbours' plants use InRow too, so their rows run on in line with ours.
        foreach (var part in Neighbourhood.Build(static (x, z) => ShareOfField(x, z - Middle), InRow, new(0, Middle),
            [.. Enumerable.Range(0, EdgeParts).Select(OnShore)])) yield return part;
        // A wider patch lies higher: radius 2.4 gives .0136, radius .9 gives .0076. So overlapping
        // patches of different size share no plane, and all stay below the holes at AbovePaths.
        foreach (var (x, z, radius) in Trodden) yield return Flat(Play.Patch.Airy(0xF0C48E), x, z, radius * 1.06f, .004f + radius * .004f);
        yield return new SceneObject("Growth", position: new(0, 0, Middle))
        {
            Ground.Growth(7, 190, Wide * .8f, Deep * .8f, static (x, z) => DistanceToWay(x, z + Middle) > .2f && IsOnSoil(x, z))
        };
        // A list, because the same plants go into the scene and to KeepingLow; running Rows twice
        // would give it others that nobody sees.
        var plants = Rows(walker).ToList();
        foreach (var plant in plants) yield return plant;
        var baskets = Baskets().ToList();
        foreach (var basket in baskets) yield return basket;
        foreach (var friend in Critters.BuildFriends()) yield return friend;
        yield return Critters.BuildHermit();
        var herds = Critters.BuildHerds();
        foreach (var herd in herds) yield return herd;
        yield return guide;
        var field = new Inhabitants { Walker = walker, Herds = herds };
        var hunt = new Hunt { Walker = walker, Field = field, Guide = guide.Require<WaypointGuideTarget>() };
        var low = new KeepingLow { Walker = walker, Field = field };
        // A living plant has a child "Look", and only that ducks, so its colliders keep their
        // height; a flat one has none and ducks whole. KeepingLow notes place and size on adding,
        // so both must be final by now.
        foreach (var plant in plants) low.AddPlant((plant.Find("Look") ?? plant).Transform);
        foreach (var basket in baskets) low.AddThing(basket.Transform);
        yield return new SceneObject("Hunt")
        {
            low, new Merriment { Walker = walker, Field = field }, field, hunt, new SoundSource(),
            new Spectator
            {
                Walker = walker, Field = field, Camera = character.Require<PlayerCharacterEngine>()._followCharacterCamera,
            },
        };
        yield return HintLine.While(hunt.Advice);
    }

    /// <summary>
    /// The 300 keeps the index from going negative, since % keeps the sign: row -10, plant -16
    /// gives -80 - 30 + 300 = 190, and 190 % 3 is colour 1. Neighbourhood goes down to row -20,
    /// plant -24, which still gives 120. The literal 3 must match the number of Blooms.
    /// </summary>
    public static Rgba Bloom(int row, int plant) => Blooms[(plant * 5 + row * 3 + 300) % 3];

    /// <summary>A place in a row, so far along it. No row is as straight as a ruler.</summary>
    private static Vector2 InRow(int row, float along) => Between(row, 0, along);

    /// <param name="share">Of the way from there to the next row.</param>
    private static Vector2 Between(int row, float share, float along)
    {
        // The row is laid out straight with a slight wave, then turned by Heading. Odd rows are
        // shifted by .2, backwards if negative, as row % 2 is then -1. Row 1 at along 0 has aside
        // 1.29 and along .2, which turn into x 1.30, z -.12.
        var (sin, cos) = MathF.SinCos(Heading * MathF.PI / 180);
        float aside = (row + share) * RowWidth + MathF.Sin(along * 3.4f + row) * .05f;
        along += row % 2 * .2f;
        return new(aside * cos + along * sin, along * cos - aside * sin);
    }

    private static IEnumerable<SceneObject> Rows(Transform walker)
    {
        for (int row = -10; row <= 10; row++)
            for (int i = -16; i < 38; i++)
            {
                var place = InRow(row, i * Step);
                float x = place.X, z = place.Y, way = DistanceToWay(x, z);
                var share = new Vector2(x / Wide, (z - Middle) / Deep);
                // A plain ellipse, without the unevenness of the shore: (9, 13) gives shares .75
                // and .47, length .885, and stays empty; (9, 12) gives .856 and is planted.
                if (share.Length() > .88f) continue;
                var colour = Bloom(row, i);
                if (way < .1f)
                {
                    yield return Flat(Lavender.Far.Airy(Seedlings[(i * 5 + row * 3 + 300) % Seedlings.Length]), x, z, Seedling, 0);
                    continue;
                }

                float size = 1 + MathF.Sin(i * 1.7f + row * 2.9f) * .08f;
                // Only plants within 1.3 of a way get colliders and a body; the rest are bare
                // meshes, which spares the physics.
                yield return way < 1.3f ? Living(x, z, size, colour, walker) : Flat(Lavender.Far.Airy(colour), x, z, size, 0);
            }
    }

    /// <summary>One that stands so near to a way that somebody may push through it.</summary>
    private static SceneObject Living(float x, float z, float size, Rgba colour, Transform walker)
    {
        // The trigger reaches .55, the solid core only .22, so somebody is noticed before he
        // touches the stem. The scale sits on Look alone, so colliders are alike for all sizes.
        var solid = new CapsuleCollider { Radius = .22f, Height = .8f, Centre = new(0, .4f, 0) };
        var body = new Body { Enabled = false, UsesGravity = false, Locked = Axes.Turn | Axes.MoveY, Mass = 1 };
        var around = new SphereCollider { Radius = .55f, IsTrigger = true };
        var look = new SceneObject("Look", scale: size) { Lavender.Clump.Airy(colour) };
        var plant = new Plant { _collider = solid, _body = body };
        return new("Lavender", new Vector3(x, 0, z))
        {
            body, solid, plant, around, new PlantFeel { Plant = plant, Around = around, Look = look.Transform, Walker = walker }, look,
        };
    }

    /// <summary>For the harvest; between the rows, and in nobody's way.</summary>
    private static IEnumerable<SceneObject> Baskets()
    {
        // The square of the row moves the first basket to somewhere from -13 to below 0: row 3
        // starts at 45 % 13 - 13 = -7 and goes on with 6, 19 and 32.
        for (int row = -10; row <= 10; row++)
            for (int i = row * row * 5 % BetweenBaskets - BetweenBaskets; i < 38; i += BetweenBaskets)
            {
                var place = Between(row, .5f, i * Step);
                if (DistanceToWay(place.X, place.Y) is < Aloof or > MostAloof || !IsOnSoil(place.X, place.Y - Middle)) continue;
                yield return new SceneObject("Basket", new Vector3(place.X, 0, place.Y), new(0, place.X * 50, 0))
                {
                    Provisions.Basket.Drawn(),
                    new SceneObject("Harvest", new Vector3(0, .2f, 0), scale: .72f) { Lavender.Clump.Airy(Bloom(row, i)) },
                };
            }
    }

    private static float DistanceToWay(float x, float z)
    {
        // Measured to the rim, so it is negative on a way: (0, 0) lies 2.4 inside the first circle
        // and gives -2.4.
        float nearest = float.MaxValue;
        foreach (var (wayX, wayZ, radius) in Trodden) nearest = MathF.Min(nearest, Vector2.Distance(new(x, z), new(wayX, wayZ)) - radius);
        return nearest;
    }

    /// <summary>Nobody walks on air: so far from the middle of the field there is ground.</summary>
    private static bool IsOnSoil(float x, float z) => ShareOfField(x, z) < 1;

    /// <summary>0 in the middle of the field, 1 where it ends.</summary>
    private static float ShareOfField(float x, float z)
    {
        // The angle is taken after dividing by the axes, because OnShore applies its angle before
        // stretching by them; only so does a point on the shore come out as 1.
        var share = new Vector2(x / Wide, z / Deep);
        return share.Length() / (Shore * Ground.Coast(MathF.Atan2(share.Y, share.X)));
    }

    private static IEnumerable<SceneObject> Walls()
    {
        for (int i = 0; i < EdgeParts; i++)
        {
            // The shore points run from the x axis towards z, so (along.Y, -along.X) points away
            // from the field. Half a unit is half the box's thickness, which puts its inner face
            // on the shore. The last part ends at a full turn and closes the ring.
            Vector2 from = OnShore(i), along = OnShore(i + 1) - from, outwards = Vector2.Normalize(new(along.Y, -along.X)) / 2;
            var middle = from + along / 2 + outwards;
            yield return new SceneObject("Edge", new Vector3(middle.X, 1, middle.Y), new(0, MathF.Atan2(along.X, along.Y) * 180 / MathF.PI, 0),
                layer: Layers.Walls)
            {
                // Reaches .2 past each end, so neighbouring boxes overlap where the outline bends.
                new BoxCollider { Size = new(1, 2, along.Length() + .4f) },
            };
        }
    }

    private static Vector2 OnShore(int i)
    {
        float angle = i * MathF.Tau / EdgeParts;
        return new Vector2(MathF.Cos(angle) * Wide, MathF.Sin(angle) * Deep) * (Shore * Ground.Coast(angle)) + new Vector2(0, Middle);
    }

    private static SceneObject Hole() => new("Hole")
    {
        new FillingUp(), new SceneObject("Look", new Vector3(0, AbovePaths, 0), scale: .9f) { Lavender.Hole.Drawn() },
    };

    /// <summary>
    /// The heading comes from x, so plants differ but each build turns them alike. The mesh must be
    /// set, as the object takes its name.
    /// </summary>
    private static SceneObject Flat(MeshRenderer look, float x, float z, float size, float height) =>
        new(look.Mesh!.Name, new Vector3(x, height, z), new(0, x * 70, 0), size) { look };
}
