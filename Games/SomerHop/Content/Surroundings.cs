/*
 * Holds the looks a lake can have: light, floor, backdrop, things along the way and the land at
 * the end. Each look is one shared static instance. Whatever belongs to a scene is given as a
 * function, so that whoever asks gets a mood, water and objects from the private builders below,
 * while the instance itself stays unchanged. Backdrops are mostly laid out from Landmark, sideways
 * along ToTheRight; things along the way are picked by number, without chance, so a level looks
 * the same each time.
 */
namespace Quandrel.SomerHop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>What the furniture lies in, and what is seen behind it.</summary>
public sealed class Surroundings
{
    private const float FarHeight = -.6f;

    /// <summary>
    /// Landmark lies about 57 units from the origin. ToTheRight has length 1 and is nearly square
    /// to the line between the two, so a factor on it is a shift in units that hardly changes the
    /// distance.
    /// </summary>
    private static readonly Vector3 Landmark = new(47.6f, FarHeight, 31.4f), ToTheRight = new(.53f, 0, -.848f);

    /// <summary>
    /// Offsets from Landmark, each farther right, higher and bigger than the one before: taken as
    /// they are they make a plume over the volcano, and Islands spreads them out into a sky.
    /// </summary>
    private static readonly (float Right, float Up, float Size)[] Clouds = [(.2f, 9.9f, .9f), (1.7f, 11, 1.25f), (3.8f, 12, 1.6f)];

    /// <summary>
    /// The default Growth takes number % 4 from here unless 3 divides the number: 4 gives white, 5
    /// pink, 7 violet. The number must not be negative, or the index would be, too.
    /// </summary>
    private static readonly Rgba[] Petals = [Palette.White, Palette.Pink, Palette.Yellow, Palette.Violet];

    /// <summary>
    /// Private, so that the looks below are the only ones.
    /// </summary>
    private Surroundings() { }

    /// <summary>Who floats on the near side of the way and looks on.</summary>
    public MeshRecipe[] Bathers { get; } = [BathToys.Duck, BathToys.Octopus, BathToys.Whale, BathToys.Frog];

    /// <summary>What is stood on goes down.</summary>
    public bool IsHot { get; private init; }

    /// <summary>Of drops, bubbles and splashes.</summary>
    public required Rgba[] Drops { get; init; }

    public required Func<Mood> Light { get; init; }
    public required Func<Water> Floor { get; init; }
    public required Func<IEnumerable<SceneObject>> Far { get; init; }

    /// <summary>What stands about along the way.</summary>
    public required Func<int, (MeshRenderer Look, float Size)> Near { get; init; }

    /// <summary>Top and side of the land at the end.</summary>
    public required (Rgba Top, Rgba Side) Land { get; init; }

    /// <summary>What grows on it.</summary>
    public Func<int, (MeshRenderer Look, float Size)> Growth { get; private init; } = static number =>
        (number % 3 == 0 ? Nature.Tuft.Drawn() : Nature.Flower.Drawn(Petals[number % Petals.Length]), 1.5f);

    /// <summary>
    /// The only look with a Growth of its own; the others keep tufts and flowers. Functions are
    /// handed over rather than called, so no backdrop is built when the class is first used.
    /// </summary>
    public static readonly Surroundings Lava = new()
    {
        IsHot = true, Drops = [0xFFC24A, 0xFF8A2A, 0xFFF3B0], Light = Heat, Floor = static () => Molten(), Far = static () => Volcano(0xD9A8D8),
        Near = Basalt, Land = (0xB0446E, 0x51357F), Growth = Crystals,
    };

    /// <summary>Lava as well, under the stars.</summary>
    public static readonly Surroundings Night = new()
    {
        IsHot = true, Drops = [0xFF8AD0, 0xD94BFF, 0xFFE0F6], Light = Dark, Floor = static () => Glowing(),
        Far = static () => [.. Volcano(0x7A5CC0), .. Stars()], Near = Basalt, Land = (0x7B5CE0, 0x3A2A80),
    };

