namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What makes a fort of the houses of <see cref="Hamlet"/>, and what flies between forts.</summary>
public static class FortParts
{
    /// <summary>With a white rim and a bobble, for the heads of plain puppets. Tint A.</summary>
    public static readonly MeshRecipe WoollyHat = new("Woolly Hat", 420, static () => new Shape(
        Kit.Ball(1, 2).Deform(static p => p with { Y = MathF.Max(p.Y, .16f) }).Scale(.485f, .47f, .47f).At(0, .02f, -.01f).TintA(),
        Kit.Lathe([(.47f, .07f, 0), (.525f, .10f, 0), (.525f, .19f, 0), (.46f, .22f, 0)], 16).Paint(Palette.White),
        Kit.Ball(.12f, 1).At(0, .53f, 0).Paint(Palette.White)));

    /// <summary>The battlement along the -z side of a roof; tint A is the side it fights for.</summary>
    public static readonly MeshRecipe Merlons = new("Merlons", 400, static () =>
    {
        var wall = Kit.Box(1.12f, .20f, .14f, .04f, 1).At(0, -.02f, -.49f).Paint(Palette.White).TintA();
        for (int i = -1; i <= 1; i++) wall.Add(Kit.Box(.22f, .20f, .17f, .04f, 1).At(i * .42f, .15f, -.49f).Paint(Palette.White).TintA());
        return wall.Add(Kit.Box(1.16f, .07f, .12f, .03f, 1).At(0, -.09f, -.51f).Paint(Palette.White)).Occlude(.25f, .12f, ground: false);
    })
    { Tint = Palette.Blue };

    /// <summary>A piece to build with, 0.42 x 0.2 x 0.28; they stack.</summary>
    public static readonly MeshRecipe Brick = new("Fort Brick", 100, static () => new Shape(
        Kit.Box(.42f, .20f, .28f, .045f, 1).Paint(0xFFB27A, 0xFFD9A8), Kit.Box(.30f, .03f, .16f, .012f, 1).At(0, .185f, 0).Paint(0xFFE9C8)));

    /// <summary>Where a tower is still to be built: low walls of stone around its floor, 1 x 1, which vanish in it later.</summary>
    public static readonly MeshRecipe Footing = new("Fort Footing", 1300, static () =>
    {
        var footing = new Shape(Kit.Box(.96f, .05f, .96f, .01f, 1).Paint(0xF0DDB8));
        for (int side = 0; side < 4; side++)
        {
            footing.Add(Kit.Box(.96f, .20f, .13f, .03f, 1).At(0, 0, -.415f).TurnY(side * 90).Paint(Palette.Stone, Palette.StoneLight));
            footing.Add(Kit.Box(.24f, .15f, .15f, .03f, 1).At(-.36f, .19f, -.41f).TurnY(side * 90).Paint(Palette.StoneLight, Palette.White));
        }

        return footing.Occlude(.3f, .12f);
    });

    /// <summary>Where the next storey grows: 1 x 1 x 1, open on all sides.</summary>
    public static readonly MeshRecipe Scaffold = Frame("Scaffold", 1);

    /// <summary>The same where somebody builds, who looks out over it.</summary>
    public static readonly MeshRecipe LowScaffold = Frame("Low Scaffold", .36f);

    private static MeshRecipe Frame(string name, float high) => new(name, 900, () =>
    {
        var frame = Kit.Box(.98f, .07f, .98f, .03f, 1).Paint(Palette.WoodLight);
        foreach (int x in FigureParts.Sides)
            foreach (int z in FigureParts.Sides)
                frame.Add(Kit.Box(.11f, high, .11f, .035f, 1).At(x * .45f, 0, z * .45f).Paint(Palette.Yellow));
        for (int side = 0; side < 4; side++)
            frame.Add(Kit.Box(1.04f, .11f, .11f, .035f, 1).At(0, high - .08f, -.45f).TurnY(side * 90).Paint(Palette.Yellow));
        return frame.Glow(.2f).Occlude(.3f, .15f, ground: false);
    });

    /// <summary>Flies along +z and sticks by its rubber cup: nobody gets a hole. 0.8 long; tint A are its feathers.</summary>
    public static readonly MeshRecipe Arrow = new("Fort Arrow", 360, static () => new Shape(
        Kit.Box(.05f, .05f, .7f, .02f, 1).At(0, -.025f, 0).Paint(Palette.WoodLight),
        Kit.Cone(.045f, .14f, .13f, .012f, 12).TurnX(90).At(0, 0, .34f).Paint(Palette.Orange).Gloss(.8f),
        Kit.Box(.24f, .03f, .18f, .01f, 1).At(0, -.015f, -.30f).TintA(), Kit.Box(.03f, .24f, .18f, .01f, 1).At(0, -.12f, -.30f).TintA()))
    { Tint = Palette.Blue };

    /// <summary>Where something strikes: a star of light with tips to all sides, 2 wide.</summary>
    public static readonly MeshRecipe Impact = new("Fort Impact", 450, static () =>
    {
        const int tips = 14;
        var impact = Kit.Ball(.34f, 1).Paint(0xFFF7C8);
        for (int i = 0; i < tips; i++)
        {
            float y = 1 - 2 * (i + .5f) / tips, wide = MathF.Sqrt(1 - y * y);
            var (sin, cos) = MathF.SinCos(i * 2.39996f);
            var up = new Vector3(wide * cos, y, wide * sin);
            var aside = Vector3.Normalize(Vector3.Cross(up, MathF.Abs(up.Y) < .9f ? Vector3.UnitY : Vector3.UnitX));
            impact.Add(Kit.Lathe([(.19f, 0, 0), (0, .72f + i * 3 % 4 * .12f, 0)], 7, null, 1).Paint(0xFFF2A0, 0xFFA63A)
                .Onto(up * .12f, aside, up, Vector3.Cross(aside, up)));
        }

        return impact.Glow(.9f);
    });

    /// <summary>What is left of a wall; tint A.</summary>
    public static readonly MeshRecipe Rubble = new("Fort Rubble", 60, static () => Kit.Box(.34f, .22f, .26f, .05f, 1).At(0, -.11f, 0).TintA());

    /// <summary>What lies within reach: an even disc of radius 1; soft.</summary>
    public static readonly MeshRecipe ReachFill = new("Reach Fill", 80, static () => Kit.Lathe([(1, 0, 0), (0, 0, 0)], 48, null, 1).TintA().Glow(1));

    /// <summary>How far a fort shoots: a band on the ground, of radius 1, with a white rim that stands out on grass and on water.</summary>
    public static readonly MeshRecipe Reach = new("Reach", 300, static () =>
    {
        var reach = new Shape(Kit.Lathe([(1, 0, 0), (.968f, 0, 0)], 72, null, 1).TintA(),
            Kit.Lathe([(.968f, 0, 0), (.954f, 0, 0)], 72, null, 1).Paint(Palette.White));
        foreach (ref var corner in reach.Corners) corner.Normal = Vector3.UnitY;
        return reach.Glow(.6f);
    });
}
