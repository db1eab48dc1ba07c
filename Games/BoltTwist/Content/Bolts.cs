namespace Quandrel.BoltTwist.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What a door is shut with: planks, the screws that hold them, and free holes. Fronts look along -z, the wall is at 0.</summary>
public static class Bolts
{
    public const float PlankHeight = .64f, PlankThick = .20f;

    /// <summary>From the middle of a plank's last hole to its end.</summary>
    public const float Rest = .36f;

    /// <summary>Left and right.</summary>
    public static readonly int[] Sides = [-1, 1];

    /// <summary>Between the holes of the smallest plank.</summary>
    public const float Shortest = 2;

    private const float Step = .2f;

    /// <summary>By the distance between their last holes; tint A is the paint.</summary>
    private static readonly MeshRecipe[] Planks = [.. Enumerable.Range(0, 22).Select(static i => Plank(Shortest + i * Step))];

    /// <summary>Its thread goes into the wall; the underside of its head lies at 0.</summary>
    public static readonly MeshRecipe Screw = new("Bolt Screw", 1400, static () =>
    {
        var head = Kit.Lathe([(0, 0, 0), (.29f, 0, .03f), (.31f, .07f, .04f), (.22f, .17f, .07f), (0, .18f, 0)], 22, null, 2)
            .Paint(Palette.YellowDark, Palette.Yellow)
            .Gloss(.75f);
        head.Add(
            Kit.Box(.34f, .03f, .085f, .012f, 1).At(0, .165f, 0).Paint(0xB8600C), Kit.Box(.085f, .03f, .34f, .012f, 1).At(0, .165f, 0)
                .Paint(0xB8600C),
            Kit.Cylinder(.115f, .72f, .02f, 12).At(0, -.70f, 0).Paint(Palette.Stone).Gloss(.8f),
            Kit.Cone(.02f, .115f, .16f, .01f, 12).At(0, -.85f, 0).Paint(Palette.Stone).Gloss(.8f));
        for (int i = 0; i < 5; i++)
            head.Add(Kit.Torus(.125f, .028f, 12, 1).TurnZ(9).At(0, -.20f - i * .12f, 0).Paint(Palette.StoneLight).Gloss(.8f));
        return head.TurnX(-90);
    });

    /// <summary>A place that a screw may go to.</summary>
    public static readonly MeshRecipe Hole = new("Bolt Hole", 250, static () => new Shape(
        Kit.Torus(.225f, .05f, 26, 1).At(0, -.03f, 0).Paint(Palette.White).Gloss(.4f),
        Kit.Lathe([(.21f, .012f, 0), (0, .012f, 0)], 22, null, 1).Paint(Palette.Ink)).TurnX(-90));

    /// <summary>Says where the lifted screw may go.</summary>
    public static readonly MeshRecipe Halo = new("Bolt Halo", 350, static () =>
        Kit.Lathe([(.42f, 0, 0), (.41f, .03f, .01f), (.35f, .03f, .01f), (.34f, 0, 0)], 32, null, 1).TurnX(-90).TintA().Glow(1))
    { Tint = Palette.YellowLight };

    /// <summary>Snow that bursts up where a plank has fallen into it: 2 wide.</summary>
    public static readonly MeshRecipe Splash = new("Snow Splash", 2800, static () =>
    {
        var splash = Kit.Blob(Kit.Melt(.16f, (new(0, .1f, 0), .42f), (new(.50f, .02f, 0), .34f), (new(-.52f, 0, .05f), .36f),
            (new(.26f, .40f, 0), .24f), (new(-.30f, .44f, 0), .27f), (new(.86f, -.02f, 0), .22f), (new(-.90f, .02f, 0), .20f)), 1.6f, 3, .2f);
        for (int i = 0; i < 11; i++)
        {
            var (sin, cos) = MathF.SinCos((i - 5) * .27f);
            float reach = .92f + i * 7 % 5 * .14f;
            splash.Add(Kit.Ball(.10f - i * 3 % 4 * .016f, 2).At(sin * reach * 1.2f, cos * reach, i % 3 * .1f - .1f));
        }

        return splash.Paint(0xD5E4FF, Palette.White).Glow(.2f).Ground();
    });

    /// <summary>A long low heap: 3 wide.</summary>
    public static readonly MeshRecipe Bank = new("Snow Bank", 700, static () =>
        Kit.Blob(Kit.Melt(.5f, (new(0, 0, 0), .8f), (new(.95f, -.1f, .1f), .55f), (new(-.9f, -.08f, 0), .62f), (new(.3f, .1f, .2f), .7f)), 2.4f, 3)
            .Scale(1, .48f, .7f).Paint(static (_, normal) => Rgba.Lerp(0xC4D8FA, Palette.White, normal.Y * .6f + .5f)).Ground());

    /// <summary>A hole in a plank, on its front; tint A is the paint.</summary>
    public static readonly MeshRecipe PlankHole = new("Plank Hole", 250, static () => new Shape(
        Kit.Torus(.19f, .032f, 22, 1).At(0, -.02f, 0).TintA().Paint(0xD8C4E4),
        Kit.Lathe([(.185f, .006f, 0), (0, .006f, 0)], 20, null, 1).Paint(Palette.Ink)).TurnX(-90))
    { Tint = Palette.RedLight };

    /// <summary>The plank whose last holes are nearly so far apart. Its origin is the middle of its back.</summary>
    public static MeshRecipe PlankFor(float apart) => Planks[Math.Clamp((int)MathF.Round((apart - Shortest) / Step), 0, Planks.Length - 1)];

    private static MeshRecipe Plank(float apart) => new($"Plank {apart:0.0}", 800, () =>
    {
        var plank = new Shape(Kit.Box(apart + Rest * 2, PlankHeight, PlankThick, .07f, 2).At(0, -PlankHeight / 2, -PlankThick / 2).TintA()
            .Gloss(.3f));
        for (int i = 0; i < 2; i++)      // grain
            plank.Add(Kit.Box(apart * (.34f - i * .1f), .022f, .02f, .008f, 1).At((i * 2 - 1) * apart * .12f, .08f - i * .20f, -PlankThick)
                .TintA().Paint(0xDFCFE6));
        return plank;
    })
    { Tint = Palette.RedLight };
}
