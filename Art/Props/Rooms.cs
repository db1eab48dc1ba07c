/*
 * Builds the furniture and fittings of a house as meshes, each put together from simple Kit solids
 * that are moved into place and painted. Every piece is a recipe: a name, a number and a function
 * that returns the finished Shape, with a default tint where one is set. The functions place the
 * large body first, then layers ever further towards -z for the front, and call Occlude at the end
 * on the joined whole. Private helpers supply what several pieces need, such as feet and the
 * cabinet under stove and sink. The pieces share no changing state, so their order does not
 * matter.
 */
namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// What turns four walls into a kitchen, a bedroom, a bathroom, a place to sit. Fronts look along -z; tint A colours cloth and paint.
/// </summary>
public static class Rooms
{
    /// <summary>
    /// Top of a cabinet's body, not of its board: the body runs from .08 to .82 and the board on it
    /// from .81 to .88, so things that rest on the board add about .06. Changing this value moves
    /// the board and what is placed by it, but not the body's height, nor the curves of the kettle
    /// and the tap, whose points are plain numbers.
    /// </summary>
    private const float Worktop = .82f;

    /// <summary>Round-shouldered, 0.9 wide and 1.6 tall, with a drawing on its door.</summary>
    public static readonly MeshRecipe Fridge = new("Fridge", 2600, () => new Shape(
        Kit.Box(.88f, 1.56f, .66f, .10f, 3).At(0, .06f, .04f).TintA().Gloss(.6f),
        Kit.Box(.82f, .46f, .10f, .05f, 2).At(0, 1.09f, -.31f).TintA().Gloss(.6f),
        Kit.Box(.82f, .94f, .10f, .05f, 2).At(0, .11f, -.31f).TintA().Gloss(.6f),
        Handle(-.30f, 1.20f, .22f), Handle(-.30f, .66f, .32f), Feet(.34f, .24f, .08f),
        Kit.Box(.26f, .22f, .02f, .006f, 1).TurnZ(-5).At(.14f, .62f, -.375f).Paint(Palette.White),
        Kit.Ball(1, 2).Scale(.06f, .06f, .015f).At(.13f, .72f, -.39f).Paint(Palette.Yellow),
        Kit.Box(.17f, .03f, .015f, .005f, 1).At(.14f, .64f, -.388f).Paint(Palette.Leaf),
        Treasure.FlatStar(.05f, .02f).TurnX(90).At(.22f, 1.32f, -.365f).Paint(Palette.Yellow),
        Kit.Ball(1, 1).Scale(.035f, .035f, .02f).At(.05f, 1.26f, -.365f).Paint(Palette.Red))
            .Occlude(.35f, .2f))
    { Tint = 0x8FE0D0 };

    /// <summary>Four rings, a kettle, and something good behind the window.</summary>
    public static readonly MeshRecipe Stove = new("Stove", 3600, () =>
    {
        // Each layer of the oven comes nearer to the viewer so that none is swallowed by the one
        // behind: the door's front is at z = -.36, the glowing window's at -.375 and the rail's at
        // -.405.
        var stove = Cabinet(.92f, Palette.White).Add(
            Kit.Box(.62f, .38f, .05f, .03f, 2).At(0, .13f, -.335f).Paint(Palette.InkSoft),
            Kit.Box(.50f, .26f, .04f, .02f, 1).At(0, .19f, -.355f).Paint(Palette.Orange, Palette.YellowLight).Glow(.75f),
            Kit.Box(.60f, .05f, .06f, .02f, 1).At(0, .545f, -.375f).TintA().Gloss(.6f),
            Kit.Box(.86f, .03f, .60f, .012f, 1).At(0, Worktop + .03f, .01f).Paint(Palette.InkSoft).Gloss(.5f));
        // One index serves a knob and a ring. The knobs stand in a row at x = -.30, -.10, .10 and
        // .30, while i % 2 picks the ring's column and the whole-number division i / 2 its row: i
        // = 2 gives x = -.20, z = .16. Only ring 3 is painted red and glows.
        for (int i = 0; i < 4; i++)
            stove.Add(
                Kit.Cylinder(.045f, .05f, .015f, 12).TurnX(-90).At(-.30f + i * .20f, .68f, -.33f).TintA().Gloss(.5f),
                Kit.Torus(.10f, .014f, 16, 1).At(i % 2 * .40f - .20f, Worktop + .06f, i / 2 * .28f - .12f)
                    .Paint(i == 3 ? Palette.RedLight : Palette.Stone)
                    .Glow(i == 3 ? .6f : 0));
        // The kettle stands on ring 2, at x = -.20, z = .16. Handle and spout are given as
        // finished points around that spot, not relative to the body, so all of them must be moved
        // together.
        return stove.Add(
            Kit.Lathe([(0, 0, 0), (.15f, 0, .04f), (.13f, .14f, .07f), (.05f, .17f, .01f), (0, .18f, 0)], 20).At(-.20f, Worktop + .08f, .16f)
                .TintA().Gloss(.8f),
            Kit.Ball(.03f, 2).At(-.20f, Worktop + .28f, .16f).Paint(Palette.Ink),
            Kit.Tube(Kit.Curve(3, new(-.32f, .95f, .16f), new(-.31f, 1.14f, .16f), new(-.20f, 1.20f, .16f), new(-.09f, 1.14f, .16f),
                new(-.08f, .95f, .16f)), .018f, 6).Paint(Palette.Ink),
            Kit.Tube([new(-.10f, .94f, .16f), new(.02f, 1.06f, .12f)], .032f, 8, .022f).TintA().Gloss(.8f)).Occlude(.35f, .15f);
    })
    { Tint = Palette.Red };

