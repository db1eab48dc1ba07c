/*
 * Builds animals as meshes out of simple solids, each recipe pairing a name and a number with a
 * function that returns the finished shape. The recipes do not call one another; they share the
 * solids of Kit, the colours of Palette and the factors in FigureParts.Sides. Parts on the middle
 * line are set down first, then a loop over the sides adds the pairs, with x offsets and sideways
 * turns multiplied by side so that one set of numbers serves both flanks. Solids are turned about
 * the origin before At moves them into place. Parts marked TintA follow the recipe's Tint, while
 * painted ones keep their own colour.
 */
namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Animals by the flock, each in one piece, looking along +z. They hop rather than walk.</summary>
public static class Livestock
{
    /// <summary>0.34 tall.</summary>
    public static readonly MeshRecipe Chick = new("Chick", 290, () =>
    {
        // The beak is a cone standing on y = 0, so TurnX(90) lays it along +z. It starts at z =
        // .13, just inside the head's front at .05 + .09 = .14, and so leaves no gap.
        var chick = new Shape(
            Kit.Capsule(.14f, .28f, 8).Paint(0xFFC83A, 0xFFE98A), Kit.Ball(.09f, 1).At(0, .28f, .05f).Paint(0xFFD95C),
            Kit.Cone(.03f, .005f, .06f, .003f, 5).TurnX(90).At(0, .27f, .13f).Paint(Palette.Orange));
        // TurnX lays the eye along z and TurnY then faces it outwards by 34 degrees. Turning after
        // At would swing it round the origin instead.
        foreach (int side in FigureParts.Sides)
            chick.Add(Kit.Cylinder(.016f, .016f, 0, 4).TurnX(90).TurnY(side * 34).At(side * .05f, .31f, .12f).Paint(Palette.Ink));
        return chick;
    });

    /// <summary>0.72 tall; tint A is the plumage.</summary>
    public static readonly MeshRecipe Hen = new("Hen", 1150, () =>
    {
        // The parts only overlap, nothing joins them: the body spans y .08 to .52 and the neck .38
        // to .70. Keep such overlaps when moving a part.
        var hen = new Shape(
            Kit.Ball(1, 2).Scale(.22f, .22f, .28f).At(0, .30f, 0).TintA(), Kit.Ball(1, 2).Scale(.10f, .16f, .10f).At(0, .54f, .20f).TintA(),
            Kit.Tube([new(0, .36f, -.18f), new(0, .56f, -.32f)], .12f, 7, .05f, 2).TintA(.85f),
            Kit.Cone(.035f, .006f, .09f, .004f, 6).TurnX(90).At(0, .55f, .29f).Paint(Palette.Orange),
            Kit.Ball(1, 1).Scale(.03f, .05f, .03f).At(0, .47f, .29f).Paint(Palette.Red));
        // The comb: each ball lies about .051 from the last, less than its width of .076, so the
        // three run together while stepping back and down over the head.
        for (int i = 0; i < 3; i++) hen.Add(Kit.Ball(.038f, 1).At(0, .70f - i * .012f, .24f - i * .05f).Paint(Palette.Red));
        // The legs reach y = .14, above the underside of the body at about .10 where they stand,
        // so their tops are hidden.
        foreach (int side in FigureParts.Sides)
            hen.Add(
                Kit.Button(.018f, .026f, .01f, 6).TurnY(side * 50).At(side * .082f, .59f, .25f).Paint(Palette.Ink),
                Kit.Ball(1, 1).Scale(.05f, .11f, .17f).At(side * .20f, .32f, -.02f).TintA(.9f),
                Kit.Cylinder(.022f, .14f, .006f, 5).At(side * .09f, 0, .02f).Paint(Palette.OrangeDark));
        return hen.Gloss(.1f);
    })
    { Tint = Palette.White };

