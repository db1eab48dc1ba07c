/*
 * Sets up the scenery of a battle as a series of scene objects: the ground's collider, the light,
 * the plan of attack, and then either a winter river or one of the summer sandpits. Build chooses
 * by season and by the battle's number, and Pit lays out the chosen row of Pits. Rise gives the
 * height of the sand to the mesh as well as to the plan, cakes and footprints, so they stay on it
 * when its formula changes. Build and Pit are iterators: nothing is made until the caller
 * enumerates, and enumerating twice makes everything twice.
 */
namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Where they fight, and the light of the hour.</summary>
internal static class Land
{
    /// <summary>
    /// Half the width of the sand, and its two ends along z. The boards are placed from these too,
    /// but toys, cakes and plants have fixed places and don't follow.
    /// </summary>
    private const float Half = 4.4f, Near = -12, Far = 12.4f;

    /// <summary>
    /// The sheet is moved to its centre at z = .2 before it is deformed, so that Rise gets the
    /// final places. The other way round, the bumps would lie .2 away from where Rise puts the
    /// things that stand on them.
    /// </summary>
    private static readonly MeshRecipe Sand = new("Squad Sand", 3800, static () =>
        Kit.Sheet(Half * 2, Far - Near, 24, 64).At(0, 0, (Far + Near) / 2).Deform(static p => p with { Y = Rise(p) })
            .Paint(static (p, _) => Rgba.Lerp(0xFFFFFF, 0xF3E6DC, .5f + .5f * MathF.Sin(p.X * 2.6f + .5f * MathF.Sin(p.Z * .9f)))).TintA())
    { Tint = 0xFFDDB4 };

    /// <summary>
    /// Lies at -.06, because Rise can go down to -.04 and the lawn would otherwise show through the
    /// hollows of the sand.
    /// </summary>
    private static readonly MeshRecipe Around = new("Squad Surroundings", 2400, static () => Kit.Sheet(64, 64, 30, 30).At(0, -.06f, 8).TintA());

    private static readonly MeshRecipe Step = new("Footprint", 12, static () =>
        Kit.Lathe([(1, 0, 0), (0, .012f, 0)], 9, static t => 1 + .12f * MathF.Sin(t), 1).Scale(.075f, 1, .15f).TintA());

    /// <summary>The plan of attack, drawn with a stick: two arrows, and a cross before the enemy's gate. Tint A.</summary>
    private static readonly MeshRecipe Plan = new("Squad Plan", 2600, static () =>
    {
        var plan = new Shape();
        // A shaft of four points; the next line is its head, whose middle point is the shaft's end
        // and has to move with it. The second arrow is made the same way, and the last two lines
        // are the cross.
        Line(new(-1.5f, 0, -3.1f), new(-2.1f, 0, -1), new(-1.7f, 0, 1.1f), new(-.75f, 0, 2.6f));
        Line(new(-1.5f, 0, 2.3f), new(-.75f, 0, 2.6f), new(-.7f, 0, 1.8f));
        Line(new(1.9f, 0, -2.4f), new(2.4f, 0, -.6f), new(1.9f, 0, 1.2f), new(1, 0, 2.6f));
        Line(new(1, 0, 1.75f), new(1, 0, 2.6f), new(1.8f, 0, 2.35f));
        Line(new(-.4f, 0, 3.1f), new(.5f, 0, 4));
        Line(new(.5f, 0, 3.1f), new(-.4f, 0, 4));
        // Flattens the strokes to a fifth of their height and then lays them over the bumps. In
        // hollows they stay at 0 and don't sink; the same mesh is also used on the ice.
        return plan.Deform(static p => p with { Y = p.Y * .2f + MathF.Max(0, Rise(p)) }).TintA();

        // Only lines of four points are rounded into a curve. Those of two or three stay straight,
        // which keeps the corner of an arrow's head sharp.
        void Line(params ReadOnlySpan<Vector3> points) => plan.Add(Kit.Tube(points.Length < 4 ? points : Kit.Curve(7, points), .12f, 6));
    });

