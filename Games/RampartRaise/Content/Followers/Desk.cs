namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A desk as those see it who are as tall as an eraser. What is carried lies along x, its middle over the origin.</summary>
public static class Desk
{
    private static readonly Rgba[] Ribbons = [Palette.White, 0xFFD0DC, Palette.White, 0xBFE4FF, Palette.White, 0xC9F2DF];

    /// <summary>Felt under a stitched edge: 2 x 2 with round corners, 0.08 thick, its top at 0. Scale it evenly per axis; tint A.</summary>
    public static readonly MeshRecipe Mat = new("Desk Mat", 1100, static () => new Shape(
        Kit.Lathe([(1, -.08f, 0), (1, -.015f, .01f), (.985f, 0, .01f), (.80f, 0, 0), (.55f, 0, 0), (.3f, 0, 0), (0, 0, 0)], 56, Corners, 1).TintA(),
        Kit.Lathe([(.955f, .002f, 0), (.948f, .010f, 0), (.940f, .002f, 0)], 56, Corners, 1).Paint(0xFFE9C0)))
    { Tint = 0x47A57E };

    /// <summary>2 x 2 with round corners and a rim, what stands on it at 0. Scale it evenly per axis.</summary>
    public static readonly MeshRecipe Tray = new("Tray", 1000, static () => Kit.Lathe(
        [(0, -.06f, 0), (.92f, -.06f, .02f), (1, .10f, .02f), (.95f, .11f, .02f), (.89f, 0, .02f), (.5f, 0, 0), (0, 0, 0)], 40, Corners, 1)
            .Paint(static (p, _) => MathF.Max(MathF.Abs(p.X), MathF.Abs(p.Z)) > .9f ? Palette.White : Palette.WoodLight).Gloss(.4f));

    /// <summary>
    /// Eats what is thrown in at the top; looks along -z with its eyes, strips hang out of its mouth. 2.9 wide and 2.3 tall, tint A.
    /// </summary>
    public static readonly MeshRecipe Shredder = new("Shredder", 5800, static () =>
    {
        var machine = new Shape(
            Kit.Box(2.6f, 1.8f, 1.45f, .20f, 2, .6f).Paint(0xF4DFC6, 0xFFF8EA), Kit.Box(2.74f, .26f, 1.6f, .09f, 1, .7f).TintA(),
            Kit.Box(2.86f, .62f, 1.72f, .20f, 3, .8f).At(0, 1.55f, 0).TintA(), Kit.Box(2.42f, .12f, .86f, .05f, 2).At(0, 2.11f, 0)
                .Paint(Palette.White),
            Kit.Box(2.18f, .06f, .60f, .02f, 1).At(0, 2.19f, 0).Paint(Palette.Ink));
        for (int i = 0; i < 13; i++)        // teeth
            machine.Add(Kit.Lathe([(0, 0, 0), (.11f, 0, 0), (.11f, .07f, 0), (0, .07f, 0)], 9, null, 1).TurnZ(90)
                .At(-.96f + i * .163f, 2.18f, i % 2 * .16f - .08f).Paint(Palette.StoneLight)
                .Gloss(.7f));
        machine.Add(Kit.Box(1.86f, .80f, .10f, .04f, 2).At(0, .36f, -.70f).Paint(Palette.White), Kit.Box(1.64f, .62f, .14f, .04f, 1)
            .At(0, .45f, -.71f).Paint(Palette.Ink));
        foreach (int side in FigureParts.Sides)
            machine.Add(Kit.Button(.30f, .33f, .12f, 20).TurnY(180).At(side * .52f, 1.62f, -.85f).Paint(Palette.White).Gloss(.6f),
                Kit.Button(.16f, .19f, .06f, 16).TurnY(180).At(side * .52f + .07f, 1.66f, -.955f).Paint(Palette.Ink).Gloss(.9f),
                Kit.Button(.05f, .055f, .03f, 9).TurnY(180).At(side * .52f + .02f, 1.74f, -1.01f).Paint(Palette.White).Glow(.8f));
        for (int i = 0; i < 11; i++)
        {
            float high = .62f + i * 5 % 4 * .08f;
            machine.Add(Kit.Box(.13f, high, .03f, .012f, 1, .2f).Deform(p => p with { Z = p.Z - .5f * MathF.Pow(1 - p.Y / high, 2) })
                .At(-.74f + i * .148f, 1.03f - high, -.79f).Paint(Ribbons[i % Ribbons.Length]));
        }

        machine.Add(Kit.Cylinder(.17f, .16f, .05f, 14).TurnZ(-90).At(1.40f, 1.0f, 0).Paint(Palette.StoneLight).Gloss(.6f),
            Kit.Tube([new(1.52f, 1.0f, 0), new(1.56f, 1.52f, -.22f)], .05f, 8).Paint(Palette.Stone).Gloss(.6f),
            Kit.Ball(.15f, 3).At(1.66f, 1.56f, -.24f).Paint(Palette.Red).Gloss(.8f));
        return machine.Occlude(.45f, .25f);
    })
    { Tint = Palette.Yellow };

