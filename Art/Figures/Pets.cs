/*
 * Builds pets from simple solids: a kind pairs named recipes for body, head and eyes with two coat
 * colours, and its initialiser adds the tail, wings or places in which it differs. A recipe holds
 * a lambda, so declaring a kind makes no mesh; the shape is put together when the recipe runs it.
 * Parts marked TintA or TintB take their colour from the coat, while Paint gives them one of their
 * own. Private helpers at the end make the parts that need a formula or are used repeatedly, and
 * the right wing is the model from which the left one is mirrored.
 */
namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>The kinds of pets: 0.75 tall, looking along +z.</summary>
public static partial class Pets
{
    public static readonly PetKind Dog = new("Dog",
        new("Dog Body", 1300, () => PetParts.Body(Palette.Red)),
        new("Dog Head", 2300, () =>
        {
            // The pieces overlap instead of being joined, and are placed by hand against the
            // default skull, so another skull size means moving them too.
            var head = new Shape(
                PetParts.Skull(),
                Kit.Box(.24f, .17f, .16f, .075f, 2).At(0, .03f, .20f).TintB(),
                PetParts.Snout(.165f, .285f, .042f, Palette.Ink),
                PetParts.Blush(.165f, .165f, .178f, 30));
            // Side acts as a sign on both offset and lean, so one line gives a mirrored pair: for
            // 1 the ear turns 206 degrees and stands at x .215, for -1 it turns 154 and stands at
            // -.215. The turns come before At, so the box tilts about its own origin and not about
            // the head's.
            foreach (int side in FigureParts.Sides)
                head.Add(Kit.Box(.13f, .24f, .07f, .034f, 2).Taper(.75f, 1).TurnZ(180 + side * 26).TurnX(-6).At(side * .215f, .355f, -.01f).TintA()
                    .Paint(0xC9906A));
            // Occlusion comes last because it works on the assembled head; an ear added after it
            // would get none.
            return head.Occlude(.35f, .1f, ground: false);
        }),
        new("Dog Eyes", 500, () => PetParts.Eyes(.115f)), Palette.OrangeLight, Palette.Cream)
    {
        // The curve starts at the mesh's origin, so the tail turns about its root.
        Tail = new("Dog Tail", 350, () => Kit.Tube(Kit.Curve(3, new(0, 0, 0), new(0, .09f, -.07f), new(0, .2f, -.06f), new(0, .25f, .01f)), .055f, 9,
            .04f).TintA()),
    };

