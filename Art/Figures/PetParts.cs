/*
 * Holds the meshes and shape builders that the kinds of pets have in common. Paw and ShutEyes are
 * finished recipes that Pet.Create hangs on the joints, Paw unless a kind brings its own. The
 * functions return a new Shape at each call, and the kinds call them inside their own recipes.
 * Positions count from the joint that carries the mesh, so moving a joint moves its shape along.
 */
namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>What all pets are put together from; tint A is the coat, tint B the second colour.</summary>
internal static class PetParts
{
    /// <summary>
    /// The origin is the leg joint, which Pet.Create sets .15 above the ground; hence the shift of
    /// -.15.
    /// </summary>
    internal static readonly MeshRecipe Paw = new("Pet Paw", 400, () => new Shape(
        Kit.Capsule(.062f, .2f, 10).At(0, -.15f, 0).TintA(),
        Kit.Ball(.066f, 2).Scale(1, .7f, 1.15f).At(0, -.13f, .012f).TintB()));

    /// <summary>
    /// One mesh serves all kinds. Sleep turns it by 180 degrees about z, which swaps the two arcs
    /// and flips them; that works because they mirror each other about the middle.
    /// </summary>
    internal static readonly MeshRecipe ShutEyes = new("Pet Shut Eyes", 300, () =>
    {
        var eyes = new Shape();
        Span<Vector3> arc = stackalloc Vector3[7];
        foreach (int side in FigureParts.Sides)
        {
            for (int i = 0; i < arc.Length; i++)
            {
                float x = (i - 3) / 3f;
                // With x from -1 to 1 the arc is .014 high in the middle and -.016 at its ends;
                // the outer end lies further back, as the face curves away.
                arc[i] = new(side * .115f + x * .042f, .014f - .030f * x * x, .016f - side * x * .010f);
            }

            eyes.Add(Kit.Tube(arc, .011f, 5).Paint(Palette.Ink));
        }

        return eyes;
    });

    /// <summary>Two big eyes with a glint and a blush under each; the origin is the middle between them.</summary>
    internal static Shape Eyes(float apart, float turn = 14, float size = 1)
    {
        // Apart is the distance from the middle to one eye: .115 puts the eyes .23 from each
        // other. The glint moves to the same side in both eyes, as if from one light.
        var eyes = new Shape();
        foreach (int side in FigureParts.Sides)
            eyes.Add(
                Kit.Button(.036f * size, .050f * size, .017f, 16).TurnY(side * turn).At(side * apart, 0, 0).Paint(Palette.Ink).Gloss(.8f),
                Kit.Button(.013f * size, .016f * size, .008f, 8).At(side * apart + .011f * size, .021f * size, .015f).Paint(Palette.White).Glow(1));
        return eyes;
    }

    internal static Shape Blush(float apart, float height, float depth, float turn)
    {
        var blush = new Shape();
        foreach (int side in FigureParts.Sides)
            blush.Add(Kit.Button(.036f, .022f, .010f, 10).TurnY(side * turn).At(side * apart, height, depth).Paint(Palette.Blush));
        return blush;
    }

    /// <summary>Nose above a mouth that smiles to both sides.</summary>
    internal static Shape Snout(float height, float depth, float nose, Rgba colour)
    {
        Span<Vector3> mouth = stackalloc Vector3[13];
        for (int i = 0; i < mouth.Length; i++)
        {
            float x = (i - 6) / 6f;
            // The absolute sine makes two bows: at x = 0 and at the corners the line is .078 below
            // the nose, at x = .5 it is .102 below.
            mouth[i] = new(x * .055f, height - .078f - .024f * MathF.Abs(MathF.Sin(x * MathF.PI)), depth + .002f - .014f * x * x);
        }

        return new(
            Kit.Ball(nose, 2).Scale(1.25f, .85f, .8f).At(0, height, depth).Paint(colour).Gloss(.8f),
            Kit.Tube(mouth, .009f, 5).Paint(Palette.Ink));
    }

    /// <summary>A body with a pale belly and a collar; <paramref name="collar"/> carries a bell.</summary>
    internal static Shape Body(Rgba collar, float length = .52f) => new Shape(
        Kit.Box(.34f, .30f, length, .14f, 3).TintA(),
        Kit.Box(.26f, .14f, length - .10f, .07f, 2).At(0, -.012f, .03f).TintB(),
        Kit.Torus(.115f, .03f, 16, 1).TurnX(68).At(0, .25f, .19f).Paint(collar).Gloss(.4f),
        Kit.Ball(.035f, 2).At(0, .16f, .325f).Paint(Palette.Yellow).Gloss(.8f)).Occlude(.5f, .12f, ground: false);

    internal static Shape Skull(float width = .46f, float height = .38f, float depth = .40f) => Kit.Box(width, height, depth, .17f, 3).TintA();
}