    /// <summary>0.75 tall, all wool.</summary>
    public static readonly MeshRecipe Sheep = new("Sheep", 1400, () =>
    {
        var sheep = new Shape(
            Kit.Crown(4, .34f, 9, 2, .9f).At(0, .44f, -.05f).TintA(),
            Kit.Box(.24f, .26f, .26f, .10f, 2).At(0, .40f, .34f).Paint(0x5B5069, 0x776A86),
            Kit.Ball(1, 1).Scale(.14f, .07f, .11f).At(0, .68f, .38f).TintA());
        foreach (int side in FigureParts.Sides)
        {
            // The pupil lies .011 in front of the white, else the white would cover it. The turn
            // of side * -24 lets the outer ends of the ears droop.
            sheep.Add(
                Kit.Button(.032f, .045f, .012f, 7).TurnY(side * 16).At(side * .07f, .55f, .465f).Paint(Palette.White),
                Kit.Button(.016f, .024f, .01f, 6).TurnY(side * 16).At(side * .066f, .545f, .476f).Paint(Palette.Ink),
                Kit.Ball(1, 1).Scale(.09f, .035f, .05f).TurnZ(side * -24).At(side * .17f, .58f, .34f).Paint(0x5B5069));
            // The wool is centred on z = -.05, so the legs are too, nearly: -.22 and .14 lie .17
            // behind and .19 in front of it.
            foreach (float z in (ReadOnlySpan<float>)[-.22f, .14f])
                sheep.Add(Kit.Cylinder(.05f, .2f, .015f, 6).At(side * .15f, 0, z).Paint(0x5B5069));
        }

        return sheep;
    })
    { Tint = 0xFFF8EC };

    /// <summary>0.62 tall, pink unless told otherwise.</summary>
    public static readonly MeshRecipe Pig = new("Pig", 1650, () =>
    {
        var pig = new Shape(
            Kit.Ball(1, 3).Scale(.26f, .25f, .36f).At(0, .34f, 0).TintA(), Kit.Ball(.20f, 2).At(0, .42f, .30f).TintA(),
            Kit.Cylinder(.085f, .09f, .02f, 10).TurnX(90).At(0, .40f, .44f).Paint(Palette.PinkDark),
            Kit.Torus(.05f, .018f, 8, 1).TurnY(90).At(0, .42f, -.38f).TintA());
        foreach (int side in FigureParts.Sides)
        {
            // The snout starts at z = .44 and is .09 long, so the nostrils sit on its end at .53.
            // Move them together. The ears lean outwards through side * -24.
            pig.Add(
                Kit.Button(.014f, .022f, .01f, 5).At(side * .03f, .40f, .53f).Paint(0xA8405E),
                Kit.Button(.022f, .032f, .012f, 7).TurnY(side * 24).At(side * .09f, .50f, .465f).Paint(Palette.Ink),
                Kit.Cone(.07f, .01f, .12f, .01f, 5).TurnX(30).TurnZ(side * -24).At(side * .12f, .56f, .28f).TintA(.8f));
            // The belly curves up to about .18 above the hind legs, just where they end, so only
            // their inner halves sink into it. Shorter legs would soon come loose.
            foreach (float z in (ReadOnlySpan<float>)[-.20f, .18f]) pig.Add(Kit.Cylinder(.06f, .18f, .015f, 6).At(side * .14f, 0, z).TintA(.9f));
        }

        return pig.Gloss(.15f);
    })
    { Tint = 0xFFAFC0 };

