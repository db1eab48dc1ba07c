/*
 * Sets up the scenery of a board: light, ground, house, snowbanks, a toy, falling snow and pines.
 * Build turns the number of the board into that of a house, which picks wall, toy and hour, and
 * yields one object after the other. Light starts from the morning's mood and changes it for the
 * other hours. Friends counts houses by the same BoardsEach, so pets and house change together.
 */
namespace Quandrel.BoltTwist.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// The house, the snow around it, and the light of the day: morning, noon, evening and night follow each other every five boards, at another house
/// each time.
/// </summary>
internal static class Yard
{
    public static readonly ParticleStyle Powder = new()
    {
        Mesh = Timber.Snowflake, Size = .14f, SizeSpread = .6f, Speed = 1.6f, Spread = 80, Radius = .9f, Gravity = 7, Life = .9f, Glow = .6f,
    };

    /// <summary>So many are nailed to one house.</summary>
    public const int BoardsEach = 5;

    /// <summary>
    /// Light knows the hours 0 to 3; one more here would need a branch there, or it would look like
    /// morning.
    /// </summary>
    private const int Hours = 4, Facing = 22;

    /// <summary>What the friends play with, at each house something else.</summary>
    private static readonly (MeshRecipe Look, float Size, Rgba? Colour)[] Toys =
    [
        (Play.Ball, .55f, Palette.Red), (Winter.Snowman, .62f, null), (Nursery.RockingHorse, .9f, null), (LanternLake.Lantern, 1.1f, null),
        (Nursery.Drum, 1.1f, null), (Nursery.Teddy, 1.05f, null),
    ];

    /// <summary>
    /// The waves go .16 up and down around -.1, so p.Y runs from -.26 to .06 when the paint is laid
    /// on, and the blend from .02 to .98: bluish hollows, white crests. Another height or lift
    /// needs other factors in the paint.
    /// </summary>
    private static readonly MeshRecipe Ground = new("Kennel Ground", 2500, static () => Kit.Sheet(30, 40, 30, 40)
        .Deform(static p => p with { Y = .16f * MathF.Sin(p.X * 1.3f) * MathF.Sin((p.Z - 5) * 1.1f + 1) }).At(0, -.1f, 3)
        .Paint(static (p, _) => Rgba.Lerp(0xCFDFFF, Palette.White, p.Y * 3 + .8f)));

    private static readonly ParticleStyle Flakes = new()
    {
        Mesh = Timber.Snowflake, Size = .10f, Speed = .3f, Spread = 180, Radius = 6, Gravity = .25f, Life = 3.5f, Rate = 24, Glow = .8f,
    };

    /// <summary>
    /// Yields lazily, so each enumeration makes a new set of objects.
    /// </summary>
    public static IEnumerable<SceneObject> Build(int number)
    {
        // Board 23 belongs to house 4: morning again, the leaf wall and the drum. With 4 hours, 5
        // walls and 6 toys, the same three meet again only after 60 houses. The number must not be
        // negative, for the remainders below serve as indices.
        int house = number / BoardsEach;
        yield return new SceneObject("Air") { Light(house % Hours) };
        // The box reaches from -2 to 0, so things land on a flat floor at 0, whatever the waves of
        // the visible snow.
        yield return new SceneObject("Ground", layer: Layers.Ground)
        {
            Ground.Drawn(), new BoxCollider { Size = new(60, 2, 40), Centre = new(0, -1, 0) },
        };
        // The wall stands between the sun and the den, so it goes through Shadowless, as does the
        // frame; the roof is drawn as usual.
        yield return new SceneObject("House") { Shadowless(Kennel.Walls[house % Kennel.Walls.Length]), new SceneObject("Den") { Kennel.Den.Airy() } };
        yield return new SceneObject("Frame") { Shadowless(Kennel.Frame) };
        yield return new SceneObject("Roof") { Kennel.Roof.Drawn() };
        // The turn comes from x, here and for the things and pines below, so copies of one mesh
        // show different sides: the pines at -3.9 and 4.1 are turned by -195 and 205 degrees.
        foreach (var (x, z, size) in ((float, float, float)[])[(-2.5f, -.35f, .62f), (.4f, -.3f, .5f), (2.6f, -.4f, .66f), (-2.6f, -4.6f, 1.2f),
            (1.9f, -4.9f, 1.35f)])
            yield return new SceneObject("Bank", new Vector3(x, -.15f, z), new(0, x * 8, 0), size) { Bolts.Bank.Drawn() };
        var (toy, size2, colour) = Toys[house % Toys.Length];
        yield return new SceneObject(toy.Name, new Vector3(2.05f, 0, -3.6f), new(0, Facing, 0), size2)
        {
            toy.Drawn(colour),
        };
        foreach (var (thing, x, z, size) in ((MeshRecipe, float, float, float)[])[(Winter.Snowman, -2.05f, -7.6f, .42f), (Winter.Fir, 1.5f, -8, .36f),
            (Bolts.Bank, .5f, -7.4f, .7f), (Winter.Fir, -.6f, -9.4f, .30f), (Bolts.Bank, -2.4f, -9.8f, .8f), (Bolts.Bank, 2.2f, -9.6f, .7f)])
            yield return new SceneObject("Before", new Vector3(x, -.1f, z), new(0, x * 12, 0), size) { thing.Drawn() };
        yield return new SceneObject("Snowfall", position: new(0, 6, 3)) { new Particles { Style = Flakes, IsEmitting = true } };
        foreach (var (x, z, size, low) in ((float, float, float, float)[])[(-3.9f, 3.2f, 3.1f, -.6f), (4.1f, 3.8f, 3.5f, -.6f),
            (-3.3f, 8, 3.6f, 3.3f), (3.5f, 10, 3.6f, 2.6f)])
            yield return new SceneObject("Pine", new Vector3(x, low, z), new(0, x * 50, 0), size) { Timber.SnowyPineCrowns[0].Airy() };
    }

