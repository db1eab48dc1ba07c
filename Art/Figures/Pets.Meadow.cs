/*
 * Describes the bunny, the turtle and the owl, each as meshes, colours and joint positions that
 * Pet.Create puts together. They share the joint names, so the same clips move a hopping bunny, a
 * low and broad turtle and an owl on two legs. What differs in build is told by the positions: the
 * turtle moves head and stance outward, the owl draws its feet under the body and adds wings.
 * Meshes count from their joints, so a changed joint often asks for a changed mesh.
 */
namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <content>Those who live at the edge of the garden.</content>
public static partial class Pets
{
    public static readonly PetKind Bunny = new("Bunny",
        new("Bunny Body", 1300, () => PetParts.Body(Palette.Mint, .44f)),
        new("Bunny Head", 3400, () =>
        {
            var head = new Shape(
                PetParts.Skull(.45f, .37f, .38f),
                Kit.Ball(1, 3).Scale(.10f, .065f, .05f).At(0, .095f, .185f).TintB(),
                PetParts.Snout(.132f, .232f, .024f, Palette.PinkDark),
                PetParts.Blush(.17f, .120f, .172f, 32),
                Kit.Box(.05f, .055f, .02f, .008f, 1).At(0, .025f, .222f).Paint(Palette.White));
            // The right ear leans by 12 degrees and the left by 20, so they don't look like
            // copies. The pink inside must keep the same turns and the same x and y as the ear
            // around it; only its z is .038 further forward.
            foreach (int side in FigureParts.Sides)
                head.Add(
                    Kit.Ball(1, 3).Scale(.065f, .22f, .045f).TurnX(-10).TurnZ(-side * (side > 0 ? 12 : 20)).At(side * .125f, .52f, -.03f).TintA(),
                    Kit.Ball(1, 3).Scale(.036f, .165f, .02f).TurnX(-10).TurnZ(-side * (side > 0 ? 12 : 20)).At(side * .125f, .52f, .008f)
                        .Paint(Palette.Pink));
            return head.Occlude(.3f, .1f, ground: false);
        }),
        new("Bunny Eyes", 500, () => PetParts.Eyes(.115f, 15, 1.06f)), 0xF3E3D3, Palette.White)
    {
        EyesAt = new(0, .205f, .188f),
        Tail = new("Bunny Tail", 450, () => Kit.Ball(.085f, 3).At(0, -.02f, -.04f).TintB()),
    };

    /// <summary>Carries a house of its own, and still comes along.</summary>
    public static readonly PetKind Turtle = new("Turtle",
        new("Turtle Body", 2700, () =>
        {
            // Belly and shell have the same scale, so their rims stay in line when seen from
            // above.
            var body = new Shape(
                Kit.Lathe([(0, 0, 0), (.30f, .02f, .05f), (.31f, .09f, .04f), (0, .09f, 0)], 26).Scale(.92f, 1, 1.08f).TintB(),
                Kit.Lathe([(0, .06f, 0), (.285f, .07f, .02f), (.22f, .24f, .16f), (0, .34f, 0)], 26).Scale(.92f, 1, 1.08f)
                    .Paint(Palette.Wood).Gloss(.4f));
            // Six segments make the lathe a hexagon; this is the plate on top, and the ring of six
            // follows.
            body.Add(Kit.Lathe([(0, 0, 0), (.10f, 0, .02f), (0, .035f, 0)], 6, null, 1).At(0, .315f, 0).Paint(Palette.WoodLight).Gloss(.4f));
            // The order counts: each plate is tilted to the slope, moved out to z = .195, and only
            // then turned about the middle of the shell. The angles are 30, 90 and so on to 330;
            // turned before the move, all six would lie in one place.
            for (int i = 0; i < 6; i++)
                body.Add(Kit.Lathe([(0, 0, 0), (.085f, 0, .02f), (0, .03f, 0)], 6, null, 1).TurnX(42).At(0, .225f, .195f).TurnY(i * 60 + 30)
                    .Paint(Palette.WoodLight).Gloss(.4f));
            return body.Occlude(.35f, .1f, ground: false);
        }),
        new("Turtle Head", 1900, () => new Shape(
            Kit.Box(.40f, .34f, .36f, .155f, 3).TintA(), Kit.Ball(1, 3).Scale(.13f, .075f, .05f).At(0, .08f, .165f).TintB(),
            Kit.Tube([new(-.075f, .095f, .216f), new(-.04f, .075f, .224f), new(0, .068f, .227f), new(.04f, .075f, .224f),
                new(.075f, .095f, .216f)], .009f,
                6).Paint(Palette.Ink),
            PetParts.Blush(.15f, .115f, .168f, 30)).Occlude(.3f, .1f, ground: false)),
        new("Turtle Eyes", 500, () => PetParts.Eyes(.10f, 14, 1)), 0x7FCB6B, 0xFFF0B0)
    {
        // The rim of the shell reaches to about z = .33, so the head has to sit that far out, and
        // the paws stand wider than usual. The tail joint keeps its default height of .22, and the
        // mesh makes up for it with -.15, which brings the tail down to .07.
        HeadAt = new(0, .13f, .33f),
        EyesAt = new(0, .205f, .176f),
        Stance = new(.19f, .20f),
        Tail = new("Turtle Tail", 200, () => Kit.Cone(.05f, .008f, .12f, .006f, 10).TurnX(-100).At(0, -.15f, -.05f).TintA()),
    };

