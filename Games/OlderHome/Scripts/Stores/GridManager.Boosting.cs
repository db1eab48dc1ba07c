namespace Home;

using System.Numerics;

/// <content>Who feeds whom.</content>
public sealed partial class GridManager
{
    /// <summary>The nearest storage within two cells, across corners too, but none on land for sale; chance decides between equals.</summary>
    /// <param name="cellsToCheck">Where the booster would stand; none: where it stands.</param>
    public Item? GetNearesItemToBoost(ResourceBooster booster, List<Cell>? cellsToCheck)
    {
        var candidates = new List<Item>();
        foreach (var cell in cellsToCheck ?? booster.parentCells)
            foreach (var near in GetNeighboursAllDirections(cell))
                foreach (var next in GetNeighboursAllDirections(near))
                    if (next.item != null && next.item.Object.IsActive && next.item.resourceStorage != null && !candidates.Contains(next.item))
                        candidates.Add(next.item);
        return candidates.OrderBy(item => Vector3.Distance(booster.Transform.Position, item.Transform.Position)).FirstOrDefault();
    }
}
