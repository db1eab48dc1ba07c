/*
 * Builds the meshes of two wall monsters, each in a sound and a beaten form, as recipes that hold
 * a name and a shape factory. OneEyed and TwoEyed model body, eyes and mouth, choose the eyes by
 * isBeaten, and finish through Horns, which adds the parts both monsters share. Faces are built
 * towards -z, so a part with a smaller z lies further in front.
 */
namespace Quandrel.FuseSprint.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Grim toys that sit on walls and look along -z; tint A is the fur. 2 tall.</summary>
internal static class MonsterMeshes
{
    /// <summary>One eye, two horns, one tooth.</summary>
    public static readonly MeshRecipe Cyclops = new("Cyclops", 2100, static () => OneEyed(isBeaten: false));

    /// <summary>Two eyes under one brow, and a mouth full of teeth.</summary>
    public static readonly MeshRecipe Gobbler = new("Gobbler", 2100, static () => TwoEyed(isBeaten: false));

    /// <summary>They have had a knock, and see crosses.</summary>
    public static readonly MeshRecipe BeatenCyclops = new("Beaten Cyclops", 2100, static () => OneEyed(isBeaten: true)),
        BeatenGobbler = new("Beaten Gobbler", 2100, static () => TwoEyed(isBeaten: true));

    private static Shape OneEyed(bool isBeaten)
    {
        // Depth decides what is seen: the eyeball, .40 in radius and flattened to half, reaches z
        // = -.58 - .20 = -.78, so the cross at -.79 just clears it. A beaten monster loses pupil,
        // glint and brow together, as they are one branch.
        var monster = new Shape(
            Kit.Box(1.7f, 1.55f, 1.3f, .60f, 3).TintA(),
            Kit.Ball(.40f, 3).Scale(1, 1, .5f).At(0, .98f, -.58f).Gloss(.8f),
            isBeaten ? Cross(.22f).At(0, .98f, -.79f) : new Shape(
                Kit.Ball(.20f, 2).Scale(1, 1, .5f).At(0, .94f, -.74f).Paint(Palette.Ink).Gloss(.9f),
                Kit.Ball(.065f, 1).At(.08f, 1.03f, -.83f).Glow(1),
                Kit.Box(.92f, .12f, .2f, .05f, 1).At(0, 1.26f, -.66f).Paint(0xC8B8E0).TintA()),
            Kit.Tube([new(-.34f, .40f, -.62f), new(0, .32f, -.66f), new(.34f, .40f, -.62f)], .05f, 6).Paint(Palette.Ink),
            Tooth(.10f, .22f).At(.18f, .36f, -.68f));
        return Horns(monster, .52f, 1.36f);
    }

    private static Shape TwoEyed(bool isBeaten)
    {
        var monster = new Shape(
            Kit.Lathe([(0, 0, 0), (.92f, 0, .3f), (.82f, 1.0f, .5f), (.42f, 1.75f, .4f), (0, 1.8f, 0)], 18, null, 2).Scale(1, 1, .75f).TintA(),
            Kit.Ball(.46f, 2).Scale(1.15f, .62f, .4f).At(0, .50f, -.60f).Paint(Palette.Ink));
        // Five teeth hang point down along an arc: x runs from -.34 to .34, and y falls from .76
        // in the middle to .68 at the ends.
        for (int i = -2; i <= 2; i++)
            monster.Add(Tooth(.09f, .2f).TurnX(180).At(i * .17f, .76f - i * i * .02f, -.76f));
        foreach (int side in SprintMeshes.Sides)
            monster.Add(
                Kit.Ball(.22f, 2).Scale(1, 1.1f, .5f).At(side * .25f, 1.16f, -.52f).Gloss(.8f),
                isBeaten ? Cross(.12f).At(side * .25f, 1.16f, -.64f) : new Shape(
                    Kit.Ball(.10f, 2).Scale(1, 1, .5f).At(side * .21f, 1.13f, -.62f).Paint(Palette.Ink).Gloss(.9f),
                    Kit.Box(.46f, .12f, .16f, .05f, 1).TurnZ(side * 20).At(side * .25f, 1.34f, -.56f).Paint(Palette.HarmDark)));
        return Horns(monster, .34f, 1.52f);
    }

    /// <summary>
    /// Two tubes along the diagonals of a square; their thickness grows with it, so half = .22
    /// gives .0572.
    /// </summary>
    private static Shape Cross(float half) => new Shape(
        Kit.Tube([new(-half, -half, 0), new(half, half, 0)], half * .26f, 6), Kit.Tube([new(-half, half, 0), new(half, -half, 0)], half * .26f, 6))
        .Paint(Palette.Ink);

    private static Shape Tooth(float radius, float height) => Kit.Lathe([(radius, 0, 0), (0, height, 0)], 7, null, 1);

    /// <summary>
    /// Changes the monster it is given and returns it. The horns start at x and y, but the furry
    /// balls beside the body have a fixed place.
    /// </summary>
    private static Shape Horns(Shape monster, float x, float y)
    {
        foreach (int side in SprintMeshes.Sides)
            monster.Add(
                Kit.Tube([new(side * x, y, 0), new(side * (x + .20f), y + .22f, 0), new(side * (x + .22f), y + .52f, 0)], .15f, 8, .03f)
                    .Paint(Palette.Cream),
                Kit.Ball(.24f, 2).Scale(.8f, 1.3f, .8f).TurnZ(side * -40).At(side * .98f, .62f, -.1f).TintA());
        return monster.Gloss(.25f);
    }
}
