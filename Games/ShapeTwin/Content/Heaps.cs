namespace Quandrel.ShapeTwin.Content;

using Quandrel.Runtime;

/// <summary>
/// Thirty heaps: each wants more than the one before, out of more toys, and bombs come with the fourth. From the second on, what is wanted
/// is rare: one has to dig for it, and to find room for what lies above.
/// </summary>
public static class Heaps
{
    private const int Count = 30, FirstTriples = 26, MoreTriples = 3, MostTriples = 38, FirstWithBombs = 3;
    private const int FirstKinds = 4, FirstWithFive = 1, FirstWithAll = 4;

    /// <summary>Up to this heap one set more is wanted each time, then one with every third.</summary>
    private const int FirstSets = 3, Steep = 10, Slower = 3;

    public static readonly TripleMatchLevels All = new([.. Enumerable.Range(0, Count).Select(Build)]);

    private static TripleMatchLevelData Build(int level)
    {
        int kinds = level >= FirstWithAll ? Toys.All.Length : FirstKinds + (level >= FirstWithFive ? 1 : 0);
        int triples = Math.Min(FirstTriples + level * MoreTriples, MostTriples);
        var objectives = new TripleMatchLevelData.Objective[level < FirstWithAll ? 2 : 3];
        int sets = FirstSets + Math.Min(level, Steep) + Math.Max(0, level - Steep) / Slower;
        for (int i = 0; i < objectives.Length; i++) objectives[i] = new(Kind(level, i), (sets + objectives.Length - 1 - i) / objectives.Length);

        // As many sets of each as are wanted, and one more; the rest is shared by the other toys.
        int wanted = objectives.Length;
        float rare = sets / (float)wanted + 1, chance = level == 0 ? 1 : MathF.Min(1, rare * (kinds - wanted) / (triples - rare * wanted));
        var entries = new List<ItemSet.SetItem>();
        for (int i = 0; i < kinds; i++) entries.Add(new(Kind(level, i), i < wanted ? chance : 1));
        if (level >= FirstWithBombs) entries.Add(new(Toys.Bomb, .12f));
        return new(new([.. entries]), objectives) { NumberOfTripleItemsToSpawn = triples };
    }

    private static Template<Item> Kind(int level, int number) => Toys.All[(level * 5 + number) % Toys.All.Length];
}