    public static readonly PetKind Cat = new("Cat",
        new("Cat Body", 1300, () => PetParts.Body(Palette.Blue, .48f)),
        new("Cat Head", 3600, () =>
        {
            // The face parts and EyesAt below are matched to this skull of .50 x .37 x .39. The
            // last ball is a flat stripe on the crown, three times as long in z as it is wide.
            var head = new Shape(
                PetParts.Skull(.50f, .37f, .39f),
                Kit.Ball(1, 3).Scale(.095f, .06f, .05f).At(0, .10f, .185f).TintB(),
                PetParts.Snout(.135f, .232f, .024f, Palette.PinkDark),
                PetParts.Blush(.185f, .125f, .172f, 34),
                Kit.Ball(1, 2).Scale(.03f, .012f, .09f).At(0, .374f, .03f).TintA().Paint(0xA8A0BC));
            foreach (int side in FigureParts.Sides)
            {
                // An ear is two lathed cones with the same lean. The pink one is smaller and
                // flatter but stands at z .046 instead of .01, which brings its face just in front
                // of the outer ear; move or turn them together, or the pink sinks in.
                head.Add(
                    Kit.Lathe([(0, 0, 0), (.105f, 0, .02f), (.02f, .19f, .022f), (0, .195f, 0)], 14).Scale(1, 1, .6f).TurnZ(-side * 17)
                        .At(side * .155f, .31f, .01f).TintA(),
                    Kit.Lathe([(0, 0, 0), (.066f, 0, .02f), (.012f, .13f, .014f), (0, .135f, 0)], 12).Scale(1, 1, .4f).TurnZ(-side * 17)
                        .At(side * .157f, .325f, .046f).Paint(Palette.Pink),
                    Kit.Ball(1, 2).Scale(.012f, .03f, .09f).TurnZ(side * 50).At(side * .07f, .362f, .04f).TintA().Paint(0xA8A0BC));
                // Two whiskers a side that fan out: the upper one rises from y .105 to .125, the
                // lower one drops from .07 to .065.
                for (int i = 0; i < 2; i++)
                    head.Add(Kit.Tube([new(side * .15f, .105f - i * .035f, .19f), new(side * .30f, .125f - i * .06f, .155f)], .0065f, 5)
                        .Paint(Palette.White));
            }

            return head.Occlude(.3f, .1f, ground: false);
        }),
        new("Cat Eyes", 500, () => PetParts.Eyes(.12f, 16, 1.08f)), 0xB9B4C8, Palette.White)
    {
        // The ball on the tail's tip sits next to the curve's last point, (-.03, .37, -.08), and
        // is thicker than the tube, so it hides the end. Whoever bends the curve must move the
        // ball as well.
        EyesAt = new(0, .205f, .19f),
        Tail = new("Cat Tail", 550, () => new Shape(
            Kit.Tube(Kit.Curve(2, new(0, 0, 0), new(0, .02f, -.12f), new(.02f, .10f, -.20f), new(.03f, .23f, -.20f), new(0, .33f, -.15f),
                new(-.03f, .37f, -.08f)), .042f, 9, .04f).TintA(),
            Kit.Ball(.047f, 2).At(-.03f, .375f, -.07f).TintB())),
    };

    /// <summary>
    /// The body's profile begins and ends at radius 0, which closes it below and above. The white
    /// stripe shares the turns of the hanging red box and is .003 wider and deeper, so it shows all
    /// round instead of flickering within the same faces.
    /// </summary>
    public static readonly PetKind Penguin = new("Penguin",
        new("Penguin Body", 2000, () => new Shape(
            Kit.Lathe([(0, 0, 0), (.20f, .0f, .12f), (.235f, .16f, .2f), (.16f, .38f, .1f), (0, .40f, 0)], 22).TintA(),
            Kit.Ball(1, 4).Scale(.17f, .19f, .11f).At(0, .165f, .135f).TintB(),
            Kit.Torus(.145f, .042f, 18).TurnX(8).At(0, .32f, .01f).Paint(Palette.Red),
            Kit.Box(.085f, .17f, .045f, .02f, 1).TurnX(-10).TurnZ(8).At(.085f, .17f, .215f).Paint(Palette.Red),
            Kit.Box(.088f, .03f, .048f, .012f, 1).TurnX(-10).TurnZ(8).At(.09f, .185f, .218f).Paint(Palette.White))
                .Occlude(.45f, .12f, ground: false)),
        new("Penguin Head", 2400, () => new Shape(
            Kit.Box(.45f, .38f, .39f, .17f, 3).TintA(),
            Kit.Ball(1, 3).Scale(.115f, .125f, .05f).TurnY(-17).At(-.095f, .185f, .165f).TintB(),
            Kit.Ball(1, 3).Scale(.115f, .125f, .05f).TurnY(17).At(.095f, .185f, .165f).TintB(),
            Kit.Ball(1, 3).Scale(.065f, .036f, .085f).At(0, .145f, .215f).Paint(Palette.Orange).Gloss(.4f),
            PetParts.Blush(.155f, .125f, .197f, 26),
            Kit.Tube([new(0, .35f, -.02f), new(.01f, .42f, -.03f), new(.05f, .45f, -.02f)], .028f, 8, .012f).TintA())
                .Occlude(.3f, .1f, ground: false)),
        new("Penguin Eyes", 500, () => PetParts.Eyes(.095f, 14, 1.05f)), 0x4C5FA8, Palette.White)
    {
        // The foot's centre is .115 below its origin and its half height is .035, so the sole lies
        // at -.15.
        Paw = new("Penguin Foot", 500, () => Kit.Ball(1, 3).Scale(.085f, .035f, .12f).At(0, -.115f, .03f).Paint(Palette.Orange).Gloss(.3f)),
        HasForepaws = false,
        BodyAt = new(0, .035f, 0),
        HeadAt = new(0, .33f, .02f),
        EyesAt = new(0, .215f, .208f),
        Stance = new(.10f, 0),
        WingAt = new(.19f, .29f, 0),
        LeftWing = new("Penguin Left Wing", 500, () => PenguinWing().Mirror()),
        RightWing = new("Penguin Right Wing", 500, PenguinWing),
    };

