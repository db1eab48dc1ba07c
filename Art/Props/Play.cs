namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Plain forms and marks that every game needs. Tint A colours them all.</summary>
public static class Play
{
    /// <summary>1 x 1 x 1 with soft edges; 44 triangles, for hundreds.</summary>
    public static readonly MeshRecipe Cube = new("Cube", 50, () => Kit.Box(1, 1, 1, .085f, 1).TintA().Gloss(.3f));

    /// <summary>The same for one that is looked at closely.</summary>
    public static readonly MeshRecipe RoundCube = new("Round Cube", 650, () => Kit.Box(1, 1, 1, .085f, 3).TintA().Gloss(.3f));

    public static readonly MeshRecipe Ball = new("Ball", 850, () => Kit.Ball(.5f, 4).At(0, .5f, 0).TintA().Gloss(.95f));
    public static readonly MeshRecipe PlainBall = new("Plain Ball", 500, () => Kit.Ball(.5f, 3).At(0, .5f, 0).TintA().Gloss(.6f));
    public static readonly MeshRecipe Cylinder = new("Cylinder", 450, () => Kit.Cylinder(.5f, 1, .06f, 24).TintA().Gloss(.3f));
    public static readonly MeshRecipe Capsule = new("Capsule", 300, () => Kit.Capsule(.25f, 1, 16).TintA().Gloss(.3f));
    public static readonly MeshRecipe Ring = new("Ring", 750, () => Kit.Torus(.4f, .1f, 28).TintA().Gloss(.5f));

    /// <summary>A flat square of side 1 facing up, with inner corners that let it bend with the world.</summary>
    public static readonly MeshRecipe Tile = new("Tile", 40, () => Kit.Sheet(.5f, 4).TintA());

    /// <summary>A single spike, 0.35 tall.</summary>
    public static readonly MeshRecipe SpikeCone = new("Spike", 200, () => Spike().Gloss(.45f));

    /// <summary>Points along +z, lying on the floor: 1 long.</summary>
    public static readonly MeshRecipe Arrow = new("Arrow", 30, () =>
        Kit.Plate([new(-.13f, -.5f), new(.13f, -.5f), new(.13f, 0), new(.36f, 0), new(0, .5f), new(-.36f, 0), new(-.13f, 0)], .12f).TurnX(90)
            .At(0, .06f, 0).TintA().Glow(.3f))
    { Tint = Palette.Yellow };

    /// <summary>A place to stand or deliver: a white rounded square line, 2 wide.</summary>
    public static readonly MeshRecipe Zone = new("Zone", 550,
        () => Kit.Lathe([(.96f, 0, 0), (.95f, .035f, .01f), (.86f, .035f, .01f), (.85f, 0, 0)], 48, SoftSquare, 1).TintA().Glow(.4f));

    /// <summary>What fills a zone.</summary>
    public static readonly MeshRecipe ZoneFill = new("Zone Fill", 60,
        () => Kit.Lathe([(.86f, .028f, 0), (0, .028f, 0)], 48, SoftSquare, 1).TintA().Glow(.3f))
    { Tint = Palette.Mint };

    /// <summary>A lighter patch for a lawn, 2 wide: grass needs more than one green.</summary>
    public static readonly MeshRecipe Patch = new("Patch", 100,
        () => Kit.Lathe([(1, 0, 0), (.97f, .014f, 0), (0, .016f, 0)], 28, t => 1 + .09f * MathF.Sin(3 * t + 1) + .055f * MathF.Sin(5 * t), 1)
            .TintA())
    { Tint = Palette.GrassLight };

    /// <summary>A splash of paint where something landed, 1 wide.</summary>
    public static readonly MeshRecipe Splat = new("Splat", 150, () =>
        Kit.Lathe([(.5f, 0, 0), (.44f, .014f, 0), (0, .018f, 0)], 36, t => .68f + .18f * MathF.Sin(5 * t) + .12f * MathF.Sin(3 * t + 1), 1).TintA()
            .Gloss(.6f))
    { Tint = Palette.VioletDeep };

    public static readonly MeshRecipe Flag = new("Flag", 650, () => new Shape(
        Kit.Cylinder(.04f, 1.6f, .015f, 10).Paint(Palette.White), Kit.Ball(.065f, 2).At(0, 1.63f, 0).Paint(Palette.Yellow).Gloss(.7f),
        Kit.Box(.66f, .42f, .04f, .015f, 1, .12f).At(.35f, 1.14f, 0).Deform(p => p with { Z = p.Z + .07f * MathF.Sin(p.X * 9) })
            .TintA()))
    { Tint = Palette.Red };

    private static Shape Spike() =>
        Kit.Lathe([(.20f, 0, .03f), (.12f, .16f, .2f), (.03f, .34f, .035f), (0, .35f, 0)], 16, null, 2).Paint(Palette.Harm, Palette.PinkLight);

    private static float SoftSquare(float t) => MathF.Pow(MathF.Pow(MathF.Abs(MathF.Cos(t)), 5) + MathF.Pow(MathF.Abs(MathF.Sin(t)), 5), -.2f);
}
