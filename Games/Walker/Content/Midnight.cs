namespace Quandrel.Walker;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A house at night, what lies on its floors, and somebody on long legs who wants to cross them.</summary>
public static class Midnight
{
    /// <summary>Length of a thigh and of a shin, and how high the ankle is above the floor.</summary>
    public const float Bone = .47f, Ankle = .10f;

    /// <summary>From the joint down -y; tint A is the cloth.</summary>
    public static readonly MeshRecipe Thigh = new("Pyjama Thigh", 300, static () =>
        Kit.Lathe([(0, -Bone - .09f, 0), (.092f, -Bone - .09f, .09f), (.118f, .10f, .11f), (0, .10f, 0)], 14, null, 3).TintA());

    public static readonly MeshRecipe Shin = new("Pyjama Shin", 600, static () => new Shape(
        Kit.Lathe([(0, -Bone + .12f, 0), (.098f, -Bone + .12f, .02f), (.092f, .09f, .09f), (0, .09f, 0)], 14, null, 3).TintA(),
        Kit.Torus(.094f, .024f, 14, 1).At(0, -Bone + .10f, 0), Kit.Capsule(.058f, .22f, 10).At(0, -Bone - .04f, 0).TintB()));

    /// <summary>A bare foot that looks along +z, its ankle at the origin; tint B is the skin.</summary>
    public static readonly MeshRecipe Foot = new("Bare Foot", 1400, static () =>
    {
        var foot = Kit.Box(.17f, .12f, .34f, .058f, 2, .1f).Deform(static p => new(p.X * (1 + p.Z * .8f), p.Y * (1 - p.Z * .5f), p.Z))
            .At(0, -Ankle, .07f);
        for (int i = 0; i < 5; i++)
            foot.Add(Kit.Ball(i == 0 ? .048f : .036f - i * .002f, 2).At(-.078f + i * .040f, -Ankle + (i == 0 ? .048f : .036f),
                .262f - i * i * .004f));
        return foot.TintB().Gloss(.12f);
    });

    /// <summary>Where the next step wants to go: a print that shines on the floor, .42 long, its toes towards +z. Tint A.</summary>
    public static readonly MeshRecipe Print = new("Foot Print", 200, static () =>
    {
        var print = Kit.Lathe([(1, 0, 0), (0, .002f, 0)], 30, null, 1)
            .Deform(static p => new(p.X * (.088f + .014f * p.Z - .018f * MathF.Exp(-(p.Z + .15f) * (p.Z + .15f) * 10)), p.Y, p.Z * .165f));
        for (int i = 0; i < 5; i++)
            print.Add(Kit.Lathe([(i == 0 ? .036f : .026f - i * .001f, 0, 0), (0, .002f, 0)], 12, null, 1).At(-.062f + i * .040f, 0,
                .222f - i * i * .0045f));
        return print.TintA().Glow(1);
    });

    /// <summary>A very large dog that sleeps on its belly, its nose towards -z: 3 long, 1.3 tall. Tint A is the coat.</summary>
    public static readonly MeshRecipe Sleeper = new("Sleeping Dog", 12500, static () =>
    {
        var dog = new Shape(
            Kit.Blob(Kit.Melt(.25f, (new(0, 0, 0), .74f), (new(0, -.04f, .72f), .70f), (new(0, -.10f, -.55f), .55f), (new(.45f, -.30f, .85f), .42f),
                (new(-.45f, -.30f, .85f), .42f)), 3, 4, .2f).At(0, .62f, .25f).Ground().TintA(),
            Kit.Box(1.16f, .90f, .92f, .36f, 4).At(0, .12f, -.92f).TintA(),
            Kit.Ball(1, 3).Scale(.15f, .36f, .09f).TurnX(-9).At(0, .70f, -1.335f).Paint(Palette.Cream),
            Kit.Torus(.50f, .085f, 28, 2).TurnX(72).At(0, .58f, -.42f).Paint(Palette.Red).Gloss(.4f),
            Kit.Ball(.16f, 3).Scale(1.3f, .85f, .8f).At(0, .56f, -1.80f).Paint(Palette.Ink).Gloss(.8f),
            Kit.Ball(1, 2).Scale(.13f, .05f, .16f).At(.17f, .10f, -1.74f).Paint(Palette.PinkDark).Gloss(.5f));
        Span<Vector3> lid = stackalloc Vector3[7];
        foreach (int side in FigureParts.Sides)
        {
            dog.Add(
                Kit.Ball(1, 3).Scale(.33f, .25f, .34f).At(side * .21f, .31f, -1.50f).Paint(Palette.Cream),
                Kit.Box(.36f, .78f, .20f, .09f, 3, .2f).Taper(.72f, 1).TurnZ(180 + side * 14).At(side * .62f, .98f, -.86f).TintA().Paint(0xB9835F),
                Kit.Box(.36f, .26f, .86f, .12f, 3).TurnY(side * 10).At(side * .66f, 0, -1.02f).TintA());
            for (int i = -1; i <= 1; i++) dog.Add(Kit.Ball(.10f, 2).At(side * .60f + i * .105f, .10f, -1.44f).Paint(Palette.Cream));
            for (int i = 0; i < lid.Length; i++)
            {
                float x = (i - 3) / 3f;
                lid[i] = new(side * .34f + x * .125f, .68f + .07f * x * x, -1.395f + MathF.Abs(side * .34f + x * .125f) * .10f);
            }

            dog.Add(Kit.Tube(lid, .028f, 7).Paint(Palette.Ink));
            dog.Add(Kit.Tube([new(side * .25f, .88f, -1.37f), new(side * .42f, .91f, -1.33f)], .035f, 7).Paint(0x9C6A4C));
        }

        return dog.Occlude(.5f, .3f);
    }) { Tint = 0xE3A36F };

