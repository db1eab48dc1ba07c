namespace Quandrel.ShapeTwin;

using Quandrel.Runtime;

/// <summary>What a heap is made of.</summary>
public sealed record ItemSet(params ItemSet.SetItem[] Items)
{
    /// <param name="Chance">How likely it is, against the others.</param>
    public sealed record SetItem(Template<Item> Item, float Chance);

    /// <summary>None of an empty set.</summary>
    public Template<Item>? Draw()
    {
        float total = 0, sum = 0;
        foreach (var entry in Items) total += entry.Chance;
        float drawn = Dice.Range(0, total);
        foreach (var entry in Items)
            if ((sum += entry.Chance) >= drawn) return entry.Item;
        return null;
    }
}