    /// <summary>A test that went badly: 2.8 x 2.0, written on from -z.</summary>
    public static readonly MeshRecipe Test = new("Test Sheet", 1500, static () =>
    {
        var sheet = Kit.Box(2.8f, .035f, 2.0f, .012f, 1, .36f).Paint(Palette.White);
        for (int i = 0; i < 5; i++)
            sheet.Add(Line(1.25f - i % 3 * .18f, -.55f - i % 3 * .09f, .62f - i * .30f, 0x8FA6D8));
        sheet.Add(Mark(-.02f, .32f), Mark(-.16f, -.30f), Mark(.12f, -.62f),
            Kit.Torus(.40f, .035f, 24, 1).At(.80f, .005f, .38f).Paint(Palette.Red),         // what the teacher thought of it
            Kit.Lathe([(.05f, .04f, 0), (0, .05f, 0)], 8, null, 1).At(.66f, 0, .47f).Paint(Palette.Red),
            Kit.Lathe([(.05f, .04f, 0), (0, .05f, 0)], 8, null, 1).At(.94f, 0, .47f).Paint(Palette.Red),
            Kit.Tube(Kit.Curve(3, new(.63f, .04f, .20f), new(.80f, .04f, .29f), new(.97f, .04f, .20f)), .03f, 6).Paint(Palette.Red));
        return sheet.Deform(static p => p with { Y = p.Y + .09f * MathF.Sin(p.X * 1.7f + p.Z * .8f) }).Glow(.12f);

        static Shape Line(float wide, float x, float z, Rgba ink) => Kit.Box(wide, .02f, .07f, .006f, 1, .3f).At(x, .03f, z).Paint(ink);

        static Shape Mark(float x, float z)
        {
            var cross = new Shape();
            foreach (int side in FigureParts.Sides) cross.Add(Kit.Box(.30f, .02f, .065f, .006f, 1).TurnY(side * 45).At(x, .04f, z)
                .Paint(Palette.Red));
            return cross;
        }
    });

    /// <summary>3.4 long, its point towards +x; tint A.</summary>
    public static readonly MeshRecipe Pencil = new("Pencil", 300, static () => new Shape(
        Kit.Lathe([(.17f, -1.25f, 0), (.17f, 1.2f, 0)], 6, null, 1).Facet().TintA(),
        Kit.Lathe([(.17f, 1.2f, 0), (.055f, 1.62f, 0)], 12, null, 1).Paint(Palette.WoodLight),
        Kit.Lathe([(.055f, 1.62f, 0), (0, 1.80f, 0)], 10, null, 1).Paint(Palette.Ink),
        Kit.Lathe([(.175f, -1.45f, 0), (.185f, -1.40f, 0), (.175f, -1.35f, 0), (.185f, -1.30f, 0), (.175f, -1.22f, 0)], 14, null, 1)
            .Paint(Palette.StoneLight)
            .Gloss(.7f),
        Kit.Lathe([(0, -1.68f, 0), (.165f, -1.68f, .06f), (.165f, -1.42f, 0)], 14, null, 2).Paint(Palette.Pink)).Gloss(.35f).TurnZ(-90)
            .At(0, .17f, 0))
    { Tint = Palette.Blue };

    /// <summary>1.3 long in its paper sleeve.</summary>
    public static readonly MeshRecipe Eraser = new("Eraser", 400, static () => new Shape(
        Kit.Box(1.3f, .42f, .66f, .09f, 2).Paint(Palette.Pink), Kit.Box(.78f, .45f, .69f, .03f, 1).At(.12f, -.012f, 0).Paint(Palette.White),
        Kit.Box(.16f, .46f, .70f, .02f, 1).At(.12f, -.014f, 0).Paint(Palette.Blue)).Occlude(.4f, .2f));

    /// <summary>Somebody did not like what he had written: 0.9 wide.</summary>
    public static readonly MeshRecipe PaperBall = new("Paper Ball", 350, static () => Kit.Rock(7, .42f, 16, .02f, 2).At(0, .36f, 0).Ground().Facet()
        .Paint(Palette.White).Occlude(.5f, .2f));