    /// <summary>
    /// The basin is set left of the middle, from x = -.39 to .11, which leaves the right of the
    /// board free for the plates.
    /// </summary>
    public static readonly MeshRecipe Sink = new("Sink", 3100, () =>
    {
        // No hollow is cut for the basin. The water is a smaller slab whose top, at .915, lies .01
        // above the metal's at .905, with .05 of metal left as a rim on each side; set lower than
        // that it would vanish in the metal. The tap starts at .86, inside the board, so its foot
        // shows no gap.
        var sink = Cabinet(.92f, 0xFFF6E6).Add(
            Kit.Box(.40f, .52f, .05f, .03f, 2).At(-.21f, .12f, -.335f).TintA(), Kit.Box(.40f, .52f, .05f, .03f, 2).At(.21f, .12f, -.335f).TintA(),
            Kit.Ball(.028f, 1).At(-.06f, .46f, -.38f).Paint(Palette.Yellow), Kit.Ball(.028f, 1).At(.06f, .46f, -.38f).Paint(Palette.Yellow),
            Kit.Box(.50f, .035f, .40f, .03f, 2).At(-.14f, Worktop + .05f, -.02f).Paint(Palette.StoneLight).Gloss(.7f),
            Kit.Box(.40f, .03f, .30f, .025f, 2).At(-.14f, Worktop + .065f, -.02f).Paint(Palette.Sea, Palette.Shallow).Gloss(1),
            Kit.Tube(Kit.Curve(3, new(-.14f, .86f, .24f), new(-.14f, 1.16f, .24f), new(-.14f, 1.20f, .12f), new(-.14f, 1.08f, .05f)), .032f, 8)
                .Paint(Palette.StoneLight).Gloss(.9f));
        // Three plates on edge, .08 apart. A turn of 90 would stand them upright, and 78 leaves
        // them leaning by 12 degrees. Their middle is at 1.02 and the radius .15, so the lowest
        // edge comes to about .873, just sunk into the board's top at .88.
        for (int i = 0; i < 3; i++)
            sink.Add(Kit.Cylinder(.15f, .025f, .01f, 18).TurnZ(78).At(.22f + i * .08f, Worktop + .20f, .06f)
                .Paint(i == 1 ? Palette.BlueLight : Palette.White).Gloss(.5f));
        return sink.Occlude(.35f, .15f);
    })
    { Tint = 0x9ADCF5 };