    /// <summary>What nobody must step on: from the origin along +x, 2.3 long, its tip curled up. Tint A.</summary>
    public static readonly MeshRecipe Tail = new("Long Tail", 1100, static () => new Shape(
        Kit.Tube(Kit.Curve(4, new(0, .30f, 0), new(.45f, .17f, .08f), new(1.0f, .12f, -.05f), new(1.55f, .12f, .06f), new(2.0f, .13f, .0f)), .155f,
            14, .115f).TintA(),
        Kit.Tube(Kit.Curve(4, new(1.98f, .13f, 0), new(2.2f, .17f, -.05f), new(2.34f, .30f, -.10f)), .135f, 14, .05f).Paint(Palette.Cream)));

    /// <summary>Fell from somebody's hand: .5 across.</summary>
    public static readonly MeshRecipe Peel = new("Banana Peel", 800, static () =>
    {
        var peel = Kit.Lathe([(0, .06f, 0), (.08f, .06f, .03f), (.055f, .22f, .04f), (.035f, .32f, .02f), (0, .32f, 0)], 10, null, 2)
            .Paint(0xFFF2B8, 0xFFDC55);
        for (int i = 0; i < 4; i++)
            peel.Add(Kit.Box(.42f, .035f, .15f, .015f, 1, .08f).At(.21f, 0, 0).Deform(static p =>
            {
                float along = p.X / .42f;
                return new(p.X, p.Y + .16f * (1 - along) * (1 - along) + .05f * MathF.Sin(along * 5) * along, p.Z * (1.1f - along * .8f));
            }).TurnY(i * 90 + 20).Paint(static (p, _) => new Vector2(p.X, p.Z).Length() > .36f ? Palette.WoodDark : 0xFFDC55));
        return peel.Gloss(.25f);
    });

    /// <summary>Small, hard, and always there at night: .34 wide. Tint A.</summary>
    public static readonly MeshRecipe Brick = new("Night Brick", 300, static () =>
    {
        var brick = Kit.Box(.34f, .18f, .24f, .025f, 1);
        for (int i = 0; i < 6; i++) brick.Add(Kit.Lathe([(.038f, 0, 0), (.038f, .05f, .01f), (0, .05f, 0)], 8, null, 1).At((i % 3 - 1) * .105f,
            .175f, (i / 3 - .5f) * .115f));
        return brick.TintA().Gloss(.6f);
    });

    /// <summary>A pair beside each other, .5 wide and .5 long, with their toes towards +z: somebody sleeps in one of them.</summary>
    public static readonly MeshRecipe Slippers = new("Slippers", 2600, static () =>
    {
        var pair = new Shape();
        foreach (int side in FigureParts.Sides)
            pair.Add(new Shape(
                Kit.Box(.21f, .07f, .50f, .03f, 1).Paint(0xF7E3C4),
                Kit.Ball(1, 3).Scale(.115f, .10f, .17f).At(0, .06f, .10f).Paint(0xF0647E),
                Kit.Torus(.085f, .028f, 16, 1).At(0, .075f, -.12f).Paint(0xFFB6C4),
                Kit.Ball(.042f, 2).At(0, .16f, .13f).Paint(Palette.White)).TurnY(side * 6).At(side * .13f, 0, side * .03f));
        var mouse = new Shape(Kit.Ball(.085f, 3).Scale(1, .9f, 1.05f).Paint(0xC9CBE6), Kit.Ball(.018f, 1).At(0, .005f, .09f).Paint(Palette.Pink));
        foreach (int side in FigureParts.Sides)
            mouse.Add(
                Kit.Ball(1, 2).Scale(.05f, .05f, .016f).At(side * .065f, .075f, -.01f).Paint(0xFFB6C4),
                Kit.Tube([new(side * .018f, .022f, .082f), new(side * .034f, .014f, .080f), new(side * .050f, .024f, .070f)], .007f, 4, cap: 1)
                    .Paint(Palette.Ink));
        return pair.Add(mouse.At(.13f, .14f, -.09f));
    });

