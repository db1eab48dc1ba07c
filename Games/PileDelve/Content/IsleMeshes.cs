/*
 * Mesh recipes for the scenery far below: a plain sheet for the sea, and isles that share one way
 * of building. Isle lays three rounds on each other, all bent by the same Coast, and adds whatever
 * it is given; On brings a thing to its size, turn and place on the grass. So most isles are no
 * more than a list of things with x, z, turn and size, and only Home works out its ring of plants
 * in a loop. Those with cottages also set tints for roofs and walls.
 */
namespace Quandrel.PileDelve.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The sea at the foot of all towers, and its islands as one sees them from the air: each a single mesh, some 10 wide.</summary>
internal static class IsleMeshes
{
    /// <summary>How far the sea reaches behind the tower, and to each side.</summary>
    private const float SeaDepth = 190, SeaWidth = 150;

    /// <summary>
    /// Height of the grass in the middle of an isle. The grass and whatever On sets down both
    /// follow it, but the sand does not: its top stays at .19, so a lower value would sink the
    /// grass into the beach.
    /// </summary>
    private const float Ground = .32f;
    /// <summary>
    /// Places in the ring, bushes included. A multiple of four keeps the pattern unbroken where the
    /// circle closes.
    /// </summary>
    private const int Flowers = 28;

    /// <summary>Tint A.</summary>
    public static readonly MeshRecipe Sea = new("Delve Sea", 2200, static () =>
        Kit.Sheet(SeaWidth * 2, SeaDepth, 44, 24).At(0, -.04f, SeaDepth / 2 - 20)
        .Paint(static (p, _) => Rgba.Lerp(0xC4D8EC, Palette.White, .5f + .5f * MathF.Sin(p.X * .11f + 2 * MathF.Sin(p.Z * .07f)))).TintA());

    /// <summary>Cottages around a green; tint A is the roofs, tint B the walls.</summary>
    public static readonly MeshRecipe Village = new("Village Isle", 4200, static () => Isle(
        On(Town.PlainCottage, -2.2f, -1.5f, 24, 1.35f), On(Town.PlainCottage, .5f, -2.6f, -10, 1.2f), On(Town.PlainCottage, 2.6f, -.5f, -38, 1.35f),
        On(Town.PlainCottage, .9f, 1.7f, 8, 1.5f), On(Town.PlainCottage, -1.9f, 1.8f, 30, 1.3f),
        On(Nature.PlainTree, -3.5f, .2f, 0, .95f), On(Nature.PlainTree, 2.9f, 2.4f, 70, 1.1f), On(Nature.PlainPine, -.4f, 3.4f, 0, 1.3f),
        On(Nature.PlainPine, .9f, 3.5f, 0, 1.1f), On(Nature.PlainTree, 3.3f, -2.3f, 140, .8f)))
    {
        Tint = Palette.Houses[0].Roof, TintB = Palette.Houses[0].Wall,
    };

    public static readonly MeshRecipe Wood = new("Wooded Isle", 3800, static () => Isle(
        On(Nature.PlainTree, -2.4f, -1.2f, 0, 1.3f), On(Nature.PlainTree, -.6f, .4f, 60, 1.6f), On(Nature.PlainPine, 1.4f, -1.6f, 0, 1.5f),
        On(Nature.PlainPine, 2.7f, -.6f, 0, 1.3f), On(Nature.PlainTree, 1.8f, 1.3f, 100, 1.4f), On(Nature.PlainPine, -2.9f, 1.3f, 0, 1.6f),
        On(Nature.PlainPine, -1.5f, 2.5f, 0, 1.8f), On(Nature.PlainTree, .4f, 2.9f, 200, 1.2f), On(Nature.PlainPine, .1f, -2.9f, 0, 1.1f)));

    /// <summary>A lighthouse above the harbour.</summary>
    public static readonly MeshRecipe Light = new("Lighthouse Isle", 5200, static () => Isle(
        On(Harbour.Lighthouse, .6f, .8f, 0, 1.7f), On(Town.PlainCottage, -1.9f, .2f, 30, 1.3f), On(Nature.PlainTree, 2.7f, 1.2f, 0, 1.1f),
        On(Nature.PlainPine, -1.2f, 2.8f, 0, 1.4f), On(Nature.PlainPine, -2.9f, 1.9f, 0, 1.2f), On(Nature.PlainTree, 2, -1.7f, 30, .8f)))
    {
        Tint = Palette.Houses[1].Roof, TintB = Palette.Houses[1].Wall,
    };

    /// <summary>Where the tower stands: a garden around the goal, and a beach. Tint A colours every other flower.</summary>
    public static readonly MeshRecipe Home = new("Tower Isle", 11000, static () =>
    {
        var isle = Isle(On(Nature.Palm, -2.9f, 3.3f, 20, 1.3f), On(Nature.Palm, 2.9f, 3.5f, 170, 1.4f));
        for (int i = 0; i < Flowers; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Flowers + .1f);
            // The distance sways between 3.5 and 3.94, so that the ring does not look drawn with
            // compasses.
            float far = 3.72f + .22f * MathF.Sin(i * 2.3f);
            // Of each four places the first is a bush, the third a flower in tint A, the second
            // and fourth flowers as they are. With 28 places that makes 7 bushes, 7 tinted flowers
            // and 14 others.
            if (i % 4 == 0)
            {
                isle.Add(On(Nature.Bush, sin * far, cos * far, i * 50, .9f));
                continue;
            }

            var flower = On(Nature.Flower, sin * far, cos * far, i * 50, 2.3f);
            isle.Add(i % 2 == 0 ? flower.TintA(0) : flower);
        }

        return isle;
    })
    {
        Tint = Palette.Pink,
    };

    /// <summary>
    /// From the water up: a flat rim, the sand, the grass. Each upper round starts lower than the
    /// top of the one beneath (-.05 under .03, .1 under .19), so no gap shows between them.
    /// </summary>
    private static Shape Isle(params ReadOnlySpan<Shape> things) => new Shape(
        Kit.Lathe([(6.7f, 0, 0), (0, .03f, 0)], 40, Coast, 1).Paint(0x74E4DC),
        Kit.Lathe([(5.5f, -.05f, 0), (5.1f, .17f, .05f), (0, .19f, 0)], 40, Coast, 1).Paint(0xFFE3A0),
        Kit.Lathe([(4.7f, .1f, 0), (4.5f, Ground - .02f, .08f), (0, Ground, 0)], 40, Coast, 1).Paint(0x7CCB3C)).Add(things);

    /// <summary>
    /// The turn comes before the move, or the thing would swing around the middle of the isle. At
    /// .29 its foot is a little below the grass, which runs from .30 near the rim to .32 in the
    /// middle, so nothing seems to float.
    /// </summary>
    private static Shape On(MeshRecipe thing, float x, float z, float turn, float size) =>
        thing.Shape().Scale(size).TurnY(turn).At(x, Ground - .03f, z);

    /// <summary>
    /// A factor for the radius, between .86 and 1.14. The turn is multiplied by whole numbers only,
    /// so the line meets itself after a full circle.
    /// </summary>
    private static float Coast(float turn) => 1 + .09f * MathF.Sin(2 * turn + 1) + .05f * MathF.Sin(5 * turn);
}
