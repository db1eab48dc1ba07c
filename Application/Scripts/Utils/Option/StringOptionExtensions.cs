/*
 * Compares optional texts, drops null or blank ones and falls back to the empty text when a plain
 * string is needed.
 */
namespace Quandrel.Utils;

/// <summary>Texts that may be missing.</summary>
public static class StringOptionExtensions
{
    /// <summary>Two missing texts are not equal.</summary>
    public static bool IsValueEqualTo(this Option<string> option, Option<string> otherOption)
    {
        // Without a text here the loop is skipped, so the other option is not asked.
        foreach (string text in option) return otherOption.Is(text);
        return false;
    }

    public static Option<string> FilterNullOrWhiteSpace(this string? text) => string.IsNullOrWhiteSpace(text) ? default : new(text);

    public static Option<string> FilterNullOrWhiteSpace(this Option<string> option) => option.Filter(static text => !string.IsNullOrWhiteSpace(text));

    public static string GetOrEmpty(this Option<string> option) => option.GetOrElse("");
}
