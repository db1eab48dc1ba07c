/*
 * A null element counts as absent, so a sequence that starts with null gives none without looking
 * further.
 */
namespace Quandrel.Utils.Options;

/// <summary>Takes the first element of a sequence that may have none.</summary>
public static class EnumerableExtensions
{
    public static Option<T> FirstAsOption<T>(this IEnumerable<T?> enumerable)
    {
        if (enumerable is IReadOnlyList<T?> list) return list.Count > 0 ? list[0].ToOption() : default;
        foreach (var element in enumerable) return element.ToOption();
        return default;
    }

    /// <summary>
    /// The predicate may be handed null elements; the first match ends the search even if it is
    /// null.
    /// </summary>
    public static Option<T> FirstAsOption<T>(this IEnumerable<T?> enumerable, Func<T, bool> predicate)
    {
        foreach (var element in enumerable)
            if (predicate(element!)) return element.ToOption();
        return default;
    }
}
