/*
 * Reports gems gained and spent as analytics events that differ only in name. Both carry the
 * source, the number moved and the balance afterwards.
 */
namespace Quandrel.Application.PremiumCurrency.Analytics;

using Quandrel.Application.Analytics;

/// <inheritdoc/>
public sealed class PremiumCurrencyAnalyticsController(IAnalyticsController analyticsController) : IPremiumCurrencyAnalyticsController
{
    public void SendGain(int count, int amountAfter, string source) => Send("pc_gain", count, amountAfter, source);

    public void SendSpend(int count, int amountAfter, string source) => Send("pc_spend", count, amountAfter, source);

    /// <summary>
    /// The amount is the balance after the change: 10 gems gained on top of 40 are sent as 10 and
    /// 50.
    /// </summary>
    private void Send(string name, int count, int amountAfter, string source) => analyticsController.SendEvent(new(name,
    [
        AnalyticsParameters.Dimensions.Source(source),
        AnalyticsParameters.Metrics.Count(count),
        AnalyticsParameters.Metrics.PremiumCurrency(amountAfter),
    ]), forced: false);
}