    /// <summary>The sun shines in through the door, or whoever looks out would be grey.</summary>
    private static MeshRenderer Shadowless(MeshRecipe look)
    {
        var drawn = look.Drawn();
        drawn.CastsShadow = false;
        return drawn;
    }

    /// <summary>A low pink sun from the left, a high white one, and dusk with the den aglow.</summary>
    private static Mood Light(int hour)
    {
        // This is hour 0 and the ground for all others: what a branch below doesn't set, such as
        // fog, horizon and shadow, stays as it is here. A change here therefore shows at other
        // hours too. Each light is a tint times a strength, so one can be changed without the
        // other.
        var mood = new Mood
        {
            Sun = new Vector3(1.08f, .86f, .74f) * .74f, SkyLight = new Vector3(.86f, .94f, 1.22f) * .56f,
            GroundLight = new Vector3(1.02f, .96f, 1.10f) * .52f,
            SunAside = 48, SunHeight = 40, SkyTop = 0x9CC6F5, SkyHorizon = 0xFFD3D6, SkyBottom = 0xFFE9E4, Horizon = .42f, FogFrom = 26, FogTo = 40,
            FogMost = .85f, Clouding = 0, ShadowCentre = new(0, 4.2f, 0), ShadowReach = 5.4f, GlowAt = new(.06f, .62f), GlowSize = .38f,
            GlowStrength = .5f,
        };
        // Noon keeps the morning's sky light, ground light and place of the glow, which is only
        // weaker, .2 instead of .5.
        if (hour == 1)
        {
            mood.Sun = new Vector3(1.04f, .98f, .86f) * .78f;
            (mood.SkyTop, mood.SkyHorizon, mood.SkyBottom) = (0x5CB6F7, 0xCFEFFF, 0xEAF8FF);
            (mood.SunAside, mood.SunHeight, mood.GlowStrength) = (-40, 52, .2f);
        }
        else if (hour == 2)
        {
            // The sun comes to about (.68, .43, .36), weaker and redder than at noon. SunAside
            // changes its sign against the morning, and GlowAt goes with it from .06 to .94 across
            // the picture.
            mood.Sun = new Vector3(1.10f, .70f, .58f) * .62f;
            mood.SkyLight = new Vector3(.80f, .82f, 1.26f) * .54f;
            (mood.SkyTop, mood.SkyHorizon, mood.SkyBottom) = (0x6D6BD8, 0xFFB0A0, 0xFFD9B8);
            (mood.SunAside, mood.SunHeight, mood.GlowAt) = (-56, 30, new(.94f, .6f));
        }

        else if (hour == 3)
        {
            // A bluish sun of about (.45, .52, .74) meets a reddish light from the ground, (.49,
            // .38, .42). This is the only branch that sets GroundLight.
            mood.Sun = new Vector3(.72f, .84f, 1.20f) * .62f;
            (mood.SkyLight, mood.GroundLight) = (new Vector3(.66f, .74f, 1.26f) * .54f, new Vector3(1.06f, .82f, .92f) * .46f);
            (mood.SkyTop, mood.SkyHorizon, mood.SkyBottom) = (0x1F2A6E, 0x6A6FD0, 0x9C8CE0);
            (mood.SunAside, mood.SunHeight, mood.GlowAt, mood.GlowStrength) = (36, 48, new(.16f, .86f), .4f);
        }

        return mood;
    }
}