    /// <summary>A curl of shredded paper, 0.6 long; tint A.</summary>
    public static readonly MeshRecipe Strip = new("Paper Strip", 130, static () => Kit.Box(.62f, .02f, .11f, .006f, 1, .11f)
        .Deform(static p => new(.24f * MathF.Sin(p.X * 4.2f), p.Y + .24f * (1 - MathF.Cos(p.X * 4.2f)), p.Z + p.X * .25f)).TintA().Glow(.1f));

    /// <summary>Stands on its lower edge, its back towards -z: 2.2 wide, 3 tall, .7 thick. Tint A.</summary>
    public static readonly MeshRecipe Book = new("Desk Book", 450, static () => new Shape(
        Kit.Box(.70f, 3, 2.2f, .07f, 2).TintA(), Kit.Box(.54f, 2.86f, 2.14f, .02f, 1).At(0, .11f, .05f).Paint(Palette.Cream),
        Kit.Box(.72f, .10f, 2.0f, .02f, 1).At(0, .42f, -.12f).Paint(0xFFE2A0), Kit.Box(.72f, .10f, 2.0f, .02f, 1).At(0, 2.45f, -.12f)
            .Paint(0xFFE2A0)).Gloss(.2f))
    { Tint = Palette.Violet };

    /// <summary>Lies on its back: 3 long, 2.2 deep and .75 thick. Tint A.</summary>
    public static readonly MeshRecipe Dictionary = new("Dictionary", 1250, static () =>
    {
        var book = new Shape(Kit.Box(2.86f, .56f, 2.08f, .02f, 1).At(.03f, .09f, .03f).Paint(Palette.Cream),
            Kit.Box(.14f, .75f, 2.2f, .06f, 2).At(-1.45f, 0, 0).TintA());
        foreach (float y in (ReadOnlySpan<float>)[0, .64f]) book.Add(Kit.Box(3, .11f, 2.2f, .04f, 1).At(0, y, 0).TintA());
        foreach (float x in (ReadOnlySpan<float>)[-1.05f, 1.1f]) book.Add(Kit.Box(.10f, .02f, 2.0f, .008f, 1).At(x, .745f, 0).Paint(0xFFE2A0));
        book.Add(Kit.Lathe([(.80f, 0, 0), (.78f, .03f, 0), (0, .04f, 0)], 40, static t => .80f + .20f * MathF.Cos(5 * t), 1).TurnY(-90)
            .At(.05f, .745f, 0).Paint(0xFFE27A));
        foreach (int side in FigureParts.Sides)
            book.Add(Kit.Ball(.075f, 2).Scale(1, .5f, 1.3f).At(.05f + side * .20f, .79f, .08f).Paint(Palette.Ink),
                Kit.Ball(.06f, 1).Scale(1.3f, .4f, .8f).At(.05f + side * .36f, .785f, -.08f).Paint(Palette.Pink));
        return book.Add(Kit.Tube(Kit.Curve(3, new(-.08f, .79f, -.07f), new(.05f, .79f, -.15f), new(.18f, .79f, -.07f)), .025f, 5, cap: 1)
            .Paint(Palette.Ink)).Gloss(.2f).Occlude(.35f, .2f);
    })
    { Tint = Palette.Orange };

    /// <summary>What a cup has left on the mat, 2 across.</summary>
    public static readonly MeshRecipe CupRing = new("Cup Ring", 150, static () =>
        Kit.Lathe([(1, 0, 0), (.86f, 0, 0)], 36, static t => 1 + .02f * MathF.Sin(t * 5), 1).Paint(0x3A7A5E));

    /// <summary>Wire, 0.8 long; tint A.</summary>
    public static readonly MeshRecipe PaperClip = new("Paper Clip", 420, static () => Kit.Tube(
        Kit.Curve(2, new(-.30f, .03f, .13f), new(.30f, .03f, .13f), new(.41f, .03f, 0), new(.30f, .03f, -.13f), new(-.28f, .03f, -.13f),
            new(-.37f, .03f, -.03f),
            new(-.28f, .03f, .06f), new(.22f, .03f, .06f)), .032f, 6, cap: 1).TintA().Gloss(.7f))
    { Tint = Palette.StoneLight };

