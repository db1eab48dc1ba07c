namespace SandBox.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The blocks of a land of white dunes: 1 x 1 x 1, standing on y = 0. They lie in hundreds, so each is plain.</summary>
public static class SandBlocks
{
    /// <summary>How much lower than land water ends, so that every bank has an edge.</summary>
    public const float WaterTop = .86f;

    /// <summary>Where <see cref="Grass"/> begins on its block.</summary>
    public const float GrassRoot = .60f;

    private const float Edge = .055f;

    private static readonly Rgba SandTop = 0xFFF6E6, SandShade = 0xE6C6D2, Loam = 0xA66A4E, LoamDark = 0x7C4A44;

    public static readonly MeshRecipe
        Sand = new("Sand Block", 50, static () => Kit.Box(1, 1, 1, Edge, 1).Paint(SandShade, SandTop, .5f).TintA()),
        Soil = new("Soil Block", 150, static () => new Shape(Kit.Box(1, 1, 1, Edge, 1).Paint(LoamDark, Loam),
            Kit.Box(.2f, .04f, .14f, .015f, 1).At(.2f, .968f, .18f).Paint(0xC58A68),
            Kit.Box(.14f, .04f, .2f, .015f, 1).At(-.22f, .968f, -.16f).Paint(0xC58A68))),
        Stone = new("Stone Block", 150, static () => new Shape(Kit.Box(1, 1, 1, .09f, 1).Paint(0x9D95C4, 0xCFCBEA).Gloss(.2f),
            Kit.Box(.34f, .05f, .26f, .02f, 1).At(.17f, .97f, -.14f).Paint(0xDEDBF4))),
        Wood = new("Wood Block", 250, static () =>
        {
            var wood = Kit.Box(.92f, 1, .92f, .05f, 1).Paint(Palette.WoodDark, Palette.Wood);
            for (int i = 0; i < 3; i++) wood.Add(Kit.Box(1, .26f, 1, .04f, 1).At(0, .05f + i * .32f, 0)
                .Paint(i % 2 == 0 ? Palette.WoodLight : Palette.WoodPlank));
            return wood;
        }),
        Ore = new("Ore Block", 400, static () =>
        {
            var ore = Kit.Box(1, 1, 1, .09f, 1).Paint(0x8A80B8, 0xB7B0DC);
            foreach (var (x, y, z) in ((float, float, float)[])[(-.2f, .62f, -.48f), (.24f, .32f, -.48f), (-.48f, .4f, .15f), (-.48f, .72f, -.2f),
                (.1f, .98f, .1f), (-.28f, .98f, .26f)])
                ore.Add(Kit.Ball(.13f, 1).Facet().At(x, y, z).Paint(Palette.Pink).Gloss(.9f).Glow(.25f));
            return ore;
        }),

        // Pressed sand: two rows of coral bricks with pale joints.
        Brick = new("Brick Block", 350, static () =>
        {
            var wall = Kit.Box(.96f, .98f, .96f, .04f, 1).Paint(0xFFE3CF);
            for (int row = 0; row < 3; row++)
                foreach (int side in FigureParts.Sides)
                    wall.Add(Kit.Box(row % 2 == 0 ? .48f : 1, .29f, row % 2 == 0 ? 1 : .48f, .035f, 1)
                        .At(row % 2 == 0 ? side * .26f : 0, .025f + row * .325f, row % 2 == 0 ? 0 : side * .26f).Paint(0xE56F5C, 0xFF9C7E));
            return wall;
        }),

        // Makes whoever finds it dig faster.
        Spark = new("Spark Block", 300, static () => new Shape(Kit.Box(1, 1, 1, .10f, 1).Paint(0x2BB7A0, 0x7FF0D2).Gloss(.6f).Glow(.25f),
            Bolt().At(0, .5f, -.5f), Bolt().TurnY(90).At(-.5f, .5f, 0), Bolt().TurnX(90).At(0, 1, 0)));

    /// <summary>A cube of jelly; neighbours melt into one surface.</summary>
    public static readonly MeshRecipe Water = new("Water Block", 150, static () =>
        Kit.Box(1, WaterTop, 1, .03f, 1).Paint(0x1FA9DE, 0x5FE3E6, 1.4f).Gloss(.6f).Glow(.28f));

