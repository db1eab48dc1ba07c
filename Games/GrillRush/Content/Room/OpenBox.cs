/*
 * Makes the open box that stands on the packing table, and a template that makes more of them
 * through the same Create.
 */
namespace Quandrel.GrillRush.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A box that waits for its burgers; four of them fill it.</summary>
internal static class OpenBox
{
    public static readonly Template Template = new(Create);

    private static readonly MeshRecipe Open = new("Open Box", 220, static () =>
    {
        // The sides are centred 0.42 from the middle and 0.05 thick, so they reach 0.445, just
        // past the bottom's 0.43.
        var box = new Shape(Kit.Box(0.86f, 0.05f, 0.86f, 0.02f, 1).Paint(Palette.White));
        foreach (int side in (int[])[-1, 1])
            box.Add(Kit.Box(0.05f, 0.22f, 0.86f, 0.02f, 1).At(side * 0.42f, 0, 0).Paint(Palette.White),
                Kit.Box(0.86f, 0.22f, 0.05f, 0.02f, 1).At(0, 0, side * 0.42f).Paint(Palette.Red));
        return box.Occlude(0.3f, 0.1f);
    });

    public static SceneObject Create() => new("Box") { Open.Drawn() };
}
