namespace Quandrel.Application.Analytics;

using Quandrel.Utils;

/// <summary>Something that holds for the player from now on: a name and a text.</summary>
public readonly struct AnalyticsUserProperty(string? name, string? value)
{
    public Option<string> Name { get; } = name.ToOption();

    public Option<string> Value { get; } = value.ToOption();

    public override string ToString() => $"AnalyticsUserProperty: {Name.GetOrElse("<no-name>")} = {Value.GetOrElse("<no-value>")}";
}
