namespace Quandrel.ShapeTwin;

using Quandrel.Runtime;

/// <summary>One heap, and what is wanted out of it.</summary>
public sealed record TripleMatchLevelData(ItemSet ItemSet, params TripleMatchLevelData.Objective[] Objectives)
{
    public int NumberOfTripleItemsToSpawn { get; init; } = 40;

    /// <param name="Count">How many sets of three.</param>
    public sealed record Objective(Template<Item> Item, int Count);
}
