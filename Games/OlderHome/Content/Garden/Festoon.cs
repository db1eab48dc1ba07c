/*
 * Builds a rope of glowing lanterns between the tree and a pole, and a toadstool house on the
 * hill. Hang is the one source of points along the rope: the mesh, the lanterns in it and the
 * halos that Build lays over some of them all ask it, so they stay together when the rope changes.
 */
namespace Quandrel.OlderHome;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// A feast of lanterns: a rope full of them from the tree to a pole, and neighbours in a toadstool on the hill behind. On the other side of the
/// tree it would hang before the lowest landing.
/// </summary>
internal static class Festoon
{
    /// <summary>
    /// Counts the spans of the rope, not the lamps: nine spans have ten points, 0 to 9, and lamps
    /// hang at 1 to 8, as both ends stay bare.
    /// </summary>
    private const int Lanterns = 9;
    private const float Sag = .5f, Rope = .02f, Pole = .05f, HouseSize = .85f;

    private static readonly Vector3 Bark = new(-1.15f, 3.5f, -1), PoleTop = new(-5, 3.6f, -2.9f), Neighbours = new(-3.4f, 0, 2.5f);

    private static readonly Rgba[] Paper = [HomeTree.Lamp, 0xFF8FB8, 0x9CF0CC, HomeTree.LampDeep, 0x9DD6FF];

    private static readonly Rgba Wood = 0x54386A;

    private static readonly MeshRecipe Lamps = new("Garden Festoon", 4000, static () =>
    {
        var rope = new Vector3[Lanterns + 1];
        for (int i = 0; i < rope.Length; i++) rope[i] = Hang(i);
        // The pole is as high as PoleTop.Y and stands right below PoleTop, so it meets the last
        // point of the rope.
        var lamps = new Shape(Kit.Tube(rope, Rope, 4, cap: 1).Paint(Wood),
            Kit.Cylinder(Pole, PoleTop.Y, .02f, 10).At(PoleTop.X, 0, PoleTop.Z).Paint(Wood));
        for (int i = 1; i < Lanterns; i++)
            lamps.Add(Kit.Lathe([(0, -.34f, 0), (.06f, -.34f, .02f), (.14f, -.2f, .1f), (.06f, -.05f, .02f), (0, -.05f, 0)], 12, null, 2).At(rope[i])
                .Paint(Paper[i % Paper.Length]).Glow(.8f));
        return lamps;
    });

    /// <summary>Looks along -z, 2.3 wide.</summary>
    private static readonly MeshRecipe Toadstool = new("Toadstool House", 2600, static () =>
    {
        var house = new Shape(
            Kit.Lathe([(0, 0, 0), (.68f, 0, .1f), (.55f, .95f, .1f), (0, .95f, 0)], 24, null, 2).Paint(0xE9C9B8, Palette.Cream),
            Kit.Lathe([(0, .78f, 0), (1.15f, .78f, .14f), (.8f, 1.5f, .5f), (0, 1.8f, 0)], 30, null, 3).Paint(Palette.Red).Gloss(.3f),
            Kit.Box(.36f, .56f, .12f, .05f, 1).At(.14f, 0, -.62f).Paint(HomeTree.LampDeep, HomeTree.Lamp).Glow(1),
            Kit.Cylinder(.13f, .08f, .02f, 14).TurnX(-90).At(-.28f, .5f, -.5f).Paint(HomeTree.Lamp).Glow(1));
        // The spots are set by hand on the cap: the fourth is about .85 from the axis at height
        // 1.3, where the cap is about .9 wide. A new outline for the cap needs new places here.
        foreach (var (x, y, z, size) in (ReadOnlySpan<(float, float, float, float)>)[(-.52f, 1.18f, -.74f, .17f), (.3f, 1.1f, -.92f, .14f),
            (.02f, 1.5f, -.58f, .16f), (.72f, 1.3f, -.46f, .13f), (-.86f, 1.02f, -.42f, .12f)])
            house.Add(Kit.Ball(size, 2).At(x, y, z).Paint(Palette.White));
        return house.Occlude(.3f, .15f);
    });

    public static IEnumerable<SceneObject> Build()
    {
        yield return new SceneObject("Festoon") { Lamps.Airy() };
        // Halos go to points 2, 5 and 8 only.
        for (int i = 2; i < Lanterns; i += 3) yield return TreeLook.Halo(Hang(i), .42f, .4f);
        yield return new SceneObject("Toadstool", Neighbours, scale: HouseSize)
        {
            Toadstool.Drawn(), new ContactShade { Radius = .8f }, TreeLook.Halo(new(.1f, .4f, -.8f), .6f, .4f),
        };
    }

    /// <summary>Where the rope hangs over the garden, from the tree to the pole.</summary>
    private static Vector3 Hang(int number)
    {
        float t = number / (float)Lanterns;
        // The sag is 0 at both ends and greatest, .5, halfway. At number 3, t is 1/3: the straight
        // line is 3.53 high, the sag .44, so the rope hangs at 3.09.
        return Vector3.Lerp(Bark, PoleTop, t) - new Vector3(0, 4 * Sag * t * (1 - t), 0);
    }
}
