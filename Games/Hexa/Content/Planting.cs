namespace Quandrel.HexIsland;

using System.Numerics;
using Hexa;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// What grows on the island. Each place always bears the same, so that one knows one's way about and finds new trees where the old ones
/// stood. One in seven bears something rare, and every quarter of the sea has woods of its own.
/// </summary>
public sealed class Planting : Component
{
    private const float Edge = .68f;

    /// <summary>Small things grow in clumps, so that one sees the lawn between them.</summary>
    private const int Plants = 6, InClump = 3;
    private const float Clump = .27f;

    public required GridManager Grid { get; init; }

    /// <summary>Stays free for the player.</summary>
    public required Cell Start { get; init; }

    protected override void OnStarted()
    {
        foreach (var cell in Grid.cells)
            if (cell.ground != null) Plant(cell);
        Grid.Filled += Plant;
    }

    private void Plant(Cell cell)
    {
        var land = cell.ground!.Object.Find("Land")!;
        var region = Region.At(cell.Transform.Position - Start.Transform.Position);
        if (region.Soil.A > 0) land.Find("Column")!.Add(new Coat { Cover = region.Soil });
        if (RareLand.At(cell.coordinates) is { } rare)
        {
            land.Add(rare);
            return;
        }

        var random = new Random(cell.coordinates.X * 7349 + cell.coordinates.Y * 9151 + 40);
        int kind = random.Next(100);
        if (!ReferenceEquals(cell, Start))
        {
            if (kind < 34)
                for (int i = 0; i <= kind % 2; i++) Add(region.Tree, .62f, .86f + .2f * random.NextSingle());
            else if (kind < 50) Add(Harvest.Rock, .55f, .8f + .2f * random.NextSingle());
            else if (kind < 74) Add(Harvest.Crystal, .55f, 1.05f);
        }

        var clump = Vector3.Zero;
        for (int i = 0; i < Plants; i++)
        {
            if (i % InClump == 0) clump = Place(Edge);
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / InClump);
            var recipe = region.Small[random.Next(region.Small.Length)];
            var plant = recipe == Nature.Flower ? recipe.Airy(random.Next(2) == 0 ? Palette.White : Palette.Pink) : recipe.Airy();
            land.Add(new SceneObject("Plant", clump + new Vector3(cos, 0, sin) * Clump, new(0, random.Next(360), 0), .8f + .3f * random.NextSingle())
            {
                plant,
            });
        }

        void Add(Template thing, float away, float size)
        {
            var grown = thing.Create(land);
            land.Add(new Undergrowth { Before = grown, Number = random.Next(360) });
            grown.Transform.LocalPosition = Place(away);
            grown.Transform.LocalAngles = new(0, random.Next(360), 0);
            grown.Transform.LocalScale = new(size);
        }

        Vector3 Place(float away)
        {
            var (sin, cos) = MathF.SinCos(random.NextSingle() * MathF.Tau);
            return new Vector3(cos, 0, sin) * (away * IslandScene.Size * (away < Edge ? 1 : .95f)) + new Vector3(0, .015f, 0);
        }
    }
}
