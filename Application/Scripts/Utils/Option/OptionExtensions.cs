/*
 * Reads an option with a loop that runs once or not at all: the return inside it is the present
 * case, the line after it the absent one. Functions handed in run at once and only for the case
 * they serve, and a mapping that gives null leaves an absent option. Exists and ConditionalMap are
 * built on Filter.
 */
namespace Quandrel.Utils;

using System.Diagnostics.CodeAnalysis;

/// <summary>Builds, transforms, tests and reads options.</summary>
public static class OptionExtensions
{
    /// <summary>
    /// Only null is absent: 0 and false become present values.
    /// </summary>
    public static Option<T> ToOption<T>(this T? value) => new(value);

    /// <summary>
    /// Unwraps the nullable, so that an int? gives an option of int.
    /// </summary>
    public static Option<T> ToOption<T>(this T? value) where T : struct => value.HasValue ? new(value.Value) : default;

    public static Option<TOut> Map<TIn, TOut>(this Option<TIn> option, Func<TIn, TOut?> mapping)
    {
        foreach (var value in option) return new(mapping(value));
        return default;
    }

    public static Option<TOut> ConditionalMap<TIn, TOut>(this Option<TIn> option, Func<TIn, bool> predicate, Func<TIn, TOut?> mapping) =>
        option.Filter(predicate).Map(mapping);

    public static Option<T> Filter<T>(this Option<T> option, Func<T, bool> predicate)
    {
        foreach (var value in option) return predicate(value) ? option : default;
        return default;
    }

    public static bool Exists<T>(this Option<T> option, Func<T, bool> predicate) => option.Filter(predicate).HasValue;

    /// <summary>
    /// An absent option equals nothing, so the answer is false even when the other value is null.
    /// </summary>
    public static bool Is<T>(this Option<T> option, T? other)
    {
        foreach (var value in option) return EqualityComparer<T>.Default.Equals(value, other);
        return false;
    }

    public static Option<T> Flatten<T>(this Option<Option<T>> option)
    {
        foreach (var inner in option) return inner;
        return default;
    }

    /// <summary>
    /// Unlike Map, takes a mapping that answers with an option itself, and so avoids an option
    /// within an option.
    /// </summary>
    public static Option<TOut> FlatMap<TIn, TOut>(this Option<TIn> option, Func<TIn, Option<TOut>> mapping)
    {
        foreach (var value in option) return mapping(value);
        return default;
    }

    public static void Match<T>(this Option<T> option, Action<T> some, Action? none = null)
    {
        foreach (var value in option)
        {
            some(value);
            // Leaves before the absent case below, which would otherwise run as well.
            return;
        }

        none?.Invoke();
    }

    public static TResult Match<T, TResult>(this Option<T> option, Func<T, TResult> some, Func<TResult> none)
    {
        foreach (var value in option) return some(value);
        return none();
    }

    public static void MatchNone<T>(this Option<T> option, Action none)
    {
        if (!option.HasValue) none();
    }

    [return: NotNullIfNotNull(nameof(other))]
    public static T? GetOrElse<T>(this Option<T> option, T? other)
    {
        foreach (var value in option) return value;
        return other;
    }
}
