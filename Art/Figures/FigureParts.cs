namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// The meshes that all puppets share. The origin of each is its joint; a puppet looks along +z and is 1.5 units tall.
/// Tint A colours skin, sleeves and shoes, tint B hands, trousers and dungarees.
/// </summary>
public static class FigureParts
{
    /// <summary>Skin; the eyes are a part of their own, so that they can blink.</summary>
    public static readonly MeshRecipe Head = new("Head", 2200, () =>
    {
        var half = HeadForm.Half;
        var head = new Shape(
            Kit.Box(half.X * 2, half.Y * 2, half.Z * 2, HeadForm.Round, 4).At(0, -half.Y, 0).TintA().Gloss(.12f),
            Kit.Ball(.045f, 2).Scale(1.1f, .85f, .8f).OnFace(0, -.01f).TintA().Paint(0xFFDCCF).Gloss(.2f));
        foreach (int side in Sides)
            head.Add(
                Kit.Ball(.085f, 2).Scale(.6f, 1, .8f).At(side * (half.X + .005f), -.04f, 0).TintA(),
                Kit.Button(.064f, .044f, .008f).OnFace(side * .265f, -.055f).Paint(Palette.Blush));
        Span<Vector3> smile = stackalloc Vector3[9];
        for (int i = 0; i < smile.Length; i++)
        {
            float x = (i - 4) / 4f;
            smile[i] = HeadForm.Face(x * .085f, -.075f - .05f * (1 - x * x));
        }

        return head.Add(Kit.Tube(smile, .015f, 6).Paint(Palette.Mouth));
    });

    /// <summary>How high the eyes stand above the middle of the head: the origin of <see cref="Eyes"/>.</summary>
    public const float EyeHeight = .055f;

    public static readonly MeshRecipe Eyes = new("Eyes", 650, () =>
    {
        var eyes = new Shape();
        foreach (int side in Sides)
            eyes.Add(
                Kit.Button(.054f, .080f, .020f, 18).OnFace(side * .165f, EyeHeight).Paint(Palette.Ink).Gloss(.8f),
                Kit.Button(.019f, .024f, .010f, 8).OnFace(side * .165f + .018f, EyeHeight + .035f, .017f).Paint(Palette.White).Glow(1),
                Kit.Button(.009f, .011f, .006f, 6).OnFace(side * .165f - .02f, EyeHeight - .035f, .017f).Paint(Palette.White).Glow(.8f));
        return eyes.At(0, -EyeHeight, 0);
    });

    /// <summary>Two arcs, as of somebody who laughs; upside down, of somebody who sleeps. Hidden until a clip shows them.</summary>
    public static readonly MeshRecipe ShutEyes = new("Shut Eyes", 300, () =>
    {
        var eyes = new Shape();
        Span<Vector3> arc = stackalloc Vector3[7];
        foreach (int side in Sides)
        {
            for (int i = 0; i < arc.Length; i++)
            {
                float x = (i - 3) / 3f;
                arc[i] = HeadForm.Face(side * .165f + x * .058f, EyeHeight + .022f - .040f * x * x);
            }

            eyes.Add(Kit.Tube(arc, .014f, 5).Paint(Palette.Ink));
        }

        return eyes.At(0, -EyeHeight, 0);
    });

    public static readonly MeshRecipe Leg = new("Leg", 500, () => new Shape(
        Kit.Lathe([(0, -.22f, 0), (.095f, -.22f, 0), (.095f, .05f, .09f), (0, .05f, 0)], 14).TintB(),
        Kit.Box(.19f, .145f, .28f, .065f, 2).At(0, -Figure.Hip, .035f).TintA().Gloss(.3f)).Occlude(.6f, .15f, ground: false));

    public static readonly MeshRecipe Arm = new("Arm", 500, () => new Shape(
        Kit.Lathe([(0, -.25f, 0), (.085f, -.25f, .03f), (.07f, .07f, .07f), (0, .07f, 0)], 14).TintA(),
        Kit.Ball(.082f, 2).At(0, -.285f, 0).TintB().Gloss(.12f)).Occlude(.5f, .12f, ground: false));