    /// <summary>Set for tea: 1.9 wide.</summary>
    public static readonly MeshRecipe DiningTable = new("Dining Table", 3900, () =>
    {
        // The wood ends at .75. The runner starts at .748, a little inside it, so that the two
        // faces do not lie in one plane and flicker, and it is .02 deeper than the table, so it
        // shows over both long edges. It alone takes the tint.
        var table = new Shape(Kit.Box(1.86f, .09f, .94f, .04f, 2, .5f).At(0, .66f, 0).Paint(Palette.WoodLight),
            Kit.Box(.46f, .012f, .96f, .006f, 1).At(0, .748f, 0).TintA());
        // The side values act as signs that mirror a part across the middle; here x also chooses
        // the place setting, and with z the corner for a leg.
        foreach (int x in FigureParts.Sides)
        {
            // The legs are .67 tall and the top begins at .66, so they end inside the wood.
            foreach (int z in FigureParts.Sides) table.Add(Kit.Cone(.075f, .05f, .67f, .01f, 10).At(x * .78f, 0, z * .34f).Paint(Palette.WoodPlank));
            // Plate and cup stand at .75, straight on the wood, because the runner reaches only to
            // x = .23. Both outlines go up the outside, turn in at the rim and end lower on the
            // axis, which makes them hollow: the cup's rim is at .11 and its inside ends at .08.
            table.Add(Kit.Lathe([(0, 0, 0), (.17f, 0, .02f), (.18f, .03f, .01f), (0, .02f, 0)], 20, null, 1).At(x * .58f, .75f, -.14f)
                .Paint(Palette.White).Gloss(.5f),
                Kit.Lathe([(0, 0, 0), (.07f, 0, .02f), (.08f, .11f, .01f), (.06f, .11f, 0), (0, .08f, 0)], 14, null, 1).At(x * .72f, .75f, .20f)
                    .Paint(x < 0 ? Palette.Blue : Palette.Pink).Gloss(.6f));
        }

        // The outline returns inward from the rim at .13 to .05 on the axis, so the bowl is open
        // and the fruit can sit in it.
        table.Add(Kit.Lathe([(0, 0, 0), (.10f, 0, .02f), (.24f, .13f, .02f), (.20f, .13f, .01f), (0, .05f, 0)], 22).At(0, .75f, 0)
            .Paint(Palette.White).Gloss(.5f));
        // Fruits 0 to 3 lie in a circle of radius .10, a quarter turn apart (1.57 is about half of
        // pi), and fruit 4 goes on top in the middle, .10 higher. The remainder by 3 gives the
        // colours red, orange, green, red, orange.
        for (int i = 0; i < 5; i++)
            table.Add(Kit.Ball(.085f, 2).At(i == 4 ? 0 : MathF.Cos(i * 1.57f) * .10f, i == 4 ? .99f : .89f, i == 4 ? 0 : MathF.Sin(i * 1.57f) * .10f)
                .Paint(i % 3 == 0 ? Palette.Red : i % 3 == 1 ? Palette.Orange : Palette.LeafLight).Gloss(.5f));
        return table.Occlude(.45f, .2f);
    })
    { Tint = Palette.RedLight };

    /// <summary>Three floors with a cherry.</summary>
    public static readonly MeshRecipe Cake = new("Cake", 3800, () =>
    {
        // The stand's plate ends at .30, which is also where the lowest floor of the cake starts;
        // change both together.
        var cake = new Shape(Kit.Lathe([(0, 0, 0), (.14f, 0, .02f), (.04f, .06f, .03f), (.04f, .22f, .03f), (.25f, .27f, .01f), (.25f, .30f, .01f),
            (0, .30f, 0)], 24).Paint(Palette.White).Gloss(.5f));
        for (int i = 0; i < 3; i++)
        {
            // The floors get radii of .21, .155 and .10 and begin at .30, .46 and .62. The step of
            // .16 is .01 more than a floor's height of .15, and the icing closes that gap.
            float radius = .21f - i * .055f, floor = .30f + i * .16f;
            // The icing reaches .17 above its floor, so it runs .01 into the next one. Its edge
            // waves by 3 percent, eight times around, and the extra .012 keeps even the troughs
            // outside the cake: .222 x .97 is about .215, against .21. With a smaller margin the
            // cake would poke through.
            cake.Add(Kit.Cylinder(radius, .15f, .02f, 24).At(0, floor, 0).Paint(i == 1 ? Palette.CreamDark : Palette.PinkLight),
                Kit.Lathe([(0, .11f, 0), (radius + .012f, .09f, .02f), (radius + .012f, .165f, .025f), (0, .17f, 0)], 24,
                    static t => 1 + .03f * MathF.Sin(8 * t)).At(0, floor, 0).Paint(Palette.White));
        }

        // The top icing ends at .79 and the cherry's lowest point is .77, so it sits pressed in.
        // Nothing in this piece takes a tint; its colours are fixed.
        return cake.Add(Kit.Ball(.05f, 2).At(0, .82f, 0).Paint(Palette.Red).Gloss(.9f),
            Kit.Tube([new(0, .86f, 0), new(.03f, .94f, 0)], .008f, 5).Paint(Palette.Leaf)).Occlude(.3f, .1f);
    });

    public static readonly MeshRecipe Armchair = new("Armchair", 3200, () =>
    {
        // Base, back and cushion overlap on purpose: the base ends at .34 and the cushion starts
        // at .30, so no slit shows between their round edges.
        var chair = new Shape(Kit.Box(.90f, .24f, .78f, .08f, 2).At(0, .10f, 0).TintA(), Kit.Box(.90f, .92f, .26f, .12f, 3).At(0, .10f, .30f).TintA(),
            Kit.Box(.56f, .17f, .56f, .075f, 2).At(0, .30f, -.08f).TintA().Paint(0xF7EEFF),
            Kit.Box(.32f, .32f, .13f, .06f, 2).TurnX(14).TurnZ(-6).At(0, .46f, .10f).Paint(Palette.Yellow));
        // An arm reaches from x = .26 to .48. It covers the cushion's edge at .28 and stands .03
        // out beyond the base.
        foreach (int side in FigureParts.Sides) chair.Add(Kit.Box(.22f, .54f, .76f, .10f, 3).At(side * .37f, .10f, 0).TintA());
        return chair.Add(Feet(.34f, .30f, .12f)).Occlude(.5f, .2f);
    })
    { Tint = Palette.Violet };

