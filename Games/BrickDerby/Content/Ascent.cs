namespace Quandrel.BrickDerby;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What burns below a rocket that takes off, and beside its hatch.</summary>
public static class Ascent
{
    private const float Aside = .86f, Before = -.74f, High = 2.62f, Tail = .2f, TailSize = 2.6f;

    /// <summary>.34 wide, open below.</summary>
    private static readonly MeshRecipe Nozzle = new("Rocket Jet", 300, static () =>
        Kit.Lathe([(.17f, 0, .02f), (.10f, .26f, .04f), (0, .34f, .02f)], 20).Paint(Palette.Red).Gloss(.5f));

    /// <summary>Its tip lies one below the nozzle.</summary>
    private static readonly MeshRecipe Flame = Tongue("Jet Flame", .17f, 0xFFFFE8, 0xFFD23F, 0xFF8A2B),
        Halo = Tongue("Jet Halo", .21f, 0xFFD95A, 0xFF9A3C, 0xFF5E3A);

    private static readonly ParticleStyle Sparks = new()
    {
        Mesh = Play.PlainBall, Size = .05f, SizeSpread = .4f, Speed = 4.2f, Spread = 9, Gravity = 0, Life = .5f, Radius = .08f, Rate = 9,
        Colours = [Palette.YellowLight, Palette.Orange], Glow = 1,
    };

    /// <summary>The fire under the rocket and two jets, one on each side of the hatch.</summary>
    public static SceneObject Build()
    {
        var jets = new SceneObject("Jets")
        {
            new SceneObject("Tail", new Vector3(0, Tail, 0), scale: TailSize) { Burning(Flame, 1, .95f), Burning(Halo, .4f, 1.1f) },
        };
        foreach (int side in FigureParts.Sides)
            jets.Add(new SceneObject("Jet", new Vector3(side * Aside, High, Before))
            {
                Nozzle.Drawn(), Burning(Flame, 1, .95f), Burning(Halo, .4f, 1.1f),
                new SceneObject("Sparks", Vector3.Zero, new(180, 0, 0)) { new Particles { Style = Sparks, IsEmitting = true } },
            });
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
