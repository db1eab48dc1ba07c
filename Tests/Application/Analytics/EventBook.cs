/*
 * Records analytics calls as plain text in the order they arrive, so that tests can compare whole
 * lists. User properties use ":=" between name and value, which tells them from events.
 */
namespace Quandrel.Tests.Application.Analytics;

using System.Globalization;
using Quandrel.Application.Analytics;
using Quandrel.Utils;

/// <summary>Writes down what features report, one line each: the name, then "parameter=value".</summary>
public sealed class EventBook : IAnalyticsController
{
    public List<string> Events { get; } = [];

    /// <summary>
    /// The forced flag is not written down. A typical line is "app_start session=3 sc=150
    /// chests_opened=0".
    /// </summary>
    public void SendEvent(AnalyticsEvent analyticsEvent, bool forced) =>
        Events.Add(string.Join(' ', [analyticsEvent.Name.GetOrElse("?"), .. analyticsEvent.Parameters.Select(Text)]));

    public void SetUserProperty(AnalyticsUserProperty analyticsUserProperty) =>
        Events.Add($"{analyticsUserProperty.Name.GetOrElse("?")}:={analyticsUserProperty.Value.GetOrElse("?")}");

    private static string Text(AnalyticsParameter parameter)
    {
        // Takes the text if there is one, then the whole number, then the fraction; the invariant
        // culture keeps the result the same on any machine.
        var value = parameter.StringValue
            | parameter.LongValue.Map(static number => number.ToString(CultureInfo.InvariantCulture))
            | parameter.DoubleValue.Map(static number => number.ToString(CultureInfo.InvariantCulture));
        return $"{parameter.Name.GetOrElse("?")}={value.GetOrElse("?")}";
    }
}