    /// <summary>
    /// Heights are stacked by hand: the top ends at .44, where the lower book and the cup begin,
    /// and the upper book starts at .49, where the lower one ends. The cup's handle is placed by
    /// its own points, so it does not follow when the cup is moved.
    /// </summary>
    public static readonly MeshRecipe CoffeeTable = new("Coffee Table", 1700, () => new Shape(
        Kit.Cylinder(.46f, .08f, .03f, 32).At(0, .36f, 0).Paint(Palette.WoodLight),
        Kit.Lathe([(0, 0, 0), (.26f, 0, .03f), (.06f, .07f, .05f), (.06f, .36f, 0)], 18).Paint(Palette.Wood),
        Kit.Box(.30f, .05f, .22f, .015f, 1).TurnY(24).At(-.14f, .44f, .10f).Paint(Palette.Blue),
        Kit.Box(.26f, .05f, .20f, .015f, 1).TurnY(8).At(-.14f, .49f, .10f).TintA(),
        Kit.Lathe([(0, 0, 0), (.075f, 0, .02f), (.085f, .12f, .01f), (.065f, .12f, 0), (0, .09f, 0)], 16, null, 1).At(.17f, .44f, -.12f)
            .Paint(Palette.White).Gloss(.6f),
        Kit.Tube(Kit.Curve(2, new(.25f, .53f, -.12f), new(.31f, .50f, -.12f), new(.25f, .47f, -.12f)), .014f, 6).Paint(Palette.White))
        .Occlude(.4f, .15f))
    { Tint = Palette.Orange };

    /// <summary>A chimney piece with a fire that never goes out: 1.4 wide.</summary>
    public static readonly MeshRecipe Fireplace = new("Fireplace", 4400, () =>
    {
        // The hearth is no opening but a black block whose front, at z = -.20, stands .05 before
        // the wall's at -.15. Logs and flames are therefore placed in front of it, not inside.
        var piece = new Shape(Kit.Box(1.30f, 1.16f, .40f, .03f, 1, .3f).At(0, 0, .05f).Paint(0xC9694F),
            Kit.Box(.66f, .62f, .10f, .04f, 2).At(0, .08f, -.15f).Paint(Palette.Ink),
            Kit.Box(1.50f, .12f, .54f, .04f, 2).At(0, 1.14f, .02f).Paint(Palette.White),
            Kit.Box(1.44f, .08f, .62f, .03f, 1).Paint(Palette.StoneLight));
        // Lays the bricks row by row over the front, leaving out those that would cover the
        // hearth.
        for (int row = 0; row < 7; row++)
            for (int i = 0; i < 7; i++)
            {
                // Odd rows are shifted by half a brick to make a bond. The pitch of .20 by .148 is
                // larger than a brick of .185 by .125, and the difference shows as joints.
                float x = -.60f + i * .20f + row % 2 * .10f, y = .10f + row * .148f;
                // The shift would put the last brick of odd rows at x = .70, past the wall's edge,
                // so it is dropped; .61 rather than .60 leaves room for rounding in even rows. The
                // hearth's half width of .33 plus half a brick makes about .42. Row 4, at y =
                // .692, still loses its middle, and row 5, at .84, is whole.
                if (x > .61f || (MathF.Abs(x) < .42f && y < .72f)) continue;
                // The sum of column and row makes the lighter bricks run in slanting lines. The
                // cast gives the whole choice the type Rgba; otherwise both branches would be
                // plain integers.
                piece.Add(Kit.Box(.185f, .125f, .06f, .02f, 1).At(x, y, -.15f).Paint((i + row) % 3 == 0 ? 0xF09A7C : (Rgba)0xE5846A));
            }

        // A cylinder grows up from its origin, and a quarter turn about z lays it towards -x: the
        // first log runs from x = .22 to -.22. The second is turned only 84 degrees, so its far
        // end rises by about .04 and it rests askew.
        piece.Add(Kit.Cylinder(.05f, .44f, .02f, 10).TurnZ(90).At(.22f, .14f, -.22f).Paint(Palette.Bark),
            Kit.Cylinder(.05f, .40f, .02f, 10).TurnZ(84).At(.20f, .20f, -.24f).Paint(Palette.Wood),
            Flame(.17f, .40f).At(0, .18f, -.21f), Flame(.11f, .28f).At(.15f, .17f, -.23f), Flame(.11f, .26f).At(-.15f, .17f, -.23f));
        // The shelf's top is at 1.26, where both candles begin. Each flame's middle is the
        // candle's top plus its own half height: 1.26 + .20 + .04 = 1.50, and 1.26 + .14 + .04 =
        // 1.44. A candle of another length needs its flame moved too.
        return piece.Add(Kit.Cylinder(.13f, .06f, .02f, 20).TurnX(-90).At(0, 1.41f, .02f).TintA(),
            Kit.Cylinder(.10f, .02f, .005f, 20).TurnX(-90).At(0, 1.41f, -.03f).Paint(Palette.White),
            Kit.Box(.015f, .08f, .01f, .004f, 1).At(0, 1.41f, -.055f).Paint(Palette.Ink),
            Kit.Box(.06f, .015f, .01f, .004f, 1).At(.025f, 1.405f, -.055f).Paint(Palette.Ink),
            Kit.Cylinder(.035f, .20f, .01f, 10).At(-.52f, 1.26f, 0).Paint(Palette.White),
            Kit.Cylinder(.035f, .14f, .01f, 10).At(-.40f, 1.26f, .05f).Paint(Palette.PinkLight),
            Kit.Ball(1, 1).Scale(.018f, .04f, .018f).At(-.52f, 1.50f, 0).Paint(Palette.Yellow).Glow(1),
            Kit.Ball(1, 1).Scale(.018f, .04f, .018f).At(-.40f, 1.44f, .05f).Paint(Palette.Yellow).Glow(1))
            .Occlude(.35f, .12f);
    })
    { Tint = Palette.Mint };

