namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>What the player wins, and what flies about when he does.</summary>
public static class Treasure
{
    /// <summary>Stands upright facing z, 0.4 across, a star on both sides. Thousands fly at once.</summary>
    public static readonly MeshRecipe Coin = Minted("Coin", Palette.YellowLight, Palette.Yellow, Palette.YellowDark);

    /// <summary>Play money: it counts in one game only.</summary>
    public static readonly MeshRecipe PlayCoin = Minted("Play Coin", 0x9DF5E2, 0x3FC9B4, 0x1A8C8F);

    /// <summary>The same lying on the floor, for piles and stacks: 0.07 thick.</summary>
    public static readonly MeshRecipe FlatCoin = new("Flat Coin", 250, () => new Shape(
        Kit.Lathe([(.19f, 0, 0), (.2f, .07f, .018f), (.155f, .07f, 0), (.145f, .056f, 0), (0, .056f, 0)], 18, null, 1)
            .Paint((p, _) => new Vector2(p.X, p.Z).Length() < .15f ? Palette.Yellow : Palette.YellowLight)).Gloss(.75f));

    /// <summary>A cut jewel standing on its point, 0.5 tall; tint A is its colour.</summary>
    public static readonly MeshRecipe Gem = new("Gem", 60, () =>
        Kit.Lathe([(0, 0, 0), (.22f, .27f, 0), (.22f, .31f, 0), (.13f, .43f, 0), (0, .43f, 0)], 8, null, 1).Facet()
            .Paint((_, n) => Rgba.Lerp(0xB9B0D8, Palette.White, n.Y * .6f + .65f)).TintA().Gloss(1).Glow(.18f))
    { Tint = 0xE85BC8 };

    /// <summary>A drop of resin that has become stone, 0.46 tall: what the games of the tree pay with.</summary>
    public static readonly MeshRecipe Amber = new("Amber", 330, () =>
        Kit.Lathe([(0, 0, .05f), (.13f, .02f, .08f), (.18f, .15f, .1f), (.1f, .3f, .06f), (0, .46f, 0)], 14, null, 2)
            .Paint((p, _) => Rgba.Lerp(0xE8790C, 0xFFC850, p.Y * 2.2f)).Gloss(1).Glow(.2f));

    /// <summary>Lies flat like a note from a till; stacks 0.05 high.</summary>
    public static readonly MeshRecipe Bill = new("Bill", 350, () => new Shape(
        Kit.Box(.46f, .05f, .24f, .016f, 1).Paint(0x6FCB6B), Kit.Box(.38f, .054f, .16f, .012f, 1).Paint(0xB6EBA4),
        Kit.Cylinder(.055f, .058f, .006f, 12).Paint(0x3F9E54)));

    public static readonly MeshRecipe StarShape = new("Star", 150,
        () => Star(.34f, .16f).TurnX(90).At(0, .275f, -.08f).Paint(Palette.YellowDark, Palette.YellowLight).Gloss(.5f).Glow(.15f));

    /// <summary>Tint A.</summary>
    public static readonly MeshRecipe Heart = new("Heart", 350,
        () => Kit.Blob(Kit.Melt(.05f, (new(.125f, .08f, 0), .13f), (new(-.125f, .08f, 0), .13f),
            (new(.045f, -.05f, 0), .10f), (new(-.045f, -.05f, 0), .10f), (new(0, -.16f, 0), .05f)), .6f, 2, .1f).Scale(1.15f, 1.1f, .75f)
                .At(0, .24f, 0).Paint(Palette.White).TintA().Gloss(.5f))
    { Tint = Palette.Harm };

    public static readonly MeshRecipe Bolt = new("Bolt", 30, () =>
    {
        Vector2[] outline = [new(.06f, .56f), new(-.16f, .24f), new(-.02f, .24f), new(-.09f, 0), new(.16f, .33f), new(.02f, .33f), new(.13f, .56f)];
        return Kit.Plate(outline, .12f).Paint(Palette.YellowDark, Palette.YellowLight).Gloss(.4f).Glow(.25f);
    });

    public static readonly MeshRecipe Key = new("Key", 850, () => new Shape(
        Kit.Torus(.11f, .035f, 20, 2).TurnX(90).At(0, .48f, -.035f), Kit.Cylinder(.034f, .38f, .01f, 10),
        Kit.Box(.13f, .05f, .05f, .014f, 1).At(.06f, .02f, 0), Kit.Box(.10f, .05f, .05f, .014f, 1).At(.05f, .11f, 0),
        Kit.Ball(.05f, 2).At(0, .37f, 0)).Paint(Palette.Yellow).Gloss(.7f));

