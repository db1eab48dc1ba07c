namespace Quandrel.PileDelve.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The backgrounds, in the order of the levels: light, air, and what drifts by during a fall.</summary>
public static class Skies
{
    private const float Reach = 30;

    private static readonly Material Starlight = new("Starlight") { Glow = 1 };

    public static SceneObject[] Build() =>
    [
        Sky("Morning", new()
        {
            SkyTop = 0x4DB5F5, SkyHorizon = 0x9BDDFB, SkyBottom = 0xE6F8FF, GlowStrength = 0.35f,
        }, Palette.White, Balloon),
        Sky("Peach", new() { SkyTop = 0xFF9C86, SkyHorizon = 0xFFD0A8, SkyBottom = 0xFFF3DE, GlowStrength = 0.5f }, 0xFFF1E6, Balloon),
        Sky("Orchard", new() { SkyTop = 0x46C3DE, SkyHorizon = 0xBDF0DC, SkyBottom = 0xEFFAD2, GlowStrength = 0.3f }, Palette.White, Islet),
        Sky("Dusk", new() { SkyTop = 0x5B55CF, SkyHorizon = 0xB68CF2, SkyBottom = 0xFFC6DC, GlowStrength = 0.4f }, 0xE9CCFF, Balloon),
        Sky("Candy", new() { SkyTop = 0x7AD9D0, SkyHorizon = 0xC9F5E4, SkyBottom = 0xFFF0F4, GlowStrength = 0.3f }, 0xFFE3EF, Islet),
        Sky("Night", new() { SkyTop = 0x2A2C78, SkyHorizon = 0x5A63C9, SkyBottom = 0xA79BF0, GlowStrength = 0.3f }, 0x8E92E8, Stars),
    ];

    private static SceneObject Sky(string name, Mood mood, Rgba clouds, Func<int, SceneObject> passer)
    {
        (mood.FogFrom, mood.FogTo, mood.FogMost) = (21, 42, 0.95f);
        (mood.SunAside, mood.SunHeight, mood.GlowAt, mood.GlowSize, mood.Clouding) = (48, 56, new(0.5f, 0.6f), 0.35f, 0);
        var near = new SceneObject("Passers") { DelveScene.Falling(Reach) };
        var far = new SceneObject("Clouds") { DelveScene.Falling(Reach), new Drifting() };
        for (int i = 0; i < 12; i++)
        {
            float side = (i % 2 * 2 - 1) * (2.2f + i * 1.7f % 3.4f);
            far.Add(new SceneObject("Cloud", position: new(side * 1.3f, i * Reach / 12, 8 + i * 5 % 9), angles: new(0, i * 77, 0),
                scale: 1 + i * 0.37f % 0.9f)
            {
                new MeshRenderer { Mesh = Nature.Cloud, Pass = DrawPass.Airy, Colour = clouds },
            });
        }

        for (int i = 0; i < 4; i++)
        {
            var item = passer(i);
            item.Transform.LocalPosition = new((i % 2 * 2 - 1) * -(3.3f + i * 0.5f), 3 + i * Reach / 4, 5 + i * 3 % 5);
            near.Add(item);
        }

        return new(name) { mood, near, far };
    }

    private static SceneObject Balloon(int number)
    {
        Rgba colour = Palette.Jumpers[number % Palette.Jumpers.Length];
        return new("Balloon", scale: 1.1f) { DelveMeshes.Balloon.Drawn(colour) };
    }

    private static SceneObject Islet(int number) => new("Islet", scale: 0.8f)
    {
        DelveMeshes.Islet.Drawn(), new SceneObject("Tree", scale: 0.9f) { (number % 2 == 0 ? Nature.RoundTree : Nature.Pine).Drawn() },
    };

    /// <summary>A large one and the small ones around it.</summary>
    private static SceneObject Stars(int number)
    {
        var stars = new SceneObject("Stars") { Star(default, 2.2f, number * 40) };
        for (int i = 0; i < 6; i++)
        {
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