    /// <summary>A tall clock with a pendulum: 0.5 wide.</summary>
    public static readonly MeshRecipe Clock = new("Grandfather Clock", 2300, () => new Shape(
        Kit.Box(.50f, .32f, .36f, .04f, 2).TintA(), Kit.Box(.38f, .86f, .28f, .03f, 1, .3f).At(0, .30f, 0).TintA(),
        Kit.Box(.50f, .50f, .34f, .05f, 2).At(0, 1.14f, 0).TintA(),
        Kit.Cone(.30f, .05f, .20f, .03f, 4).TurnY(45).Scale(1.1f, 1, .8f).At(0, 1.62f, 0).TintA(),
        Kit.Ball(.05f, 2).At(0, 1.84f, 0).Paint(Palette.Yellow).Gloss(.7f),
        Kit.Cylinder(.19f, .04f, .015f, 24).TurnX(-90).At(0, 1.39f, -.17f).Paint(Palette.Yellow).Gloss(.7f),
        Kit.Cylinder(.165f, .03f, .008f, 24).TurnX(-90).At(0, 1.39f, -.195f).Paint(Palette.White),
        Kit.Box(.02f, .13f, .012f, .005f, 1).TurnZ(-20).At(.015f, 1.385f, -.235f).Paint(Palette.Ink),
        Kit.Box(.025f, .09f, .012f, .005f, 1).TurnZ(65).At(-.01f, 1.385f, -.235f).Paint(Palette.Ink),
        Kit.Box(.24f, .64f, .03f, .015f, 1).At(0, .42f, -.14f).Paint(0xFFE9C0).Glow(.25f),
        Kit.Box(.02f, .42f, .015f, .005f, 1).TurnZ(6).At(.02f, .56f, -.17f).Paint(Palette.Yellow),
        Kit.Cylinder(.065f, .03f, .01f, 16).TurnX(-90).At(.03f, .54f, -.165f).Paint(Palette.Yellow).Gloss(.8f)).Occlude(.35f, .15f))
    { Tint = Palette.Wood };

