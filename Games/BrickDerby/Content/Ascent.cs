namespace Quandrel.BrickDerby;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The picture rises with the rocket: only what burns beside its hatch and what rushes by tell that it flies.</summary>
public static class Ascent
{
    private const float Aside = .86f, Before = -.74f, High = 2.62f, Above = 8, Tail = .2f, TailSize = 2.6f;

    /// <summary>.34 wide, open below.</summary>
    private static readonly MeshRecipe Nozzle = new("Rocket Jet", 300, static () =>
        Kit.Lathe([(.17f, 0, .02f), (.10f, .26f, .04f), (0, .34f, .02f)], 20).Paint(Palette.Red).Gloss(.5f));

    private static readonly MeshRecipe Streak = new("Passing Star", 160, static () =>
        Kit.Lathe([(0, -.4f, 0), (.013f, -.38f, .01f), (.013f, .38f, .01f), (0, .4f, 0)], 10).TintA().Glow(1));

    /// <summary>Its tip lies one below the nozzle.</summary>
    private static readonly MeshRecipe Flame = Tongue("Jet Flame", .17f, 0xFFFFE8, 0xFFD23F, 0xFF8A2B),
        Halo = Tongue("Jet Halo", .21f, 0xFFD95A, 0xFF9A3C, 0xFF5E3A);

    private static readonly ParticleStyle Sparks = new()
    {
        Mesh = Play.PlainBall, Size = .05f, SizeSpread = .4f, Speed = 4.2f, Spread = 9, Gravity = 0, Life = .5f, Radius = .08f, Rate = 9,
        Colours = [Palette.YellowLight, Palette.Orange], Glow = 1,
    };

    private static readonly ParticleStyle Stars = new()
    {
        Mesh = Streak, Size = .9f, SizeSpread = .4f, Speed = 11, SpeedSpread = .3f, Spread = 2, Gravity = 0, Life = 1.2f, LifeSpread = 0, Spin = 0,
        Rate = 3.5f, Colours = [Palette.White, Palette.YellowLight, 0xBFE4FF], Glow = 1,
    };

    /// <summary>The fire under the rocket, two jets, one on each side of the hatch, and the stars that fall behind.</summary>
    public static SceneObject Build(out SceneObject rush)
    {
        var jets = new SceneObject("Jets")
        {
            new SceneObject("Tail", new Vector3(0, Tail, 0), scale: TailSize) { Burning(Flame, 1, .95f), Burning(Halo, .4f, 1.1f) },
        };
        rush = new("Rush");
        foreach (int side in FigureParts.Sides)
        {
            jets.Add(new SceneObject("Jet", new Vector3(side * Aside, High, Before))
            {
                Nozzle.Drawn(), Burning(Flame, 1, .95f), Burning(Halo, .4f, 1.1f),
                new SceneObject("Sparks", Vector3.Zero, new(180, 0, 0)) { new Particles { Style = Sparks, IsEmitting = true } },
            });
            for (int i = 0; i < 3; i++)
                rush.Add(new SceneObject("Stars", new Vector3(side * (1.2f + i * .32f), Above + i, .4f - i * .5f), new(180, 0, 0))
                {
                    new Particles { Style = Stars, IsEmitting = true },
                });
        }

        return jets;
    }

    private static SceneObject Burning(MeshRecipe tongue, float opacity, float length)
    {
        var shown = tongue.Airy();
        shown.Opacity = opacity;
        return new(tongue.Name, Vector3.Zero) { shown, new Flickers { Length = length } };
    }

    /// <summary>A drop that hangs from y = 0, from its hot root to its tip.</summary>
    private static MeshRecipe Tongue(string name, float wide, Rgba root, Rgba middle, Rgba tip) => new(name, 700, () =>
        Kit.Lathe([(0, -1, 0), (wide * .3f, -.78f, .1f), (wide * .8f, -.45f, .15f), (wide, -.2f, .12f), (wide * .7f, 0, .03f), (0, .02f, 0)], 20)
            .Paint((p, _) => p.Y > -.4f ? Rgba.Lerp(middle, root, Math.Clamp(1 + p.Y / .4f, 0, 1)) : Rgba.Lerp(tip, middle, (p.Y + 1) / .6f))
            .Glow(1));
}