    /// <summary>Water, where there is time.</summary>
    public static readonly Surroundings Lagoon = new()
    {
        Drops = [Palette.White, 0xC8F4FB, 0x9BEAF6], Light = Noon, Floor = static () => new Water(), Far = Islands, Near = Reef,
        Land = (Palette.Grass, Palette.Sand),
    };

    /// <summary>The same water an hour before night.</summary>
    public static readonly Surroundings Sunset = new()
    {
        Drops = [Palette.White, 0xFFD9E6, 0xD9B8F6], Light = Evening, Floor = static () => Rosy(), Far = Islands, Near = Reef,
        Land = (0x8CC86A, 0xE9B98A),
    };

    /// <summary>
    /// The red of the ground light, 1.45 * .62 = .90, is stronger than that of the sun, 1.05 * .66
    /// = .69: the glow comes from below.
    /// </summary>
    private static Mood Heat() => new()
    {
        Sun = new Vector3(1.05f, .84f, .78f) * .66f, SkyLight = new Vector3(.92f, .80f, 1.16f) * .56f,
        GroundLight = new Vector3(1.45f, .74f, .48f) * .62f,
        SunAside = 50, SunHeight = 48, ShadowReach = 5.5f, Clouding = 0,
        SkyTop = 0x5B3C9C, SkyHorizon = 0xFFB48C, SkyBottom = 0xFF8A4C, Horizon = .70f, FogFrom = 34, FogTo = 120, FogMost = .7f,
    };

    private static Mood Dark() => new()
    {
        Sun = new Vector3(.80f, .84f, 1.16f) * .66f, SkyLight = new Vector3(.72f, .76f, 1.30f) * .56f,
        GroundLight = new Vector3(1.30f, .60f, 1.10f) * .62f,
        SunAside = 50, SunHeight = 48, ShadowReach = 5.5f, Clouding = 0,
        SkyTop = 0x17123F, SkyHorizon = 0x7A3FB0, SkyBottom = 0x8A3FB0, Horizon = .70f, FogFrom = 34, FogTo = 120, FogMost = .7f,
    };

    /// <summary>
    /// Sets no colours for sun, sky light and ground light, so those of Mood itself hold, unlike in
    /// the other three.
    /// </summary>
    private static Mood Noon() => new()
    {
        SunAside = 50, SunHeight = 48, ShadowReach = 5.5f, Clouding = 0,
        SkyTop = 0x3FAEF6, SkyHorizon = 0xD8F4FC, SkyBottom = 0x9FE6F6, Horizon = .70f, FogFrom = 34, FogTo = 130, FogMost = .7f,
    };

    /// <summary>
    /// The sun stands at 30 here instead of 48, and its red outweighs its blue about two to one.
    /// </summary>
    private static Mood Evening() => new()
    {
        Sun = new Vector3(1.20f, .80f, .62f) * .74f, SkyLight = new Vector3(.96f, .82f, 1.14f) * .56f,
        GroundLight = new Vector3(1.04f, .80f, 1.02f) * .52f,
        SunAside = 56, SunHeight = 30, ShadowReach = 5.5f, Clouding = 0,
        SkyTop = 0x7A6BE0, SkyHorizon = 0xFFC7A0, SkyBottom = 0xFFB3B8, Horizon = .70f, FogFrom = 34, FogTo = 120, FogMost = .7f,
    };

    private static Water Rosy() => new() { Shallow = 0xFFD0C0, Middle = 0xE58FC4, Deep = 0x8E6BD8, Foam = 0xFFF1EC };

    /// <summary>
    /// The foam has the colour of the lightest of Lava's Drops; change both together, or splashes
    /// no longer match the floor.
    /// </summary>
    private static Water Molten() => new() { Shallow = 0xFFD24A, Middle = 0xFF8A2A, Deep = 0xF0562E, Foam = 0xFFF3B0 };

    /// <summary>
    /// Tied in the same way to the lightest of the Drops of Night.
    /// </summary>
    private static Water Glowing() => new() { Shallow = 0xFF9AD8, Middle = 0xE04BC8, Deep = 0x8A2FC0, Foam = 0xFFE0F6 };

