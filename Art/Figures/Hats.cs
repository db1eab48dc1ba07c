/*
 * Builds the worn hats as recipes: each passes Hat a name, a number and a function that assembles
 * the Shape. Close-fitting ones start from HeadForm.Shell, which follows the head's surface, while
 * the chef's hat, wizard's cone and crown are turned on a lathe and then set at a height. Details
 * are placed while the hat still stands upright, and any tilt or final shift comes last, so it
 * carries them all along. Recipes given a palette colour have a part with TintA; Wizard and Viking
 * pass none and tint nothing here.
 */
namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Everything that is worn on the head, measured from its middle: a child of "Prop Slot" without any offset fits every figure.
/// Tint A recolours what is cloth.
/// </summary>
public static partial class Hats
{
    /// <summary>
    /// Moves shells and brims together, but not parts with heights of their own, such as the cap's
    /// button at .445, the pirate's skull, or the whole chef's hat and crown.
    /// </summary>
    private const float Brim = HeadForm.Brim;

    /// <summary>The player's own; its yellow is nobody else's.</summary>
    public static readonly MeshRecipe Cap = Hat("Cap", Palette.Yellow, 1200, () => new Shape(
        HeadForm.Shell(a => HeadForm.Line(a, Brim, Brim - .03f, Brim - .10f), .058f, .03f).TintA().Gloss(.15f),
        Kit.Lathe([(0, 0, 0), (.31f, 0, .022f), (.31f, .05f, .022f), (0, .05f, 0)], 24).Scale(1.08f, 1, .85f)
            .Deform(p => p - new Vector3(0, p.X * p.X * .5f, 0)).TurnX(-4).At(0, Brim, .30f).TintA().Gloss(.15f),
        Kit.Ball(.045f, 2).Scale(1, .6f, 1).At(0, .445f, 0).Paint(Palette.White)).Occlude(.5f, .1f, ground: false));

    /// <summary>
    /// The tinted ribbon is a band from Brim + .10 down to Brim + .03. It shares the straw shell's
    /// puff, so its greater thickness, .078 against .062, keeps it .016 proud all over.
    /// </summary>
    public static readonly MeshRecipe Straw = Hat("Straw", Palette.Red, 1900, () => new Shape(
        HeadForm.Shell(_ => Brim, .062f, .07f).Paint(Palette.Sand),
        Brimmed(.3f, .62f, .03f).At(0, Brim, 0).Paint(Palette.Sand),
        HeadForm.Shell(_ => Brim + .03f, .078f, .07f, _ => Brim + .10f, 2).TintA()).Occlude(.6f, .12f, ground: false).TurnX(-12).At(0, .01f, 0));

    public static readonly MeshRecipe Chef = Hat("Chef", Palette.Red, 1800, () =>
    {
        // One large ball in the middle and six around it. Neighbours on the ring are .24 apart,
        // less than their two radii of .18 together, so all overlap before Melt joins them.
        var puffs = new (Vector3, float)[7];
        puffs[0] = (Vector3.Zero, .28f);
        for (int i = 0; i < 6; i++) puffs[i + 1] = (new Vector3(MathF.Cos(i * MathF.PI / 3), 0, MathF.Sin(i * MathF.PI / 3)) * .24f, .18f);
        return new Shape(
            Kit.Lathe([(.36f, 0, .02f), (.37f, .20f, .02f), (0, .21f, 0)], 28, SoftSquare).Scale(1.1f, 1, 1.02f).Paint(Palette.White),
            Kit.Lathe([(.37f, .02f, 0), (.378f, .075f, 0)], 28, SoftSquare).Scale(1.1f, 1, 1.02f).TintA(),
            Kit.Blob(Kit.Melt(.06f, puffs), .8f, 3, .1f).Scale(1.08f, .78f, 1.02f).At(0, .30f, 0).Paint(Palette.White)).TurnX(-6).At(0, .25f, -.03f);
    });

    /// <summary>
    /// The cuff reaches from .29 down to .195 and stands .027 outside the cap, whose own edge at
    /// .215 it covers.
    /// </summary>
    public static readonly MeshRecipe Beanie = Hat("Beanie", Palette.Blue, 1500, () => new Shape(
        HeadForm.Shell(_ => Brim, .055f, .07f).TintA(),
        HeadForm.Shell(_ => Brim - .02f, .082f, .07f, _ => Brim + .075f, 2).TintA(.15f),
        Kit.Crown(3, .12f, 8, 2).At(0, .52f, 0).Paint(Palette.White)).Occlude(.5f, .1f, ground: false).TurnX(-7));

