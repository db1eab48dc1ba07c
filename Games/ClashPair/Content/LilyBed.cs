namespace Quandrel.ClashPair.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Leaves and flowers grow below the floats of a board: where one has gone down, the lake is not bare.</summary>
internal sealed class LilyBed : Component
{
    private const float Leaf = .70f, Flower = .82f;

    /// <summary>Every so many leaves there is a flower.</summary>
    private const int Blooms = 3;

    private SceneObject? bed;

    public required GridManager Grid { get; init; }

    protected override void OnCreated() => Grid.BoardLoaded += _ => Grow();

    private void Grow()
    {
        if (bed != null) bed.Destroy();
        Object.Add(bed = new("Bed"));
        foreach (var cell in Grid.cells)
        {
            var place = cell.Transform.Position with { Y = -LanternLake.Deck };
            float turn = Dice.Range(0, 360f);
            bed.Add(new SceneObject("Leaf", place, new(0, turn, 0), Leaf) { LanternLake.LilyPad.Airy() });
            if ((cell.coordinates.X * 2 + cell.coordinates.Y) % Blooms == 0)
                bed.Add(new SceneObject("Flower", place, new(0, turn, 0), Flower) { LanternLake.Lotus.Airy() });
        }
    }
}