    /// <summary>What the garden left around the pit, larger than any soldier: place, turn, size.</summary>
    private static readonly (MeshRecipe Thing, float X, float Z, float Turn, float Size)[] Growths =
    [
        (Nature.Flower, -6.2f, 5.2f, 20, 6), (Nature.Flower, -5.9f, 9.6f, 80, 7), (Nature.Flower, 1.4f, 14.4f, 40, 6.5f),
        (Nature.Flower, -2.2f, 14.9f, 10, 6),
        (Nature.Flower, 6.0f, 10.4f, 130, 6), (Nature.Flower, 6.1f, -1.4f, 60, 5), (Nature.Flower, -6.8f, -2.4f, 60, 5.5f),
        (Nature.Flower, 7.6f, 5, 60, 6),
        (Nature.Tuft, -5.7f, 7.4f, 0, 6), (Nature.Tuft, -6.5f, 3.4f, 50, 7), (Nature.Tuft, 3.5f, 14.0f, 90, 7), (Nature.Tuft, -.4f, 14.2f, 20, 6),
        (Nature.Tuft, -4.4f, 14.2f, 70, 7), (Nature.Tuft, 5.9f, 7.6f, 10, 6), (Nature.Tuft, 5.9f, 1.6f, 40, 6), (Nature.Tuft, -6.0f, -.6f, 100, 6),
        (Nature.Tuft, 6.8f, -4.6f, 20, 7), (Nature.Tuft, -6.9f, -6.2f, 70, 7),
    ];

    private static readonly int[] Sides = [-1, 1];

    /// <summary>
    /// Given out by a plant's index in Growths, so a new row before the flowers there changes their
    /// colours.
    /// </summary>
    private static readonly Rgba[] Blossoms = [Palette.White, Palette.Pink, Palette.White, Palette.VioletLight];

    /// <summary>The sandpits of summer, in turn: each with boards, sand and forgotten toys of its own.</summary>
    private static readonly (Rgba Boards, Rgba Sand, Rgba Lawn, float SunAside,
        (MeshRecipe Thing, Vector3 Place, Vector3 Angles, float Size, Rgba Tint)[] Toys)[] Pits =
        [
            (0xC4E2FF, 0xFFDDB4, 0x8FCB4B, 66,
            [
                (Sandpit.Bucket, new(-3.55f, .55f, 3.2f), new(86, 200, 0), .92f, Palette.Blue),
                (Sandpit.BigSpade, new(-3.2f, -.95f, 6.8f), new(12, 24, 10), 1, Palette.Violet),
                (Play.Ball, new(3, 0, -5.2f), default, .6f, Palette.Red),
            ]),
            (0xFFB9CC, 0xFFD8B8, 0x66C79A, -58,
            [
                (Harbour.Boat, new(-3.5f, .1f, 2.4f), new(0, 60, 8), 1.5f, Rgba.White),
                (Seaside.Lifebuoy, new(3, .3f, -5.1f), new(-62, 20, 0), .9f, Rgba.White),
                (Sandpit.Bucket, new(3.6f, 0, 3.6f), new(0, 40, 0), .8f, Palette.Mint),
            ]),
            (0xFFE08A, 0xFFE8C4, 0xB2CF4C, 40,
            [
                (Play.RoundCube, new(-3.5f, .45f, 2.4f), new(0, 24, 0), .9f, Palette.Violet),
                (Play.RoundCube, new(-3.6f, .4f, 3.6f), new(0, 70, 0), .8f, Palette.Mint),
                (Play.RoundCube, new(3, .3f, -5.1f), new(0, 50, 0), .65f, Palette.Red),
                (Sandpit.BigSpade, new(-3.2f, -.95f, 6.8f), new(12, -30, -8), 1, Palette.Blue),
            ]),
        ];

    /// <param name="number">Of the battle; the first is 0.</param>
    public static IEnumerable<SceneObject> Build(Season season, int hour, int number)
    {
        // The box is 2 high with its centre at -1, so its top is level at 0. It doesn't follow
        // Rise, which shapes only what one sees.
        yield return new SceneObject("Ground", layer: Layers.Ground) { new BoxCollider { Size = new(60, 2, 60), Centre = new(0, -1, 0) } };
        // Battles 0, 3 and 6 share a pit. The same remainder picks the toys below, so that light
        // and pit belong together. The hour counts only in summer.
        yield return new SceneObject("Air") { season.IsWinter ? Rivers.Air(number) : Afternoon(hour, Pits[number % Pits.Length].SunAside) };
        yield return new SceneObject("Plan") { Plan.Airy(season.IsWinter ? 0xE9F8FFu : 0xDDA67Au) };
        foreach (var thing in season.IsWinter ? Rivers.Build(number) : Pit(number % Pits.Length)) yield return thing;
    }