    /// <summary>A tall cone with a kink in its tip, a buckle, and stars that glow a little.</summary>
    public static readonly MeshRecipe Wizard = Hat("Wizard", 2400, () =>
    {
        var hat = new Shape(
            Kit.Lathe([(.40f, -.02f, 0), (.38f, .10f, .1f), (.24f, .42f, .3f), (.12f, .72f, .3f), (.03f, .98f, .03f), (0, .99f, 0)], 26, null, 4),
            Brimmed(.34f, .64f, .05f)).Paint(Palette.VioletDark, Palette.Violet);
        // The band starts on the cone's wall, about .392 wide at height .03, and ends at .36, just
        // inside the wall, which hides its upper edge.
        hat.Add(Kit.Lathe([(.392f, .03f, .01f), (.405f, .04f, .01f), (.385f, .125f, .01f), (.36f, .13f, 0)], 26).Paint(Palette.Yellow).Gloss(.3f));
        // Each radius follows the cone at that height: at .52 the wall is .24 - .12 * .10 / .30 =
        // .20, and the star sits at .205. Change the cone and these must follow. At comes before
        // TurnY, so the angle carries the star round the hat.
        foreach (var (angle, height, radius, size) in ((float, float, float, float)[])[(10, .30f, .295f, .085f), (-48, .52f, .205f, .06f),
            (70, .50f, .215f, .065f), (190, .34f, .28f, .08f), (-120, .28f, .30f, .06f)])
            hat.Add(Treasure.FlatStar(size * 1.2f, .03f).TurnX(90).TurnZ(180).TurnX(-20).At(0, height, radius).TurnY(angle).Paint(Palette.YellowLight)
                .Glow(.35f).Gloss(.4f));
        // Bends cone, band and stars together, so the stars stay on the wall. Nothing below .3
        // moves; the tip at .99 goes about .30 sideways, .11 down and .14 back.
        return hat.Deform(p => p + new Vector3(MathF.Max(p.Y - .45f, 0) * .55f, -MathF.Max(p.Y - .55f, 0) * .25f, -MathF.Max(p.Y - .3f, 0) * .2f))
            .Occlude(.5f, .12f, ground: false).TurnX(-8).At(0, Brim + .01f, -.02f);
    });

    /// <summary>Five soft points with a jewel each, on a band of velvet.</summary>
    public static readonly MeshRecipe Crown = Hat("Crown", Palette.Red, 3900, () =>
    {
        // Points must run before the other parts are joined, or it would stretch the velvet too.
        // The velvet's top at .30 shows above the dips at .26 but stays below the tips.
        var crown = new Shape(
            Kit.Lathe([(.35f, 0, 0), (.365f, .13f, 0), (.375f, .26f, .012f), (.345f, .26f, .012f), (.33f, .1f, 0)], 60, null, 1)
                .Deform(Points)
                .Paint(Palette.YellowDark, Palette.YellowLight, .7f).Gloss(.85f),
            Kit.Torus(.345f, .032f, 24).Paint(Palette.Yellow).Gloss(.85f),
            Kit.Ball(1, 4).Scale(.31f, .20f, .31f).At(0, .1f, 0).TintA());
        // Steps of 72 degrees match the peaks made by Points, so each pearl sits on a tip and each
        // gem below one.
        for (int i = 0; i < 5; i++)
        {
            crown.Add(Kit.Ball(.048f, 2).At(0, .435f, .372f).TurnY(i * 72).Paint(Palette.White).Gloss(.9f));
            crown.Add(Gem(.052f).At(0, .125f, .36f).TurnY(i * 72).Paint(i % 2 == 0 ? Palette.Red : Palette.Blue).Gloss(1).Glow(.15f));
        }

        return crown.Occlude(.35f, .1f, ground: false).TurnX(-7).At(0, .27f, -.02f);

        static Vector3 Points(Vector3 p)
        {
            const float band = .12f;
            // Peaks where 2.5 times the angle is a multiple of 180 degrees, hence every 72 from
            // the front; halfway between, at 36, it is 0.
            float tip = MathF.Pow(MathF.Abs(MathF.Cos(2.5f * MathF.Atan2(p.X, p.Z))), 1.6f);
            // Continuous at the band's edge. The rim at .26 rises to .12 + .14 * 2.05 = .407 at a
            // tip and stays at .26 in a dip.
            return p with { Y = p.Y < band ? p.Y : band + (p.Y - band) * (1 + 1.05f * tip) };
        }
    });

