/*
 * Holds one offer tier as plain public fields and turns them into the types that the interface
 * promises.
 */
namespace Quandrel.GrillRush.PremiumCurrencyConversion;

using Quandrel.Application.Utils;

/// <inheritdoc cref="IPremiumToGameCurrencyOfferConfig"/>
public sealed class PremiumToGameCurrencyOfferConfig : IPremiumToGameCurrencyOfferConfig
{
    public int _requiredUnlockedTableCount = 1, _requiredPremiumCurrency = 5, _rewardedGameCurrency = 100;
    /// <summary>
    /// Both in seconds.
    /// </summary>
    public float _duration = 30, _coolDown = 120;

    /// <summary>
    /// Built from the table count, so 5 tables give "gq_pc2gc_tbl5"; tiers with equal counts would
    /// share an id in payments and reports.
    /// </summary>
    public string Id => "gq_pc2gc_tbl" + _requiredUnlockedTableCount.ToInvariantString();
    public int RequiredUnlockedTableCount => _requiredUnlockedTableCount;
    public int RequiredPremiumCurrency => _requiredPremiumCurrency;
    public int RewardedGameCurrency => _rewardedGameCurrency;
    public TimeSpan Duration => TimeSpan.FromSeconds(_duration);
    public TimeSpan CoolDown => TimeSpan.FromSeconds(_coolDown);
}