    /// <summary>Awake when it matters, which is never before noon.</summary>
    public static readonly PetKind Owl = new("Owl",
        new("Owl Body", 1900, () =>
        {
            var body = new Shape(Kit.Lathe([(0, 0, 0), (.19f, .0f, .12f), (.235f, .17f, .2f), (.17f, .36f, .1f), (0, .38f, 0)], 22).TintA(),
                Kit.Ball(1, 4).Scale(.165f, .17f, .10f).At(0, .165f, .14f).TintB());
            // Five feathers in two rows: 0 to 2 at x = -.075, 0 and .075, then 3 and 4 at -.0375
            // and .0375, below the gaps of the upper row.
            for (int i = 0; i < 5; i++)
                body.Add(Kit.Ball(1, 1).Scale(.028f, .018f, .012f).At(i < 3 ? i * .075f - .075f : i * .075f - .2625f, i < 3 ? .20f : .12f, .243f)
                    .Paint(Palette.Wood));
            return body.Occlude(.4f, .12f, ground: false);
        }),
        new("Owl Head", 3400, () =>
        {
            var head = new Shape(Kit.Box(.47f, .36f, .38f, .165f, 3).TintA(),
                Kit.Cone(.045f, .008f, .09f, .008f, 10).TurnX(112).At(0, .165f, .215f).Paint(Palette.Orange).Gloss(.4f),
                PetParts.Blush(.175f, .085f, .170f, 28));
            // The pale discs share the eyes' distance of .105 and turn of 14. Their front is at
            // about z = .21, which is why EyesAt has .212.
            foreach (int side in FigureParts.Sides)
                head.Add(Kit.Ball(1, 3).Scale(.118f, .125f, .035f).TurnY(side * 14).At(side * .105f, .205f, .175f).TintB(),
                    Kit.Cone(.07f, .008f, .16f, .01f, 12).Scale(1, 1, .6f).TurnZ(-side * 28).At(side * .165f, .30f, 0).TintA());
            return head.Occlude(.3f, .1f, ground: false);
        }),
        new("Owl Eyes", 500, () => PetParts.Eyes(.105f, 14, 1.25f)), 0xC79A74, Palette.Cream)
    {
        // The leg joint is .15 high; less .115 for the shift and .035 for half the foot, the sole
        // is just on the ground.
        Paw = new("Owl Foot", 500, () => Kit.Ball(1, 3).Scale(.075f, .035f, .10f).At(0, -.115f, .02f).Paint(Palette.Orange).Gloss(.3f)),
        HasForepaws = false,
        BodyAt = new(0, .035f, 0),
        HeadAt = new(0, .32f, .02f),
        EyesAt = new(0, .21f, .212f),
        Stance = new(.09f, 0),
        WingAt = new(.19f, .28f, 0),
        LeftWing = new("Owl Left Wing", 500, () => OwlWing().Mirror()),
        RightWing = new("Owl Right Wing", 500, OwlWing),
    };

    /// <summary>
    /// This is the right wing; the left one is its mirror image. It is moved below the joint before
    /// the turn, so it hangs from the shoulder and already stands off by 12 degrees, to which the
    /// clips add their spread.
    /// </summary>
    private static Shape OwlWing() => Kit.Ball(1, 3).Scale(.045f, .15f, .10f).At(.02f, -.11f, -.01f).TurnZ(12).TintA().Paint(0xD9C8BC);
}
