/*
 * Holds the list of offer tiers as loaded data, together with the nested provider that names its
 * key.
 */
namespace Quandrel.GrillRush.PremiumCurrencyConversion;

using Quandrel.AddressableResources;

/// <inheritdoc cref="IPremiumCurrencyConversionConfig"/>
public sealed class PremiumCurrencyConversionConfig : IPremiumCurrencyConversionConfig
{
    public List<PremiumToGameCurrencyOfferConfig> _gameCurrencyOffers = [];

    /// <summary>
    /// The same list seen through the interface, without copying; its order does not matter, as the
    /// controller sorts it.
    /// </summary>
    public IReadOnlyList<IPremiumToGameCurrencyOfferConfig> GameCurrencyOffers => _gameCurrencyOffers;

    /// <summary>Finds the offers.</summary>
    public sealed class Provider : AddressableResourcesProvider<PremiumCurrencyConversionConfig, IPremiumCurrencyConversionConfig>
    {
        protected override IEnumerable<string> AddressableKeys => ["GrillRush/PremiumCurrencyConversionConfig"];
    }
}
