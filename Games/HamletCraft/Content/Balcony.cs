namespace Quandrel.HamletCraft.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// What blank walls have instead of windows. Like all that belongs to a side it sits on the -z face, with the floor of its storey at y = 0.
/// </summary>
internal static class Balcony
{
    /// <summary>Where somebody stands on it.</summary>
    public const float Floor = .13f, Out = .64f;

    private const float Wide = .74f, Deep = .30f, Rail = .34f;

    /// <summary>A glass door to a balcony full of geraniums; tint A colours the shutters.</summary>
    public static readonly MeshRecipe Look = new("Hamlet Balcony", 2600, static () =>
    {
        Rgba[] blossoms = [Palette.Red, Palette.Leaf, Palette.Pink, Palette.Leaf];
        const float front = -.5f - Deep;
        var balcony = new Shape(
            Kit.Box(.42f, .68f, .07f, .035f, 2).Paint(Palette.White).At(0, .10f, -.495f),
            Kit.Box(.30f, .56f, .06f, .02f, 1).Paint(0xFFC25C, 0xFFE39A).Glow(.75f).At(0, .13f, -.512f),
            Kit.Box(.035f, .56f, .05f, .01f, 1).Paint(Palette.White).At(0, .13f, -.528f),
            Kit.Box(Wide, .08f, Deep + .04f, .03f, 1).Paint(Palette.Cream).At(0, .05f, -.5f - Deep / 2),
            Kit.Box(Wide, .045f, .05f, .015f, 1).Paint(Palette.White).At(0, Rail, front),
            Kit.Box(Wide - .06f, .10f, .13f, .03f, 1).Paint(Palette.WoodLight).At(0, Rail - .12f, front - .06f));
        foreach (int side in FigureParts.Sides)
            balcony.Add(Kit.Box(.13f, .62f, .06f, .025f, 1).TintA().At(side * .28f, .13f, -.512f),
                Kit.Box(.045f, .045f, Deep, .015f, 1).Paint(Palette.White).At(side * (Wide / 2 - .02f), Rail, -.5f - Deep / 2),
                Kit.Box(.055f, Rail - .08f, .055f, .015f, 1).Paint(Palette.White).At(side * (Wide / 2 - .02f), .10f, front));
        for (int i = 0; i < 8; i++)
            balcony.Add(Kit.Ball(.058f, 1).TurnY(i * 30).At(-.29f + i * .083f, Rail + .005f, front - .07f - i % 2 * .02f)
                .Paint(blossoms[i % blossoms.Length]));
        return balcony.Occlude(.25f, .08f, ground: false);
    })
    { Tint = Palette.Mint };

    /// <summary>A round window between the roses of a ground floor.</summary>
    public static readonly MeshRecipe Porthole = new("Hamlet Porthole", 500, static () => new Shape(
        Kit.Lathe([(.17f, 0, 0), (.17f, .05f, .015f), (.12f, .05f, 0), (0, .05f, 0)], 20, null, 1).TurnX(-90).At(-.20f, .70f, -.48f)
            .Paint(Palette.White),
        Kit.Lathe([(.115f, 0, 0), (.115f, .02f, 0), (0, .02f, 0)], 16, null, 1).TurnX(-90).At(-.20f, .70f, -.52f).Paint(0xFFD27A).Glow(.75f),
        Kit.Box(.03f, .23f, .02f, .006f, 1).Paint(Palette.White).At(-.20f, .585f, -.545f),
        Kit.Box(.23f, .03f, .02f, .006f, 1).Paint(Palette.White).At(-.20f, .685f, -.545f)));
}
