/*
 * Builds four toy vehicles as static recipes. Each lambda first makes the parts on the centre
 * line, then loops over FigureParts.Sides, using the side as a sign on x for whatever comes in
 * pairs, and calls Occlude once the last part is in. Wheel serves them all: it is centred on its
 * axle, so it must be raised by its own radius to stand on y = 0. Boxes are placed by their
 * underside, which is how the heights here add up.
 */
namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Toy vehicles that drive towards +z; tint A is the paint.</summary>
public static class Vehicles
{
    /// <summary>1.5 wide, 2.5 long.</summary>
    public static readonly MeshRecipe Car = new("Car", 3700, () =>
    {
        // The cabin starts at .60 while the body ends at .70, so the joint is buried. Its middle
        // is z = -.12, and both windscreens lie .58 from there, leaning opposite ways to follow
        // the taper. The white strip is slightly larger than the body and shows all round as a
        // bumper.
        var car = new Shape(
            Kit.Box(1.34f, .46f, 2.4f, .16f, 3, .5f).At(0, .24f, 0).TintA().Gloss(.6f),
            Kit.Box(1.16f, .56f, 1.20f, .17f, 3).Taper(.86f, .80f).At(0, .60f, -.12f).TintA().Gloss(.6f),
            Kit.Box(1.36f, .09f, 2.46f, .04f, 1).At(0, .24f, 0).Paint(Palette.White),
            Kit.Box(.84f, .30f, .05f, .02f, 1).TurnX(-11).At(0, .72f, .46f).Paint(0x4F9BD8, 0xA9E2FA).Gloss(.9f),
            Kit.Box(.84f, .30f, .05f, .02f, 1).TurnX(11).At(0, .72f, -.70f).Paint(0x4F9BD8, 0xA9E2FA).Gloss(.9f));
        foreach (int side in FigureParts.Sides)
        {
            // The windows tilt with the sign of the side, so both lean inwards, and lie .24 before
            // and behind the cabin's middle. The rear lamps are turned by 180 degrees to face
            // backwards.
            car.Add(
                Kit.Box(.05f, .27f, .40f, .02f, 1).TurnZ(side * 7).At(side * .545f, .75f, .12f).Paint(0x4F9BD8, 0xA9E2FA).Gloss(.9f),
                Kit.Box(.05f, .27f, .40f, .02f, 1).TurnZ(side * 7).At(side * .545f, .75f, -.36f).Paint(0x4F9BD8, 0xA9E2FA).Gloss(.9f),
                Kit.Button(.11f, .11f, .05f, 14).At(side * .44f, .50f, 1.19f).Paint(Palette.YellowLight).Glow(.6f),
                Kit.Button(.09f, .07f, .04f, 10).TurnY(180).At(side * .46f, .52f, -1.19f).Paint(Palette.RedDark).Glow(.3f));
            // The same pair of signs serves for front and back here. A wheel covers x = .52 to
            // .72, so it stands .05 out of the body, whose side is at .67.
            foreach (int end in FigureParts.Sides) car.Add(Wheel(.27f, .20f).At(side * .62f, .27f, end * .74f));
        }

        return car.Occlude(.4f, .2f);
    })
    { Tint = Palette.Red };

    /// <summary>A pick-up with an empty bed: its floor lies at 0.62, from -1.5 to 0.1.</summary>
    public static readonly MeshRecipe Truck = new("Truck", 3100, () =>
    {
        // The floor of the bed starts at .50 and is .12 thick, which gives the promised .62;
        // whatever is loaded relies on that height. The tailgate and the side walls start at .58,
        // inside the floor, so no slit shows. The bonnet reaches back into the cab, and the
        // windscreen begins at .96, above the bonnet's top at .86.
        var truck = new Shape(
            Kit.Box(1.5f, .18f, 3.2f, .05f, 1, .6f).At(0, .34f, 0).Paint(Palette.InkSoft),
            Kit.Box(1.46f, 1.10f, .92f, .17f, 3).At(0, .42f, .68f).TintA().Gloss(.6f),
            Kit.Box(1.40f, .44f, .56f, .14f, 2).At(0, .42f, 1.28f).TintA().Gloss(.6f),
            Kit.Box(1.12f, .42f, .05f, .02f, 1).At(0, .96f, 1.13f).Paint(0x4F9BD8, 0xA9E2FA).Gloss(.9f),
            Kit.Box(1.50f, .10f, .12f, .04f, 1).At(0, .44f, 1.56f).Paint(Palette.White),
            Kit.Box(1.46f, .12f, 1.70f, .03f, 1).At(0, .50f, -.70f).Paint(Palette.WoodLight),
            Kit.Box(1.46f, .36f, .09f, .03f, 1).At(0, .58f, -1.52f).Paint(Palette.WoodPlank));
        foreach (int side in FigureParts.Sides)
        {
            // The side windows reach x = .745 against .73 for the cab, so just .015 of them shows.
            truck.Add(
                Kit.Box(.09f, .36f, 1.70f, .03f, 1).At(side * .69f, .58f, -.70f).Paint(Palette.WoodPlank),
                Kit.Box(.05f, .36f, .50f, .02f, 1).At(side * .72f, .98f, .72f).Paint(0x4F9BD8, 0xA9E2FA).Gloss(.9f),
                Kit.Button(.11f, .11f, .05f, 14).At(side * .48f, .68f, 1.56f).Paint(Palette.YellowLight).Glow(.6f));
            // The axles are not the same distance from the middle, so their places are listed
            // instead of mirrored. The cast gives the list a type, which foreach needs.
            foreach (float z in (ReadOnlySpan<float>)[1.04f, -.92f]) truck.Add(Wheel(.30f, .20f).At(side * .80f, .30f, z));
        }

        return truck.Occlude(.4f, .25f);
    })
    { Tint = Palette.Mint };

