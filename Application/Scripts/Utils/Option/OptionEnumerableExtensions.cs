namespace Quandrel.Utils;

/// <summary>Sequences of options.</summary>
public static class OptionEnumerableExtensions
{
    /// <summary>The values that are present, read as far as the loop over them goes.</summary>
    public static IEnumerable<TValue> ExtractValues<TValue>(this IEnumerable<Option<TValue>> options)
    {
        foreach (var option in options)
            foreach (var value in option) yield return value;
    }
}
