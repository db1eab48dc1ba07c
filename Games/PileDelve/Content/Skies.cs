/*
 * Builds six skies, each an object with a mood, a layer of passers and a layer of clouds. Both
 * layers get a falling component for the same Reach, over which their items are spread, and the
 * clouds drift as well. Places, sizes and angles are worked out from the index, so a sky looks the
 * same each time it is built. SeaOf starts over after the last colour, so Seas and Build must keep
 * the same order and length.
 */
namespace Quandrel.PileDelve.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The backgrounds, in the order of the levels: light, air, what drifts by during a fall, and the colour of the sea below.</summary>
public static class Skies
{
    private const float Reach = 30;
    private const int Clouds = 7, Passers = 2;

    private static readonly Material Starlight = new("Starlight") { Glow = 1 };

    /// <summary>Each below its own sky.</summary>
    private static readonly Rgba[] Seas = [0x1E9BE6, 0x3E93C8, 0x14A2D6, 0x5B62D8, 0x22B4C4, 0x3440A8];

    /// <param name="levelIndex">The first is 0.</param>
    public static Rgba SeaOf(int levelIndex) => Seas[levelIndex % Seas.Length];

    public static SceneObject[] Build() =>
    [
        Sky("Morning", new() { SkyTop = 0x1E8FE8, SkyHorizon = 0x6CC4F6, SkyBottom = 0x9FDCF8, GlowStrength = 0.25f }, Palette.White, Balloon),
        Sky("Peach", new() { SkyTop = 0xFF7F74, SkyHorizon = 0xFFB98A, SkyBottom = 0xFFD9B0, GlowStrength = 0.4f }, 0xFFF1E6, Balloon),
        Sky("Orchard", new() { SkyTop = 0x1B9BD8, SkyHorizon = 0x66CDE6, SkyBottom = 0x8FE0DC, GlowStrength = 0.25f }, Palette.White, Balloon),
        Sky("Dusk", new() { SkyTop = 0x4B43C4, SkyHorizon = 0x9B6EEA, SkyBottom = 0xE48FCB, GlowStrength = 0.35f }, 0xE9CCFF, Balloon),
        Sky("Candy", new() { SkyTop = 0x2FBFC0, SkyHorizon = 0x86E2D4, SkyBottom = 0xFFC9DC, GlowStrength = 0.25f }, 0xFFE3EF, Balloon),
        Sky("Night", new() { SkyTop = 0x20226A, SkyHorizon = 0x4A52BC, SkyBottom = 0x7F78DC, GlowStrength = 0.3f }, 0x8E92E8, Stars),
    ];

    /// <summary>
    /// Writes fog, sun and glow into the mood it is given, over whatever the caller has set there;
    /// only the sky colours and GlowStrength are left to the rows above. Each row therefore needs a
    /// Mood of its own.
    /// </summary>
    private static SceneObject Sky(string name, Mood mood, Rgba clouds, Func<int, SceneObject> passer)
    {
        (mood.FogFrom, mood.FogTo, mood.FogMost) = (24, 125, 1);
        (mood.SunAside, mood.SunHeight, mood.GlowAt, mood.GlowSize, mood.Clouding) = (48, 56, new(0.5f, 0.6f), 0.35f, 0);
        var near = new SceneObject("Passers") { DelveScene.Falling(Reach) };
        var far = new SceneObject("Clouds") { DelveScene.Falling(Reach), new Drifting() };
        for (int i = 0; i < Clouds; i++)
        {
            // Clouds alternate between left and right, from 3.4 to just under 6.8 before the
            // factor 1.3. Cloud 3 gets 5.1 % 3.4 = 1.7, so 5.1 to the right, and ends at 6.63.
            float side = (i % 2 * 2 - 1) * (3.4f + i * 1.7f % 3.4f);
            far.Add(new SceneObject("Cloud", position: new(side * 1.3f, i * Reach / Clouds, 9 + i * 5 % 9), angles: new(0, i * 77, 0),
                scale: .8f + i * 0.37f % 0.6f)
            {
                new MeshRenderer { Mesh = Nature.Cloud, Pass = DrawPass.Airy, Colour = clouds },
            });
        }

        for (int i = 0; i < Passers; i++)
        {
            var item = passer(i);
            // Set after the passer is made, so a place given by the passer itself would be lost.
            // The first goes right at height 3, the second left at 18. At 19 they lie deeper than
            // the clouds, which stand between 9 and 16.
            item.Transform.LocalPosition = new((i % 2 * 2 - 1) * -3.9f, 3 + i * Reach / Passers, 19);
            near.Add(item);
        }

        return new(name) { mood, near, far };
    }

    private static SceneObject Balloon(int number)
    {
        // Wraps around, so there may be more balloons than colours.
        Rgba colour = Palette.Jumpers[number % Palette.Jumpers.Length];
        return new("Balloon", scale: 1.1f) { DelveMeshes.Balloon.Drawn(colour) };
    }

    /// <summary>A large one and the small ones around it.</summary>
    private static SceneObject Stars(int number)
    {
        var stars = new SceneObject("Stars") { Star(default, 2.2f, number * 40) };
        for (int i = 0; i < 6; i++)
        {
            // Six steps of 1.1 radians stay short of a full turn, so no small star comes round to
            // the first. The ring is taller than wide, and odd stars stand half as far out again:
            // star 1 has a depth of 1.5 and a size of .75.
            var (sin, cos) = MathF.SinCos(number + i * 1.1f);
            stars.Add(Star(new Vector3(sin * 1.6f, cos * 3.4f, i % 3) * (1 + i % 2 * 0.5f), 0.5f + i % 3 * 0.25f, i * 50));
        }

        return stars;
    }

    private static SceneObject Star(Vector3 place, float size, float lean) => new("Star", place, angles: new(0, 0, lean), scale: size)
    {
        new MeshRenderer { Mesh = Treasure.StarShape, Pass = DrawPass.Airy, SharedMaterial = Starlight },
    };
}
