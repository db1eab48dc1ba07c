namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A toy cannon, and the fire and smoke that come out of it.</summary>
public static class Gunnery
{
    /// <summary>Where the muzzle of a <see cref="Barrel"/> is, from its axle, and how high the axle lies above the deck.</summary>
    public const float Muzzle = .62f, Axle = .36f;

    /// <summary>Stands on its piece and turns about its middle; <see cref="Barrel"/> lies in it. Tint A is its side.</summary>
    public static readonly MeshRecipe Carriage = new("Cannon Carriage", 900, static () =>
    {
        var carriage = new Shape(Kit.Box(.34f, .10f, .62f, .03f, 1).At(0, .08f, -.02f).Paint(Palette.Wood));
        foreach (int side in FigureParts.Sides)
        {
            carriage.Add(Kit.Box(.07f, .25f, .52f, .025f, 1).Taper(1, .5f).At(side * .20f, .10f, 0).TintA());
            foreach (int end in FigureParts.Sides)
                carriage.Add(Disc(.115f, .08f, 14).At(side * .27f, .115f, end * .20f).Paint(Palette.WoodDark),
                    Disc(.045f, .10f, 8).At(side * .27f, .115f, end * .20f).Paint(Palette.Yellow).Gloss(.6f));
        }

        return carriage.Occlude(.5f, .15f);
    })
    { Tint = Palette.Red };

    /// <summary>Points along +z, its axle at the origin; tint A are its rings.</summary>
    public static readonly MeshRecipe Barrel = new("Cannon Barrel", 1250, static () => new Shape(
        Kit.Lathe([(0, -.34f, 0), (.19f, -.30f, .10f), (.225f, -.08f, .1f), (.17f, .44f, .1f), (.175f, Muzzle - .12f, 0), (.15f, Muzzle - .06f, 0),
            (0, Muzzle - .12f, 0)], 20, null, 2)
            .Paint((p, _) => p.Y > Muzzle - .13f && new Vector2(p.X, p.Z).Length() < .16f ? Palette.Ink : Palette.InkSoft).Gloss(.7f),
        Kit.Lathe([(.15f, Muzzle - .14f, 0), (.235f, Muzzle - .14f, .03f), (.235f, Muzzle, .03f), (.14f, Muzzle, .02f), (.13f, Muzzle - .1f, 0)],
            20, null, 2)
            .TintA().Gloss(.6f),
        Kit.Lathe([(.20f, -.10f, 0), (.25f, -.10f, .02f), (.245f, -.01f, .02f), (.20f, -.01f, 0)], 20, null, 1).TintA().Gloss(.6f),
        Kit.Ball(.065f, 2).At(0, -.37f, 0).TintA().Gloss(.6f)).TurnX(90))
    { Tint = Palette.Yellow };

    /// <summary>Its middle at the origin, 0.36 wide.</summary>
    public static readonly MeshRecipe CannonBall = new("Cannon Ball", 450, static () => new Shape(
        Kit.Ball(.18f, 3).Paint(Palette.Ink).Gloss(.95f)));

    /// <summary>Smoke; tint A.</summary>
    public static readonly MeshRecipe Puff = new("Smoke Puff", 350,
        static () => Kit.Blob(Kit.Melt(.07f, (new(0, 0, 0), .36f), (new(.26f, .08f, .10f), .25f),
        (new(-.24f, .14f, .06f), .27f), (new(.04f, .28f, -.06f), .26f), (new(-.04f, -.10f, .26f), .24f), (new(.02f, -.06f, -.26f), .24f)), 1, 2, .3f)
        .TintA().Glow(.42f));

    /// <summary>A star of fire with tips to all sides but below: 2 wide.</summary>
    public static readonly MeshRecipe Flash = new("Blast Flash", 500, static () =>
    {
        const int tips = 17;
        var flash = Kit.Ball(.42f, 2).Paint(0xFFF08A);
        for (int i = 0; i < tips; i++)
        {
            float y = 1 - 1.25f * (i + .5f) / tips, wide = MathF.Sqrt(1 - y * y);
            var (sin, cos) = MathF.SinCos(i * Kit.Golden);
            var up = new Vector3(wide * cos, y, wide * sin);
            var aside = Vector3.Normalize(Vector3.Cross(up, MathF.Abs(up.Y) < .9f ? Vector3.UnitY : Vector3.UnitX));
            flash.Add(Kit.Lathe([(.24f, 0, 0), (0, .82f + i * 3 % 4 * .12f, 0)], 8, null, 1).Paint(0xFFD92E, 0xFF5A12, 1.3f)
                .Onto(up * .12f, aside, up, Vector3.Cross(aside, up)));
        }

        return flash.Glow(.6f);
    });

    /// <summary>A wheel about the x axis, its middle at the origin.</summary>
    private static Shape Disc(float radius, float wide, int sides) =>
        Kit.Lathe([(0, 0, 0), (radius, 0, .02f), (radius, wide, .02f), (0, wide, 0)], sides, null, 1).TurnZ(90).At(wide / 2, 0, 0);
}
