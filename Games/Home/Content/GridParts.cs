/*
 * Holds the shared templates that the grid copies from, so each mesh and effect is described once.
 * Holder carries the Landing effect, which in turn uses Dust. The free and the blocked cell differ
 * only in the colour that they pass to Cell.
 */
namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Home.Grid;
using Quandrel.Runtime;

/// <summary>What the grid makes many of: holders of things, the marks below a thing in the hand, and invisible walls.</summary>
internal static class GridParts
{
    /// <summary>
    /// The function scales the radius by angle into a square with rounded corners: 1 along the
    /// axes, about 1.28 on the diagonals, where a sharp square would have 1.41. A higher power than
    /// 7 sharpens the corners.
    /// </summary>
    private static readonly MeshRecipe Mark = new("Grid Mark", 60, static () =>
        Kit.Lathe([(.225f, 0, 0), (0, 0, 0)], 24,
            static t => MathF.Pow(MathF.Pow(MathF.Abs(MathF.Cos(t)), 7) + MathF.Pow(MathF.Abs(MathF.Sin(t)), 7), -1 / 7f), 1)
            .TintA().Glow(.35f));

    private static readonly ParticleStyle Dust = new()
    {
        Mesh = Play.PlainBall, Colours = [Palette.White, Palette.Cream], Glow = .4f, Size = .13f, Speed = 1.5f, Spread = 95, Radius = .4f,
        Gravity = .6f, Drag = .9f,
        Life = .45f, Growth = .4f,
    };

    /// <summary>Is stretched to the cells of what has landed.</summary>
    private static readonly Template Landing = new(static () => new("Landing") { new Particles { Style = Dust, Burst = 10, IsPassing = true } });

    public static readonly Template<GridItemHolder> Holder = new(static () => new("Holder")
    {
        new GridItemHolder { _placeItemEffectTemplate = Landing },
    });

    public static readonly Template<BoxCollider> Wall = new(static () => new("Wall", layer: Layers.IgnorePicks) { new BoxCollider() });

    public static readonly Template FreeCell = new(static () => Cell(0x4DF58A)), BlockedCell = new(static () => Cell(0xFF5D5D));

    /// <summary>
    /// The mark is a child, so its lift of .03 above the floor stays when the cell itself is
    /// placed.
    /// </summary>
    private static SceneObject Cell(Rgba colour) => new("Cell")
    {
        new SceneObject("Mark", position: new(0, .03f, 0)) { SectionParts.Airy(Mark, colour) },
    };
}
