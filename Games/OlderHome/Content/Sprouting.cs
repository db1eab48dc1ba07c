namespace Quandrel.OlderHome;

using System.Numerics;
using global::Home;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Flowers and mushrooms on a square of the garden, for as long as nothing else stands there.</summary>
internal sealed class Sprouting : Component
{
    private const float PerSecond = 8, Faint = .01f, Glow = .22f, BedSize = .66f;
    private const int Kinds = 7;

    private float size;

    public required Cell Cell { get; init; }

    /// <summary>None grow before the door.</summary>
    public static void On(Cell cell)
    {
        var (x, y) = (cell.coordinates.X, cell.coordinates.Y);
        if (x == 0) return;
        (MeshRecipe? look, float scale) = ((x * 5 + y * 3 + 20 * Kinds) % Kinds) switch
        {
            0 => (FrontGarden.FlowerBed, BedSize), 2 => (Nature.Mushroom, 1.3f), 3 or 5 => (Nature.Flower, 1.8f), _ => (null, 0)
        };
        if (look is null) return;
        var plant = look.Airy();
        plant.Material.Glow = Glow;
        cell.Object.Add(new SceneObject("Sprout", new Vector3(.16f * MathF.Sin(x * 3 + y), 0, .16f * MathF.Cos(y * 5)), new(0, x * 70 + y * 40, 0))
        {
            new Sprouting { Cell = cell }, new SceneObject("Look", scale: scale) { plant },
        });
    }

    protected override void OnUpdate()
    {
        float goal = Cell.locked || Cell.item != null ? 0 : 1;
        if (size == goal) return;
        size = size.Nearing(goal, PerSecond);
        if (MathF.Abs(size - goal) < Faint) size = goal;
        Transform.LocalScale = new(size);
    }
}