    /// <summary>
    /// An iterator: the objects are made while the caller walks through them, and made anew on a
    /// second walk, so one walk per scene is enough.
    /// </summary>
    private static IEnumerable<SceneObject> Volcano(Rgba smoke)
    {
        yield return new SceneObject("Volcano", Landmark, new(0, HopScene.Heading, 0), 1.5f) { Embers.Volcano.Drawn() };
        foreach (var (right, up, size) in Clouds)
            yield return new SceneObject("Smoke", Landmark + ToTheRight * right + new Vector3(0, up, 0), new(0, HopScene.Heading, 0), size)
            {
                Nature.Cloud.Airy(smoke),
            };
    }

    private static IEnumerable<SceneObject> Stars()
    {
        yield return new SceneObject("Moon", Landmark + ToTheRight * -7.5f + new Vector3(0, 14, 0), scale: 3.2f) { Night(Palette.YellowLight) };
        // The remainders scatter the stars without a Random: from 13 left to 15 right of Landmark,
        // and 8.5 to 21.5 above it. Star 6, for instance, has 32.22 % 28 = 4.22 and so stands 8.78
        // to the left, 13.08 up.
        for (int i = 0; i < 34; i++)
            yield return new SceneObject("Star", Landmark + ToTheRight * (-13 + i * 5.37f % 28) + new Vector3(0, 8.5f + i * 2.93f % 13, 0),
                scale: .1f + i % 3 * .05f)
            {
                Night(i % 4 == 0 ? Palette.YellowLight : Palette.White),
            };

        // Inside Stars this name hides the field Night.
        static MeshRenderer Night(Rgba colour)
        {
            var light = Diner.Puff.Airy(colour);
            light.Material.Glow = 1;
            return light;
        }
    }

    private static IEnumerable<SceneObject> Islands()
    {
        yield return new SceneObject("Island", Landmark, new(0, 40, 0), 9) { FarLand.Islet.Drawn(Palette.Grass) };
        yield return new SceneObject("Lighthouse", Landmark + new Vector3(0, 1.9f, 0), scale: 2.1f)
        {
            Harbour.Lighthouse.Drawn(),
        };
        yield return new SceneObject("Islet", Landmark + ToTheRight * 15 + new Vector3(6, 0, 6), scale: 5) { FarLand.Islet.Drawn(0x93D666) };
        // Placed in the world and not from Landmark, with its height at 0 instead of FarHeight:
        // moving Landmark leaves it behind.
        yield return new SceneObject("Boat", new Vector3(26, 0, 26), new(0, -60, 0), 1.5f) { Harbour.Boat.Drawn() };
        // The factor 4 and the shift of 9 turn .2, 1.7 and 3.8 into -8.2, -2.2 and 6.2, so the
        // clouds lie on both sides of Landmark.
        foreach (var (right, up, size) in Clouds)
            yield return new SceneObject(
                "Cloud", Landmark + ToTheRight * (right * 4 - 9) + new Vector3(0, up, 0), new(0, HopScene.Heading, 0), size * 1.3f)
            {
                Nature.Cloud.Airy(),
            };
    }

    private static (MeshRenderer Look, float Size) Basalt(int number) => (Embers.Columns.Drawn(), .8f + number % 3 * .25f);

    /// <summary>
    /// Colour goes by twos and size by threes (.26, .33, .40), so the same crystal comes back only
    /// after six.
    /// </summary>
    private static (MeshRenderer Look, float Size) Crystals(int number) =>
        (Nature.Crystal.Drawn(number % 2 == 0 ? (Rgba)0xFFC24A : 0xFF8AD0), .26f + number % 3 * .07f);

    private static (MeshRenderer Look, float Size) Reef(int number) =>
        (number % 3) switch
        {
            0 => (HopMeshes.PalmIslet.Drawn(Nature.Palm.Tint, Nature.Palm.TintB), 1.3f), 1 => (Harbour.Boat.Drawn(), 1.1f),
            _ => (Nature.Rock.Drawn(), 1.5f),
        };
}