    public static readonly MeshRecipe Trophy = new("Trophy", 2400, () => new Shape(
        Kit.Lathe([(0, 0, 0), (.20f, 0, .02f), (.17f, .10f, .02f), (0, .1f, 0)], 20).Paint(Palette.WoodDark),
        Kit.Lathe([(0, .1f, 0), (.12f, .1f, .02f), (.045f, .18f, .03f), (.05f, .24f, .03f), (.19f, .34f, .12f), (.225f, .62f, .02f),
            (.19f, .62f, .02f), (.15f, .40f, .06f), (0, .40f, 0)], 24).Paint(Palette.Yellow),
        Kit.Tube(Kit.Curve(2, new(.2f, .56f, 0), new(.31f, .56f, 0), new(.33f, .46f, 0), new(.26f, .37f, 0), new(.16f, .34f, 0)), .025f, 7)
            .Paint(Palette.YellowLight),
        Kit.Tube(Kit.Curve(2, new(-.2f, .56f, 0), new(-.31f, .56f, 0), new(-.33f, .46f, 0), new(-.26f, .37f, 0), new(-.16f, .34f, 0)), .025f, 7)
            .Paint(Palette.YellowLight),
        FlatStar(.10f, .04f).TurnX(90).At(0, .48f, -.245f).Paint(Palette.White)).Gloss(.75f).Occlude(.3f, .1f));

    /// <summary>The box of a present, 0.6 wide; paper in tint A, ribbon in tint B. <see cref="PresentLid"/> sits on it.</summary>
    public static readonly MeshRecipe PresentBox = new("Present Box", 300, () => new Shape(
        Kit.Box(.56f, .40f, .56f, .035f, 1, .2f).TintA(), Kit.Box(.13f, .402f, .572f, .012f, 1).TintB(),
        Kit.Box(.572f, .402f, .13f, .012f, 1).TintB())
        .Gloss(.2f).Occlude(.5f, .2f))
    { Tint = Palette.Pink, TintB = Palette.White };

    public static readonly MeshRecipe PresentLid = new("Present Lid", 1300, () =>
    {
        var lid = new Shape(
            Kit.Box(.62f, .14f, .62f, .035f, 1).TintA(), Kit.Box(.13f, .146f, .632f, .012f, 1).TintB(), Kit.Box(.632f, .146f, .13f, .012f, 1).TintB(),
            Kit.Ball(.055f, 2).Scale(1, .8f, 1).At(0, .17f, 0).TintB());
        foreach (int side in FigureParts.Sides)
            lid.Add(
                Kit.Tube(Kit.Curve(3, new(0, .16f, 0), new(side * .12f, .27f, .01f), new(side * .22f, .26f, .02f), new(side * .21f, .17f, .02f),
                    new(side * .05f, .155f, 0)), .034f, 7).TintB(),
                Kit.Tube([new(0, .16f, 0), new(side * .07f, .155f, -.10f), new(side * .13f, .16f, -.22f)], .03f, 8).TintB());
        return lid.Gloss(.2f).Occlude(.35f, .12f, ground: false);
    })
    { Tint = Palette.Pink, TintB = Palette.White };

    /// <summary>Flakes of paper in three forms; tint A.</summary>
    public static readonly MeshRecipe[] Confetti =
    [
        new("Confetti Square", 50, () => Kit.Box(.09f, .012f, .06f, .004f, 1).TintA().Gloss(.4f)),
        new("Confetti Round", 40, () => Kit.Lathe([(0, 0, 0), (.04f, 0, 0), (.04f, .01f, 0), (0, .01f, 0)], 8, null, 1).TintA().Gloss(.4f)),
        new("Confetti Curl", 150, () =>
        {
            Span<Vector3> curl = stackalloc Vector3[9];
            for (int i = 0; i < curl.Length; i++) curl[i] = new(.035f * MathF.Cos(i * .9f), i * .02f + .012f, .035f * MathF.Sin(i * .9f));
            return Kit.Tube(curl, .011f, 4).TintA().Gloss(.4f);
        }),
    ];

    /// <summary>A puffed star lying on the floor, one tip towards -z.</summary>
    internal static Shape Star(float size, float thick) =>
        Kit.Lathe([(0, 0, 0), (size * .86f, 0, 0), (size, thick * .5f, 0), (size * .86f, thick, 0), (0, thick * 1.12f, 0)], 20, StarOutline, 1);

    /// <summary>The plain form, for small marks.</summary>
    public static Shape FlatStar(float size, float thick) =>
        Kit.Lathe([(0, 0, 0), (size, 0, 0), (size, thick, 0), (0, thick, 0)], 20, StarOutline, 1);

    /// <summary>Straight edges between five tips and five bays, as radius by angle.</summary>
    private static float StarOutline(float angle)
    {
        const float bay = .56f, step = MathF.PI / 5;
        float turn = MathF.Abs((angle + MathF.PI / 2 + step + MathF.Tau) % (2 * step) - step);
        var (sin, cos) = MathF.SinCos(step);
        return bay * sin / (MathF.Sin(turn) * (1 - bay * cos) + MathF.Cos(turn) * bay * sin);
    }

    private static MeshRecipe Minted(string name, Rgba rim, Rgba field, Rgba star) => new(name, 450, () => new Shape(
        Kit.Lathe([(0, .018f, 0), (.145f, .018f, 0), (.155f, 0, 0), (.2f, 0, .018f), (.2f, .07f, .018f), (.155f, .07f, 0), (.145f, .052f, 0),
            (0, .052f, 0)], 20, null, 1)
            .Paint((p, _) => new Vector2(p.X, p.Z).Length() < .15f ? field : rim),
        FlatStar(.12f, .07f).Paint(star)).TurnX(90).At(0, .2f, -.035f).Gloss(.75f));
}
