namespace Home;

using System.Diagnostics.CodeAnalysis;
using Quandrel.Runtime;

/// <summary>All that can stand in the home. An item is known by the name of its template.</summary>
public sealed record GridPallette
{
    private Dictionary<string, Template<Item>>? byName;

    public Template<Item>[] Items { get; init; } = [];

    /// <summary>False for names that nobody here knows: they come from files that anybody can edit.</summary>
    public bool TryFind(string itemID, [NotNullWhen(true)] out Template<Item>? template) =>
        (byName ??= Items.ToDictionary(static item => item.Inert.Object.Name)).TryGetValue(itemID, out template);
}
