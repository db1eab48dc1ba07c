namespace Quandrel.Jumping;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Who lives in a slow green river, and what one crosses it with. The water is y = 0.</summary>
public static class RiverMeshes
{
    /// <summary>The height of a back to stand on, and how long the head before it is.</summary>
    public const float Back = .52f, Head = 1.33f;

    /// <summary>In a crocodile; the upper jaw turns about it.</summary>
    public static readonly Vector3 Hinge = new(-.10f, .20f, 0);

    private const int Teeth = 6;
    private static readonly Rgba Hide = 0x74C043, HideLight = 0xB9E07A, HideDark = 0x3F8F3A;

    /// <summary>A broad back along z, 1 long: to be stretched. Tint A is the hide.</summary>
    public static readonly MeshRecipe HippoBack = new("Hippo Back", 2000, static () => new Shape(
        Kit.Box(1.40f, 1.05f, 1, .36f, 5, .2f).At(0, Back - 1.05f, 0).TintA()).Gloss(.35f)) { Tint = 0xB49BE8 };

    /// <summary>The patient face before it, from z = 0 towards +z.</summary>
    public static readonly MeshRecipe HippoHead = new("Hippo Head", 6000, static () =>
    {
        var head = new Shape(
            Kit.Box(1.02f, .74f, .98f, .32f, 4).At(0, -.24f, .48f).TintA(),
                Kit.Box(1.24f, .62f, .62f, .27f, 4).At(0, -.16f, 1.02f).TintA().Paint(0xFFE9F3));
        foreach (int side in FigureParts.Sides)
        {
            head.Add(
                Kit.Ball(.17f, 3).At(side * .27f, .54f, .48f).TintA(), Kit.Ball(.115f, 3).Scale(1, .8f, 1).At(side * .29f, .45f,
                    1).TintA().Paint(0xFFE9F3),
                Kit.Button(.045f, .035f, .02f, 10).TurnX(-50).At(side * .29f, .515f, 1.07f).Paint(Palette.HarmDark),
                Kit.Button(.120f, .130f, .04f, 16).TurnX(-24).At(side * .27f, .58f, .60f).Gloss(.7f),
                Kit.Ball(.095f, 2).Scale(.8f, 1.15f, .5f).TurnZ(side * -24).At(side * .46f, .66f, .24f).TintA(),
                Kit.Ball(.055f, 2).Scale(.8f, 1.1f, .5f).TurnZ(side * -24).At(side * .465f, .665f, .275f).Paint(Palette.PinkDark),
                Kit.Button(.11f, .07f, .02f, 12).TurnY(side * 22).At(side * .47f, .10f, 1.295f).Paint(Palette.Blush),
                Kit.Box(.11f, .15f, .07f, .03f, 2).At(side * .20f, -.02f, 1.32f));
        }

        Span<Vector3> smile = stackalloc Vector3[11];
        for (int i = 0; i < smile.Length; i++)
        {
            float x = (i - 5) / 5f;
            smile[i] = new(x * .46f, .02f + .10f * x * x, 1.335f - .10f * x * x * x * x);
        }

        return head.Add(Kit.Tube(smile, .022f, 6).Paint(Palette.HarmDark)).Gloss(.35f);
    }) { Tint = 0xB49BE8 };

    /// <summary>To be moved a little on the eyes of a <see cref="HippoHead"/>.</summary>
    public static readonly MeshRecipe Pupils = new("Hippo Pupils", 300, static () =>
    {
        var pupils = new Shape();
        foreach (int side in FigureParts.Sides)
            pupils.Add(Kit.Button(.055f, .062f, .02f, 12).TurnX(-24).At(side * .27f, .595f, .635f).Paint(Palette.Ink).Gloss(.8f));
        return pupils;
    });

    /// <summary>Two heavy lids over the same eyes: for the moment when somebody lands on one's back.</summary>
    public static readonly MeshRecipe Lids = new("Hippo Lids", 400, static () =>
    {
        var lids = new Shape();
        foreach (int side in FigureParts.Sides)
            lids.Add(Kit.Button(.135f, .145f, .05f, 14).TurnX(-24).At(side * .27f, .58f, .615f).TintA(),
                Kit.Box(.2f, .025f, .03f, .01f, 1).TurnX(-24).At(side * .27f, .535f, .672f).Paint(Palette.HarmDark));
        return lids;
    }) { Tint = 0xB49BE8 };

