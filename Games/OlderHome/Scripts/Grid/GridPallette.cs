namespace Home;

using System.Diagnostics.CodeAnalysis;
using Quandrel.Runtime;

/// <summary>All that can stand in the home, by the name that is stored. Nothing is built to look one up.</summary>
public sealed record GridPallette
{
    /// <summary>The object that the template builds has the same name.</summary>
    public readonly record struct Entry(string itemID, Template<Item> item);

    private Dictionary<string, Template<Item>>? byName;

    public Entry[] Items { get; init; } = [];

    /// <summary>False for names that nobody here knows: they come from files that anybody can edit.</summary>
    public bool TryFind(string itemID, [NotNullWhen(true)] out Template<Item>? template) =>
        (byName ??= Items.ToDictionary(static entry => entry.itemID, static entry => entry.item)).TryGetValue(itemID, out template);
}
