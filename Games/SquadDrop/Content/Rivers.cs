/*
 * Builds the winter battlefield of a frozen river, and the light that belongs to it. Build yields
 * the scene objects: first the ground, ice, banks, cracks and a sledge which the places share,
 * then what only the chosen place has, and the snowfall last. Air picks the mood by the same
 * remainder of the battle number, so both calls need the same number, or night would fall on the
 * wrong scenery. Bend gives the sideways shift of the river at a depth z; banks, boards and
 * lanterns add it to their x and so follow one curve.
 */
namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The frozen river of winter, at three places in turn: in the woods, at the village's rink, and among lanterns by night.</summary>
internal static class Rivers
{
    /// <summary>
    /// Ice has one entry for each place, and Build's switch and Air's tests count on the same
    /// order: 0 woods, 1 village, 2 lanterns.
    /// </summary>
    private const int Places = 3;
    private const float Ashore = 3.35f, BoardLong = 8.7f, BoardSize = .52f;

    /// <summary>
    /// Lies at -.06, just under the inner edge of the banks at -.03, so that the two surfaces don't
    /// meet there.
    /// </summary>
    private static readonly MeshRecipe Snowfield = new("Snowfield", 2400, static () => Kit.Sheet(64, 64, 30, 30).At(0, -.06f, 8).TintA());

    private static readonly MeshRecipe Bank = new("River Bank", 3000, static () => Kit.Sheet(9, 34, 14, 68)
        .Deform(static p =>
        {
            // Runs from 0 at the water's edge to 9 inland. The edge lies at x = 3.1 plus the whole
            // bend; the bend fades out until 3 units inland, so the far side is straight. Height
            // starts at -.03 and levels off near .52, and the ripple is 0 at the edge, which keeps
            // the seam with the ice even.
            float from = p.X + 4.5f;
            return new(p.X + 7.6f + Bend(p.Z) * MathF.Max(0, 1 - from / 3),
                .55f * (1 - MathF.Exp(-from * 1.5f)) + .12f * MathF.Sin(p.Z * .9f + p.X) * MathF.Min(1, from) - .03f, p.Z);
        })
        .Smooth().Paint(static (p, n) => Rgba.Lerp(0x9CBCEE, 0xEEF4FF, Math.Clamp(n.Y * 2 - 1 + p.Y * .4f, 0, 1))));

    private static readonly MeshRecipe[] Ice =
        [FrozenRiver.River("Frozen River", 0x3FA2E4, 0x78CBF4), FrozenRiver.River("Frozen Rink", 0x1FA3B4, 0x5CD0CE),
            FrozenRiver.River("Frozen Night", 0x4C68DC, 0x8496F2)];

    private static readonly ParticleStyle Flakes = new()
    {
        Mesh = Timber.Snowflake, Size = .09f, Speed = .3f, Spread = 180, Radius = 9, Gravity = .28f, Life = 6, Rate = 22, Glow = .8f,
    };

    private static readonly int[] Sides = [-1, 1];

    private static readonly (float X, float Z, float Size)[] Firs =
    [
        (-6.6f, 9.2f, 1.5f), (-7.8f, 6.0f, 1.9f), (-6.2f, 2.6f, 1.3f), (-8.2f, -.6f, 1.7f), (-6.4f, -4.2f, 1.2f), (6.3f, 8.2f, 1.7f),
        (7.6f, 4.0f, 1.4f), (6.2f, .4f, 1.2f),
        (7.9f, -2.6f, 1.8f), (6.4f, -6.6f, 1.3f), (-3.4f, 14.6f, 1.9f), (0, 15.6f, 2.2f), (3.4f, 14.4f, 1.8f), (6.4f, 13, 2), (-6.8f, 13, 2.2f),
    ];

    /// <summary>Of the village; their doors look at the river.</summary>
    private static readonly (float X, float Z, float Turn, float Size)[] Houses =
        [(5.9f, 5.2f, 60, 1.7f), (-5.8f, 2.6f, -70, 1.7f), (6.2f, .8f, 80, 1.6f), (-6.2f, 7.4f, -50, 1.8f), (3.6f, 13.4f, 10, 2)];