    /// <summary>
    /// The instrument is built upright as a shape of its own and then leaned back by 10 degrees in
    /// one go, so its parts keep their fit. The stand is added outside that group and is not
    /// turned; its points already allow for the lean.
    /// </summary>
    public static readonly MeshRecipe Guitar = new("Guitar", 2200, () => new Shape(
        new Shape(
            Kit.Lathe([(0, 0, 0), (.25f, 0, .03f), (.25f, .13f, .03f), (0, .13f, 0)], 28).TurnX(-90).At(0, .30f, 0).TintA().Gloss(.7f),
            Kit.Lathe([(0, 0, 0), (.185f, 0, .03f), (.185f, .13f, .03f), (0, .13f, 0)], 24).TurnX(-90).At(0, .58f, 0).TintA().Gloss(.7f),
            Kit.Cylinder(.085f, .02f, .005f, 18).TurnX(-90).At(0, .47f, -.125f).Paint(Palette.Ink),
            Kit.Box(.16f, .03f, .03f, .01f, 1).At(0, .24f, -.14f).Paint(Palette.WoodDark),
            Kit.Box(.075f, .62f, .05f, .015f, 1).At(0, .66f, -.12f).Paint(Palette.WoodDark),
            Kit.Box(.13f, .18f, .045f, .02f, 1).At(0, 1.26f, -.11f).Paint(Palette.WoodLight),
            Kit.Box(.012f, 1.04f, .008f, .003f, 1).At(-.018f, .25f, -.155f).Paint(Palette.White),
            Kit.Box(.012f, 1.04f, .008f, .003f, 1).At(.018f, .25f, -.155f).Paint(Palette.White)).TurnX(10),
        Kit.Tube([new(-.20f, .03f, -.16f), new(0, .34f, .14f), new(.20f, .03f, -.16f)], .024f, 7).Paint(Palette.Ink),
        Kit.Tube([new(0, .6f, .18f), new(0, .03f, .34f)], .024f, 7).Paint(Palette.Ink))
            .Ground().Occlude(.3f, .12f))
    { Tint = Palette.Orange };

    /// <summary>A horn of brass over a turning record.</summary>
    public static readonly MeshRecipe Gramophone = new("Gramophone", 2200, () => new Shape(
        Kit.Box(.62f, .50f, .50f, .04f, 2).TintA(), Kit.Box(.68f, .07f, .56f, .03f, 1).At(0, .48f, 0).Paint(Palette.WoodLight),
        Kit.Cylinder(.21f, .025f, .008f, 28).At(0, .55f, -.04f).Paint(Palette.Ink).Gloss(.7f),
        Kit.Cylinder(.07f, .03f, .008f, 16).At(0, .55f, -.04f).Paint(Palette.Red),
        Kit.Tube(Kit.Curve(3, new(.05f, .60f, -.04f), new(.16f, .68f, .12f), new(.10f, .86f, .20f), new(.02f, .96f, .10f)), .03f, 8)
            .Paint(Palette.YellowDark).Gloss(.8f),
        Kit.Lathe([(.03f, 0, 0), (.05f, .16f, .1f), (.14f, .32f, .1f), (.34f, .44f, .01f), (.31f, .45f, .01f), (.12f, .33f, .08f), (0, .18f, 0)], 28,
            static t => 1 + .035f * MathF.Cos(8 * t))
            .TurnX(-58).At(.02f, .94f, .12f).Paint(Palette.YellowDark, Palette.YellowLight).Gloss(.8f)).Occlude(.3f, .15f))
    { Tint = Palette.Wood };

    /// <summary>
    /// The ball is painted before it is tilted and lifted, so the pattern of land is worked out
    /// around its own centre and turns with it. The holder's radius of .36 clears the ball's .30,
    /// and its lowest point, .60 - .36 = .24, meets the top of the foot.
    /// </summary>
    public static readonly MeshRecipe Globe = new("Globe", 2300, () => new Shape(
        Kit.Lathe([(0, 0, 0), (.20f, 0, .02f), (.05f, .07f, .04f), (.035f, .24f, .02f), (0, .24f, 0)], 18).Paint(Palette.Wood),
        Kit.Tube(Arc(.36f, -150, 40), .026f, 8).TurnY(90).At(0, .60f, 0).Paint(Palette.Yellow).Gloss(.7f),
        Kit.Ball(.30f, 5)
            .Paint(static (p, _) => MathF.Sin(p.X * 13 + MathF.Sin(p.Y * 11) * 1.6f) + MathF.Sin(p.Y * 9 + p.Z * 12) > .55f ? Palette.Leaf
            : Palette.Blue).TurnZ(20).At(0, .60f, 0).Gloss(.6f))
            .Occlude(.3f, .15f));

    /// <summary>A drawer and a lamp: 0.5 wide.</summary>
    public static readonly MeshRecipe NightTable = new("Night Table", 1500, () => new Shape(
        Kit.Box(.46f, .40f, .42f, .035f, 2).At(0, .06f, 0).TintA(), Kit.Box(.36f, .14f, .04f, .02f, 1).At(0, .26f, -.21f).Paint(Palette.White),
        Kit.Box(.36f, .12f, .04f, .02f, 1).At(0, .11f, -.21f).Paint(Palette.White),
        Kit.Ball(.024f, 1).At(0, .33f, -.24f).Paint(Palette.Yellow), Kit.Ball(.024f, 1).At(0, .17f, -.24f).Paint(Palette.Yellow),
        Feet(.17f, .15f, .08f),
        Kit.Lathe([(0, 0, 0), (.08f, 0, .02f), (.03f, .06f, .02f), (.025f, .18f, 0)], 14, null, 1).At(0, .46f, .02f).Paint(Palette.White),
        Kit.Lathe([(.15f, .12f, 0), (.09f, .32f, .02f), (0, .33f, 0)], 18, null, 1).At(0, .46f, .02f).Paint(Palette.YellowLight).Glow(.6f))
            .Occlude(.35f, .15f))
    { Tint = Palette.VioletLight };

