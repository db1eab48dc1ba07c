namespace Quandrel.OlderHome;

using System.Numerics;
using global::Home;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Flowers and mushrooms on a square of the garden, for as long as nothing and nobody else stands there. None grow on the way to the door.
/// </summary>
internal sealed class Sprouting : Component
{
    private const float PerSecond = 8, Faint = .01f, Glow = .22f, BedSize = .66f;
    private const int Kinds = 7, NearDoor = -6;

    private Cell cell = null!;
    private float size;
    private Walkers walkers = null!;

    protected override void OnStarted()
    {
        cell = Object.GetInParents<Cell>()!;
        walkers = World.Current.Get<Walkers>();
        Transform.LocalScale = default;
        var (x, y) = (cell.coordinates.X, cell.coordinates.Y);
        (MeshRecipe? look, float scale) = ((x * 5 + y * 3 + 20 * Kinds) % Kinds) switch
        {
            0 => (FrontGarden.FlowerBed, BedSize),
            2 => (Nature.Mushroom, 1.3f), 3 or 4 or 5 => (Nature.Flower, 1.8f), 6 => (Nature.Tuft, 1.6f), _ => (null, 0)
        };
        if (x == 0 && y > NearDoor || look is null)
        {
            Object.Destroy();
            return;
        }

        var plant = look.Airy();
        plant.Material.Glow = Glow;
        var place = new Vector3(.16f * MathF.Sin(x * 3 + y), 0, .16f * MathF.Cos(y * 5));
        Object.Add(new SceneObject("Look", place, new(0, x * 70 + y * 40, 0), scale) { plant });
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
