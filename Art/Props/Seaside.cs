namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>What the tide leaves, and what lies about on a quay.</summary>
public static class Seaside
{
    /// <summary>A fan, 0.34 wide, lying on its belly; tint A.</summary>
    public static readonly MeshRecipe Shell = new("Shell", 300, () =>
        Kit.Lathe([(.17f, 0, 0), (.16f, .05f, .02f), (.05f, .11f, .04f), (0, .12f, 0)], 27, static t => 1 + .09f * MathF.Cos(9 * t), 1)
            .Scale(1, 1, .86f).Paint(static (p, _) => Rgba.Lerp(0xFFFFFF, 0xE8DDF0, MathF.Abs(MathF.Sin(MathF.Atan2(p.X, p.Z) * 4.5f))))
            .TintA().Gloss(.4f))
    { Tint = Palette.PinkLight };

    /// <summary>0.5 across; tint A.</summary>
    public static readonly MeshRecipe Starfish = new("Starfish", 160,
        () => Treasure.FlatStar(.28f, .10f).TintA().Gloss(.2f)) { Tint = Palette.Orange };

    /// <summary>A red and white ring, 0.9 across, lying flat.</summary>
    public static readonly MeshRecipe Lifebuoy = new("Lifebuoy", 400, () =>
        Kit.Torus(.34f, .115f, 24, 2).At(0, .115f, 0).Ground()
            .Paint(static (p, _) => MathF.Sin(MathF.Atan2(p.X, p.Z) * 4) > 0 ? Palette.White : Palette.Red).Gloss(.4f));

    /// <summary>Stands on its float, 0.95 tall; tint A.</summary>
    public static readonly MeshRecipe Buoy = new("Buoy", 300, () => new Shape(
        Kit.Lathe([(0, 0, 0), (.30f, .03f, .08f), (.30f, .26f, .06f), (.10f, .62f, .03f), (0, .64f, 0)], 14, null, 1)
            .Paint(static (p, _) => p.Y is > .34f and < .48f ? Palette.White : 0xFFFFFF).TintA(.9f),
        Kit.Cylinder(.03f, .22f, .008f, 5).At(0, .60f, 0).Paint(Palette.StoneDark), Kit.Ball(.07f, 1).At(0, .86f, 0).Paint(Palette.Yellow).Glow(.4f))
        .Gloss(.4f))
    { Tint = Palette.Red };

    /// <summary>A coil, 0.7 across.</summary>
    public static readonly MeshRecipe Rope = new("Rope", 400, () =>
    {
        var coil = new Shape();
        for (int i = 0; i < 3; i++) coil.Add(Kit.Torus(.27f - i * .03f, .06f, 14, 1).At(0, .06f + i * .10f, 0));
        return coil.Ground().Paint(Palette.SandDark, Palette.SandLight);
    });

    /// <summary>Stands by the quay, 0.62 tall; ships are tied to it.</summary>
    public static readonly MeshRecipe Bollard = new("Bollard", 290, () =>
        Kit.Lathe([(0, 0, 0), (.22f, 0, .03f), (.14f, .10f, .05f), (.13f, .42f, .05f), (.22f, .50f, .05f), (.20f, .62f, .06f),
            (0, .64f, 0)], 13, null, 1)
            .Paint(Palette.InkSoft, Palette.StoneDark).Gloss(.4f));

    /// <summary>An anchor that leans on nothing: 1.1 tall.</summary>
    public static readonly MeshRecipe Anchor = new("Ship's Anchor", 900, () =>
    {
        var anchor = new Shape(
            Kit.Cylinder(.06f, .86f, .015f, 9).At(0, .10f, 0), Kit.Torus(.09f, .035f, 12, 1).TurnX(90).At(0, 1.02f, 0),
            Kit.Cylinder(.045f, .5f, .012f, 8).TurnZ(90).At(.25f, .82f, 0),
            Kit.Tube(Kit.Curve(4, new(-.44f, .38f, 0), new(-.30f, .12f, 0), new(0, .05f, 0), new(.30f, .12f, 0), new(.44f, .38f, 0)), .06f, 8));
        foreach (int side in FigureParts.Sides) anchor.Add(Kit.Cone(.10f, .01f, .18f, .01f, 4).TurnZ(side * -22).At(side * .43f, .34f, 0));
        return anchor.Ground().Paint(Palette.InkSoft, Palette.StoneDark).Gloss(.5f);
    });
}