    public static readonly MeshRecipe Wardrobe = new("Wardrobe", 3100, () =>
    {
        // The heart is taken from another recipe and only scaled, placed and repainted here, so a
        // change to that recipe shows on this piece as well.
        var robe = new Shape(Kit.Box(1.36f, 1.58f, .50f, .04f, 2, .4f).At(0, .08f, 0).TintA(),
            Kit.Box(1.48f, .10f, .60f, .04f, 2).At(0, 1.62f, 0).Paint(Palette.White), Feet(.58f, .18f, .10f),
            Treasure.Heart.Shape().Scale(.42f).At(0, 1.70f, -.10f).Paint(Palette.Pink));
        // A door is .60 wide around x = .32, so it starts at .02 and a slit of .04 stays between
        // the two. The knobs, at .07, sit beside that slit.
        foreach (int side in FigureParts.Sides)
            robe.Add(Kit.Box(.60f, 1.40f, .06f, .03f, 2).At(side * .32f, .16f, -.25f).Paint(Palette.White),
                Kit.Box(.44f, .56f, .04f, .02f, 1).At(side * .32f, .90f, -.275f).TintA(),
                Kit.Box(.44f, .54f, .04f, .02f, 1).At(side * .32f, .26f, -.275f).TintA(),
                Kit.Ball(.034f, 2).At(side * .07f, .84f, -.30f).Paint(Palette.Yellow).Gloss(.7f));
        return robe.Occlude(.35f, .15f);
    })
    { Tint = Palette.PinkLight };

    /// <summary>
    /// The basin's colour is chosen after it has been scaled and placed, so p.Y is a height in the
    /// finished piece. Floor and rim both face up, but the floor lies at .81 and the rim at .85,
    /// and the limit of .83 gives water to the floor alone. If the basin is raised or lowered, the
    /// limit must go along.
    /// </summary>
    public static readonly MeshRecipe Washstand = new("Washstand", 2600, () => new Shape(
        Kit.Box(.90f, .58f, .40f, .05f, 2).At(0, .08f, .02f).TintA(), Kit.Box(.40f, .42f, .04f, .02f, 1).At(-.21f, .16f, -.19f).Paint(Palette.White),
        Kit.Box(.40f, .42f, .04f, .02f, 1).At(.21f, .16f, -.19f).Paint(Palette.White),
        Kit.Box(1.0f, .08f, .48f, .035f, 2).At(0, .65f, 0).Paint(Palette.White).Gloss(.5f),
        Kit.Lathe([(0, 0, 0), (.16f, 0, .05f), (.25f, .13f, .02f), (.21f, .13f, .01f), (.18f, .09f, 0), (0, .09f, 0)], 26).Scale(1.15f, 1, .8f)
            .At(-.06f, .72f, -.02f)
            .Paint(static (p, n) => n.Y > .9f && p.Y < .83f ? Palette.Shallow : Palette.White).Gloss(.8f),
        Kit.Tube(Kit.Curve(3, new(-.06f, .72f, .20f), new(-.06f, .96f, .20f), new(-.06f, .98f, .10f), new(-.06f, .90f, .06f)), .026f, 8)
            .Paint(Palette.Yellow).Gloss(.8f),
        Kit.Cylinder(.055f, .12f, .015f, 14).At(.36f, .73f, .04f).Paint(Palette.BlueLight).Gloss(.6f),
        Kit.Box(.022f, .20f, .02f, .008f, 1).TurnZ(-14).At(.37f, .78f, .04f).Paint(Palette.Red),
        Kit.Box(.022f, .18f, .02f, .008f, 1).TurnZ(16).At(.35f, .78f, .05f).Paint(Palette.Yellow), Feet(.38f, .14f, .10f)).Occlude(.35f, .15f))
    { Tint = 0x4FC3E8 };

