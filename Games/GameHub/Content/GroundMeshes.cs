/*
 * Holds the mesh recipes for the ground and furniture around the rooms, each put together from Kit
 * shapes and painted by part or by the direction of its faces. Lawn, coin mat and pads get their
 * rounded square outline from SoftSquare, and the four pads share Mat, differing in colour and
 * sign. Finished things from elsewhere, such as the heart or the register, come in through
 * DollHouse.Part, which bakes their tints into the corners.
 */
namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using static Quandrel.GameHub.Content.DollHouse;

/// <summary>What lies and stands around the rooms: lawn, building plots, pads and the desk.</summary>
public static class GroundMeshes
{
    /// <summary>
    /// Below the floors, whose tops are at 0, and below the bed under their joints at -.06, so the
    /// grass doesn't cut through them.
    /// </summary>
    public const float LawnHeight = -.16f;

    /// <summary>
    /// The lawn's middle lies at 5.2 - 27 = -21.8, so it reaches from z = -48.8 to 5.2. A new depth
    /// therefore moves only the near edge.
    /// </summary>
    private const float LawnBehind = 5.2f, LawnHalfDeep = 27;

    /// <summary>Ends a little behind the house, so that trees stand before the sky.</summary>
    public static readonly MeshRecipe Lawn = new("Hub Lawn", 1500, static () =>
        Kit.Lathe([(.96f, -1.6f, 0), (1, -.5f, .2f), (1, 0, .25f), (.8f, 0, 0), (.6f, 0, 0), (.4f, 0, 0), (.2f, 0, 0), (0, 0, 0)], 48, SoftSquare, 2)
            .Paint(static (_, n) => n.Y > .8f ? Palette.Grass : Palette.GrassDark).Scale(16, 1, LawnHalfDeep)
            .At(0, LawnHeight, LawnBehind - LawnHalfDeep));

    /// <summary>
    /// The sines make the outline uneven by at most .12 of the radius. Their factors 3 and 5 have
    /// to stay whole numbers, or the outline would not meet itself after a full turn.
    /// </summary>
    public static readonly MeshRecipe SteppingStone = new("Hub Stepping Stone", 400, static () =>
        Kit.Lathe([(.52f, -.05f, 0), (.52f, .03f, .02f), (0, .035f, 0)], 18, static t => 1 + .07f * MathF.Sin(3 * t + 1) + .05f * MathF.Sin(5 * t), 1)
            .Scale(1, 1, .72f)
            .Paint(static (_, n) => n.Y > .8f ? Palette.SandLight : Palette.SandDark));

    /// <summary>
    /// Turf in a white frame, with pegs, and a cord on the two sides where nobody comes in. Made for the right side of the hallway.
    /// </summary>
    public static readonly MeshRecipe Plot = new("Hub Plot", 3500, static () =>
    {
        // Pegs stand at 1.63 and 1.61 from the middle, on the white frame, which runs from 1.6 to
        // 1.75.
        const float x = RoomSize / 2 - .12f, z = RoomSize / 2 - .14f;
        var plot = new Shape(
            Kit.Box(RoomSize, .2f, RoomSize, .05f, 1, .6f).At(0, -.2f, 0).Paint(Palette.White),
            Kit.Box(RoomSize - .3f, .06f, RoomSize - .3f, .025f, 1, .6f).At(0, -.03f, 0).Paint(Palette.GrassLight));
        // In order around the plot, from the near left corner: each cord goes from a peg to the
        // next, so the order decides which sides are closed.
        Vector3[] pegs = [new(-x, 0, -z), new(x, 0, -z), new(x, 0, z), new(-x, 0, z)];
        Rgba[] flags = [Palette.Red, Palette.White, Palette.Blue, Palette.White, Palette.Pink];
        for (int i = 0; i < pegs.Length; i++)
        {
            plot.Add(
                Kit.Cylinder(.07f, .72f, .03f, 7).At(pegs[i]).Paint(Palette.White),
                Kit.Ball(.1f, 1).At(pegs[i] + new Vector3(0, .76f, 0)).Paint(Palette.Red));
            // Peg 0 would start the near side and peg 3 the hallway side. Skipping 3 also keeps
            // pegs[i + 1] within the array.
            if (i is 0 or 3) continue;      // open in front, and towards the hallway
            // Cords start at .64 and hang .16 lower in the middle, at .48.
            Vector3 from = pegs[i] + new Vector3(0, .64f, 0), to = pegs[i + 1] + new Vector3(0, .64f, 0), sag = new(0, -.16f, 0);
            plot.Add(Kit.Tube(Kit.Curve(4, from, (from + to) / 2 + sag, to), .018f, 5).Paint(Palette.White));
            for (int flag = 0; flag < flags.Length; flag++)
            {
                // Spreads the flags evenly about the middle of the cord: for five, t is .13, .31,
                // .5, .69 and .87.
                float t = (flag + .7f) / (flags.Length + .4f);
                // 4t(1 - t) is 0 at the pegs and 1 halfway, so the flags follow the sag; at t =
                // .13 they hang .07 lower. The cord from peg 1 runs along z, hence the quarter
                // turn.
                plot.Add(Kit.Plate([new(-.13f, 0), new(.13f, 0), new(0, -.25f)], .03f).TurnY(i == 1 ? 90 : 0)
                    .At(Vector3.Lerp(from, to, t) + sag * (4 * t * (1 - t)) + new Vector3(0, .01f, 0)).Paint(flags[flag]));
            }
        }

        return plot.Occlude(.4f, .2f);
    });