    /// <summary>A dragon that has only just hatched: small wings, big head, no fire yet.</summary>
    public static readonly PetKind Dragon = new("Dragon",
        new("Dragon Body", 1500, () =>
        {
            var body = new Shape(Kit.Box(.35f, .32f, .50f, .145f, 3).TintA());
            // Belly plates go from back to front in steps of .11, from z -.14 to .19. The last
            // one, under the chest, is raised by .03 to follow the rounded end of the body.
            for (int i = 0; i < 4; i++) body.Add(Kit.Box(.19f, .06f, .11f, .028f, 1).At(0, -.022f + (i == 3 ? .03f : 0), -.14f + i * .11f).TintB());
            // Towards the tail the spikes shrink (.085, .073, .061) and sink by the same .012 a
            // step, so the row tapers off along the back.
            for (int i = 0; i < 3; i++) body.Add(Spike(.085f - i * .012f).At(0, .29f - i * .012f, .05f - i * .12f));
            return body.Occlude(.45f, .12f, ground: false);
        }),
        new("Dragon Head", 3100, () =>
        {
            var head = new Shape(
                PetParts.Skull(.47f, .38f, .38f),
                Kit.Box(.31f, .17f, .20f, .08f, 3).At(0, .025f, .185f).TintB(),
                PetParts.Blush(.18f, .155f, .176f, 34),
                Spike(.10f).At(0, .355f, .02f), Spike(.08f).TurnX(-30).At(0, .30f, -.13f));
            // The middle of the mouth is at z .290 and its corners at .262: the line has to bend
            // back with the rounded muzzle, or its ends would float in front of it.
            Span<Vector3> smile = [new(-.10f, .10f, .262f), new(-.06f, .078f, .283f), new(0, .070f, .290f), new(.06f, .078f, .283f),
                new(.10f, .10f, .262f)];
            // The tooth stays outside the loop over the sides, as there is only one. A cone points
            // up, hence the half turn.
            head.Add(Kit.Tube(smile, .009f, 6).Paint(Palette.Ink),
                Kit.Cone(.022f, .006f, .045f, .004f, 8).TurnX(180).At(.055f, .082f, .278f).Paint(Palette.White));
            foreach (int side in FigureParts.Sides)
                head.Add(
                    Kit.Ball(1, 1).Scale(.014f, .011f, .01f).At(side * .045f, .162f, .278f).Paint(Palette.Ink),
                    Kit.Tube([new(side * .13f, .33f, -.03f), new(side * .17f, .43f, -.06f), new(side * .155f, .50f, -.03f)], .045f, 10, .016f)
                        .Paint(Palette.Cream).Gloss(.3f),
                    Kit.Ball(1, 2).Scale(.10f, .055f, .025f).TurnZ(side * 24).At(side * .27f, .24f, -.03f).TintA());
            return head.Occlude(.3f, .1f, ground: false);
        }),
        new("Dragon Eyes", 500, () => PetParts.Eyes(.125f, 18, 1.15f)), Palette.Mint, 0xFFF0B0)
    {
        // The tail's curve starts at z .04, ahead of the mesh's origin, so that its thick root
        // overlaps the body.
        EyesAt = new(0, .245f, .186f),
        Tail = new("Dragon Tail", 800, () => new Shape(
            Kit.Tube(Kit.Curve(2, new(0, -.06f, .04f), new(0, -.05f, -.10f), new(0, -.02f, -.22f), new(0, .08f, -.30f), new(0, .19f, -.30f)), .10f,
                11, .03f).TintA(),
            Kit.Ball(1, 2).Scale(.07f, .085f, .035f).At(0, .24f, -.29f).Paint(Palette.Orange), Spike(.06f).At(0, .035f, -.13f))),
        LeftWing = new("Dragon Left Wing", 450, () => DragonWing().Mirror()),
        RightWing = new("Dragon Right Wing", 450, DragonWing),
    };

