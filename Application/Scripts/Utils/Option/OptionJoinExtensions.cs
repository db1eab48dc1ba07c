/*
 * Nested loops read the options from first to last, and the innermost body is reached only when
 * each holds a value. One absent option is enough to skip it and fall through to the absent
 * result.
 */
namespace Quandrel.Utils;

/// <summary>Joins options into one that is present only when all of them are.</summary>
public static class OptionJoinExtensions
{
    public static Option<(T1, T2)> Join<T1, T2>(this (Option<T1>, Option<T2>) options)
    {
        foreach (var first in options.Item1)
            foreach (var second in options.Item2) return new((first, second));
        return default;
    }

    public static Option<(T1, T2, T3)> Join<T1, T2, T3>(this (Option<T1>, Option<T2>, Option<T3>) options)
    {
        // With the second absent, the loop over the third is never entered.
        foreach (var first in options.Item1)
            foreach (var second in options.Item2)
                foreach (var third in options.Item3) return new((first, second, third));
        return default;
    }

    public static Option<(T1, T2, T3, T4)> Join<T1, T2, T3, T4>(this (Option<T1>, Option<T2>, Option<T3>, Option<T4>) options)
    {
        foreach (var first in options.Item1)
            foreach (var second in options.Item2)
                foreach (var third in options.Item3)
                    foreach (var fourth in options.Item4) return new((first, second, third, fourth));
        return default;
    }
}