    /// <summary>The moon looks in: 1.5 wide, 1.6 tall, on a wall whose inside looks along -z.</summary>
    public static readonly MeshRecipe Window = new("Moon Window", 2400, static () =>
    {
        var window = new Shape(
            Kit.Box(1.5f, 1.6f, .10f, .04f, 1), Kit.Box(1.28f, 1.38f, .06f, .02f, 1).At(0, .11f, -.04f).Paint(0x2B47A8, 0x5F7FE0).Glow(.8f),
            Kit.Button(.30f, .30f, .03f, 26).TurnY(180).At(.22f, 1.02f, -.075f).Paint(0xFFF3C9).Glow(1),
            Kit.Button(.05f, .05f, .01f, 10).TurnY(180).At(.14f, 1.10f, -.105f).Paint(0xF3DDA4).Glow(1),
            Kit.Button(.07f, .06f, .01f, 10).TurnY(180).At(.30f, .95f, -.105f).Paint(0xF3DDA4).Glow(1),
            Kit.Box(.07f, 1.38f, .07f, .02f, 1).At(0, .11f, -.10f), Kit.Box(1.28f, .07f, .07f, .02f, 1).At(0, .76f, -.10f),
            Kit.Box(1.7f, .12f, .34f, .05f, 1).At(0, -.10f, -.12f));
        foreach (var (x, y) in ((float, float)[])[(-.42f, 1.28f), (-.24f, .98f), (-.46f, .50f), (.40f, .44f), (.16f, .30f)])
            window.Add(Treasure.FlatStar(.045f, .01f).TurnX(90).At(x, y, -.08f).Paint(Palette.White).Glow(1));
        foreach (int side in FigureParts.Sides)
            window.Add(Kit.Box(.42f, 1.78f, .14f, .06f, 1, .09f)
                .Deform(p => p with { Z = p.Z + .045f * MathF.Sin(p.X * 34), X = p.X * (1 - .16f * MathF.Sin(p.Y * 1.8f)) })
                .At(side * .78f, -.08f, -.16f).TintA());
        return window.Add(Kit.Box(2.1f, .09f, .12f, .04f, 1).At(0, 1.70f, -.16f).Paint(Palette.WoodLight));
    }) { Tint = Palette.Violet };

    /// <summary>An empty golden frame with a dark ground, .9 wide and 1 tall, its inside towards -z.</summary>
    public static readonly MeshRecipe Frame = new("Portrait Frame", 1500, static () =>
    {
        var frame = Kit.Box(.74f, .84f, .06f, .02f, 1).At(0, .08f, 0).Paint(0x6FC7C2, 0x3E8FA8).Glow(.2f);
        foreach (int side in FigureParts.Sides)
            frame.Add(Kit.Box(.13f, 1, .16f, .05f, 2).At(side * .39f, 0, -.02f), Kit.Box(.9f, .13f, .16f, .05f, 2).At(0, .435f + side * .435f,
                -.02f));
        return frame.Add(Kit.Ball(.07f, 2).At(0, 1.02f, -.03f)).Gloss(.5f).TintA(.0f);
    });

    /// <summary>Boards along z with their top at y = 0: 12 x 12.</summary>
    public static readonly MeshRecipe Boards = new("Night Boards", 3200, static () =>
    {
        var floor = Kit.Box(12.2f, .4f, 12.2f, .05f, 1, 3).At(0, -.47f, 0).Paint(0x56589F);
        Rgba[] tones = [0x7C8BDC, 0x7281D3, 0x8493E3, 0x7786D8];
        for (int column = 0; column < 16; column++)
            for (int row = 0; row < 4; row++)
                floor.Add(Kit.Box(.725f, .08f, 2.97f, .02f, 1).At((column - 7.5f) * .75f, -.08f, (row - 1.5f) * 3 + column % 2 * 1.5f - .75f)
                    .Paint(tones[(column * 3 + row * 5) % 4]));
        return floor.Gloss(.25f);
    });
}