    /// <summary>A crocodile along x that looks towards +x; its upper jaw is <see cref="Jaw"/>, hinged at <see cref="Hinge"/>.</summary>
    public static readonly MeshRecipe Crocodile = new("River Crocodile", 5900, static () =>
    {
        var croc = Kit.Box(2.6f, .62f, .88f, .28f, 3, .45f).At(-1.08f, -.34f, 0).Paint(HideLight, Hide, .4f);
        foreach (int side in FigureParts.Sides)
            for (int i = 0; i < 7; i++)
                croc.Add(Kit.Cone(.10f - i * .005f, .02f, .17f, .01f, 6).At(-.38f - i * .29f, .24f, side * .17f).Paint(HideDark));
        croc.Deform(Tail);
        foreach (int side in FigureParts.Sides)
        {
            foreach (float x in (ReadOnlySpan<float>)[-.25f, -1.25f])
                croc.Add(Kit.Ball(.19f, 1).Scale(1.15f, .7f, 1).At(x, .02f, side * .45f).Paint(Hide));
            for (int i = 0; i < Teeth; i++) croc.Add(Tooth().At(.22f + i * .205f, .16f, side * (.28f - i * .020f)));
        }

        croc.Add(
            Kit.Box(1.42f, .20f, .66f, .09f, 3, .2f).Deform(Snout).At(.62f, -.02f, 0).Paint(HideLight),
            Kit.Box(1.28f, .08f, .48f, .035f, 2, .2f).Deform(Snout).At(.60f, .15f, 0).Paint(Palette.PinkDark),
            Kit.Ball(1, 3).Scale(.46f, .09f, .17f).At(.42f, .22f, 0).Paint(Palette.RedLight).Gloss(.5f));
        return croc.Gloss(.35f);
    });

    public static readonly MeshRecipe Jaw = new("Crocodile Jaw", 5400, static () =>
    {
        var jaw = new Shape(
            Kit.Box(1.52f, .24f, .70f, .10f, 3, .2f).Deform(Snout).At(.68f, .02f, 0).Paint(Hide),
            Kit.Box(1.26f, .06f, .50f, .025f, 2, .2f).Deform(Snout).At(.66f, -.015f, 0).Paint(Palette.PinkDark),
            Kit.Ball(.12f, 2).At(1.26f, .27f, .12f).Paint(Hide), Kit.Ball(.12f, 2).At(1.26f, .27f, -.12f).Paint(Hide));
        foreach (int side in FigureParts.Sides)
        {
            jaw.Add(
                Kit.Ball(.20f, 3).At(.10f, .34f, side * .22f).Paint(Hide), Kit.Ball(.135f, 3).At(.17f, .40f, side * .26f).Gloss(.7f),
                Kit.Ball(.065f, 2).At(.265f, .41f, side * .315f).Paint(Palette.Ink).Gloss(.8f));
            for (int i = 0; i < Teeth; i++) jaw.Add(Tooth().TurnX(180).At(.30f + i * .205f, .03f, side * (.29f - i * .020f)));
        }

        return jaw.Gloss(.35f);
    });

