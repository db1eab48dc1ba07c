namespace Quandrel.Application.SaveState;

/// <summary>
/// Hands out the lists of the save. A missing one is empty, missing entries are left out, and each loop goes over the entries of
/// the moment in which it starts, so that it may change the save.
/// </summary>
public static class SavedListExtensions
{
    public static IEnumerable<TEntry> View<TEntry>(this IReadOnlyList<TEntry?>? entries) where TEntry : class
    {
        if (entries is null) yield break;
        foreach (var entry in entries.ToArray())
            if (entry is not null) yield return entry;
    }

    public static IEnumerable<TView> View<TEntry, TView>(this IReadOnlyList<TEntry?>? entries, Func<TEntry, TView> convert) where TEntry : class =>
        entries.View().Select(convert);
}