    /// <summary>
    /// The bowl is closed at .38, and the water is a thin disc that ends at .39, its edge hidden
    /// under the seat ring. Parts are stretched before they are moved, since scaling afterwards
    /// would stretch their distance from the origin too. The lid, turned by 82 degrees and not 90,
    /// leans back against the cistern.
    /// </summary>
    public static readonly MeshRecipe Toilet = new("Toilet", 3300, () => new Shape(
        Kit.Lathe([(0, 0, 0), (.19f, 0, .03f), (.14f, .14f, .06f), (.25f, .38f, .04f), (0, .38f, 0)], 26).Scale(1, 1, 1.15f).At(0, 0, -.10f)
            .Paint(Palette.White).Gloss(.8f),
        Kit.Torus(.19f, .045f, 28).Scale(1, .6f, 1.15f).At(0, .375f, -.10f).TintA().Gloss(.6f),
        Kit.Cylinder(.15f, .02f, .005f, 22).Scale(1, 1, 1.15f).At(0, .37f, -.10f).Paint(Palette.Shallow).Gloss(1),
        Kit.Cylinder(.23f, .05f, .02f, 26).Scale(1, 1, 1.12f).TurnX(-82).At(0, .62f, .15f).TintA().Gloss(.6f),
        Kit.Box(.52f, .42f, .22f, .05f, 3).At(0, .36f, .28f).Paint(Palette.White).Gloss(.8f),
        Kit.Box(.56f, .07f, .26f, .03f, 2).At(0, .76f, .28f).Paint(Palette.White).Gloss(.8f),
        Kit.Ball(.04f, 2).Scale(1, .6f, 1).At(0, .84f, .28f).Paint(Palette.Yellow).Gloss(.8f)).Occlude(.35f, .15f))
    { Tint = Palette.PinkLight };

    /// <summary>A body with a worktop, 0.68 deep.</summary>
    private static Shape Cabinet(float width, Rgba colour) => new(
        Kit.Box(width - .06f, .10f, .56f, .02f, 1).At(0, 0, .04f).Paint(Palette.InkSoft),
        Kit.Box(width, .74f, .64f, .04f, 2, .4f).At(0, .08f, .02f).Paint(colour),
        Kit.Box(width + .02f, .07f, .70f, .03f, 2).At(0, Worktop - .01f, 0).Paint(Palette.WoodLight));

    /// <summary>
    /// The y given is the lower end, and the handle rises from there by length, which must be more
    /// than .04 for the bends to stay in order. The ends are fixed at z = -.36, the front of the
    /// fridge's doors, and the grip stands .06 before them.
    /// </summary>
    private static Shape Handle(float x, float y, float length) =>
        Kit.Tube([new(x, y, -.36f), new(x, y + .02f, -.42f), new(x, y + length - .02f, -.42f), new(x, y + length, -.36f)], .026f, 7)
            .Paint(Palette.White).Gloss(.9f);

    /// <summary>
    /// The x and z given are distances from the middle, so the feet stand twice as far apart.
    /// Callers pass a height .02 above the underside of the body, such as .12 for an armchair that
    /// starts at .10, so that the feet end inside it.
    /// </summary>
    private static Shape Feet(float x, float z, float high)
    {
        var feet = new Shape();
        foreach (int a in FigureParts.Sides)
            foreach (int b in FigureParts.Sides) feet.Add(Kit.Cone(.03f, .045f, high, .005f, 8).At(a * x, 0, b * z));
        return feet.Paint(Palette.Wood);
    }

    /// <summary>
    /// All of the outline follows from the two sizes, so flames keep their form: with .17 and .40
    /// it is widest at a height of .056 and narrows to .119 at .18. The last two points close the
    /// tip, and halving z makes it flat enough for the hearth.
    /// </summary>
    private static Shape Flame(float radius, float high) =>
        Kit.Lathe([(0, 0, 0), (radius, high * .14f, radius * .6f), (radius * .7f, high * .45f, radius), (.01f, high, .01f), (0, high, 0)], 14)
            .Scale(1, 1, .5f).Paint(Palette.Orange, Palette.YellowLight).Glow(1);

    /// <summary>Part of an upright circle around the origin, from and to in degrees.</summary>
    private static Vector3[] Arc(float radius, float from, float to)
    {
        // Sixteen points make fifteen steps; the divisor in the loop must stay one less than this
        // length, or the arc stops short or runs past its end.
        var arc = new Vector3[16];
        for (int i = 0; i < arc.Length; i++)
        {
            // Dividing by 15f keeps the fraction from being cut to a whole number, and it runs
            // from 0 to 1 with both ends included. From -150 to 40 degrees, each step is about
            // 12.7 degrees.
            var (sin, cos) = MathF.SinCos(float.Lerp(from, to, i / 15f) * MathF.PI / 180);
            // Zero degrees lies on +x and 90 straight up. For a radius of .36, the angle -150
            // gives about (-.31, -.18, 0). Callers turn and lift the result themselves.
            arc[i] = new(cos * radius, sin * radius, 0);
        }

        return arc;
    }
}
