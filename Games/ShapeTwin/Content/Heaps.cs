namespace Quandrel.ShapeTwin.Content;

using Quandrel.Runtime;

/// <summary>Thirty heaps: more toys, more that is wanted, and bombs from the fourth on.</summary>
public static class Heaps
{
    private const int Count = 30, FirstTriples = 14, MostTriples = 38, FirstWithBombs = 3, FirstWithThree = 6;

    public static readonly TripleMatchLevels All = new([.. Enumerable.Range(0, Count).Select(Build)]);

    private static TripleMatchLevelData Build(int level)
    {
        int kinds = Math.Min(4 + level / 3, Toys.All.Length);
        var entries = new List<ItemSet.SetItem>();
        for (int i = 0; i < kinds; i++) entries.Add(new(Kind(level, i), 1));
        if (level >= FirstWithBombs) entries.Add(new(Toys.Bomb, .12f));
        int wanted = level == 0 ? 1 : level < FirstWithThree ? 2 : 3;
        var objectives = new TripleMatchLevelData.Objective[wanted];
        for (int i = 0; i < wanted; i++) objectives[i] = new(Kind(level, i), 1 + (level + i * 2) % (level < 9 ? 2 : 3));
        return new(new([.. entries]), objectives) { NumberOfTripleItemsToSpawn = Math.Min(FirstTriples + level * 2, MostTriples) };
    }

    private static Template<Item> Kind(int level, int number) => Toys.All[(level * 5 + number) % Toys.All.Length];
}
