/*
 * Builds house parts, two whole cottages and street furniture as static recipes whose lambdas put
 * Kit primitives together. House parts keep the coordinates of their block, with walls at x and z
 * = ±.5 and the floor at y = 0, so they can be laid over a block with little more than a turn or a
 * lift. Cottage does just that: its lambda calls Shape() on Gable, Door, ShutterWindow and
 * Chimney, which therefore have to be assigned before it runs. The three windows start from Pane
 * and add their own trimmings. Add changes a shape in place, which is why loops can ignore its
 * result.
 */
namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>
/// Pieces of houses for blocks of 1 x 1 x 1, and what stands in streets. Openings sit on the -z face of a block:
/// turn them for the other sides.
/// </summary>
public static class Town
{
    /// <summary>Three courses of shingles a side (tint A) over a wedge of wall (tint B); the ridge runs along z.</summary>
    public static readonly MeshRecipe Gable = new("Gable", 3000, () =>
    {
        // Right up to the planks: a slice through the house shows no air under its roof.
        var roof = Kit.Plate([new(-.49f, 0), new(.49f, 0), new(.49f, .10f), new(0, .62f), new(-.49f, .10f)], .98f).TintB();
        // The side is used as a sign that mirrors slope and position. On the positive side the
        // courses lie at x = .13, .345, .56 and y = .46, .235, .01. That descent is about 46
        // degrees, like the wedge below, but each course tilts by only 40, so its lower edge
        // stands proud of the next one as shingles do. The steps are about .31 long and the boxes
        // .36 wide, which leaves an overlap.
        foreach (int side in FigureParts.Sides)
            for (int i = 0; i < 3; i++)
                roof.Add(Kit.Box(.36f, .10f, 1.22f, .035f, 2).TurnZ(-40 * side).At(side * (.13f + i * .215f), .46f - i * .225f, 0).TintA());
        // The ridge box covers the seam where the two top courses meet. The blue disc is .01
        // thicker than the white one, so it shows in front of it and leaves a white rim.
        return roof.Add(
            Kit.Box(.2f, .11f, 1.26f, .05f, 2).At(0, .55f, 0).TintA(),
            Kit.Cylinder(.10f, .05f, .02f, 18).TurnX(-90).At(0, .22f, -.48f).Paint(Palette.White),
            Kit.Cylinder(.07f, .06f, .02f, 18).TurnX(-90).At(0, .22f, -.48f).Paint(0x5AA7DA).Gloss(.8f)).Occlude(.45f, .15f, ground: false);
    })
    { Tint = Palette.Houses[0].Roof, TintB = Palette.Houses[0].Wall };

    public static readonly MeshRecipe HipRoof = new("Hip Roof", 1200, () =>
    {
        var roof = new Shape();
        // Three tiers, 1.22, .86 and .50 wide, start at y = 0, .27 and .54. Each is .36 high and
        // so reaches .09 into the next, which hides the joints; the last ends at .90, where the
        // ball sits.
        for (int i = 0; i < 3; i++) roof.Add(Kit.Box(1.22f - i * .36f, .36f, 1.22f - i * .36f, .06f, 2).Taper(.62f - i * .14f, .62f - i * .14f)
            .At(0, i * .27f, 0).TintA());
        return roof.Add(Kit.Ball(.075f, 2).At(0, .93f, 0).Paint(Palette.Yellow).Gloss(.6f)).Occlude(.45f, .15f, ground: false);
    })
    { Tint = Palette.Red };

    /// <summary>
    /// The foot has a radius of .60, so it overhangs a block by .1 on each side; the drum above it
    /// has the block's own half width of .5.
    /// </summary>
    public static readonly MeshRecipe Dome = new("Dome", 1400, () => new Shape(
        Kit.Lathe([(0, 0, 0), (.60f, 0, .05f), (.60f, .1f, .05f), (.5f, .12f, .02f), (.5f, .42f, .3f), (.06f, .78f, .1f), (0, .8f, 0)], 32).TintA(),
        Kit.Ball(.085f, 2).At(0, .84f, 0).Paint(Palette.Yellow).Gloss(.6f)).Occlude(.4f, .15f, ground: false))
    { Tint = Palette.Houses[1].Roof };

    public static readonly MeshRecipe Window = new("Window", 500,
        () => Pane().Add(Kit.Box(.5f, .06f, .15f, .025f, 1).Paint(Palette.White).At(0, .27f, -.53f)));

    /// <summary>Tint A colours the shutters.</summary>
    public static readonly MeshRecipe ShutterWindow = new("Shutter Window", 550, () =>
    {
        var window = Pane();
        // Each shutter covers x = .21 to .36, just clear of the frame, which ends at .20; the
        // whole window stays within its block.
        foreach (int side in FigureParts.Sides) window.Add(Kit.Box(.15f, .46f, .06f, .025f, 1).TintA().At(side * .285f, .31f, -.51f));
        return window;
    })
    { Tint = Palette.Mint };

