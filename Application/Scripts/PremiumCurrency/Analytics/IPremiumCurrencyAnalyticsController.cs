namespace Quandrel.Application.PremiumCurrency.Analytics;

/// <summary>Reports gems that come and go.</summary>
public interface IPremiumCurrencyAnalyticsController
{
    void SendGain(int count, int amountAfter, string source);

    void SendSpend(int count, int amountAfter, string source);
}
