/*
 * Adds the playful hats and the shop's list to Hats. Each recipe starts from a HeadForm shell or
 * places its pieces on the head's surface with HeadForm.Towards, so hats follow the head when its
 * form changes. Pieces are shaped around their own origin first and moved into place afterwards,
 * an order that the folding and turning steps rely on. All is a property that gathers its list
 * when asked, so it does not depend on the order in which static fields of a partial class are
 * set. Nightcap is left out of it.
 */
namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

public static partial class Hats
{
    /// <summary>Four bright panels under a rotor.</summary>
    public static readonly MeshRecipe Propeller = Hat("Propeller", 2800, () =>
    {
        // The angle around the head becomes a sector from 0 to 7, and % 4 gives opposite sectors
        // the same colour. Straight ahead is 1.001 * 8 % 8 = .008, so red; straight towards +x is
        // 2.008, so blue. Adding 1 keeps the value positive, and the .001 keeps points on a seam
        // from flipping through rounding. With 48 sides, each sector is six columns wide.
        Rgba[] panels = [Palette.Red, Palette.Yellow, Palette.Blue, Palette.Mint];
        var hat = new Shape(
            HeadForm.Shell(a => HeadForm.Line(a, Brim, Brim - .03f, Brim - .08f), .058f, .05f, rows: 7, sides: 48)
                .Paint((p, _) => panels[(int)((MathF.Atan2(p.X, p.Z) / MathF.Tau + 1.001f) * 8 % 8) % 4]).Gloss(.25f),
            Kit.Lathe([(0, 0, 0), (.28f, 0, .022f), (.28f, .05f, .022f), (0, .05f, 0)], 24).Scale(1.08f, 1, .8f)
                .Deform(p => p - new Vector3(0, p.X * p.X * .5f, 0)).TurnX(-4).At(0, Brim, .30f).Paint(Palette.Red).Gloss(.25f),
            Kit.Cylinder(.026f, .16f, .01f, 10).At(0, .44f, 0).Paint(Palette.StoneLight).Gloss(.6f),
            Kit.Ball(.05f, 2).At(0, .61f, 0).Paint(Palette.Yellow).Gloss(.7f));
        // The blades are pitched in opposite directions and begin .02 from the shaft. TurnY comes
        // after At, so it turns the rotor as a whole and not each blade about its own middle.
        foreach (int side in FigureParts.Sides)
            hat.Add(Kit.Ball(1, 3).Scale(.18f, .018f, .07f).TurnX(side * 16).At(side * .20f, .59f, 0).TurnY(24)
                .Paint(side > 0 ? Palette.Blue : Palette.Red).Gloss(.5f));
        return hat.Occlude(.35f, .1f, ground: false);
    });

    /// <summary>A frog that sits on the head and looks over the brim.</summary>
    public static readonly MeshRecipe Frog = Hat("Frog", 3600, () =>
    {
        var hat = new Shape(HeadForm.Shell(a => HeadForm.Line(a, Brim + .01f, Brim - .12f, Brim - .34f), .06f, .05f).Paint(Palette.Leaf, 0x86DB58)
            .Gloss(.1f));
        // Each layer of an eye reaches a little further forward than the one before: .265, .285,
        // .302 and .31. With less the pupil or glint would sink in. The glint's .02 is not
        // mirrored, so both eyes catch light from the same side.
        foreach (int side in FigureParts.Sides)
            hat.Add(
                Kit.Ball(.135f, 3).At(side * .20f, .41f, .13f).Paint(0x86DB58).Gloss(.1f),
                Kit.Ball(1, 3).Scale(.10f, .10f, .05f).At(side * .20f, .425f, .235f).Paint(Palette.White).Gloss(.5f),
                Kit.Ball(1, 2).Scale(.052f, .062f, .03f).At(side * .19f, .425f, .272f).Paint(Palette.Ink).Gloss(.8f),
                Kit.Ball(1, 1).Scale(.018f, .02f, .01f).At(side * .19f + .02f, .45f, .30f).Paint(Palette.White).Glow(1),
                Kit.Ball(1, 2).Scale(.05f, .034f, .012f).OnSurface(HeadForm.Towards(new(side * .25f, .30f, .33f), .06f)).Paint(Palette.Pink));
        Span<Vector3> smile = stackalloc Vector3[9];
        for (int i = 0; i < smile.Length; i++)
        {
            // Runs from -1 to 1, so the mouth's height is .315 at the corners and .28 in the
            // middle. Towards then lays it .064 out, just over the shell's thickness of .06.
            float x = (i - 4) / 4f;
            smile[i] = HeadForm.Towards(new(x * .15f, .315f - .035f * (1 - x * x), .32f), .064f);
        }

        return hat.Add(Kit.Tube(smile, .013f, 6).Paint(Palette.LeafDark)).Occlude(.35f, .1f, ground: false);
    });

