/*
 * Carries one event to the analytics controller as an optional name and a list of parameters, and
 * can print itself for logs.
 */
namespace Quandrel.Application.Analytics;

using Quandrel.Utils;

/// <summary>Something that happened: a name and its parameters.</summary>
public readonly struct AnalyticsEvent(string? name, AnalyticsParameter[] parameters)
{
    public AnalyticsEvent(string? name) : this(name, []) { }

    public Option<string> Name { get; } = name.ToOption();

    public IEnumerable<AnalyticsParameter> Parameters { get; } = parameters;

    /// <summary>
    /// A default struct runs no constructor and leaves Parameters null, hence the fallback to an
    /// empty list.
    /// </summary>
    public override string ToString() => $"AnalyticsEvent: {Name.GetOrElse("<no-name>")} ({string.Join(',', Parameters ?? [])})";
}
