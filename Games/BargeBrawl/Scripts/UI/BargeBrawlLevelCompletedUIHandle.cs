namespace Quandrel.BargeBrawl;

using Quandrel.Shared.MultiplyRewardsByAd;
using Quandrel.Shared.Rounds;

/// <summary>Everybody is home: what that has paid, and the offer to double it.</summary>
public sealed class BargeBrawlLevelCompletedUIHandle(int softCurrencyAmount, IExtraRewardsByAdsHandler doubling) : PrizeUIHandle(doubling)
{
    public override string AddressableKey => "BargeBrawl/BargeBrawlLevelCompletedUI";

    public int SoftCurrencyAmount { get; } = softCurrencyAmount;
}
