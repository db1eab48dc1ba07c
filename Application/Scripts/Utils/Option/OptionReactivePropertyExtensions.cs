/*
 * Tells from the current value alone, without subscribing, whether an option is present.
 */
namespace Quandrel.Utils;

using R3;

/// <summary>Options held in reactive properties.</summary>
public static class OptionReactivePropertyExtensions
{
    public static bool HasOptionValue<T>(this ReadOnlyReactiveProperty<Option<T>> property) => property.CurrentValue.HasValue;
}
