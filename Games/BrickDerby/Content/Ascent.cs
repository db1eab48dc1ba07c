namespace Quandrel.BrickDerby;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The picture rises with the rocket: only what burns beside its hatch and what rushes by tell that it flies.</summary>
public static class Ascent
{
    private const float Aside = .86f, Before = -.74f, High = 2.62f, Above = 8;

    /// <summary>.34 wide, open below.</summary>
    private static readonly MeshRecipe Nozzle = new("Rocket Jet", 300, static () =>
        Kit.Lathe([(.17f, 0, .02f), (.10f, .26f, .04f), (0, .34f, .02f)], 20).Paint(Palette.Red).Gloss(.5f));

    private static readonly MeshRecipe Streak = new("Passing Star", 100, static () =>
        Kit.Lathe([(0, -.5f, 0), (.045f, -.36f, 0), (0, .5f, 0)], 8).TintA().Glow(1));

    private static readonly ParticleStyle Flame = new()
    {
        Mesh = Diner.Puff, Size = .26f, SizeSpread = .3f, Speed = 3.4f, SpeedSpread = .2f, Spread = 7, Gravity = 0, Life = .42f, Radius = .05f,
        Growth = 1.5f, Rate = 44, Colours = [Palette.YellowLight, Palette.Yellow, Palette.Orange], Glow = .9f,
    };

    private static readonly ParticleStyle Stars = new()
    {
        Mesh = Streak, Size = .8f, SizeSpread = .5f, Speed = 11, SpeedSpread = .3f, Spread = 2, Gravity = 0, Life = 1.2f, LifeSpread = 0, Spin = 0,
        Rate = 3.5f, Colours = [Palette.White, Palette.YellowLight, 0xBFE4FF], Glow = 1,
    };

    /// <summary>Two jets, one on each side of the hatch, and the stars that fall behind.</summary>
    public static SceneObject Build(out SceneObject rush)
    {
        var jets = new SceneObject("Jets");
        rush = new("Rush");
        foreach (int side in FigureParts.Sides)
        {
            jets.Add(new SceneObject("Jet", new Vector3(side * Aside, High, Before))
            {
                Nozzle.Drawn(), new SceneObject("Flame", Vector3.Zero, new(180, 0, 0)) { new Particles { Style = Flame, IsEmitting = true } },
            });
            for (int i = 0; i < 3; i++)
                rush.Add(new SceneObject("Stars", new Vector3(side * (1.2f + i * .32f), Above + i, .4f - i * .5f), new(180, 0, 0))
                {
                    new Particles { Style = Stars, IsEmitting = true },
                });
        }

        return jets;
    }
}
