/*
 * Describes the fox and the panda as PetKind records: recipes for the meshes, two colours, and the
 * joints that differ from the defaults. Pet.Create hangs the meshes on the joints and draws them
 * in both colours. The eyes are a mesh apart from the head because the clips scale them flat and
 * swap them for the shut ones. Head shapes and EyesAt both count from the head joint and have to
 * fit each other.
 */
namespace Quandrel.Art;

using Quandrel.Runtime;

/// <content>Those who come out of the woods.</content>
public static partial class Pets
{
    private const uint BambooGreen = 0x6CCB4C;

    public static readonly PetKind Fox = new("Fox",
        new("Fox Body", 1300, () => PetParts.Body(Palette.MintDark, .50f)),
        new("Fox Head", 3400, () =>
        {
            // The muzzle is .20 deep around z = .20 and so ends at .30, the depth at which Snout
            // puts the nose.
            var head = new Shape(
                PetParts.Skull(.48f, .36f, .38f),
                Kit.Box(.20f, .13f, .20f, .06f, 2).Taper(.8f, .9f).At(0, .045f, .20f).TintB(),
                PetParts.Snout(.155f, .30f, .032f, Palette.Ink),
                PetParts.Blush(.175f, .155f, .180f, 32));
            // Side mirrors each piece by its x and its turn. The ear is painted before it is
            // turned and moved, because the limit of .14 counts from its own foot: its height is
            // .245, and up on the head all of it would lie above the limit.
            foreach (int side in FigureParts.Sides)
                head.Add(
                    Kit.Ball(1, 3).Scale(.105f, .07f, .08f).TurnZ(side * 22).At(side * .155f, .075f, .125f).TintB(),
                    Kit.Lathe([(0, 0, 0), (.11f, 0, .02f), (.015f, .24f, .02f), (0, .245f, 0)], 14).Scale(1, 1, .6f)
                        .Paint((p, _) => p.Y > .14f ? Palette.Ink : Palette.White).TintA().TurnZ(-side * 12).At(side * .15f, .30f, 0),
                    Kit.Lathe([(0, 0, 0), (.066f, 0, .02f), (.012f, .14f, .014f), (0, .145f, 0)], 12).Scale(1, 1, .4f).TurnZ(-side * 12)
                        .At(side * .152f, .315f, .046f).Paint(Palette.Cream));
            return head.Occlude(.3f, .1f, ground: false);
        }),
        new("Fox Eyes", 500, () => PetParts.Eyes(.115f, 15, 1.02f)), Palette.Orange, Palette.White)
    {
        // The skull is .38 deep, so its front is at .19 and the eyes sit right on it; another
        // depth of skull needs another z here.
        EyesAt = new(0, .215f, .188f),
        Tail = new("Fox Tail", 900, () => new Shape(
            Kit.Tube(Kit.Curve(2, new(0, -.02f, .02f), new(0, .03f, -.12f), new(0, .11f, -.20f), new(0, .22f, -.20f)), .06f, 11, .095f).TintA(),
            Kit.Ball(1, 3).Scale(.095f, .12f, .095f).At(0, .275f, -.19f).TintB())),
    };

    /// <summary>Wears its next meal on the head.</summary>
    public static readonly PetKind Panda = new("Panda",
        new("Panda Body", 1500, () => new Shape(
            Kit.Box(.37f, .33f, .50f, .155f, 3).TintA(),
            Kit.Torus(.155f, .055f, 20, 2).Scale(1, 1, .8f).TurnX(80).At(0, .185f, .13f).TintB()).Occlude(.45f, .12f, ground: false)),
        new("Panda Head", 3800, () =>
        {
            // The stalk begins at .385, below the skull's height of .40, so that no gap shows
            // under it.
            var head = new Shape(
                PetParts.Skull(.52f, .40f, .40f),
                Kit.Ball(1, 3).Scale(.095f, .065f, .05f).At(0, .105f, .190f).Paint(Palette.Cream),
                PetParts.Snout(.14f, .238f, .026f, Palette.Ink),
                PetParts.Blush(.185f, .110f, .172f, 36),
                Kit.Tube([new(0, .385f, .02f), new(.01f, .46f, .02f)], .014f, 6).Paint(Palette.LeafDark));
            // For each side an ear, the dark patch behind the eye, and a leaf at the tip of the
            // stalk.
            foreach (int side in FigureParts.Sides)
                head.Add(
                    Kit.Ball(1, 3).Scale(.095f, .095f, .055f).At(side * .19f, .375f, -.01f).TintB(),
                    Kit.Ball(1, 3).Scale(.070f, .088f, .022f).TurnZ(side * 28).TurnY(side * 14).At(side * .118f, .205f, .190f).TintB(),
                    Kit.Ball(1, 2).Scale(.075f, .016f, .034f).TurnZ(side * 22).At(side * .06f, .475f, .02f).Paint(BambooGreen));
            return head.Occlude(.3f, .1f, ground: false);
        }),
        new("Panda Eyes", 500, () => PetParts.Eyes(.112f, 14, .86f)), Palette.White, Palette.InkSoft)
    {
        // The patches reach to about z = .212, so the eyes stand further out than the skull's
        // depth of .40 alone would ask for.
        EyesAt = new(0, .215f, .209f),
        Tail = new("Panda Tail", 200, () => Kit.Ball(.065f, 2).At(0, 0, -.02f).TintB()),
    };
}