    public static readonly MeshRecipe FlowerWindow = new("Flower Window", 1600, () =>
    {
        var window = Pane().Add(Kit.Box(.5f, .12f, .17f, .035f, 1).Paint(Palette.Wood).At(0, .20f, -.55f));
        // Five balls from x = -.19 to .19, with red at both ends; they sit at the top of the box,
        // which ends at y = .32.
        for (int i = 0; i < 5; i++) window.Add(Kit.Ball(.052f, 2).At(-.19f + i * .095f, .33f, -.56f).Paint(i % 2 == 0 ? Palette.Red : Palette.Leaf));
        return window;
    });

    /// <summary>With a step below and an awning above; tint A colours the leaf.</summary>
    public static readonly MeshRecipe Door = new("Door", 900, () =>
    {
        // The fronts are stepped outwards so that no layer hides the next: frame at z = -.535,
        // leaf at -.55, then the knob. The backs lie behind the wall face at -.5, so no gap shows.
        var door = new Shape(
            Kit.Box(.48f, .70f, .08f, .035f, 2).Paint(Palette.White).At(0, 0, -.495f),
            Kit.Box(.35f, .61f, .07f, .03f, 1).TintA().At(0, .01f, -.515f),
            Kit.Ball(.032f, 2).Paint(Palette.Yellow).Gloss(.7f).At(.11f, .3f, -.56f),
            Kit.Box(.6f, .1f, .3f, .035f, 1).Paint(Palette.StoneLight).At(0, 0, -.62f));
        // Strips .13 wide at steps of .13 touch without a gap and make an awning .65 wide; five of
        // them give white at both ends.
        for (int i = 0; i < 5; i++) door.Add(Kit.Box(.13f, .05f, .34f, .02f, 1).TurnX(-28).At(-.26f + i * .13f, .76f, -.60f)
            .Paint(i % 2 == 0 ? Palette.White : Palette.Red));
        return door.Occlude(.3f, .1f, ground: false);
    })
    { Tint = Palette.Blue };

    /// <summary>
    /// The cap starts at .46, inside the shaft of .5, so the two overlap. Cottage sinks the foot
    /// into its roof, which hides the flat bottom against the slope.
    /// </summary>
    public static readonly MeshRecipe Chimney = new("Chimney", 100, () => new Shape(
        Kit.Box(.2f, .5f, .2f, .03f, 1).Paint(0xE98A70), Kit.Box(.27f, .09f, .27f, .03f, 1).At(0, .46f, 0).Paint(Palette.White)));

    /// <summary>A whole small house, 1.2 wide and 1.7 tall, its door towards -z; tint A is the roof, tint B the wall.</summary>
    public static readonly MeshRecipe Cottage = new("Cottage", 5300, () => new Shape(
        Kit.Box(1, 1, 1, .05f, 1, .26f).TintB(), Gable.Shape().At(0, 1, 0),
        Kit.Box(1.12f, .10f, 1.12f, .04f, 1).Paint(Palette.StoneLight),
        Door.Shape().At(0, .02f, 0), ShutterWindow.Shape().TurnY(90), ShutterWindow.Shape().TurnY(-90),
        Chimney.Shape().Scale(.9f).At(.26f, 1.18f, .2f)).Occlude(.3f, .2f))
    { Tint = Palette.Houses[0].Roof, TintB = Palette.Houses[0].Wall };

    /// <summary>The plain form, for whole towns seen from afar.</summary>
    public static readonly MeshRecipe PlainCottage = new("Plain Cottage", 250, () => new Shape(
        Kit.Box(1, 1, 1, .05f, 1).TintB(), Kit.Plate([new(-.5f, 1), new(.5f, 1), new(0, 1.5f)], .98f).TintB(),
        Kit.Box(.95f, .10f, 1.2f, .035f, 1).TurnZ(-45).At(.27f, 1.22f, 0).TintA(),
        Kit.Box(.87f, .10f, 1.2f, .035f, 1).TurnZ(45).At(-.30f, 1.19f, 0).TintA(),
        Kit.Box(.30f, .52f, .03f, .01f, 1).At(0, 0, -.505f).Paint(Palette.WoodDark)).Occlude(.3f, .2f))
    {
        // The same default tints as Cottage, so the two forms match in colour unless a caller
        // tints them otherwise.
        Tint = Palette.Houses[0].Roof,
        TintB = Palette.Houses[0].Wall
    };