    /// <summary>Somebody's good mood, 1.5 wide.</summary>
    public static readonly MeshRecipe StickyNote = new("Sticky Note", 420, static () =>
    {
        var note = Kit.Box(1.5f, .02f, 1.5f, .008f, 1, .3f).Paint(0xFFE27A).Add(
            Kit.Tube(Kit.Curve(4, new(-.36f, .035f, -.14f), new(0, .035f, -.36f), new(.36f, .035f, -.14f)), .035f, 6, cap: 1).Paint(Palette.Ink));
        foreach (int side in FigureParts.Sides)
            note.Add(Kit.Lathe([(.07f, .035f, 0), (0, .05f, 0)], 9, null, 1).At(side * .22f, 0, .2f).Paint(Palette.Ink));
        return note.Deform(static p => p with { Y = p.Y + .16f * MathF.Pow(MathF.Max(0, -p.Z - .2f), 2) });
    });

    /// <summary>For pencils or cocoa: 2 wide and 2.2 tall; tint A.</summary>
    public static readonly MeshRecipe Mug = new("Desk Mug", 1100, static () => new Shape(
        Kit.Lathe([(0, 0, 0), (.92f, 0, .12f), (1.0f, 2.2f, .05f), (.86f, 2.2f, .05f), (.84f, 1.85f, 0), (0, 1.85f, 0)], 28, null, 2).TintA(),
        Kit.Tube(Kit.Curve(5, new(.95f, 1.75f, 0), new(1.5f, 1.7f, 0), new(1.55f, .9f, 0), new(.92f, .5f, 0)), .14f, 9).TintA(),
        Kit.Lathe([(.85f, 1.9f, 0), (0, 1.9f, 0)], 24, null, 1).Paint(0x8A5234)).Gloss(.6f).Occlude(.4f, .3f))
    { Tint = Palette.Mint };

