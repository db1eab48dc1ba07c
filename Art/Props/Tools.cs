/*
 * Builds the meshes of hand-held things as static recipes, each pairing a name and a number with a
 * lambda that joins Kit primitives into one Shape. Parts are placed around the grip at the origin,
 * so At() gives a part's distance from the hand. Axe, Pickaxe and Hammer share Handle, and their
 * heads sit at heights that suit the length passed to it: change one and the other must follow.
 */
namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// What a figure holds: put it below "Slot.R" without any offset. The grip is the origin, the business end points along +y,
/// an edge looks along +z.
/// </summary>
public static class Tools
{
    /// <summary>
    /// TurnY(-90) swings the +x of both outlines to +z, where the edge must look. The white plate
    /// is thinner than the stone but reaches .31 against .28, so it shows only as a rim. Scaling
    /// last, about the origin, keeps the grip in place.
    /// </summary>
    public static readonly MeshRecipe Axe = new("Axe", 300, () => new Shape(
        Handle(.74f),
        Kit.Plate([new(-.06f, -.07f), new(.10f, -.09f), new(.25f, -.18f), new(.28f, 0), new(.25f, .18f), new(.10f, .09f), new(-.06f, .07f)], .085f)
            .Paint(Palette.Stone).Gloss(.6f).TurnY(-90).At(0, .46f, 0),
        Kit.Plate([new(.22f, -.165f), new(.27f, -.19f), new(.31f, 0), new(.27f, .19f), new(.22f, .165f), new(.245f, 0)], .05f).Paint(Palette.White)
            .Gloss(.8f).TurnY(-90).At(0, .46f, 0)).Scale(1.1f));

    public static readonly MeshRecipe Pickaxe = new("Pickaxe", 600, () => new Shape(Handle(.74f),
        Kit.Tube(Kit.Curve(3, new(0, .40f, .33f), new(0, .49f, .17f), new(0, .52f, 0), new(0, .49f, -.17f), new(0, .40f, -.33f)), .035f, 8)
            .Paint(Palette.Stone).Gloss(.6f), Kit.Box(.11f, .10f, .13f, .03f, 1).At(0, .465f, 0).Paint(Palette.StoneDark)));

    /// <summary>
    /// The yellow band is .01 larger than the head and starts .005 lower, so it stands out evenly
    /// all round.
    /// </summary>
    public static readonly MeshRecipe Hammer = new("Hammer", 600, () => new Shape(Handle(.66f),
        Kit.Box(.20f, .20f, .36f, .04f, 2).At(0, .36f, 0).Paint(Palette.Stone).Gloss(.5f),
        Kit.Box(.21f, .21f, .06f, .02f, 1).At(0, .355f, .10f).Paint(Palette.Yellow)));

    /// <summary>Wide, round and harmless; tint A colours the guard.</summary>
    public static readonly MeshRecipe Sword = new("Sword", 450, () => new Shape(
        Kit.Cylinder(.034f, .20f, .012f, 10).At(0, -.10f, 0).Paint(Palette.WoodDark),
        Kit.Ball(.05f, 2).At(0, -.12f, 0).Paint(Palette.Yellow).Gloss(.7f),
        Kit.Box(.07f, .06f, .28f, .025f, 1).At(0, .09f, 0).TintA().Gloss(.5f),
        Kit.Plate([new(-.065f, .14f), new(.065f, .14f), new(.075f, .58f), new(0, .72f), new(-.075f, .58f)], .045f).TurnY(-90)
            .Paint(Palette.StoneLight).Gloss(.8f)))
    { Tint = Palette.Yellow };

    /// <summary>Held in the left hand; shoots along +z.</summary>
    public static readonly MeshRecipe Bow = new("Bow", 500, () => new Shape(
        Kit.Tube(Kit.Curve(3, new(0, -.42f, -.10f), new(0, -.24f, .05f), new(0, 0, .04f), new(0, .24f, .05f), new(0, .42f, -.10f)), .028f, 8)
            .Paint(Palette.Wood),
        Kit.Tube([new(0, -.41f, -.10f), new(0, .41f, -.10f)], .008f, 5).Paint(Palette.White),
        Kit.Box(.07f, .14f, .07f, .02f, 1).At(0, -.07f, .035f).Paint(Palette.Red)));

    /// <summary>
    /// The last At lowers the whole can by .32, which brings the top of its handle from y = .34 to
    /// .02, into the hand.
    /// </summary>
    public static readonly MeshRecipe WateringCan = new("Watering Can", 1000, () => new Shape(
        Kit.Lathe([(0, 0, 0), (.15f, 0, .03f), (.13f, .24f, .03f), (.10f, .24f, 0), (0, .20f, 0)], 18, null, 2).TintA(),
        Kit.Tube([new(0, .06f, .12f), new(0, .14f, .24f), new(0, .25f, .33f)], .032f, 8, .022f).TintA(),
        Kit.Cylinder(.065f, .04f, .012f, 14).TurnX(40).At(0, .25f, .33f).Paint(Palette.White),
        Kit.Tube(Kit.Curve(3, new(0, .23f, .06f), new(0, .34f, 0), new(0, .31f, -.14f), new(0, .10f, -.14f)), .022f, 7).Paint(Palette.White))
            .Gloss(.4f).At(0, -.32f, .02f))
    { Tint = Palette.Blue };

    /// <summary>
    /// Lowering by .16 puts the grip above the butt: a length of .74 runs from y = -.16 to .58.
    /// </summary>
    private static Shape Handle(float length) =>
        Kit.Lathe([(0, 0, 0), (.042f, 0, .015f), (.032f, length * .5f, .1f), (.036f, length, .012f), (0, length, 0)], 10, null, 2).At(0, -.16f, 0)
            .Paint(Palette.WoodDark, Palette.WoodLight);
}
