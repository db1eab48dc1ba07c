/*
 * Pairs an optional name with three optional value slots: text, whole number and floating-point
 * number. Each two-argument constructor fills one slot and leaves the other two at their default,
 * so the type of the argument decides where the value lands. The constructor with four arguments
 * sets the slots as given and does not check that just one is filled.
 */
namespace Quandrel.Application.Analytics;

using System.Globalization;
using Quandrel.Utils;

/// <summary>A named text or number of an event.</summary>
public readonly struct AnalyticsParameter(Option<string> name, Option<string> stringValue, Option<long> longValue, Option<double> doubleValue)
{
    public AnalyticsParameter(string? name, string? value) : this(name.ToOption(), value.ToOption(), default, default) { }

    public AnalyticsParameter(string? name, long value) : this(name.ToOption(), default, value.ToOption(), default) { }

    public AnalyticsParameter(string? name, double value) : this(name.ToOption(), default, default, value.ToOption()) { }

    public Option<string> Name { get; } = name;
    public Option<string> StringValue { get; } = stringValue;
    public Option<long> LongValue { get; } = longValue;
    public Option<double> DoubleValue { get; } = doubleValue;

    public override string ToString()
    {
        // Text comes first, then the whole number, then the double. The invariant culture keeps
        // 1.5 from being printed as 1,5 on some devices.
        var value = StringValue
            | LongValue.Map(static number => number.ToString(CultureInfo.InvariantCulture))
            | DoubleValue.Map(static number => number.ToString(CultureInfo.InvariantCulture));
        return $"AnalyticsParameter: {Name.GetOrElse("<no-name>")}={value.GetOrElse("<no-value>")}";
    }
}
