/*
 * Checks the offers of coins for gems: their size and price, what buying does, and when a badge
 * offer is to be had. Each test builds an Office with a single offer config, calls UpdateOffers
 * and reads the current offer. UpdateOffers has to be called again after the clock or the money
 * has changed, before the result is looked at. The bank in Office agrees to each purchase, so gems
 * are no hindrance.
 */
namespace Quandrel.Tests.Games.TimberFell;

using Quandrel.TimberFell.PremiumCurrencyConversion;
using Quandrel.Utils;
using Xunit;

public sealed class OfferTests
{
    private const IPremiumCurrencyConversionOfferConfig.Type Badge = IPremiumCurrencyConversionOfferConfig.Type.Badge;

    /// <summary>
    /// The dearer price times the factor gives the coins: 333 * 1.5 = 499.5, offered as 500. A
    /// price of 30 still gives 100 coins. A discount of 12.5 % is shown as 12.
    /// </summary>
    [Theory]
    [InlineData(250, 180, 1, 0, "250 for 20, 0 %")]
    [InlineData(333, 90, 1.5f, 0.25f, "500 for 22, 25 %")]
    [InlineData(30, 20, 1, 0.125f, "100 for 17, 12 %")]
    public void Offers_follow_the_dearer_upgrade(int strengthPrice, int capacityPrice, float factor, float discount, string expected)
    {
        using var office = new Office("\"CompletedLevelCount\": 1",
            new PremiumCurrencyConversionOfferConfig { _upgradeCoinsFactor = factor, _discount = discount });
        (office.Prices._strengthUpgradeCosts, office.Prices._capacityUpgradeCosts) = ([strengthPrice], [capacityPrice]);
        // The constructor of Office has already worked out the costs from the old lists, so they
        // are worked out again before the offers are based on them.
        office.Economy.UpdateUpgradeCosts();
        office.Offers.UpdateOffers();
        var offer = office.Offers.CurrentUpgradePopupOffer.CurrentValue.GetOrElse(null)!;
        Assert.Equal(expected, $"{offer.RewardedCoinsAmount} for {offer.RequiredPremiumCurrency}, {offer.DiscountPercentage} %");
        Assert.False(office.Offers.CurrentBadgeOffer.CurrentValue.HasValue);
    }

    [Fact]
    public void Bought_coins_pay_for_an_upgrade_at_once()
    {
        using var office = new Office("\"CompletedLevelCount\": 1, \"CoinsAmount\": 100", new PremiumCurrencyConversionOfferConfig());
        Assert.True(office.Economy.UpgradeStrength(false, default).Result);
        Assert.True(office.Economy.StrengthUpgradeByAd.CurrentValue);
        office.Offers.UpdateOffers();
        Assert.True(office.Offers.TryPurchaseCurrentUpgradePopupOffer(default).Result);
        // The first upgrade took all 100 coins, and the next costs 200. The offer brings just
        // these 200, so strength can be paid for and the free one ends.
        Assert.Equal((200, false), (office.Economy.Coins.CurrentValue, office.Economy.StrengthUpgradeByAd.CurrentValue));
    }

    [Theory]        // minutes after the first offer at which one is to be had; it lasts 10 minutes, the next comes an hour later
    [InlineData(false, false, null, "0 5 10 11 65 69 70 71")]
    [InlineData(true, false, null, "0 5 10 70 71")]
    [InlineData(true, false, 5, "0 5 10 70 71")]
    [InlineData(false, true, 5, "0 69 70 71")]
    [InlineData(true, true, 5, "0 69 70 71")]
    public void The_badge_comes_and_goes(bool isTimeLimited, bool isSinglePurchase, int? boughtAt, string expected)
    {
        using var office = new Office("\"CompletedLevelCount\": 1",
            new PremiumCurrencyConversionOfferConfig { _offerType = Badge, _isTimeLimited = isTimeLimited, _isSinglePurchase = isSinglePurchase });
        var (start, seen) = (office.Now, new List<int>());
        foreach (int minute in (int[])[0, 5, 10, 11, 65, 69, 70, 71])
        {
            // Bought one second late, so the hour ends at 65:01 and the look at minute 65 still
            // finds nothing. In the last row 69 shows that the hour runs from the purchase, not
            // from the end of the 10 minutes.
            office.Now = start.AddMinutes(minute).AddSeconds(minute == boughtAt ? 1 : 0);
            office.Offers.UpdateOffers();
            if (minute == boughtAt) Assert.True(((PremiumCurrencyToCoinsOfferPopupUIHandle.ICallbacks)office.Offers).PurchaseFlow(default).Result);
            // Read after the purchase, so the minute of buying counts as seen unless the offer was
            // for a single purchase.
            if (office.Offers.CurrentBadgeOffer.CurrentValue.HasValue) seen.Add(minute);
        }

        Assert.Equal(expected, string.Join(' ', seen));
    }
}