    /// <summary>One field of a picket fence, 1 long along x; fields meet without a gap.</summary>
    public static readonly MeshRecipe Fence = new("Fence", 450, () =>
    {
        // The rails are exactly as long as the field and lie behind the pickets, biting .005 into
        // them.
        var fence = new Shape(Kit.Box(1, .07f, .05f, .018f, 1).At(0, .15f, .035f), Kit.Box(1, .07f, .05f, .018f, 1).At(0, .36f, .035f));
        // Above y = .4 a picket narrows to a point: at its top, .52, the factor is 1 - .12 * 4.5 =
        // .46. Deform has to come before At, while x is still measured from the picket's own
        // middle; afterwards it would pull the tip towards the middle of the field. The outer
        // pickets stand .125 from the ends, half their spacing of .25, so the rhythm carries on
        // into the next field.
        for (int i = 0; i < 4; i++) fence.Add(Kit.Box(.15f, .52f, .06f, .022f, 1, .2f)
            .Deform(p => p with { X = p.X * (p.Y > .4f ? 1 - (p.Y - .4f) * 4.5f : 1) }).At(-.375f + i * .25f, 0, -.015f));
        return fence.Paint(Palette.White).TintA().Occlude(.4f, .15f);
    });

    /// <summary>
    /// All three profiles use heights from the ground, so none is moved. The cap starts .02 below
    /// the top of the glass and is wider, which covers the joint.
    /// </summary>
    public static readonly MeshRecipe StreetLamp = new("Street Lamp", 900, () => new Shape(
        Kit.Lathe([(0, 0, 0), (.17f, 0, .02f), (.15f, .10f, .03f), (.05f, .2f, .05f), (.045f, 1.55f, 0), (0, 1.55f, 0)], 14).Paint(Palette.MintDark),
        Kit.Lathe([(0, 1.55f, 0), (.09f, 1.55f, .02f), (.15f, 1.82f, .02f), (0, 1.82f, 0)], 14).Paint(Palette.YellowLight).Glow(.8f),
        Kit.Lathe([(0, 1.80f, 0), (.20f, 1.80f, .02f), (.04f, 1.97f, .03f), (0, 2.0f, 0)], 14).Paint(Palette.MintDark)).Occlude(.3f, .2f));

    /// <summary>Faces -z; 1.3 long, seat at 0.42.</summary>
    public static readonly MeshRecipe Bench = new("Bench", 450, () =>
    {
        var bench = new Shape();
        for (int i = 0; i < 3; i++) bench.Add(Kit.Box(1.3f, .06f, .13f, .022f, 1).At(0, .36f, -.15f + i * .15f)
            .Paint(i == 1 ? Palette.WoodPlank : Palette.WoodLight));
        // The upper board lies .03 further back for .17 of height, which is the slope of the 10
        // degrees by which boards and posts lean; change these together.
        for (int i = 0; i < 2; i++) bench.Add(Kit.Box(1.3f, .13f, .06f, .022f, 1).TurnX(10).At(0, .53f + i * .17f, .24f + i * .03f)
            .Paint(i == 1 ? Palette.WoodPlank : Palette.WoodLight));
        // The legs end at .37, .01 inside the seat boards, which start at .36.
        foreach (int side in FigureParts.Sides)
            bench.Add(Kit.Box(.08f, .37f, .42f, .025f, 1).At(side * .50f, 0, 0).Paint(Palette.MintDark),
                Kit.Box(.08f, .5f, .07f, .025f, 1).TurnX(10).At(side * .50f, .34f, .24f).Paint(Palette.MintDark));
        return bench.Occlude(.5f, .2f);
    });

    /// <summary>A post with an arrow to the right; tint A colours the board.</summary>
    public static readonly MeshRecipe Signpost = new("Signpost", 300, () => new Shape(
        Kit.Cylinder(.06f, 1.1f, .02f, 10).Paint(Palette.WoodDark, Palette.Wood),
        Kit.Plate([new(-.42f, .72f), new(.30f, .72f), new(.50f, .87f), new(.30f, 1.02f), new(-.42f, 1.02f), new(-.34f, .87f)], .08f).At(0, 0, -.07f)
            .TintA(),
        Kit.Box(.36f, .04f, .02f, .006f, 1).At(.02f, .89f, -.115f).Paint(Palette.White),
        Kit.Box(.26f, .04f, .02f, .006f, 1).At(-.03f, .80f, -.115f).Paint(Palette.White)).Occlude(.4f, .2f))
    { Tint = Palette.WoodLight };

    /// <summary>
    /// Returns a new shape on each call, since the callers add to it. The frame is .12 larger than
    /// the glass and starts .06 lower, which leaves an even border. The fronts of frame, glass and
    /// bar lie at z = -.535, -.545 and -.555, so they never share a plane.
    /// </summary>
    private static Shape Pane()
    {
        const float wide = .28f, high = .36f, y = .36f;
        return new(
            Kit.Box(wide + .12f, high + .12f, .08f, .035f, 2).Paint(Palette.White).At(0, y - .06f, -.495f),
            Kit.Box(wide, high, .06f, .02f, 1).Paint(0x3C83C4, 0x86CFF5).Gloss(.9f).At(0, y, -.515f),
            Kit.Box(.035f, high, .05f, .01f, 1).Paint(Palette.White).At(0, y, -.53f));
    }
}