    /// <summary>1.2 tall; tint A are the patches.</summary>
    public static readonly MeshRecipe Cow = new("Cow", 2300, () =>
    {
        // Boxes stand on their y and are centred in x and z: the trunk reaches from .42 to .98,
        // and its back is at z = -.49, which hides the root of the tail at -.48.
        var cow = new Shape(
            Kit.Box(.58f, .56f, .98f, .20f, 2).At(0, .42f, 0).Paint(Palette.White),
            Kit.Box(.36f, .40f, .38f, .13f, 2).At(0, .74f, .62f).Paint(Palette.White),
            Kit.Box(.40f, .20f, .20f, .09f, 2).At(0, .68f, .78f).Paint(0xFFC2CC),
            Kit.Ball(1, 1).Scale(.12f, .07f, .14f).At(0, .40f, -.24f).Paint(0xFFC2CC),
            Kit.Tube([new(0, .86f, -.48f), new(0, .42f, -.58f)], .03f, 5, .05f, 1).TintA());
        foreach (int side in FigureParts.Sides)
        {
            // The patches start at x = .285, inside the flank at .58 / 2 = .29, and come through
            // it by their thickness. Widen the trunk and they vanish. Horns lean outwards, while
            // the opposite sign lifts the tips of the ears.
            cow.Add(
                Kit.Button(.16f, .14f, .03f, 9).TurnY(side * 90).At(side * .285f, .76f, -.12f).TintA(),
                Kit.Button(.10f, .10f, .03f, 8).TurnY(side * 90).At(side * .285f, .62f, .26f).TintA(),
                Kit.Button(.035f, .05f, .015f, 8).TurnY(side * 14).At(side * .10f, 1.0f, .805f).Paint(Palette.Ink),
                Kit.Button(.022f, .03f, .012f, 5).At(side * .09f, .79f, .88f).Paint(0xC76A80),
                Kit.Cone(.045f, .01f, .14f, .008f, 6).TurnZ(side * -30).At(side * .14f, 1.10f, .60f).Paint(Palette.CreamDark),
                Kit.Ball(1, 1).Scale(.13f, .05f, .07f).TurnZ(side * 14).At(side * .26f, 1.02f, .60f).TintA());
            // Legs .46 high under a belly at .42 leave .04 hidden in the trunk.
            foreach (float z in (ReadOnlySpan<float>)[-.34f, .32f])
                cow.Add(Kit.Cylinder(.09f, .46f, .02f, 7).At(side * .18f, 0, z).Paint(Palette.White));
        }

        return cow.Gloss(.1f);
    })
    { Tint = 0x6E4A3C };

    /// <summary>Walks sideways in its own mind, 0.34 tall.</summary>
    public static readonly MeshRecipe Crab = new("Crab", 750, () =>
    {
        // The shell itself is the shape that takes in the other parts, so it gets its tint before
        // they join it.
        var crab = Kit.Ball(1, 2).Scale(.24f, .12f, .17f).At(0, .15f, 0).TintA();
        foreach (int side in FigureParts.Sides)
        {
            // Each stalk runs from y = .22 to .34, the middle of its eyeball. The claw begins at z
            // = .14 and so swallows the end of the arm at .18.
            crab.Add(
                Kit.Cylinder(.018f, .12f, .005f, 4).At(side * .07f, .22f, .08f).TintA(),
                Kit.Ball(.035f, 1).At(side * .07f, .34f, .08f).Paint(Palette.White),
                Kit.Button(.016f, .02f, .01f, 5).At(side * .07f, .345f, .112f).Paint(Palette.Ink),
                Kit.Tube([new(side * .20f, .14f, .08f), new(side * .32f, .14f, .18f)], .035f, 5, -1, 1).TintA(),
                Kit.Ball(1, 1).Scale(.09f, .06f, .11f).At(side * .33f, .15f, .25f).TintA());
            // Three legs a side fan out: their roots are .07 apart in z and their tips .09, so the
            // first goes from .03 to .04 and the last from -.11 to -.14.
            for (int i = 0; i < 3; i++)
                crab.Add(Kit.Tube([new(side * .18f, .12f, i * -.07f + .03f), new(side * .34f, .02f, i * -.09f + .04f)], .022f, 4, .012f, 1).TintA());
        }

        return crab.Ground().Gloss(.5f);
    })
    { Tint = Palette.Red };
}
