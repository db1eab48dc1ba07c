/*
 * Makes the two current offers and publishes them as reactive properties. UpdateOffers clears both
 * and builds them again: the upgrade popup offer from the first terms of its type, the badge offer
 * from the saved dates through FindBadgeOffer. Those dates decide whether an offer is new,
 * running, closed or cooling down, and all badge terms share the one record. Prices come from the
 * current upgrade costs, so these must be refreshed before UpdateOffers runs.
 */
namespace Quandrel.TimberFell.PremiumCurrencyConversion;

using Quandrel.Application.SaveState;
using Quandrel.Application.Utils;
using Quandrel.TimberFell.SaveState;
using Quandrel.Utils;
using Quandrel.Utils.Options;
using R3;

public sealed partial class PremiumCurrencyConversionController
{
    private const int LeastUpgradePrice = 100, CoinsInSteps = 10;

    private readonly ReactiveProperty<Option<IPremiumCurrencyToCoinsConversionOffer>> _currentUpgradePopupOffer = new();
    private readonly ReactiveProperty<Option<IPremiumCurrencyToCoinsConversionOffer>> _currentBadgeOffer = new();

    public ReadOnlyReactiveProperty<Option<IPremiumCurrencyToCoinsConversionOffer>> CurrentUpgradePopupOffer => _currentUpgradePopupOffer;
    public ReadOnlyReactiveProperty<Option<IPremiumCurrencyToCoinsConversionOffer>> CurrentBadgeOffer => _currentBadgeOffer;

    /// <summary>
    /// Read from the save state at each use, not kept, so that a check does not work with an old
    /// record.
    /// </summary>
    private Option<IPremiumCurrencyConversionSaveState> Record =>
        saveStateController.GetTimberFellSaveState().FlatMap(static record => record.PremiumCurrencyConversionSaveState);

    public void UpdateOffers()
    {
        // Runs once when the config is loaded and not at all before, which leaves the offers as
        // they were.
        foreach (var config in _config)
        {
            (_currentUpgradePopupOffer.Value, _currentBadgeOffer.Value) = (default, default);
            foreach (var terms in OffersOf(config, IPremiumCurrencyConversionOfferConfig.Type.UpgradePopup).FirstAsOption())
                _currentUpgradePopupOffer.Value = CreateOffer(config, terms, default);
            _currentBadgeOffer.Value = FindBadgeOffer(config);
        }
    }

    private static IEnumerable<IPremiumCurrencyConversionOfferConfig> OffersOf(
        IPremiumCurrencyConversionOfferCollectionConfig config, IPremiumCurrencyConversionOfferConfig.Type type) =>
        config.Offers.Where(terms => terms.OfferType == type);

    /// <summary>The first badge offer whose time it is.</summary>
    private Option<IPremiumCurrencyToCoinsConversionOffer> FindBadgeOffer(IPremiumCurrencyConversionOfferCollectionConfig config)
    {
        foreach (var terms in OffersOf(config, IPremiumCurrencyConversionOfferConfig.Type.Badge))
        {
            var now = timeController.UtcNow;
            // A purchase closes only single-purchase terms; for the others the saved purchase date
            // is left out and just the duration counts.
            var closedBy = terms.IsSinglePurchase ? Record.FlatMap(static record => record.LastPurchasedBadgeOfferDate) : default;
            if (IsNew(terms, closedBy, now))
                saveStateController.ModifyState(new RecordGeneratedBadgeOfferTimeCommand(now), SerializationTime.NextFrame);
            // Right after a purchase, now can equal the purchase time, which is not yet in the
            // cool-down; a bought single-purchase offer is refused here.
            bool canPurchase = IsNew(terms, closedBy, now) || !terms.IsSinglePurchase || !closedBy.HasValue;
            if (canPurchase && !IsInCoolDown(terms, closedBy, now)) return CreateOffer(config, terms, EndOf(terms, closedBy));
        }

        return default;
    }

    /// <summary>
    /// Without a saved start it is new. Otherwise the last one must have ended and cooled down, so
    /// terms without an end are not renewed.
    /// </summary>
    private bool IsNew(IPremiumCurrencyConversionOfferConfig terms, Option<DateTime> closedBy, DateTime now) =>
        !Record.Exists(static record => record.LastGeneratedBadgeOfferDate.HasValue)
        || EndOf(terms, closedBy).Exists(end => end < now) && !IsInCoolDown(terms, closedBy, now);

    /// <summary>
    /// Both bounds are exclusive: with an end at 12:10 and 3600 s of cool-down, 12:40 is inside,
    /// 12:10 and 13:10 are not. Without an end or a cool-down the answer is false.
    /// </summary>
    private bool IsInCoolDown(IPremiumCurrencyConversionOfferConfig terms, Option<DateTime> closedBy, DateTime now) =>
        (terms.CoolDown, EndOf(terms, closedBy)).Join().Exists(at => at.Item2 < now && now < at.Item2 + at.Item1);

    /// <summary>Asked anew each time: a new offer may have begun meanwhile.</summary>
    private Option<DateTime> EndOf(IPremiumCurrencyConversionOfferConfig terms, Option<DateTime> closedBy) => closedBy.HasValue
        ? closedBy
        : (Record.FlatMap(static record => record.LastGeneratedBadgeOfferDate), terms.Duration).Join().Map(static at => at.Item1 + at.Item2);

    private Option<IPremiumCurrencyToCoinsConversionOffer> CreateOffer(
        IPremiumCurrencyConversionOfferCollectionConfig config, IPremiumCurrencyConversionOfferConfig terms, Option<DateTime> endTime)
    {
        // With a factor of 1.5, costs of 250 and 180, 20 gems per upgrade and a discount of 0.25:
        // 375 coins go up to 380, 30 gems less 7.5 are floored to 22, and the percentage is 25.
        int upgrade = Math.Max(LeastUpgradePrice,
            Math.Max(economyController.StrengthUpgradeCost.CurrentValue, economyController.CapacityUpgradeCost.CurrentValue));
        int coins = ((int)MathF.Floor(terms.UpgradeCoinsFactor * upgrade)).ToNextMultiple(CoinsInSteps);
        float gems = terms.UpgradeCoinsFactor * config.PremiumCurrencyUpgradeValue;
        return new(new Offer((int)MathF.Floor(gems - gems * terms.Discount), coins, (int)MathF.Round(terms.Discount * 100), endTime));
    }

    private sealed record Offer(int RequiredPremiumCurrency, int RewardedCoinsAmount, int DiscountPercentage, Option<DateTime> EndTime)
        : IPremiumCurrencyToCoinsConversionOffer;
}
