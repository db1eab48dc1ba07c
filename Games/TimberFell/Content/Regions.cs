/*
 * Holds one fixed description for each setting of the game: colours, haze, sound, trees,
 * undergrowth, small growth, drifting particles and light. All of it is data that is set up once,
 * when the class is first initialised. Only the Light lambdas run later, and each writes into the
 * mood handed to it. A region names just what sets it apart, and Meadow names nothing beyond its
 * colours, so whatever is left out stays as Region itself has it. Changing a default there
 * therefore changes the regions that are silent about it.
 */
namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The eight parts of the world that the lumberjack comes to.</summary>
public static class Regions
{
    /// <summary>
    /// The common base for particles in four regions, which copy it using "with" and so leave this
    /// one as it is. It has no Colours, and each copy must bring its own. What a copy doesn't name
    /// carries over: Hollow swaps the mesh and turns Gravity from 0.25 to -0.12, yet keeps the
    /// Radius of 2.2 and the Spin of 160. Static fields are set in the order they are written, so
    /// this must stay above the regions, or they would copy a value that isn't there yet. Winter
    /// starts afresh and takes nothing from here.
    /// </summary>
    private static readonly ParticleStyle Falling = new()
    {
        Mesh = Timber.Splinter, Size = 0.12f, SizeSpread = 0.4f, Speed = 0.9f, Spread = 60, Radius = 2.2f, Gravity = 0.25f, Rate = 2.5f, Life = 5,
        Spin = 160,
    };

    /// <summary>
    /// Woods, Growth and Undergrowth are assigned as whole new lists, but "Leaves = { [kind] = ...
    /// }" writes into the collection the Region already holds, so that must exist, and kinds not
    /// named keep what they had. A null colour in a list means that the entry gives none. Each
    /// Light lambda sets only the parts it names: Harvest the sun and its height, Moonlight all
    /// three lights. The factor behind a vector dims it without changing its hue: Harvest's sun
    /// becomes about (0.86, 0.64, 0.43), twice as much red as blue.
    /// </summary>
    public static readonly Region
        Meadow = new("Meadow", 0x7ECA3C, 0x9EDC4E, 0xF0C878),

        Autumn = new("Autumn", 0xB4C23C, 0xD3D24C, 0xEFBF78)
        {
            Haze = 0xFFE9C4, Car = Palette.Mint, Companion = Pets.Dog, Woods = [Shrubbery.AutumnTree, Nature.PlainPine, Shrubbery.AutumnTree],
            Leaves = { [TreeKind.Birch] = (Timber.AutumnBirchCrowns, [0xF4693A, 0xFF9E58, 0xC93A34]) },
            Drift = Falling with { Colours = [0xF4693A, 0xFF9E58, 0xFFC62E] },
            Undergrowth = [(Shrubbery.AutumnThicket, Palette.Yellow, 1), (Shrubbery.Fern, null, 1), (Shrubbery.Thicket, Palette.White, 1.1f),
                (Shrubbery.Fern, null, .85f)],
            Growth = [(Nature.Tuft, null, 1), (Nature.Mushroom, null, 0.5f), (Nature.Tuft, null, 1.2f), (Nature.Flower, 0xFFB04A, 1)],
        },

        Shore = new("Shore", 0x94CF42, 0xF5CB6C, 0xEFC074, IsIsland: true)
        {
            Haze = 0xC6F1FB, Ambience = SoundBook.Sea, Line = Palette.Blue, Car = Palette.Red, Companion = Pets.Cat,
            Woods = [Shrubbery.PlainPalm],
            Growth = [(Nature.Tuft, null, 1), (Nature.Flower, Palette.Orange, 1.1f), (Nature.Tuft, null, 1.3f), (Nature.Pebble, null, 0.3f),
                (Nature.Flower, Palette.Pink, 1), (Nature.Tuft, null, 1.1f), (Nature.Flower, Palette.White, 1)],
        },

        Blossom = new("Blossom", 0x80CC62, 0xA2DF74, 0xF7CB9C)
        {
            Haze = 0xFFE6F0, Car = Palette.Violet, Companion = Pets.Panda, Woods = [Shrubbery.CherryTree, Shrubbery.LeafTree, Shrubbery.CherryTree],
            Drift = Falling with { Colours = [0xFF9CC0, 0xFFDCE8, 0xFFC2D4] },
            Growth = [(Nature.Flower, Palette.Pink, 1), (Nature.Tuft, null, 1), (Nature.Flower, Palette.White, 1.1f), (Nature.Tuft, null, 1),
                (Nature.Flower, Palette.VioletLight, 1)],
        },