    public static readonly PetKind Unicorn = new("Unicorn",
        new("Unicorn Body", 1300, () => new Shape(
            Kit.Box(.33f, .30f, .52f, .14f, 3).TintA(),
            Kit.Torus(.115f, .03f, 16).TurnX(68).At(0, .25f, .19f).Paint(Palette.Violet).Gloss(.4f),
            Kit.Ball(.038f, 2).At(0, .16f, .325f).Paint(Palette.Yellow).Gloss(.8f)).Occlude(.45f, .12f, ground: false)),
        new("Unicorn Head", 6200, () =>
        {
            // The mane loop below makes one tuft for each colour; a colour more makes the mane
            // longer, as the angle between tufts is fixed.
            Rgba[] mane = [Palette.Pink, Palette.OrangeLight, Palette.YellowLight, Palette.MintLight, Palette.BlueLight, Palette.VioletLight];
            // The horn's radius varies by a tenth with cos(5t), which gives five ridges. Deform
            // then turns each point about the y axis by 14 radians per unit of height, about 4.2
            // at the tip (.30), and so winds the ridges into a spiral. This must happen before
            // TurnX tips the horn forward, while its axis is still y.
            var head = new Shape(
                PetParts.Skull(.44f, .38f, .40f),
                Kit.Box(.29f, .18f, .20f, .085f, 3).At(0, .02f, .18f).Paint(0xFFD9E4),
                PetParts.Blush(.165f, .155f, .186f, 30),
                Kit.Lathe([(0, 0, 0), (.045f, 0, .01f), (.012f, .30f, .012f), (0, .305f, 0)], 20, t => 1 + .10f * MathF.Cos(5 * t), 2)
                    .Deform(p => Vector3.Transform(p, Matrix4x4.CreateRotationY(p.Y * 14))).TurnX(24).At(0, .345f, .12f)
                        .Paint(Palette.Yellow, Palette.YellowLight).Gloss(.8f).Glow(.15f));
            Span<Vector3> smile = [new(-.06f, .088f, .27f), new(-.03f, .072f, .282f), new(0, .067f, .286f), new(.03f, .072f, .282f),
                new(.06f, .088f, .27f)];
            head.Add(Kit.Tube(smile, .009f, 6).Paint(Palette.Mouth));
            foreach (int side in FigureParts.Sides)
                head.Add(
                    Kit.Ball(1, 1).Scale(.012f, .010f, .008f).At(side * .05f, .135f, .277f).Paint(Palette.PinkDark),
                    Kit.Ball(1, 3).Scale(.05f, .095f, .03f).TurnZ(-side * 16).At(side * .155f, .40f, -.02f).TintA(),
                    Kit.Ball(1, 2).Scale(.026f, .06f, .014f).TurnZ(-side * 16).At(side * .155f, .395f, .008f).Paint(Palette.Pink));
            for (int i = 0; i < mane.Length; i++)
            {
                // The angle runs from .12 to 2.22 radians, from just behind the crown down to the
                // neck.
                var (sin, cos) = MathF.SinCos(i * .42f + .12f);
                // The first tuft is at about y .39, z -.01 and the last at y .07, z -.16. Odd and
                // even ones stand .025 to either side of the middle, so neighbours interlock.
                head.Add(Kit.Ball(1, 3).Scale(.085f, .085f, .095f).At(i % 2 * .05f - .025f, .19f + cos * .205f, .02f - sin * .225f).Paint(mane[i])
                    .Gloss(.1f));
            }

            return head.Occlude(.3f, .1f, ground: false);
        }),
        new("Unicorn Eyes", 500, () => PetParts.Eyes(.125f, 18, 1.1f)), 0xFFFBFF, Palette.Pink)
    {
        // Three strands share one root; the outer two have opposite x and so curl apart, while the
        // middle one has x 0, stays straight and is lifted by .035.
        EyesAt = new(0, .235f, .194f),
        Tail = new("Unicorn Tail", 750, () => new Shape(
            Lock(-.035f, .00f, .060f).Paint(Palette.Pink),
            Lock(.035f, .00f, .060f).Paint(Palette.BlueLight),
            Lock(0, .035f, .064f).Paint(Palette.VioletLight))),
    };

