namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>Toys as they lie about on a carpet, each in one piece and plain enough for heaps of them. Tint A is their colour.</summary>
public static class Playthings
{
    /// <summary>A glass ball with a flame in it.</summary>
    public static readonly MeshRecipe Marble = new("Marble", 200, () =>
        Kit.Ball(.12f, 2).At(0, .12f, 0).Paint(static (p, _) => MathF.Sin(p.X * 22 + p.Y * 14) > .2f ? Palette.White : 0xF2F0FF)
            .TintA(.8f).Gloss(.95f))
    { Tint = Palette.Mint };

    /// <summary>A plump ring: one sees the thread's way through it.</summary>
    public static readonly MeshRecipe Bead = new("Bead", 300, () =>
        Kit.Lathe([(.045f, 0, 0), (.13f, 0, .085f), (.13f, .18f, .085f), (.045f, .18f, 0), (.045f, 0, 0)], 18).TintA().Gloss(.6f))
    { Tint = Palette.Yellow };

    /// <summary>Stands on its short side, 0.62 tall, ready to fall over along z.</summary>
    public static readonly MeshRecipe Domino = new("Domino", 480, () =>
    {
        var tile = Kit.Box(.31f, .62f, .11f, .025f, 1).TintA().Gloss(.5f);
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-.07f, .50f), (.07f, .40f), (0, .20f)])
            tile.Add(Kit.Button(.035f, .035f, .012f, 14).TurnY(180).At(x, y, -.055f).Paint(Palette.Ink));
        return tile.Add(Kit.Box(.24f, .018f, .02f, .004f, 1).At(0, .30f, -.055f).Paint(Palette.Ink));
    })
    { Tint = Palette.White };

    /// <summary>A building block with four studs, 0.5 wide.</summary>
    public static readonly MeshRecipe Brick = new("Toy Brick", 500, () =>
    {
        var brick = Kit.Box(.50f, .30f, .50f, .03f, 1);
        foreach (int x in FigureParts.Sides)
            foreach (int z in FigureParts.Sides) brick.Add(Kit.Cylinder(.08f, .07f, 0, 18).At(x * .12f, .30f, z * .12f));
        return brick.TintA().Gloss(.5f);
    })
    { Tint = Palette.Red };

    /// <summary>A letter block, 0.46 wide, with a white frame.</summary>
    public static readonly MeshRecipe Cube = new("Toy Cube", 230, () =>
    {
        var cube = Kit.Box(.46f, .46f, .46f, .04f, 1).TintA();
        for (int i = 0; i < 4; i++) cube.Add(Kit.Button(.13f, .13f, .012f, 4).TurnZ(45).At(0, .23f, .228f).TurnY(i * 90).Paint(Palette.White));
        return cube.Add(Kit.Button(.13f, .13f, .012f, 4).TurnZ(45).TurnX(-90).At(0, .458f, 0).Paint(Palette.White)).Gloss(.35f);
    })
    { Tint = Palette.Blue };

    public static readonly MeshRecipe Pawn = new("Pawn", 300, () =>
        Kit.Lathe([(0, 0, 0), (.17f, 0, .03f), (.15f, .08f, .03f), (.06f, .26f, .04f), (.10f, .32f, .02f), (.05f, .34f, 0), (.11f, .44f, .1f),
            (0, .54f, 0)], 10, null, 1)
            .TintA().Gloss(.6f))
    { Tint = Palette.Orange };

    /// <summary>Drives along +z, 0.75 long.</summary>
    public static readonly MeshRecipe RaceCar = new("Toy Race Car", 950, () =>
    {
        var car = new Shape(
            Kit.Box(.32f, .15f, .74f, .06f, 1).At(0, .07f, 0).TintA(),
            Kit.Ball(1, 3).Scale(.12f, .12f, .17f).At(0, .22f, -.06f).Paint(0x9EE2FF).Gloss(.9f),
            Kit.Box(.42f, .03f, .10f, .01f, 1).At(0, .30f, -.33f).Paint(Palette.White));
        foreach (int x in FigureParts.Sides)
            foreach (int z in FigureParts.Sides)
                car.Add(Kit.Cylinder(.10f, .10f, 0, 20).TurnZ(90).At(x * .20f + .05f, .10f, z * .22f).Paint(Palette.InkSoft));
        return car.Gloss(.5f);
    })
    { Tint = Palette.Red };

    /// <summary>Stands on its tip as if it turned: 0.6 tall.</summary>
    public static readonly MeshRecipe SpinningTop = new("Spinning Top", 450, () => new Shape(
        Kit.Lathe([(0, 0, 0), (.04f, .06f, 0), (.30f, .28f, .05f), (.24f, .38f, .04f), (.05f, .42f, .02f), (.05f, .60f, .03f),
            (0, .61f, 0)], 20, null, 1)
            .Paint(static (p, _) => p.Y > .38f ? Palette.White : Palette.PinkLight).TintA(.85f)).Gloss(.6f))
    { Tint = Palette.Violet };

    /// <summary>A duck for the bath, 0.5 tall, looking along +z.</summary>
    public static readonly MeshRecipe Duckling = new("Duckling", 750, () =>
    {
        var duck = new Shape(
            Kit.Capsule(1, 2, 16).Scale(.22f, .15f, .28f).TintA(), Kit.Capsule(.15f, .30f, 16).At(0, .22f, .13f).TintA(),
            Kit.Box(.12f, .04f, .12f, 0, 1).At(0, .32f, .28f).Paint(Palette.Orange));
        foreach (int side in FigureParts.Sides)
            duck.Add(Kit.Cylinder(.022f, .02f, 0, 4).TurnX(90).TurnY(side * 32).At(side * .075f, .41f, .26f).Paint(Palette.Ink));
        return duck.Gloss(.6f);
    })
    { Tint = Palette.Yellow };
}