    /// <summary>Rounder, with light inside: as it is carried, sold and built in.</summary>
    public static readonly MeshRecipe Drop = new("Held Water", 900, static () => new Shape(
        Kit.Box(1, 1, 1, .16f, 3).Paint(0x25B4EA, 0x8AF2EC).Gloss(.95f).Glow(.35f),
        Kit.Tube([new(-.32f, .62f, -.5f), new(-.30f, .78f, -.5f), new(-.14f, .82f, -.5f)], .035f, 6).Paint(Palette.White).Glow(1)));

    /// <summary>A plump cushion over the upper part of a block of soil, standing on y = 0.</summary>
    public static readonly MeshRecipe Grass = new("Grass Cushion", 300, static () =>
        Kit.Box(1.08f, .44f, 1.08f, .13f, 2).Paint(0x2FA25C, 0x8CE05A, .55f));

    /// <summary>2 x 2 x 2: falls into eight stones.</summary>
    public static readonly MeshRecipe Boulder = new("Boulder Block", 500, static () =>
    {
        var rock = Kit.Box(1.98f, 1.96f, 1.98f, .26f, 2).Paint(0x8F86BA, 0xD3CFEE, .8f).Gloss(.2f);
        rock.Add(Kit.Box(.85f, .62f, .08f, .035f, 1).At(.32f, .95f, -.97f).Paint(0xC4BEE4),
            Kit.Box(.5f, .34f, .08f, .035f, 1).At(-.42f, .42f, -.97f).Paint(0xA9A1D0),
            Kit.Box(.08f, .55f, .80f, .035f, 1).At(-.97f, 1.0f, .1f).Paint(0xA9A1D0),
                Kit.Box(.9f, .08f, .6f, .035f, 1).At(.25f, 1.92f, -.2f).Paint(0xE2DFF6));
        return rock;
    });

    /// <summary>Light on moving water, to be laid on a block of it.</summary>
    public static readonly MeshRecipe Glint = new("Water Glint", 150, static () => new Shape(
        Kit.Box(.36f, .012f, .05f, .005f, 1).At(-.08f, 0, .1f), Kit.Box(.16f, .012f, .05f, .005f, 1).At(.24f, 0, -.02f)).Paint(Palette.White)
            .Glow(1));

    /// <summary>What the wind draws on sand, to be laid on a block of it.</summary>
    public static readonly MeshRecipe Ripples = new("Sand Ripples", 400, static () =>
    {
        var ripples = new Shape();
        for (int i = 0; i < 3; i++)
            ripples.Add(Kit.Tube(Kit.Curve(3, new(-.34f + i * .05f, 0, i * .2f - .2f), new(-.1f, 0, i * .2f - .14f), new(.14f, 0, i * .2f - .22f),
                new(.36f - i * .07f, 0, i * .2f - .17f)), .032f, 4, cap: 1));
        return ripples.Scale(1, .45f, 1).Ground().Paint(0xFFFAF0);
    });

    /// <summary>Water that falls down one step, on the -z face of a block.</summary>
    public static readonly MeshRecipe Fall = new("Water Fall", 480, static () =>
    {
        var fall = Kit.Box(.98f, 1.06f, .1f, .045f, 1).At(0, -.16f, -.53f).Paint(0x2FB9E6, 0x7FEDE8).Gloss(.5f).Glow(.35f);
        foreach (var (x, y, high) in ((float, float, float)[])[(-.3f, .1f, .6f), (-.05f, .3f, .5f), (.2f, -.02f, .55f), (.37f, .35f, .4f)])
            fall.Add(Kit.Box(.07f, high, .04f, .018f, 1).At(x, y, -.585f).Paint(Palette.White).Glow(.8f));
        for (int i = 0; i < 5; i++) fall.Add(Kit.Ball(.12f + i % 2 * .04f, 1).At(i * .22f - .44f, -.1f, -.62f).Paint(Palette.White).Glow(.7f));
        return fall;
    });

    /// <summary>A block that is not there yet: clear, in a white line.</summary>
    public static MeshRenderer Glass(Rgba colour)
    {
        var glass = Play.RoundCube.Airy(colour);
        (glass.Opacity, glass.OutlineWidth, glass.Material.Glow) = (.62f, 4, .7f);
        return glass;
    }

    private static Shape Bolt() => Kit.Plate([new(-.10f, .30f), new(.16f, .30f), new(.04f, .06f), new(.20f, .06f), new(-.12f, -.32f),
        new(-.02f, -.04f),
        new(-.20f, -.04f)], .05f).Paint(Palette.White).Glow(.9f);
}
