namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The land of dreams: clouds, islets that float between them, and whoever sleeps there.</summary>
internal static class DreamMeshes
{
    /// <summary>Cushions of cloud for the sea below: one to look at, and one with few faces for far away.</summary>
    public static readonly MeshRecipe
        Puff = new("Cloud Puff", 1300, static () => Cushion(3)), FarPuff = new("Far Cloud Puff", 330, static () => Cushion(2));

    /// <summary>A piece of meadow that floats, 3 wide.</summary>
    public static readonly MeshRecipe Islet = new("Dream Islet", 900, static () => new Shape(
        Kit.Lathe([(0, -2.3f, 0), (.35f, -2.1f, .2f), (.9f, -1.3f, .3f), (1.4f, -.3f, .2f), (0, -.3f, 0)], 22, Coast)
            .Paint(0x9C82D8, 0xD9BDF5),
        Kit.Lathe([(0, -.45f, 0), (1.62f, -.42f, .16f), (1.55f, 0, .16f), (0, .05f, 0)], 26, Coast).Paint(0x57C79B, 0x9FEBB0)));

    /// <summary>A brook that runs over the edge of an islet, towards -z, and falls into the clouds.</summary>
    public static readonly MeshRecipe Waterfall = new("Dream Waterfall", 1250, static () =>
    {
        var water = new Shape(Kit.Lathe([(.62f, .03f, 0), (.56f, .09f, .02f), (0, .09f, 0)], 22, static t => 1 + .1f * MathF.Sin(3 * t), 1)
            .At(0, 0, -.55f).Paint(Palette.Sea).Gloss(.8f));
        Rgba[] strands = [Palette.Shallow, Palette.White, 0x9DEBF5, Palette.White, Palette.Shallow];
        for (int i = 0; i < strands.Length; i++)
        {
            float x = (i - 2) * .135f, drop = 2.5f + i * 3 % 4 * .18f;
            water.Add(Kit.Tube(Kit.Curve(3, new(x, .03f, -.7f), new(x, .06f, -1.45f), new(x, -.25f, -1.78f), new(x, -drop, -1.86f)), .125f, 7, .08f)
                .Paint(strands[i]).Gloss(.6f).Glow(.35f));
        }

        return water;
    });

    /// <summary>Trees of candy floss, 2.4 tall; tint A is the crown. The second one is for the background.</summary>
    public static readonly MeshRecipe
        FlossTree = new("Floss Tree", 1350, static () => Floss(3)), SmallFlossTree = new("Small Floss Tree", 400, static () => Floss(2));

    /// <summary>A bed in which somebody lies, his head at +z; tint A is the quilt, tint B his cap.</summary>
    public static readonly MeshRecipe DreamersBed = new("Dreamer's Bed", 4000, static () =>
    {
        var bed = new Shape(Home.Bed.Shape(),
            Kit.Ball(1, 3).Scale(.36f, .20f, .62f).At(0, .50f, -.22f).TintA(),
            Kit.Box(.46f, .38f, .44f, .18f, 3).At(0, .50f, .52f).Paint(Palette.Skins[0]),
            Kit.Ball(1, 3).Scale(.27f, .24f, .22f).At(0, .70f, .66f).TintB(),
            Kit.Tube(Kit.Curve(2, new(0, .72f, .72f), new(.14f, .78f, .88f), new(.34f, .70f, .86f)), .13f, 8, .04f).TintB(),
            Kit.Ball(.07f, 2).At(.38f, .67f, .85f).Paint(Palette.White));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            bed.Add(Kit.Tube([new(side * .06f, .885f, .50f), new(side * .10f, .885f, .475f), new(side * .15f, .875f, .50f)], .014f, 5)
                .Paint(Palette.Ink));
        return bed;
    })
    { Tint = Palette.Violet, TintB = Palette.Yellow };

    /// <summary>The moon, asleep under its nightcap: 2 tall, looking along -z.</summary>
    public static readonly MeshRecipe Moon = new("Sleeping Moon", 2850, static () =>
    {
        var moon = new Shape(Kit.Ball(1, 4).Scale(1, 1, .55f).Paint(0xFFD978, 0xFFF3C4).Glow(.45f),
            Kit.Ball(1, 2).Scale(.10f, .08f, .08f).At(0, -.12f, -.56f).Paint(0xFFC95E).Glow(.3f),
            Kit.Tube([new(-.12f, -.36f, -.53f), new(0, -.40f, -.53f), new(.12f, -.36f, -.53f)], .035f, 6).Paint(Palette.Mouth),
            Kit.Torus(.74f, .15f, 26, 2).Scale(1, 1, .62f).At(0, .52f, 0).TurnZ(-14).Paint(Palette.White).Glow(.3f),
            Kit.Tube(Kit.Curve(3, new(.06f, .72f, 0), new(.32f, 1.22f, 0), new(.80f, 1.30f, 0), new(1.18f, .86f, 0)), .60f, 14, .10f)
                .Scale(1, 1, .62f).Paint(Palette.Violet),
            Kit.Ball(.19f, 3).At(1.22f, .70f, 0).Paint(Palette.White).Glow(.3f));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            moon.Add(
                Kit.Tube([new(side * .20f, .06f, -.55f), new(side * .29f, -.01f, -.55f), new(side * .40f, .0f, -.52f), new(side * .48f, .08f, -.48f)],
                    .035f, 6).Paint(Palette.InkSoft),
                Kit.Button(.13f, .08f, .03f, 12).TurnY(180).At(side * .52f, -.20f, -.44f).Paint(0xFFA98C).Glow(.3f));
        return moon;
    });

    private static Shape Floss(int detail) => new(
        Kit.Lathe([(.26f, 0, 0), (.15f, .22f, .1f), (.12f, 1.1f, 0)], 10, null, 2).Paint(0xC99BD8, Palette.White),
        Kit.Crown(5, .85f, 9, detail).At(0, 1.55f, 0).PaintLeaves(0xC9B8EE, 0xF0E4FF, Palette.White).TintA().Glow(.12f));

    private static Shape Cushion(int detail) =>
        Kit.Blob(Kit.Melt(.3f, (new(0, 0, 0), 1), (new(1.1f, -.1f, .2f), .72f), (new(-1.1f, -.05f, -.1f), .78f),
            (new(.45f, .2f, .7f), .7f), (new(-.4f, .15f, -.75f), .72f), (new(-.3f, .3f, .3f), .75f)), 3, detail, .5f)
            .Scale(1.15f, .75f, 1.15f).Paint(0xB9A8F6, Palette.White, .6f).TintA().Glow(.42f);

    private static float Coast(float angle) => 1 + .09f * MathF.Sin(3 * angle);
}