    /// <summary>A little steam engine, 1.9 long; couples to <see cref="Wagon"/> at the back.</summary>
    public static readonly MeshRecipe Locomotive = new("Locomotive", 3600, () =>
    {
        // The boiler, its yellow ring and the lamp share the region around y = .70 and move
        // together. Chimney and dome start below the boiler's top at 1.04, so their undersides
        // stay hidden in its curve, and the cab's roof overlaps the walls by .02.
        var engine = new Shape(
            Kit.Box(.86f, .16f, 1.80f, .05f, 1, .5f).At(0, .22f, 0).Paint(Palette.InkSoft),
            Kit.Cylinder(.34f, 1.06f, .06f, 22).TurnX(90).At(0, .70f, -.20f).TintA().Gloss(.6f),
            Kit.Torus(.335f, .03f, 22, 1).TurnX(90).At(0, .70f, .28f).Paint(Palette.Yellow).Gloss(.7f),
            Kit.Box(.84f, .88f, .62f, .07f, 2).At(0, .34f, -.56f).TintA().Gloss(.5f),
            Kit.Box(1.0f, .12f, .82f, .05f, 1).At(0, 1.20f, -.56f).Paint(Palette.Yellow),
            Kit.Lathe([(0, 0, 0), (.09f, 0, 0), (.10f, .26f, .01f), (.17f, .42f, .02f), (.12f, .43f, 0), (0, .36f, 0)], 16, null, 2).At(0, .98f, .58f)
                .Paint(Palette.InkSoft),
            Kit.Ball(.11f, 2).At(0, 1.03f, .16f).Paint(Palette.Yellow).Gloss(.8f),
            Kit.Button(.12f, .12f, .06f, 14).At(0, .74f, .87f).Paint(Palette.YellowLight).Glow(.7f),
            Kit.Box(.70f, .18f, .22f, .05f, 1).TurnX(-24).At(0, .10f, .92f).Paint(Palette.Red));
        foreach (int side in FigureParts.Sides)
        {
            engine.Add(Kit.Box(.05f, .32f, .34f, .02f, 1).At(side * .41f, .76f, -.56f).Paint(0x4F9BD8, 0xA9E2FA).Gloss(.9f));
            // Three wheels a side with uneven gaps: with a radius of .21, .20 is free between the
            // rear pair and .10 between the front pair. A larger radius soon makes the front ones
            // touch.
            foreach (float z in (ReadOnlySpan<float>)[-.56f, .06f, .58f]) engine.Add(Wheel(.21f, .12f).At(side * .40f, .21f, z));
        }

        return engine.Occlude(.4f, .2f);
    })
    { Tint = Palette.Red };

    /// <summary>Open, with three benches: seats at 0.58, at z = -0.5, 0 and 0.5.</summary>
    public static readonly MeshRecipe Wagon = new("Wagon", 1800, () =>
    {
        // Frame height, frame width and wheels equal those of Locomotive, so the two line up when
        // coupled. Their frames are 1.80 and 1.70 long and meet when the middles are 1.75 apart.
        var wagon = new Shape(Kit.Box(.86f, .16f, 1.70f, .05f, 1, .5f).At(0, .22f, 0).Paint(Palette.InkSoft),
            Kit.Box(.84f, .10f, 1.64f, .03f, 1).At(0, .34f, 0).Paint(Palette.WoodLight));
        foreach (int side in FigureParts.Sides)
        {
            // One pass makes a long wall, an end wall and a rail: the side is a sign on x for the
            // first and last, on z for the end wall.
            wagon.Add(Kit.Box(.09f, .42f, 1.64f, .04f, 1).At(side * .40f, .34f, 0).TintA().Gloss(.4f),
                Kit.Box(.86f, .42f, .09f, .04f, 1).At(0, .34f, side * .79f).TintA().Gloss(.4f),
                Kit.Box(.12f, .05f, 1.72f, .02f, 1).At(side * .40f, .74f, 0).Paint(Palette.Yellow));
            foreach (int end in FigureParts.Sides) wagon.Add(Wheel(.21f, .12f).At(side * .40f, .21f, end * .5f));
        }

        // A bench starts at .42, sunk .02 into the floor, and is .16 high, which puts the seat at
        // .58. Riders are placed by these numbers, so keep them in step with the summary.
        for (int i = -1; i <= 1; i++) wagon.Add(Kit.Box(.66f, .16f, .24f, .04f, 1).At(0, .42f, i * .5f).Paint(Palette.WoodPlank));
        return wagon.Occlude(.4f, .2f);
    })
    { Tint = Palette.Blue };

    /// <summary>A tyre with a white cap on both sides, its axle along x through the middle.</summary>
    private static Shape Wheel(float radius, float wide) => new Shape(
        Kit.Lathe([(0, 0, 0), (radius, 0, wide * .3f), (radius, wide, wide * .3f), (0, wide, 0)], 18, null, 2).Paint(Palette.Ink),
        Kit.Lathe([(radius * .58f, -.012f, 0), (radius * .58f, wide + .012f, 0)], 14, null, 1).Paint(Palette.White),
        Kit.Lathe([(0, -.012f, 0), (radius * .58f, -.012f, 0)], 14, null, 1).Paint(Palette.White),
        Kit.Lathe([(radius * .58f, wide + .012f, 0), (0, wide + .012f, 0)], 14, null, 1).Paint(Palette.White))
        .TurnZ(90).At(wide / 2, 0, 0);
}