    private static IEnumerable<SceneObject> Pit(int number)
    {
        var (boards, sand, lawn, _, toys) = Pits[number];
        yield return new SceneObject("Garden") { Around.Airy(lawn) };
        yield return new SceneObject("Sand") { Sand.Airy(sand) };
        // Eight boards on each side, with centres from z = -10.5 to 10.5.
        foreach (int side in Sides)
            for (float z = Near + 1.5f; z < Far; z += 3) yield return Board(new(side * (Half + .25f), 0, z), 0, boards);
        // Three boards close the far end; the near one stays open.
        for (int i = -1; i <= 1; i++) yield return Board(new(i * 3, 0, Far + .2f), 90, boards);
        foreach (var (thing, place, angles, size, tint) in toys) yield return Toy(thing, place, angles, size, tint);
        // Cakes lie near the edges, where the sand climbs: at x = 3.5 the slope alone adds about
        // .11, so they would be partly buried at height 0.
        foreach (var (x, z, turn, size) in ((float, float, float, float)[])[(-3.5f, -2.6f, 10, 1), (-3.7f, -1.4f, 40, .8f), (3.5f, 4.4f, 20, 1),
            (-3.4f, .6f, 70, .9f), (3.7f, 5.4f, 0, .75f)])
            yield return new SceneObject("Cake", new Vector3(x, Rise(new(x, 0, z)), z), new(0, turn, 0), size) { Sandpit.Cake.Drawn(0xFFD09A),
                new ContactShade { Radius = .62f } };
        for (int i = 0; i < Growths.Length; i++)
        {
            // Tufts get null in place of a colour. The plants stand at -.05, just over the lawn.
            var (thing, x, z, turn, size) = Growths[i];
            yield return new SceneObject(thing.Name, new Vector3(x, -.05f, z), new(0, turn, 0), size)
            {
                thing.Airy(thing == Nature.Flower ? Blossoms[i % Blossoms.Length] : null),
            };
        }

        for (int i = 0; i < 40; i++)        // somebody has been here before
        {
            // Scattered without chance, so the steps are the same each time: i * 7 % 5 - 2 goes
            // through -2, 0, 2, -1, 1, and the sine and the odd steps' .16 break up the columns.
            // Along z they advance by .265.
            var place = new Vector3((i * 7 % 5 - 2) * .62f + .25f * MathF.Sin(i * 2.1f) + i % 2 * .16f, 0, float.Lerp(-5, 5.6f, i / 40f));
            yield return new SceneObject("Step", place with { Y = Rise(place) + .012f }, new(0, 8 * MathF.Sin(i), 0), 1.05f) { Step.Airy(0xE2B088) };
        }
    }

    /// <summary>How high the sand lies.</summary>
    private static float Rise(Vector3 p) => .04f * MathF.Sin(p.X * 1.9f + 1) * MathF.Sin(p.Z * 1.3f) + .34f * MathF.Pow(MathF.Abs(p.X) / Half, 5);

    private static SceneObject Board(Vector3 place, float turn, Rgba paint) => new("Board", place, new(0, turn, 0)) { Sandpit.Board.Drawn(paint) };

    /// <summary>
    /// The outer object stays level on the ground and carries the shade; the inner one takes the
    /// height, tilt and size. A spade at -.95 thus sticks in the sand while its shade remains at 0.
    /// The shade isn't scaled by the inner object, hence the factor in its radius.
    /// </summary>
    private static SceneObject Toy(MeshRecipe thing, Vector3 place, Vector3 angles, float size, Rgba tint) => new(thing.Name, place with { Y = 0 })
    {
        new SceneObject("Toy", new Vector3(0, place.Y, 0), angles, size) { thing.Drawn(tint) }, new ContactShade { Radius = 1.1f * size },
    };

    /// <summary>A summer's day that grows old: long violet shadows, then gold, then a pink evening.</summary>
    private static Mood Afternoon(int hour, float sunAside)
    {
        // The mood of hour 0, and of any hour but 1 and 2.
        var mood = new Mood
        {
            Sun = new Vector3(1.00f, .84f, .60f) * .86f, SkyLight = new Vector3(.92f, .90f, 1.16f) * .55f,
            GroundLight = new Vector3(1.08f, .92f, .86f) * .52f,
            SunAside = sunAside, SunHeight = 40, SkyTop = 0xFFC58A, SkyHorizon = 0xFFE6C2, FogFrom = 36, FogTo = 70, FogMost = .45f,
            ShadowCentre = new(0, 0, .6f),
        };
        // Later hours replace only the sun, its height and the light of the sky; it sinks from 40
        // to 33 and then 27. Fog, sky colours and SunAside stay as they are.
        if (hour == 1) (mood.Sun, mood.SunHeight, mood.SkyLight) = (new Vector3(1.10f, .78f, .46f) * .88f, 33, new Vector3(.98f, .88f, 1.14f) * .54f);
        if (hour == 2) (mood.Sun, mood.SunHeight, mood.SkyLight) = (new Vector3(1.16f, .66f, .52f) * .80f, 27, new Vector3(.92f, .82f, 1.30f) * .58f);
        return mood;
    }
}