        Winter = new("Winter", 0xCDE1FA, 0xEFF6FF, 0xA9C6EC)
        {
            Haze = 0xC4E4FB, Ambience = SoundBook.Breeze, Line = Palette.Blue, Car = Palette.Orange, Companion = Pets.Penguin,
            Woods = [Timber.PlainSnowyPine],
            Leaves =
            {
                [TreeKind.Birch] = (Timber.FrostyBirchCrowns, [0xC4E0FA, 0xFFFFFF]), [TreeKind.Pine] = (Timber.SnowyPineCrowns, [0xFFFFFF, 0x2E9A8C]),
            },
            Drift = new() { Mesh = Timber.Snowflake, Glow = 0.7f, Size = 0.085f, SizeSpread = 0.5f, Speed = 1.7f, Spread = 35, Radius = 2.2f,
                Gravity = 0, Rate = 8, Life = 3.4f, Spin = 0 },
            Undergrowth = [(Shrubbery.SnowyThicket, Palette.Red, 1), (Shrubbery.SnowyThicket, 0x9FE8F0, .8f)],
            Growth = [(Timber.Snowdrift, null, 0.7f), (Timber.Snowdrift, null, 0.45f), (Nature.Pebble, null, 0.6f)],
        },

        Harvest = new("Harvest", 0xE9BC44, 0xF8D566, 0xDD9858)
        {
            Haze = 0xFFD3A6, Car = Palette.Red, Companion = Pets.Dog, Woods = [Shrubbery.AutumnTree, Shrubbery.LeafTree],
            Leaves = { [TreeKind.Birch] = (Timber.AutumnBirchCrowns, [0xF4693A, 0xFF9E58, 0xC93A34]) },
            Undergrowth = [(Shrubbery.AutumnThicket, Palette.Red, 1), (Garden.Wheat, null, 1.2f), (Shrubbery.Thicket, Palette.White, .9f)],
            Growth = [(Garden.Wheat, null, 0.9f), (Garden.Wheat, null, 0.75f), (Nature.Flower, Palette.Red, 1.2f), (Garden.Wheat, null, 0.85f)],
            Light = static mood => (mood.Sun, mood.SunHeight) = (new Vector3(1.1f, 0.82f, 0.55f) * 0.78f, 36),
        },

        Hollow = new("Hollow", 0x6FC6A0, 0x86D8AE, 0xC8B4F0)
        {
            Haze = 0xB9A6F2, Car = Palette.Yellow, Companion = Pets.Dragon, Woods = [Nature.PlainPine, Timber.PlainMoonwood, Nature.PlainPine],
            Drift = Falling with { Mesh = Play.PlainBall, Colours = [0xFFF6A0, 0xC8FFF0], Glow = 1, Size = 0.09f, Gravity = -0.12f, Speed = 0.35f,
                Spread = 180, Life = 4, Rate = 3 },
            Undergrowth = [(Shrubbery.MoonThicket, Palette.VioletLight, 1), (Shrubbery.Fern, null, 1), (Shrubbery.Thicket, Palette.White, .9f)],
            Growth = [(Nature.Mushroom, null, 1.1f), (Nature.Tuft, null, 1.2f), (Nature.Flower, Palette.VioletLight, 1.2f),
                (Nature.Mushroom, null, 0.7f)],
            Light = static mood => (mood.Sun, mood.SkyLight) = (new Vector3(0.95f, 0.88f, 0.95f) * 0.66f, new Vector3(0.98f, 0.92f, 1.2f) * 0.58f),
        },

        Moonlight = new("Moonlight", 0x8390D8, 0x99A8EA, 0xD3D8FA)
        {
            Haze = 0x4750B4, Ambience = SoundBook.Night, Line = Palette.YellowLight, Car = Palette.Pink, Companion = Pets.Unicorn,
            Woods = [Timber.PlainMoonwood, Timber.PlainSnowyPine],
            Leaves = { [TreeKind.Pine] = (Timber.SnowyPineCrowns, [0xFFFFFF, 0x2E9A8C]) },
            Drift = Falling with { Mesh = Play.PlainBall, Colours = [0xFFF6A0, 0xFFFFFF, 0x9FE8F0], Glow = 1, Size = 0.09f, Gravity = -0.12f,
                Speed = 0.35f, Spread = 180, Life = 4, Rate = 4 },
            Undergrowth = [(Shrubbery.MoonThicket, Palette.White, 1), (Shrubbery.SnowyThicket, 0x9FE8F0, .9f)],
            Growth = [(Nature.Flower, 0x9FE8F0, 1.2f), (Nature.Tuft, null, 1), (Nature.Flower, Palette.White, 1), (Nature.Crystal, 0x9FE8F0, 0.3f)],
            Light = static mood => (mood.Sun, mood.SkyLight, mood.GroundLight) =
                (new Vector3(0.78f, 0.86f, 1.1f) * 0.62f, new Vector3(0.8f, 0.88f, 1.25f) * 0.55f, new Vector3(0.9f, 0.9f, 1.15f) * 0.5f),
        };
}
