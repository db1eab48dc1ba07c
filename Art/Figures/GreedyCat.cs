/*
 * Builds the boss from recipes of its own for body, bib, arms, cutlery and brows, and borrows
 * head, eyes and colours from Pets.Cat. Create hangs them into one tree whose origin is level with
 * the table's edge. The head is a pet's head turned round and enlarged, so what hangs on it is
 * measured in the pet's small units, while the rest uses full size. Fork and spoon are children of
 * the arms and move with them.
 */
namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A boss who sits at the far side of the table with fork and spoon, looking along -z: 6 tall above its edge.</summary>
public static class GreedyCat
{
    /// <summary>
    /// Multiplies all that hangs on the head: the brows' .075 above the eyes becomes .525, and the
    /// hat slot's scale of .34 becomes 2.38.
    /// </summary>
    private const float HeadSize = 7.0f;

    /// <summary>
    /// Reaches down to -2, so the body continues below the table's edge.
    /// </summary>
    private static readonly MeshRecipe Torso = new("Greedy Cat Torso", 1500, () => new Shape(
        Kit.Lathe([(0, -2, 0), (1.9f, -2, .3f), (2.0f, .3f, 1), (1.15f, 2.5f, .7f), (0, 2.7f, 0)], 32, null, 4).TintA()));

    /// <summary>Tint A is the hem.</summary>
    private static readonly MeshRecipe Bib = new("Bib", 900, () =>
    {
        // The cloth of size 1.12 sticks out around the white one as its hem. Both are bent after
        // they are joined, so the layers stay together: at x 1.15 the bend is .45 towards +z, back
        // around the belly.
        return new Shape(Cloth(1.12f, .10f).At(0, 0, .02f).TintA(), Cloth(1, .13f).Paint(Palette.White))
            .Deform(p => p with { Z = p.Z + p.X * p.X * .34f + MathF.Max(0, p.Y) * .30f });

        static Shape Cloth(float size, float thick)
        {
            // Only the +x half, from the top middle to the bottom middle; both ends must keep x 0
            // for the mirrored half to close.
            Vector3[] half = [new(0, 1.05f, 0), new(.55f, 1.0f, 0), new(1.05f, .55f, 0), new(1.15f, -.2f, 0), new(.75f, -.85f, 0), new(0, -1.1f, 0)];
            var outline = new List<Vector2>();
            foreach (var point in Kit.Curve(3, half)) outline.Add(new Vector2(point.X, point.Y) * size);
            // Walks back up with x negated. It leaves out the first and last points, which lie on
            // the axis and would otherwise be there twice; six points would give ten. The start is
            // read once, so the growing list does no harm.
            for (int i = outline.Count - 2; i > 0; i--) outline.Add(outline[i] with { X = -outline[i].X });
            return Kit.Plate(outline.ToArray(), thick);
        }
    })
    { Tint = Palette.Red };

    private static readonly MeshRecipe Arm = new("Greedy Cat Arm", 800, () => new Shape(
        Kit.Tube(Kit.Curve(3, new(0, 0, 0), new(.62f, -.70f, -.35f), new(.55f, -1.0f, -1.35f)), .46f, 14, .44f).TintA(),
        Kit.Ball(.56f, 3).Scale(1, .95f, 1.05f).At(.52f, -.98f, -1.6f).TintB()));

    /// <summary>
    /// Made from Arm's own shape, so changes to Arm carry over.
    /// </summary>
    private static readonly MeshRecipe LeftArm = new("Greedy Cat Left Arm", 800, () => Arm.Shape().Mirror());

    private static readonly MeshRecipe Fork = new("Large Fork", 850, () =>
    {
        // The bar spans 1.45 to 1.71. The handle ends inside it at 1.5 and the prongs begin inside
        // it at 1.6, so no gap shows.
        var fork = new Shape(Kit.Tube([new(0, -.9f, 0), new(0, 1.5f, 0)], .10f, 10), Kit.Box(.74f, .26f, .14f, .06f, 2).At(0, 1.45f, 0));
        for (int i = 0; i < 3; i++) fork.Add(Kit.Tube([new((i - 1) * .29f, 1.6f, 0), new((i - 1) * .29f, 2.3f, 0)], .075f, 8));
        return fork.Paint(Palette.StoneLight).Gloss(.9f);
    });

    private static readonly MeshRecipe Spoon = new("Large Spoon", 600, () => new Shape(
        Kit.Tube([new(0, -.9f, 0), new(0, 1.5f, 0)], .10f, 10), Kit.Ball(1, 3).Scale(.42f, .58f, .12f).At(0, 1.95f, 0))
        .Paint(Palette.StoneLight).Gloss(.9f));

    private static readonly MeshRecipe Brows = new("Greedy Cat Brows", 300, () =>
    {
        var brows = new Shape();
        // The inner end is lower than the outer one, which makes the look grim; it also lies
        // further forward, following the round face.
        foreach (int side in FigureParts.Sides)
            brows.Add(Kit.Tube([new(side * .055f, -.022f, .012f), new(side * .165f, .022f, -.012f)], .017f, 8, .012f));
        return brows.Paint(0x5F587C);
    });

    public static SceneObject Create(string name = "Greedy Cat")
    {
        var kind = Pets.Cat;
        // The half turn about y makes a head modelled towards +z look along -z; the 4 and 3
        // degrees tilt it a little.
        var head = new SceneObject("Head", new Vector3(0, 1.85f, -.35f), new(4, 180, 3), HeadSize)
        {
            kind.Head.Drawn(kind.Coat, kind.Second), new SceneObject("Eyes", kind.EyesAt) { kind.Eyes.Drawn() },
            new SceneObject("Shut Eyes", kind.EyesAt, scale: 0) { PetParts.ShutEyes.Drawn() },
            new SceneObject("Brows", kind.EyesAt + new Vector3(0, .075f, .012f)) { Brows.Drawn() },
            new SceneObject("Hat Slot", new Vector3(0, .335f, .0f), default, .34f) { Hats.Crown.Drawn() },
        };
        // The left side repeats the right with x and the roll of the cutlery negated; change both
        // together.
        return new SceneObject(name)
        {
            Torso.Drawn(kind.Coat), new SceneObject("Bib", new Vector3(0, 1.05f, -2.02f)) { Bib.Drawn() }, head,
            new SceneObject("Arm.R", new Vector3(1.45f, 1.55f, -.5f))
            {
                Arm.Drawn(kind.Coat, kind.Second), new SceneObject("Spoon", new Vector3(.52f, -.6f, -1.75f), new(-8, 0, -10)) { Spoon.Drawn() }
            },
            new SceneObject("Arm.L", new Vector3(-1.45f, 1.55f, -.5f))
            {
                LeftArm.Drawn(kind.Coat, kind.Second), new SceneObject("Fork", new Vector3(-.52f, -.6f, -1.75f), new(-8, 0, 10)) { Fork.Drawn() }
            },
        };
    }
}
