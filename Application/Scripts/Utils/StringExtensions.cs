namespace Quandrel.Utils;

using Quandrel.Runtime;

/// <summary>Marks parts of log texts. The log is plain text, so the marks leave no trace.</summary>
public static class StringExtensions
{
    public static string DecorateDebugLogBold(this string text) => text;

    public static string DecorateDebugLogItalic(this string text) => text;

    public static string DecorateDebugLogColor(this string text, Rgba color) => text;

    public static string DecorateDebugLogSize(this string text, int size) => text;
}