    /// <summary>
    /// The signs are arguments and so get built along with the static fields, unlike the shapes
    /// that other recipes make in a lambda.
    /// </summary>
    public static readonly MeshRecipe
        Pad = Mat("Hub Pad", Palette.Mint, Part(Treasure.FlatCoin).Scale(2.1f)),
        LockedPad = Mat("Hub Locked Pad", 0xA98BF5, Kit.Torus(.2f, .07f, 20).TurnX(90).At(0, .05f, .16f).Paint(Palette.White).Add(
            Kit.Box(.56f, .07f, .42f, .03f, 1).At(0, 0, -.12f).Paint(Palette.Yellow))),
        ExitPad = Mat("Hub Exit Pad", Palette.Blue, Part(Treasure.Heart, Palette.PinkLight).Scale(1.6f).TurnX(90).At(0, .06f, -.2f)),
        HomePad = Mat(
            "Hub Home Pad", Palette.Orange,
            Kit.Plate([new(-.42f, -.3f), new(.42f, -.3f), new(.42f, .1f), new(0, .48f), new(-.42f, .1f)], .05f).TurnX(90).Paint(Palette.White));

    /// <summary>Grows over the pad from the near edge, as it is paid.</summary>
    public static readonly MeshRecipe PadFill = new(
        "Hub Pad Fill", 100, static () => Kit.Box(1.46f, .03f, 1.46f, .01f, 1).At(0, 0, .73f).Paint(Palette.Yellow).Glow(.35f));

    /// <summary>Where visitors pay: a round counter with a bell.</summary>
    public static readonly MeshRecipe Desk = new("Hub Reception", 3000, static () => new Shape(
        Kit.Cylinder(.56f, .80f, .05f, 26).Paint(Palette.Violet), Kit.Cylinder(.60f, .12f, .04f, 26).Paint(Palette.VioletDark),
        Kit.Cylinder(.68f, .11f, .05f, 26).At(0, .78f, 0).Paint(Palette.White).Gloss(.3f),
        Kit.Cylinder(.54f, .02f, .008f, 26).At(0, .885f, 0).Paint(0xD9CCFF),
        Part(Treasure.Heart, Palette.PinkLight).Scale(1.15f).TurnX(28).At(0, .17f, -.72f).TurnY(-8),
        Part(Kitchen.Register, Palette.Pink).TurnY(200).At(-.2f, .9f, .1f),
        Kit.Lathe([(.16f, 0, 0), (.16f, .03f, .01f), (.13f, .035f, 0), (.11f, .15f, .09f), (0, .16f, 0)], 18).At(.25f, .9f, -.2f)
            .Paint(Palette.Yellow).Gloss(.8f),
        Kit.Ball(.035f, 1).At(.25f, 1.08f, -.2f).Paint(Palette.YellowDark)).Occlude(.5f, .25f));

    /// <summary>Lies on the terrace and shows where the coins are going to pile up.</summary>
    public static readonly MeshRecipe CoinMat = new("Hub Coin Mat", 900, static () => new Shape(
        Kit.Lathe([(.84f, 0, 0), (.84f, .025f, .01f), (0, .025f, 0)], 40, SoftSquare, 1).Paint(Palette.White),
        Kit.Lathe([(.75f, .03f, 0), (0, .03f, 0)], 40, SoftSquare, 1).Paint(Palette.VioletLight)));

    /// <summary>
    /// The upper disc starts at .06 inside the lower one, which is .07 high, so no gap shows
    /// between them.
    /// </summary>
    public static readonly MeshRecipe Podium = new("Hub Podium", 900, static () => new Shape(
        Kit.Cylinder(.54f, .07f, .03f, 26).Paint(Palette.White), Kit.Cylinder(.45f, .03f, .01f, 26).At(0, .06f, 0).Paint(Palette.VioletLight)));

    /// <summary>A coin for heaps: few corners, since there are hundreds.</summary>
    public static readonly MeshRecipe StackCoin = new("Hub Stack Coin", 120, static () =>
        Kit.Lathe([(.115f, 0, 0), (.135f, .02f, 0), (.135f, .058f, 0), (.115f, .075f, 0), (.08f, .075f, 0), (0, .07f, 0)], 10, null, 1)
            .Paint(
                static (p, n) =>
                    n.Y < .5f ? n.Y < -.3f ? Palette.YellowDark : Palette.Yellow : new Vector2(p.X, p.Z).Length() < .085f ? Palette.YellowDark
                        : Palette.YellowLight)
            .Gloss(.7f));

    /// <summary>
    /// The coloured face, .75 wide from the middle, reaches under the rim's inner edge at .74 and
    /// closes the joint. It lies at .045, below the rim's .07, and the sign is raised to .05 to
    /// clear it.
    /// </summary>
    private static MeshRecipe Mat(string name, Rgba colour, Shape sign) => new(name, 1900, () => new Shape(
        Kit.Lathe([(.86f, 0, 0), (.86f, .07f, .025f), (.74f, .07f, .02f), (.74f, .04f, 0)], 40, SoftSquare, 1).Paint(Palette.White).Glow(.3f),
        Kit.Lathe([(.75f, .045f, 0), (0, .045f, 0)], 40, SoftSquare, 1).Paint(colour),
        new Shape(sign).At(0, .05f, 0)));

    /// <summary>
    /// Factor for the radius at angle t: 1 along the axes and about 1.23 on the diagonals, where a
    /// true square would have 1.41. Without Abs, negative sines and cosines would give a negative
    /// sum, and its root would be NaN. Sine and cosine are never both 0, so the sum can't vanish.
    /// </summary>
    private static float SoftSquare(float t) => MathF.Pow(MathF.Pow(MathF.Abs(MathF.Cos(t)), 5) + MathF.Pow(MathF.Abs(MathF.Sin(t)), 5), -.2f);
}