    /// <summary>Rings at seven, unless somebody has finished the work by then: 2.4 tall, looks along -z. Tint A.</summary>
    public static readonly MeshRecipe AlarmClock = new("Alarm Clock", 2600, static () =>
    {
        var clock = new Shape(Kit.Cylinder(1.0f, .62f, .14f, 32).TurnX(-90).At(0, 1.15f, .31f).TintA(),
            Kit.Cylinder(.84f, .06f, .02f, 32).TurnX(-90).At(0, 1.15f, -.29f).Paint(0xFFF6DA).Glow(.45f),
            Kit.Box(.08f, .52f, .05f, .02f, 1).TurnZ(-92).At(-.02f, 1.15f, -.37f).Paint(Palette.Ink),
            Kit.Box(.07f, .70f, .05f, .02f, 1).At(0, 1.12f, -.37f).Paint(Palette.Ink), Kit.Ball(.07f, 2).At(0, 1.15f, -.38f).Paint(Palette.Red));
        for (int i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 6);
            clock.Add(Kit.Box(.06f, i % 3 == 0 ? .14f : .07f, .04f, .012f, 1).At(0, .63f, 0).TurnZ(i * 30).At(0, 1.15f, -.36f)
                .Paint(Palette.InkSoft));
        }

        foreach (int side in FigureParts.Sides)
            clock.Add(Kit.Lathe([(0, .34f, 0), (.40f, 0, 0), (.42f, .06f, .02f), (.30f, .34f, .1f), (0, .42f, 0)], 18, null, 1).TurnZ(-side * 34)
                .At(side * .62f, 2.05f, 0)
                    .Paint(Palette.StoneLight).Gloss(.8f),
                Kit.Capsule(.11f, .44f, 10).TurnZ(side * 28).At(side * .62f, 0, 0).Paint(Palette.StoneLight));
        return clock.Gloss(.4f).Occlude(.35f, .2f);
    })
    { Tint = Palette.Red };

    /// <summary>
    /// Keeps the light in: a dark sheet with a round hole of radius 1, to be hung between the sun and what is lit, above the camera.
    /// </summary>
    public static readonly MeshRecipe LightRing = new("Light Ring", 120, static () => Kit.Lathe([(14, 0, 0), (1, 0, 0)], 56, null, 1));

    /// <summary>Worn by those who work at night. Fits every "Prop Slot"; tint A.</summary>
    public static readonly MeshRecipe PointedCap = new("Pointed Cap", 330, Cap) { Tint = Palette.Red };

    /// <summary>The same for whoever leads: it stays yellow in every shadow.</summary>
    public static readonly MeshRecipe LeadersCap = new("Leader's Cap", 330, static () => Cap().Glow(.45f)) { Tint = Palette.Yellow };

    /// <summary>For the older ones; hangs in the same slot.</summary>
    public static readonly MeshRecipe Beard = new("Beard", 200, static () =>
        Kit.Ball(1, 2).Scale(.27f, .22f, .12f).Deform(static p => p.Y < 0 ? p with { X = p.X * (1 + p.Y * 2.2f) } : p).At(0, -.25f, .33f)
            .Paint(Palette.White));

    /// <summary>A wooden top without end.</summary>
    public static readonly MeshRecipe Top = new("Desk Top", 1700, static () =>
    {
        var top = new Shape();
        for (int i = 0; i < 9; i++)
            top.Add(Kit.Box(3.96f, .3f, 40, .04f, 1, 4).At((i - 4) * 4, -.40f, 0).Paint(i % 2 == 0 ? (Rgba)0x9C6548 : 0xA9704F));
        return top.TurnY(90);
    });

    /// <summary>Hung in three bows over the backs of the books: 9.6 wide, its ends and hooks at 0.</summary>
    public static readonly MeshRecipe FairyLights = new("Fairy Lights", 1200, static () =>
    {
        const int bows = 3, lights = 6;
        const float wide = 3.2f, deep = .55f;
        Rgba[] colours = [0xFFD873, 0xFF8F7A, 0x8FE3FF, 0xFFB0DC];
        var line = new Shape();
        for (int bow = 0; bow < bows; bow++)
        {
            float left = (bow - bows / 2f) * wide;
            line.Add(Kit.Tube([.. Enumerable.Range(0, 9).Select(i => At(i / 8f))], .025f, 4).Paint(Palette.Ink));
            for (int i = 0; i < lights; i++)
                line.Add(Kit.Lathe([(0, -.30f, 0), (.11f, -.16f, .05f), (.04f, 0, 0)], 8, null, 1).At(At((i + .5f) / lights))
                    .Paint(colours[(bow * lights + i) % colours.Length]).Glow(.9f));

            Vector3 At(float share) => new(left + share * wide, -4 * deep * share * (1 - share), 0);
        }

        return line;
    });

    /// <summary>To build with: 0.5 long, two knobs on its top. Tint A.</summary>
    public static readonly MeshRecipe Brick = new("Desk Brick", 320, static () =>
    {
        var brick = Kit.Box(.54f, .24f, .32f, .04f, 1).TintA();
        foreach (int side in FigureParts.Sides) brick.Add(Kit.Cylinder(.085f, .07f, .015f, 8).At(side * .13f, .23f, 0).TintA());
        return brick.Gloss(.5f);
    })
    { Tint = Palette.Red };

    /// <summary>Bricks come out of it: a box without a lid, 1.5 wide and 0.8 tall.</summary>
    public static readonly MeshRecipe BrickBox = new("Brick Box", 900, static () =>
    {
        var box = new Shape(Kit.Box(1.5f, .06f, 1.1f, .02f, 1).Paint(Palette.BlueDark));
        foreach (int side in FigureParts.Sides)
            box.Add(Kit.Box(1.5f, .8f, .08f, .03f, 1).At(0, 0, side * .52f).Paint(Palette.BlueDark, Palette.Blue),
                Kit.Box(.08f, .8f, 1.1f, .03f, 1).At(side * .72f, 0, 0).Paint(Palette.BlueDark, Palette.Blue));
        Rgba[] colours = [Palette.Red, Palette.Yellow, Palette.Mint, Palette.White, Palette.Orange];
        for (int i = 0; i < 9; i++)
            box.Add(Kit.Box(.46f, .2f, .3f, .04f, 1).TurnY(i * 53).TurnX(i % 3 * 14 - 14)
                .At(i % 3 * .42f - .42f, .5f + i % 2 * .1f, i / 3 * .3f - .3f)
                .Paint(colours[i % colours.Length]));
        return box.Occlude(.35f, .2f);
    });

    private static Shape Cap() => new Shape(
        Kit.Lathe([(.36f, .20f, 0), (.47f, .19f, .03f), (.45f, .29f, .03f), (.38f, .31f, 0)], 14, null, 1).Scale(1, 1, .94f).Paint(0xD8D8D8),
        Kit.Lathe([(.42f, .26f, 0), (.37f, .46f, 0), (.24f, .74f, 0), (.12f, 1.02f, 0), (.05f, 1.16f, .05f), (0, 1.18f, 0)], 14, null, 1)
            .Scale(1, 1, .94f)
            .Deform(static p => new(p.X + .16f * MathF.Pow(MathF.Max(0, p.Y - .4f), 2), p.Y - .34f * MathF.Max(0, p.Y - .3f),
                p.Z - .6f * MathF.Pow(MathF.Max(0, p.Y - .3f), 2))))
            .TintA().TurnX(-6);

    private static float Corners(float t) => MathF.Pow(MathF.Pow(MathF.Abs(MathF.Cos(t)), 12) + MathF.Pow(MathF.Abs(MathF.Sin(t)), 12), -1 / 12f);
}