    /// <summary>The spring of a pogo stick, its foot at y = 0, 1 tall: to be pressed.</summary>
    public static readonly MeshRecipe Spring = new("Pogo Spring", 900, static () =>
    {
        var coil = new Vector3[41];
        for (int i = 0; i < coil.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 10);
            coil[i] = new(cos * .15f, .06f + i * .022f, sin * .15f);
        }

        return Kit.Tube(coil, .034f, 7).Paint(Palette.StoneLight, Palette.White).Gloss(.8f);
    });

    /// <summary>The rest of it: steps at y = 0, a bar to hold at .62. Tint A.</summary>
    public static readonly MeshRecipe Pogo = new("Pogo Stick", 1100, static () => new Shape(
        Kit.Capsule(.055f, .80f, 12).At(0, -.10f, 0).TintA(), Kit.Box(.56f, .07f, .16f, .03f, 2).At(0, -.07f, 0).Paint(Palette.Ink),
        Kit.Capsule(.045f, .62f, 10).TurnZ(90).At(.31f, .62f, 0).TintA(), Kit.Capsule(.062f, .17f, 10).TurnZ(90).At(.36f, .62f, 0).Paint(Palette.Ink),
        Kit.Capsule(.062f, .17f, 10).TurnZ(90).At(-.19f, .62f, 0).Paint(Palette.Ink)).Gloss(.5f)) { Tint = Palette.Red };

    /// <summary>A thin ring that glows, .86 across.</summary>
    public static readonly MeshRecipe Halo = new("Landing Halo", 300, static () => Kit.Torus(.43f, .025f, 32, 1).Paint(Palette.Yellow).Glow(.8f));

    /// <summary>A leaf that floats, 1 wide, with a notch.</summary>
    public static readonly MeshRecipe Pad = new("Lily Pad", 300, static () =>
        Kit.Lathe([(.48f, .0f, 0), (.50f, .05f, .02f), (.44f, .035f, .02f), (0, .03f, 0)], 26,
            static t => 1 - .55f * MathF.Exp(-(t - 1) * (t - 1) * 90), 1)
            .Paint(static (p, _) => Rgba.Lerp(0x8FDD4E, 0x3FB45C, new Vector2(p.X, p.Z).Length() * 2)));

    /// <summary>Opens on a pad; tint A.</summary>
    public static readonly MeshRecipe Lotus = new("Lotus", 900, static () =>
    {
        var lotus = Kit.Ball(.07f, 2).At(0, .09f, 0).Paint(Palette.Yellow);
        for (int i = 0; i < 13; i++)
        {
            bool isInner = i >= 8;
            lotus.Add(Kit.Ball(1, 1).Scale(.055f, .15f, .022f).At(0, .15f, 0).TurnX(isInner ? 24 : 56).At(0, .02f,
                .03f).TurnY(isInner ? i * 72 : i * 45)
                .TintA(isInner ? .6f : 1));
        }

        return lotus;
    }) { Tint = Palette.Pink };

    /// <summary>Stand in the shallows, 1.5 tall.</summary>
    public static readonly MeshRecipe Reeds = new("River Reeds", 600, static () =>
    {
        var reeds = new Shape();
        for (int i = 0; i < 6; i++)
        {
            float x = (i - 2.5f) * .11f, high = .9f + i * 37 % 5 * .14f, lean = (i - 2.5f) * .07f;
            reeds.Add(Kit.Tube([new(x, -.1f, 0), new(x + lean * .4f, high * .5f, 0), new(x + lean, high, 0)], .026f, 5, .016f,
                1).Paint(Palette.LeafDark, 0x7FCB4A));
            if (i % 2 == 0) reeds.Add(Kit.Capsule(.06f, .30f, 8).At(x + lean, high - .05f, 0).Paint(Palette.WoodDark));
        }

        return reeds;
    });

    /// <summary>Round, of clay and straw, its door towards +z: 1.9 tall.</summary>
    public static readonly MeshRecipe Hut = new("River Hut", 1500, static () => new Shape(
        Kit.Cylinder(.72f, .95f, .06f, 24).Paint(0xFFD9A0),
        Kit.Lathe([(0, .8f, 0), (1.08f, .78f, .05f), (.78f, 1.2f, .05f), (0, 1.25f, 0)], 24, Straw, 1).Paint(0xD98F3A, 0xF5BE5C),
        Kit.Lathe([(0, 1.1f, 0), (.85f, 1.1f, .05f), (.08f, 1.85f, .08f), (0, 1.9f, 0)], 24, Straw, 1).Paint(0xE8A648, 0xFFD27A),
        Kit.Box(.42f, .66f, .12f, .05f, 1).At(0, 0, .68f).Paint(Palette.WoodDark),
        Kit.Box(.56f, .10f, .16f, .03f, 1).At(0, .64f, .69f).Paint(0xF0653F)));

    /// <summary>A koi just below the water, seen from above: .8 long, towards +z.</summary>
    public static readonly MeshRecipe Koi = new("Koi", 700, static () => new Shape(
        Kit.Ball(1, 2).Scale(.13f, .02f, .30f).Paint(Palette.White),
        Kit.Ball(1, 1).Scale(.10f, .02f, .10f).At(.01f, .008f, .15f).Paint(0xFF6A2E),
        Kit.Ball(1, 1).Scale(.09f, .02f, .09f).At(-.02f, .008f, -.10f).Paint(0xFF6A2E),
        Kit.Plate([new(0, -.22f), new(.13f, -.46f), new(0, -.40f), new(-.13f, -.46f)], .02f).TurnX(90).Paint(0xFFC9A0)));

    /// <summary>Of a flower, 1 long.</summary>
    public static readonly MeshRecipe Petal = new("River Petal", 120, static () => Kit.Ball(1, 1).Scale(.28f, .06f, .5f).TintA().Glow(.2f));

    private static float Straw(float angle) => 1 + .035f * MathF.Cos(angle * 12);

    private static Shape Tooth() => Kit.Lathe([(0, 0, 0), (.062f, 0, .02f), (.01f, .17f, .01f), (0, .175f, 0)], 8, null, 1).Gloss(.6f);

    /// <summary>Thinner, lower and swung aside towards its tip.</summary>
    private static Vector3 Tail(Vector3 p)
    {
        float along = Math.Clamp((-p.X - 1) / 1.4f, 0, 1);
        return new(p.X, p.Y * (1 - .45f * along), p.Z * (1 - .78f * along) + .42f * along * along);
    }

    /// <summary>Narrower towards its tip.</summary>
    private static Vector3 Snout(Vector3 p) => new(p.X, p.Y, p.Z * (1 - .20f * Math.Clamp(p.X + .3f, 0, 1)));
}