    /// <param name="number">Of the battle; the first is 0.</param>
    public static IEnumerable<SceneObject> Build(int number)
    {
        // Battles 0, 1, 2 and 3 give woods, village, lanterns and woods again. A negative number
        // would leave a negative remainder and fail at Ice[place].
        int place = number % Places;
        yield return new SceneObject("Snowfield") { Snowfield.Airy(0xD8E4FA) };
        yield return new SceneObject("River") { Ice[place].Airy() };
        // One mesh serves both shores. Half a turn negates x and z, and since Bend(-z) is
        // -Bend(z), the turned edge still follows the river. A bend that isn't odd would need a
        // second mesh.
        foreach (int side in Sides) yield return new SceneObject("Bank", angles: new(0, side > 0 ? 0 : 180, 0)) { Bank.Airy() };
        // Scattered without chance, so the cracks lie alike each time: the remainders keep x from
        // -2.8 to 2.8 and z from -5.5 to 6.5. For i = 2, 7.42 % 5.6 is 1.82, so x is -.98.
        for (int i = 0; i < 16; i++)
            yield return new SceneObject("Crack", new Vector3(-2.8f + i * 3.71f % 5.6f, .018f, -5.5f + i * 2.93f % 12), new(0, i * 77, 0),
                .7f + i % 4 * .35f) { FrozenRiver.Crack.Airy() };
        yield return On(FrozenRiver.Sledge, 3.2f, -5.2f, -28, .8f);
        foreach (var thing in place switch { 0 => Woods(), 1 => Village(), _ => Lanterns() }) yield return thing;
        yield return new SceneObject("Snowfall", position: new(0, 6, 1)) { new Particles { Style = Flakes, IsEmitting = true } };
    }

    private static IEnumerable<SceneObject> Woods()
    {
        foreach (var (x, z, size) in Firs) yield return Scenery.Stand(Winter.Fir, x, z, x * 50, size, 1);
        yield return On(FrozenRiver.Sledge, -4, 2.4f, 34, .95f);
        foreach (var drift in Drifts()) yield return drift;
    }

    /// <summary>Boards along both sides, a lamp between them here and there, and houses with warm windows behind.</summary>
    private static IEnumerable<SceneObject> Village()
    {
        // The length of a board once it is scaled, 4.524, so that neighbours meet end to end.
        const float step = BoardLong * BoardSize;
        foreach (int side in Sides)
            for (int i = -1; i <= 2; i++)
            {
                float z = i * step;
                // Half the difference of the bend one unit ahead and one behind is its slope,
                // taken as an angle because it is small. At z = 0 that is about .178, or 10
                // degrees.
                yield return new SceneObject("Boards", new Vector3(side * Ashore + Bend(z), .14f, z),
                    new(0, 90 + float.RadiansToDegrees((Bend(z + 1) - Bend(z - 1)) / 2), 0), BoardSize) { Winter.RinkBoards.Drawn() };
            }

        for (int i = 0; i < Houses.Length; i++)
        {
            var (x, z, turn, size) = Houses[i];
            yield return new SceneObject("House", new Vector3(x, .35f, z), new(0, turn, 0), size)
            {
                Town.Cottage.Drawn(Palette.White, Palette.Houses[i % Palette.Houses.Length].Wall), new ContactShade { Radius = 1 },
            };
        }

        foreach (var (x, z) in ((float, float)[])[(4.6f, 1), (-4.6f, -.4f), (4.6f, -3.6f), (-4.6f, 5)]) yield return On(FrozenRiver.Lamp, x, z);
        // Only the firs at the far end; the others would stand among the houses.
        foreach (var (x, z, size) in Firs.Where(static fir => fir.Z > 9)) yield return Scenery.Stand(Winter.Fir, x, z, x * 50, size, 1);
    }

