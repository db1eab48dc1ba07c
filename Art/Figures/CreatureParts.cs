/*
 * Builds eyes, lids, a foot, arms and crests for a creature as mesh recipes, each pairing a name
 * and a budget with a function that assembles the shape from Kit pieces. Eyes and Lids are both
 * indexed by the number of eyes less one and read the same row of Places, so a lid lands over its
 * eye. Eyes are modelled around their own origin, whereas crests carry their height on the body in
 * their coordinates. Other classes reach the crests only through CrestOf.
 */
namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>What is put onto a creature's body. Tint A is its coat, tint B its second colour.</summary>
internal static class CreatureParts
{
    /// <summary>
    /// Row n holds n + 1 eyes, each with its offset from the middle and its scale. A pair of balls
    /// of radius .135 at ±.132 overlaps by just .006, so larger sizes need wider offsets.
    /// </summary>
    private static readonly (float X, float Size)[][] Places = [[(0, 1.45f)], [(-.132f, 1), (.132f, 1)], [(-.225f, .82f), (0, 1.05f), (.225f, .82f)]];

    /// <summary>One, two or three.</summary>
    public static readonly MeshRecipe[] Eyes =
        [new("Creature Eye", 1000, static () => EyeBalls(0)), new("Creature Eyes", 2000, static () => EyeBalls(1)),
            new("Three Creature Eyes", 3000, static () => EyeBalls(2))];

    /// <summary>Closed over as many.</summary>
    public static readonly MeshRecipe[] Lids =
        [new("Creature Lid", 500, static () => ShutEyes(0)), new("Creature Lids", 950, static () => ShutEyes(1)),
            new("Three Creature Lids", 1450, static () => ShutEyes(2))];

    /// <summary>
    /// The ball is .075 high from its centre, which stands at .07, so it reaches .005 below the
    /// origin when Ground() is called.
    /// </summary>
    public static readonly MeshRecipe Foot = new("Creature Foot", 450,
        static () => Kit.Ball(1, 3).Scale(.13f, .075f, .17f).At(0, .07f, .03f).Ground().Paint(0xD8D0E8).TintA().Gloss(.3f));

    /// <summary>
    /// Both arms come from Sleeve, which reaches towards +x; the left one is its mirror image, so a
    /// change there alters both.
    /// </summary>
    public static readonly MeshRecipe Arm = new("Creature Arm", 350, static () => Sleeve()),
        LeftArm = new("Creature Left Arm", 350, static () => Sleeve().Mirror());

    /// <summary>
    /// Paired crests pass through Both, where side flips x and the lean. An ear's inner ball is
    /// smaller but sits further forward: its front is at z .005, the outer one's at -.02, so tint B
    /// shows.
    /// </summary>
    private static readonly MeshRecipe
        Horns = new("Creature Horns", 450, static () => Both(side =>
            Kit.Lathe([(0, -.03f, 0), (.085f, -.03f, .02f), (.065f, .07f, .1f), (.018f, .2f, .02f), (0, .205f, 0)], 12, null, 2).TurnZ(-side * 34)
                .At(side * .30f, .86f, -.10f).Paint(Palette.YellowDark, Palette.YellowLight).Gloss(.4f))),
        Ears = new("Creature Ears", 800, static () => Both(side => new Shape(
            Kit.Ball(1, 2).Scale(.16f, .16f, .08f).At(side * .33f, .92f, -.10f).TintA(),
            Kit.Ball(1, 2).Scale(.095f, .095f, .05f).At(side * .33f, .92f, -.045f).TintB()))),
        Feelers = new("Creature Feelers", 520, static () => Both(side => new Shape(
            Kit.Tube(Kit.Curve(2, new(side * .14f, .92f, -.08f), new(side * .18f, 1.14f, -.12f), new(side * .30f, 1.26f, -.08f)), .025f, 6, -1, 1)
                .TintA(),
            Kit.Ball(.075f, 2).At(side * .31f, 1.28f, -.07f).TintB().Gloss(.6f).Glow(.3f)))),
        Spikes = new("Creature Spikes", 750, static () =>
        {
            var spikes = new Shape();
            for (int i = 0; i < 5; i++)
            {
                // Runs from -.12, slightly forward of straight up, to 1.4 radians, about 80
                // degrees down the back.
                float angle = -.12f + i * .38f;
                var way = new Vector3(0, MathF.Cos(angle), -MathF.Sin(angle));
                // Lifted by .47, turned, then lifted by .5: the spikes stand on an arc of radius
                // .47 around the height .5. Turning after both lifts would swing them around the
                // feet instead.
                spikes.Add(Kit.Cone(.085f - i * .006f, .01f, .20f - i * .014f, .01f, 8).At(0, .47f, 0).TurnX(-angle * 180 / MathF.PI).At(0, .5f, 0)
                    .TintB().Gloss(.4f));
            }

            return spikes;
        }),
        // Leans aside: a straight one would be a bar from the front.
        Fin = new("Creature Fin", 450, static () =>
            Kit.Lathe([(0, -.06f, 0), (.20f, -.06f, .02f), (.15f, .14f, .1f), (.02f, .44f, .02f), (0, .445f, 0)], 12, null, 2).Scale(1, 1, .5f)
                .Deform(static p => p with { X = p.X + p.Y * p.Y * .9f }).TurnY(28).At(-.05f, .92f, -.04f).TintA().Gloss(.3f)),
        Tuft = new("Creature Tuft", 500, static () =>
        {
            var tuft = new Shape();
            // Roots lie .05 apart and tips .17, so the strands fan out. The outermost tips end at
            // 1.06, below their own bend at 1.10, and so droop.
            for (int i = -2; i <= 2; i++)
                tuft.Add(Kit.Tube(Kit.Curve(2, new(i * .05f, .93f, -.10f), new(i * .10f, 1.10f, -.14f),
                    new(i * .17f, 1.16f - MathF.Abs(i) * .05f, -.06f)), .05f, 6, .012f, 1).TintB());
            return tuft;
        });