    /// <summary>Blossoms in five colours on a ring of leaves.</summary>
    public static readonly MeshRecipe Wreath = Hat("Wreath", 5800, () =>
    {
        Rgba[] colours = [Palette.Pink, Palette.White, Palette.Violet, Palette.Yellow, Palette.RedLight];
        var wreath = new Shape();
        const int flowers = 11;
        for (int i = 0; i < flowers; i++)
        {
            // SinCos returns the sine first, so flower 0 is at the front, at +z.
            var (x, z) = MathF.SinCos(i * MathF.Tau / flowers);
            var at = HeadForm.Towards(new(x * .42f, .27f, z * .42f), .03f);
            float size = i % 2 == 0 ? .135f : .105f;
            // The factor swings between .72 and 1 five times in a turn, which makes five petals.
            // TurnX(90) points the flower's axis along z before OnSurface sets it on the head. A
            // yellow flower gets an orange middle, as a yellow one would vanish.
            wreath.Add(
                Kit.Lathe([(0, -.01f, 0), (size, 0, .014f), (size, .035f, .014f), (0, .028f, 0)], 20,
                    t => .72f + .28f * MathF.Abs(MathF.Cos(2.5f * t)), 1)
                    .TurnX(90).OnSurface(at).Paint(colours[i % colours.Length]),
                Kit.Ball(.034f, 2).OnSurface(at, .03f).Paint(colours[i % colours.Length] == Palette.Yellow ? Palette.Orange : Palette.Yellow));
            // Half a step on, so the leaves fill the gaps between flowers. They lie .015 out
            // against the flowers' .03 and stay beneath them.
            var (leafX, leafZ) = MathF.SinCos((i + .5f) * MathF.Tau / flowers);
            foreach (int way in FigureParts.Sides)
                wreath.Add(Kit.Ball(1, 1).Scale(.05f, .10f, .02f).TurnZ(way * 38)
                    .OnSurface(HeadForm.Towards(new(leafX * .42f, .27f + way * .05f, leafZ * .42f), .015f))
                        .Paint(way > 0 ? Palette.LeafLight : Palette.Leaf));
        }

        // The tilt comes last because the pieces were fitted to the upright head; it raises the
        // front and lowers the back.
        return wreath.Occlude(.35f, .08f, ground: false).TurnX(-8);
    });

    /// <summary>Long soft ears, one of them folded.</summary>
    public static readonly MeshRecipe Bunny = Hat("Bunny", Palette.White, 3200, () =>
    {
        var hat = new Shape(HeadForm.Shell(a => HeadForm.Line(a, Brim + .01f, .10f, -.14f), .055f, .03f).TintA());
        foreach (int side in FigureParts.Sides)
        {
            bool folded = side > 0;
            var ear = new Shape(
                Kit.Ball(1, 4).Scale(.105f, .30f, .055f).At(0, .27f, 0).TintA(),
                Kit.Ball(1, 3).Scale(.062f, .22f, .03f).At(0, .26f, .036f).Paint(Palette.PinkLight));
            // Deform changes the ear in place. It must come before TurnZ and At, since .26 is a
            // height in the ear's own coordinates, and after both balls are joined, so that the
            // lining bends along.
            if (folded) ear.Deform(p => Fold(p, .26f, .11f));
            hat.Add(ear.TurnZ(-side * 13).At(side * .17f, .36f, -.02f));
        }

        return hat.Occlude(.4f, .1f, ground: false);
    });

