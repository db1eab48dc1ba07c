namespace Quandrel.OlderHome;

using System.Numerics;
using global::Home;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Flowers, herbs and mushrooms on a square of the garden, for as long as nothing and nobody else stands there. None grow on the way to the door.
/// </summary>
internal sealed class Sprouting : Component
{
    private const float PerSecond = 8, Faint = .01f, Glow = .22f, Apart = .27f, Smaller = .12f;
    private const int NearDoor = -6;

    /// <summary>What grows together on one square: a plant for each colour, in a ring unless it is alone.</summary>
    private static readonly (MeshRecipe Look, float Size, Rgba?[] Colours)[] Kinds =
    [
        (FrontGarden.FlowerBed, .66f, [null]), (Lavender.Far, .52f, [Palette.Violet, Palette.Pink, Palette.Violet]),
        (Nature.Mushroom, 1.15f, [null, null]), (Nature.Flower, 1.6f, [Palette.Pink, Palette.White, Palette.Yellow, Palette.Pink]),
        (Nature.Flower, 1.6f, [Palette.White, Palette.BlueLight, Palette.White]), (Lavender.Far, .5f, [Palette.Pink, Palette.White]),
        (Nature.Flower, 1.6f, [Palette.Yellow, Palette.Orange, Palette.Yellow, Palette.White]),
    ];

    private Cell cell = null!;
    private float size;
    private Walkers walkers = null!;

    protected override void OnStarted()
    {
        cell = Object.GetInParents<Cell>()!;
        walkers = World.Current.Get<Walkers>();
        Transform.LocalScale = default;
        var (x, y) = (cell.coordinates.X, cell.coordinates.Y);
        if (x == 0 && y > NearDoor)
        {
            Object.Destroy();
            return;
        }

        var (look, scale, colours) = Kinds[(x * 5 + y * 3 + 20 * Kinds.Length) % Kinds.Length];
        for (int i = 0; i < colours.Length; i++)
        {
            var plant = look.Airy(colours[i]);
            plant.Material.Glow = Glow;
            var (sin, cos) = MathF.SinCos(x * 3 + y + i * MathF.Tau / colours.Length);
            var place = colours.Length > 1 ? new Vector3(cos, 0, sin) * Apart : default;
            Object.Add(new SceneObject("Look", place, new(0, x * 70 + y * 40 + i * 90, 0), scale * (1 - Smaller * i)) { plant });
        }
    }

    protected override void OnUpdate()
    {
        float goal = cell.locked || cell.item != null || walkers.AreHiddenBy(cell.Transform.Position) ? 0 : 1;
        if (size == goal) return;
        size = size.Nearing(goal, PerSecond);
        if (MathF.Abs(size - goal) < Faint) size = goal;
        Transform.LocalScale = new(size);
    }
}
