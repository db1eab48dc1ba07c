namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A trunk as nobody carries it on his back, and the saw for two that goes through it.</summary>
internal static class BigTimber
{
    public const float TrunkHigh = 2 * Radius;

    private const float Radius = .46f, Long = 1.6f, SawLong = 1.2f;

    /// <summary>How deep the saw has gone into it, and how far behind its face.</summary>
    public static readonly Vector3 SawPlace = new(0, TrunkHigh - .12f, -.45f);

    /// <summary>Lies on the ground along z, and shows us its rings. Tint A is the bark, tint B its marks.</summary>
    public static readonly MeshRecipe Trunk = new("Big Trunk", 900, static () =>
    {
        const int sides = 28;
        const float edge = .05f;
        var trunk = Kit.Lathe([(Radius - edge, 0, 0), (Radius, edge, edge), (Radius, Long - edge, edge), (Radius - edge, Long, 0)], sides, null, 1)
            .TintA();
        (float, float, Rgba)[] rings =
        [
            (0, .2f, 0xE0A05C), (.2f, .36f, 0xFFDCA6), (.36f, .44f, 0xE0A05C), (.44f, .66f, 0xFFDCA6), (.66f, .74f, 0xE0A05C), (.74f, .9f, 0xFFDCA6),
        ];
        foreach (var (inner, outer, colour) in rings)
            trunk.Add(Kit.Lathe([(Radius * outer, Long, 0), (Radius * inner, Long + .004f, 0)], sides, null, 1).Paint(colour));
        foreach (var (along, turn) in ((float, float)[])[(.5f, 150), (.9f, 200), (1.2f, 165), (.7f, 235), (1.3f, 120), (.3f, 190)])
            trunk.Add(Kit.Box(.24f, .06f, .04f, .015f, 1).At(0, along, Radius - .02f).TurnY(turn).TintB());
        return trunk.At(0, -Long / 2, 0).TurnX(-90).At(0, Radius, 0).Occlude(.4f, .2f);
    })
    { Tint = Timber.Pine.Bark, TintB = Timber.Pine.Marks };

    /// <summary>A long blade with its teeth down and a handle at each end.</summary>
    public static readonly MeshRecipe Saw = new("Saw For Two", 900, static () =>
    {
        const int teeth = 15;
        const float high = .22f, tooth = .06f, grip = .34f;
        var outline = new List<Vector2> { new(SawLong / 2, high), new(-SawLong / 2, high) };
        for (int i = 0; i <= teeth * 2; i++) outline.Add(new((i / (teeth * 2f) - .5f) * SawLong, i % 2 == 0 ? 0 : -tooth));
        var saw = new Shape(Kit.Plate(outline.ToArray(), .05f).Paint(Palette.StoneLight).Gloss(.9f));
        foreach (int side in FigureParts.Sides)
            saw.Add(Kit.Cylinder(.055f, grip, .02f, 12).At(side * SawLong / 2, .02f, 0).Paint(Palette.Red).Gloss(.4f));
        return saw;
    });
}