    /// <summary>For the night, not for the wardrobe: long and soft, with its tip over one shoulder.</summary>
    public static readonly MeshRecipe Nightcap = Hat("Nightcap", Palette.Yellow, 2200, static () => new Shape(
        HeadForm.Shell(static _ => HeadForm.Brim, .055f, .05f).TintA(),
        HeadForm.Shell(static _ => HeadForm.Brim - .01f, .080f, .05f, static _ => HeadForm.Brim + .06f, 2).TintA().Paint(Palette.CreamDark),
        Kit.Tube(Kit.Curve(4, new(0, .34f, -.04f), new(-.10f, .54f, -.12f), new(-.34f, .62f, -.20f), new(-.58f, .46f, -.24f),
            new(-.66f, .20f, -.24f)), .27f, 16, .07f).TintA(),
        Kit.Crown(3, .13f, 8, 2).At(-.67f, .10f, -.24f)));

    /// <summary>In the order in which a shop shows them.</summary>
    public static IReadOnlyList<MeshRecipe> All => [Straw, Beanie, Propeller, Frog, Bunny, Wreath, Pirate, Viking, Wizard, Chef, Crown, Cap];

    /// <summary>
    /// For hats that paint themselves; the other overload also sets the colour for parts with a
    /// tint.
    /// </summary>
    private static MeshRecipe Hat(string name, int budget, Func<Shape> make) => new("Hat " + name, budget, make);

    private static MeshRecipe Hat(string name, Rgba tint, int budget, Func<Shape> make) => new("Hat " + name, budget, make) { Tint = tint };

    /// <summary>Bends what is above a height forwards and down, around a roll.</summary>
    private static Vector3 Fold(Vector3 p, float height, float roll)
    {
        // At exactly this height the formula below gives the same point, so there is no step.
        if (p.Y <= height) return p;
        // The length above the fold is wound onto the roll up to 2.5 radians, about 143 degrees;
        // rest is what remains and runs on straight. For the ear's top at .57, .31 is left above
        // the fold: .275 is wound up and .035 remains.
        float angle = MathF.Min((p.Y - height) / roll, 2.5f), rest = p.Y - height - angle * roll;
        var (sin, cos) = MathF.SinCos(angle);
        // Turns around an axis at that height and z = roll. The top at (y .57, z 0) lands near
        // (.30, .22). Points need a z below roll, or they would pass through the axis; the lining
        // reaches .066 against .11.
        return new(p.X, height + (roll - p.Z) * sin + rest * cos, roll - (roll - p.Z) * cos + rest * sin);
    }

    /// <summary>
    /// A radius factor for a turn: 1.02 at every quarter, .98 halfway between, so a circle gains
    /// four faint corners.
    /// </summary>
    private static float SoftSquare(float t) => 1 + .02f * MathF.Cos(4 * t);

    /// <summary>A round brim that dips a little towards its edge.</summary>
    private static Shape Brimmed(float inner, float outer, float drop) =>
        Kit.Lathe([(inner, 0, 0), (outer, -drop, .02f), (outer, .045f - drop, .02f), (inner, .05f, 0)], 36, t => 1 + .012f * MathF.Sin(3 * t))
            .Scale(1, 1, .96f);

    /// <summary>A flat-cut jewel that faces +z.</summary>
    private static Shape Gem(float size) =>
        Kit.Lathe([(0, 0, 0), (size, 0, .008f), (size * .6f, size * .5f, .008f), (0, size * .5f, 0)], 8, null, 1).TurnX(90);
}