    /// <summary>Somebody has put lights all along the shore, and snowmen have come to watch.</summary>
    private static IEnumerable<SceneObject> Lanterns()
    {
        Rgba[] papers = [0xFFC98A, 0xFF9EB8, 0xFFE08A];
        for (int i = 0; i < 14; i++)
        {
            // Shores alternate, so neighbours on one shore are 2.3 apart. Three papers against two
            // shores let both shores show all the colours.
            int side = i % 2 == 0 ? -1 : 1;
            float z = -5.4f + i * 1.15f;
            yield return new SceneObject("Lantern", new Vector3(side * 3.9f + Bend(z), .22f, z), new(0, i * 40, 0), .8f)
            {
                LanternLake.Lantern.Drawn(papers[i % papers.Length]), new ContactShade { Radius = 1.5f, Colour = new(0xFF, 0xB8, 0x60, 190) },
            };
        }

        foreach (var (x, z, turn) in ((float, float, float)[])[(5.1f, 1.6f, 240), (-5.1f, 3.4f, 120), (5.2f, 5.6f, 230), (-5.2f, -2, 110)])
            yield return On(Winter.Snowman, x, z, turn, .8f);
        foreach (var (x, z, size) in Firs) yield return Scenery.Stand(Winter.Fir, x, z, x * 50, size, 1);
        foreach (var drift in Drifts()) yield return drift;
    }

    private static IEnumerable<SceneObject> Drifts()
    {
        foreach (var (x, z, size) in ((float, float, float)[])[(4.6f, 5.4f, 1), (-4.7f, 4.8f, .8f), (4.5f, -3.4f, .9f), (-4.6f, -3.6f, 1.1f)])
            yield return new SceneObject("Drift", new Vector3(x, .1f, z), new(0, x * 40, 0), size) { Winter.Drift.Drawn() };
    }

    /// <summary>Stands in the snow of the bank.</summary>
    private static SceneObject On(MeshRecipe thing, float x, float z, float turn = 0, float size = 1) =>
        new(thing.Name, new Vector3(x, .25f, z), new(0, turn, 0), size) { thing.Drawn(), new ContactShade { Radius = size, Floor = .3f } };

    /// <summary>How far the river bends aside.</summary>
    private static float Bend(float z) => .55f * MathF.Sin(z * .33f);

    /// <summary>A clear morning in the woods, late sun over the village, and a blue night with lights.</summary>
    public static Mood Air(int number)
    {
        // The woods' mood, and the base for the others: what they don't replace below, such as fog
        // and clouding, stays as it is here.
        var mood = new Mood
        {
            Sun = new Vector3(1.04f, .86f, .70f) * .78f, SkyLight = new Vector3(.70f, .88f, 1.24f) * .56f,
            GroundLight = new Vector3(.96f, .97f, 1.08f) * .52f,
            SunAside = -58, SunHeight = 34, SkyTop = 0x4FA4E8, SkyHorizon = 0xA9D4F8, FogFrom = 34, FogTo = 70, FogMost = .5f,
            ShadowCentre = new(0, 0, .6f), Clouding = .02f,
        };
        if (number % Places == 1)
        {
            (mood.Sun, mood.SunAside, mood.SunHeight) = (new Vector3(1.26f, .80f, .46f) * .80f, 56, 28);
            (mood.SkyLight, mood.SkyTop, mood.SkyHorizon) = (new Vector3(.78f, .76f, 1.20f) * .54f, 0xFF9E7A, 0xFFC9A8);
        }

        // Woods and village are done here; the night keeps the woods' SunAside.
        if (number % Places != 2) return mood;
        (mood.Sun, mood.SunHeight) = (new Vector3(.62f, .74f, 1.12f) * .62f, 44);
        (mood.SkyLight, mood.GroundLight) = (new Vector3(.60f, .62f, 1.24f) * .54f, new Vector3(.92f, .70f, .92f) * .42f);
        (mood.SkyTop, mood.SkyHorizon) = (0x3E3F94, 0x6E66C0);
        return mood;
    }
}
