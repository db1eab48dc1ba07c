/*
 * Hangs small finds on up to three faces of a block: the -Z side, the -X side and the top. Add
 * turns the cell and the face into a slot of Finds, where an empty slot leaves the face bare.
 * Nothing here is random, so a cell gets the same finds in each run.
 */
namespace SandBox.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What looks out of the dunes on the sides that one sees, and makes one want to dig.</summary>
internal static class Fossils
{
    private static readonly MeshRecipe
        Ammonite = new("Ammonite", 600, static () =>
        {
            const int points = 22;
            const float turns = 2.1f, widest = .25f;
            var coil = new Vector3[points];
            for (int i = 0; i < points; i++)
            {
                // Dividing by points - 1 lets the last point reach the full radius: it grows from
                // .03 in the middle to .25 at the rim.
                float way = i / (points - 1f), radius = widest * (.12f + .88f * way);
                var (sin, cos) = MathF.SinCos(way * turns * MathF.Tau);
                coil[i] = new(cos * radius, sin * radius, 0);
            }

            return Kit.Tube(coil, .03f, 6, .075f, 1).Paint(Palette.VioletLight, 0xFFC2D4).Gloss(.4f);
        }),
        Gems = new("Dune Gems", 260, static () =>
        {
            var gems = new Shape();
            foreach (var (x, y, size) in ((float, float, float)[])[(-.16f, .08f, .15f), (.14f, -.02f, .12f), (-.02f, -.2f, .09f)])
                gems.Add(Kit.Ball(size, 1).Facet().At(x, y, 0).Paint(0x3FD0C4, 0x9AF6E8).Gloss(.9f).Glow(.25f));
            return gems;
        }),
        Star = new("Dune Star", 160, static () => Treasure.FlatStar(.28f, .12f).At(0, -.06f, 0).TurnX(90).Paint(Palette.Orange, 0xFFB867).Gloss(.3f)),
        Bone = new("Dune Bone", 420, static () =>
        {
            var bone = Kit.Capsule(.06f, .5f, 8).At(0, -.25f, 0);
            foreach (int end in FigureParts.Sides)
                foreach (int side in FigureParts.Sides) bone.Add(Kit.Ball(.085f, 1).At(side * .07f, end * .24f, 0));
            return bone.TurnZ(50).Paint(Palette.White).Gloss(.3f);
        });

    /// <summary>
    /// Seven shares no factor with the weights 3, 5 and 2 in Add, so the next cell along an axis
    /// gets another slot.
    /// </summary>
    private static readonly MeshRecipe?[] Finds = [Ammonite, null, Gems, Star, null, Bone, Gems];

    /// <summary>Middle and direction of the three sides that one sees.</summary>
    private static readonly (Vector3 Middle, Vector3 Angles)[] Sides =
        [(new(0, .5f, -.5f), default), (new(-.5f, .5f, 0), new(0, 90, 0)), (new(0, 1, 0), new(90, 0, 0))];

    /// <param name="block">Its foot is its origin.</param>
    /// <param name="isTopFree">Nothing else is drawn on it.</param>
    public static void Add(SceneObject block, Vector3Int cell, bool isTopFree)
    {
        // The top must stay last in Sides, as a covered one is skipped by ending the loop early.
        // Cell (11, 13, 1) sums to 100 for side 0, slot 2, gems; side 1 gives slot 5, a bone; side
        // 2 slot 1, nothing. A negative sum would give an invalid index.
        for (int side = 0; side < (isTopFree ? Sides.Length : Sides.Length - 1); side++)
            if (Finds[(cell.X * 3 + cell.Y * 5 + cell.Z * 2 + side * 3) % Finds.Length] is { } find)
                block.Add(new SceneObject(find.Name, Sides[side].Middle, Sides[side].Angles) { find.Airy() });
    }
}