    /// <summary>
    /// Made anew on each read, not kept in a static field: the order in which static fields are set
    /// across the parts of a partial class is not defined, and a stored list could catch kinds that
    /// are still null.
    /// </summary>
    public static IReadOnlyList<PetKind> All => [Dog, Cat, Penguin, Dragon, Unicorn, Fox, Panda, Bunny, Turtle, Owl];

    /// <summary>
    /// At comes before TurnZ here, so the wing swings about the shoulder at the origin and not
    /// about its own middle. The ball reaches from y -.24 to .02, which leaves a little of it above
    /// the joint.
    /// </summary>
    private static Shape PenguinWing() => Kit.Ball(1, 3).Scale(.035f, .13f, .075f).At(.02f, -.11f, 0).TurnZ(14).TintA();

    /// <summary>A strand of a tail: up in an arch, then down with a curl outwards.</summary>
    private static Shape Lock(float x, float lift, float thick)
    {
        Span<Vector3> path = stackalloc Vector3[8];
        for (int i = 0; i < path.Length; i++)
        {
            // Seven is one less than the number of points, so t covers 0 to 1 with both ends
            // included; change the two together.
            float t = i / 7f;
            // Lock(.035, 0, ..) climbs to about y .08 at the third point and ends near (.07, -.21,
            // -.29): x doubles along the way, the sine lifts the arch, and the square and cube
            // pull the end down and back.
            path[i] = new(x * (1 + t), lift + .10f * MathF.Sin(t * 4.2f) - .12f * t * t, -.25f * MathF.Sin(t * 1.9f) - .05f * t * t * t);
        }

        return Kit.Tube(path, thick, 8, .018f);
    }

    /// <summary>
    /// All measures but the fixed flattening in x are shares of the size, so large and small spikes
    /// keep one form; .10 gives .062, .016, .10 and .012.
    /// </summary>
    private static Shape Spike(float size) =>
        Kit.Cone(size * .62f, size * .16f, size, size * .12f, 10).Scale(.6f, 1, 1).Paint(Palette.Orange).Gloss(.2f);

    /// <summary>A scalloped fan of skin below an arm; the joint is at the shoulder.</summary>
    private static Shape DragonWing() => new Shape(
        Kit.Lathe([(.17f, 0, 0), (.175f, .012f, .01f), (.17f, .024f, 0), (0, .026f, 0)], 25, t => .80f + .20f * MathF.Abs(MathF.Cos(2.5f * t)), 1)
            .Add(Kit.Lathe([(0, 0, 0), (.17f, 0, 0)], 25, t => .80f + .20f * MathF.Abs(MathF.Cos(2.5f * t)), 1)).TurnX(90).Scale(1, .85f, 1)
                .Paint(0xFFDB8A).At(.15f, .09f, 0),
        Kit.Tube([new(0, 0, 0), new(.03f, .12f, 0), new(.11f, .215f, 0), new(.21f, .225f, 0), new(.30f, .16f, 0)], .024f, 8, .013f).TintA())
            .Scale(.95f).TurnY(42);
}