    /// <summary>
    /// A value without a case of its own gets Horns, so a new crest needs a line here to be seen.
    /// </summary>
    public static MeshRecipe CrestOf(CreatureCrest crest) => crest switch
    {
        CreatureCrest.Ears => Ears,
        CreatureCrest.Feelers => Feelers,
        CreatureCrest.Spikes => Spikes,
        CreatureCrest.Fin => Fin,
        CreatureCrest.Tuft => Tuft,
        _ => Horns,
    };

    private static Shape Both(Func<int, Shape> part) => new(part(-1), part(1));

    private static Shape Sleeve() => Kit.Tube([new(0, 0, 0), new(.09f, .02f, .03f), new(.16f, .09f, .07f)], .062f, 16, .075f).TintA().Gloss(.15f);

    private static Shape EyeBalls(int number)
    {
        var eyes = new Shape();
        foreach (var (x, size) in Places[number])
        {
            // Gives 0 degrees for the eye at -x, -6 for one in the middle and -12 at +x, so the
            // pupils of a pair are not parallel.
            float squint = -6 - MathF.Sign(x) * 6;
            // Pupil and glint are moved out to the surface first and turned afterwards, which
            // slides them over the ball. Scaling comes before the offset, or Places would be
            // scaled too.
            eyes.Add(new Shape(
                Kit.Ball(.135f, 4).Paint(Palette.White).Gloss(.9f),
                Kit.Button(.068f, .080f, .022f, 16).At(0, 0, .121f).TurnX(-14).TurnY(squint).Paint(Palette.Ink).Gloss(.8f),
                Kit.Button(.024f, .028f, .010f, 8).At(.022f, .030f, .143f).TurnX(-14).TurnY(squint).Paint(Palette.White).Glow(1))
                .Scale(size).At(x, 0, 0));
        }

        return eyes;
    }

    /// <summary>
    /// The lid's radius is .137 against the eyeball's .135, enough to cover the white without
    /// flicker between two equal surfaces.
    /// </summary>
    private static Shape ShutEyes(int number)
    {
        var lids = new Shape();
        foreach (var (x, size) in Places[number])
            lids.Add(new Shape(
                Kit.Ball(.137f, 3).TintA(),
                Kit.Tube([new(-.09f, -.03f, .105f), new(-.045f, -.055f, .130f), new(.045f, -.055f, .130f), new(.09f, -.03f, .105f)], .014f, 5, -1, 1)
                    .Paint(Palette.Ink)).Scale(size).At(x, 0, 0));
        return lids;
    }
}