    /// <summary>A tricorn with a white edge, a friendly skull and a feather.</summary>
    public static readonly MeshRecipe Pirate = Hat("Pirate", Palette.Red, 3700, () =>
    {
        // Scales the radius between .84 and 1.16, with corners at 30, 150 and 270 degrees. Brim
        // and white edge must both use it, or they part.
        static float Corners(float t) => 1 + .16f * MathF.Cos(3 * (t - MathF.PI / 2 + MathF.PI));
        var hat = new Shape(
            HeadForm.Shell(_ => Brim, .06f, .10f).Paint(Palette.Ink),
            Kit.Lathe([(.30f, 0, 0), (.47f, .0f, .03f), (.56f, .22f, .02f), (.52f, .23f, .02f), (.42f, .07f, .06f), (.3f, .07f, 0)], 30, Corners)
                .At(0, Brim, 0).Paint(Palette.Ink),
            Kit.Lathe([(.515f, .215f, .015f), (.575f, .21f, .02f), (.57f, .26f, .02f), (.51f, .26f, .015f), (.515f, .215f, 0)], 30, Corners)
                .At(0, Brim, 0).Paint(Palette.Cream));
        hat.Add(
            Kit.Ball(1, 3).Scale(.085f, .075f, .03f).At(0, .40f, .475f).Paint(Palette.White),
            Kit.Box(.085f, .05f, .05f, .02f, 1).At(0, .31f, .462f).Paint(Palette.White));
        // The two bones are mirrored and cross at x = 0, height .325.
        foreach (int side in FigureParts.Sides)
            hat.Add(
                Kit.Ball(1, 1).Scale(.022f, .026f, .02f).At(side * .033f, .395f, .498f).Paint(Palette.Ink),
                Kit.Tube([new(side * -.12f, .29f, .46f), new(side * .12f, .36f, .46f)], .016f, 6).Paint(Palette.White));
        var feather = Kit.Box(.17f, .62f, .045f, .02f, 1, .1f).Deform(p =>
        {
            float up = Math.Clamp(p.Y / .62f, 0, 1);
            // The square of up leaves the quill in place and bends mostly the tip, by .22 sideways
            // and .08 down. Width grows from .61 to 1.2 near the middle and narrows to .56.
            return new(p.X * (.3f + .9f * MathF.Sin(up * 2.5f + .35f)) + up * up * .22f, p.Y - up * up * .08f, p.Z);
        });
        return hat.Add(feather.TintA().TurnZ(-14).At(.30f, .36f, .10f)).Occlude(.45f, .1f, ground: false).TurnX(-7);
    });

    /// <summary>A steel dome with brass studs and two stout horns.</summary>
    public static readonly MeshRecipe Viking = Hat("Viking", 3200, () =>
    {
        var hat = new Shape(
            HeadForm.Shell(_ => Brim, .06f, .05f).Paint(Palette.Stone, Palette.StoneLight).Gloss(.7f),
            HeadForm.Shell(_ => Brim - .02f, .085f, .05f, _ => Brim + .06f, 2).Paint(Palette.Yellow).Gloss(.7f));
        for (int i = 0; i < 10; i++)
        {
            // The half step puts studs at 18, 54 degrees and so on, leaving the middle of the
            // front free.
            var (x, z) = MathF.SinCos((i + .5f) * MathF.Tau / 10);
            // Towards normalizes its input, so .56 sets a slope of about 29 degrees, not a height.
            // The dome is about .084 thick there, so a stud centred at .10 is partly sunk in.
            hat.Add(Kit.Ball(.024f, 1).At(HeadForm.Towards(new(x, .56f, z), .10f)).Paint(Palette.YellowLight).Gloss(.8f));
        }

        // The horns begin at .38, inside the dome, and the ring at .40 covers the joint.
        foreach (int side in FigureParts.Sides)
            hat.Add(
                Kit.Tube(Kit.Curve(2, new(side * .38f, .27f, 0), new(side * .52f, .30f, 0), new(side * .62f, .42f, .01f),
                    new(side * .63f, .58f, .03f), new(side * .57f, .70f, .05f)), .105f, 12, .022f).Paint(Palette.SandLight, Palette.White).Gloss(.3f),
                Kit.Torus(.10f, .028f, 16).TurnZ(-90 * side + side * 12).At(side * .40f, .275f, 0).Paint(Palette.Yellow).Gloss(.7f));
        return hat.Occlude(.45f, .1f, ground: false).TurnX(-6);
    });
}