    /// <summary>Dungarees with a bib, straps and two brass buttons.</summary>
    public static readonly MeshRecipe Dungarees = new("Dungarees", 2000, () =>
    {
        var body = new Shape(
            Trunk(-.02f, .44f, 0).TintA(), Trunk(-.05f, .20f, .014f).TintB(),
            Kit.Box(.25f, .2f, .1f, .035f, 2).TurnX(-9).At(0, .15f, .185f).TintB(),
            Kit.Box(.13f, .09f, .03f, .014f, 1).TurnX(-9).At(0, .18f, .238f).TintB().Paint(0xE6F4EE));
        foreach (int side in Sides)
            body.Add(
                Kit.Tube([new(side * .10f, .33f, .225f), new(side * .115f, .405f, .155f), new(side * .115f, .43f, .03f),
                    new(side * .09f, .36f, -.17f), new(side * .05f, .2f, -.25f)], .024f, 6).TintB(),
                Kit.Ball(.026f, 2).At(side * .095f, .325f, .245f).Paint(Palette.Yellow).Gloss(.8f));
        return body.Occlude(.7f, .15f, ground: false);
    });

    /// <summary>A plain jumper with a white collar, and the seat of the trousers.</summary>
    public static readonly MeshRecipe Jumper = new("Jumper", 1200, () => new Shape(
        Trunk(-.05f, .12f, -.004f).TintB(), Trunk(.02f, .44f, .008f).TintA(),
        Kit.Torus(.15f, .035f, 18, 1).At(0, .395f, 0).Paint(Palette.White)).Occlude(.6f, .15f, ground: false));

    /// <summary>A white apron over a shirt, for cooks and shopkeepers; tint B colours its pocket and the trousers.</summary>
    public static readonly MeshRecipe Apron = new("Apron", 2000, () => new Shape(
        Trunk(-.05f, .12f, -.004f).TintB(), Trunk(.0f, .44f, .004f).TintA(),
        Trunk(-.07f, .22f, .02f).Paint(Palette.White),
        Kit.Box(.27f, .2f, .1f, .035f, 2).TurnX(-9).At(0, .17f, .185f).Paint(Palette.White),
        Kit.Box(.16f, .09f, .04f, .018f, 1).TurnX(-2).At(0, .07f, .262f).TintB(),
        Kit.Torus(.15f, .035f, 18, 1).At(0, .395f, 0).Paint(Palette.White)).Occlude(.6f, .15f, ground: false));

    public static readonly MeshRecipe Scarf = new("Scarf", 550, () => new Shape(
        Kit.Torus(.17f, .05f, 18, 2).Scale(1, .9f, .95f).TurnX(6).At(0, .37f, .01f),
        Kit.Lathe([(0, 0, 0), (.045f, 0, .03f), (.075f, .12f, .04f), (0, .13f, 0)], 12).TurnX(180).Scale(1, 1, .6f).TurnX(-14).TurnZ(-10)
            .At(.05f, .40f, .235f))
        .TintA().Gloss(.1f).Occlude(.3f, .1f, ground: false));

    public static ReadOnlySpan<int> Sides => [-1, 1];

    /// <summary>One pear-shaped body; a band of it, puffed a little, is a piece of clothing that fits.</summary>
    private static Shape Trunk(float low, float high, float puff)
    {
        float belly = float.Lerp(low, high, .3f), chest = float.Lerp(low, high, .65f);
        return Kit.Lathe([(0, low, 0), (R(low), low, .07f), (R(belly), belly, .3f), (R(chest), chest, .3f), (R(high), high, .06f), (0, high, 0)], 22,
            t => 1 + .05f * MathF.Cos(2 * t) - .02f * MathF.Cos(4 * t), 2);

        float R(float y)
        {
            float waist = MathF.Sin(Math.Clamp(y / .3f, 0, 1) * MathF.PI), neck = MathF.Pow(Math.Clamp(y / .44f, 0, 1), 2.2f);
            return .235f + puff + .03f * waist - .085f * neck;
        }
    }
}
