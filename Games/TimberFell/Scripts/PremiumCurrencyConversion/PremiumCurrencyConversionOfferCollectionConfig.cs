/*
 * Holds the offers and the gem price of one upgrade as authored fields and shows them read-only
 * through the interface. The nested Provider loads the config by its addressable key and hands it
 * out as that interface.
 */
namespace Quandrel.TimberFell.PremiumCurrencyConversion;

using Quandrel.AddressableResources;

/// <summary>The authored offers.</summary>
public sealed class PremiumCurrencyConversionOfferCollectionConfig : IPremiumCurrencyConversionOfferCollectionConfig
{
    public int _premiumCurrencyUpgradeValue = 20;
    public List<PremiumCurrencyConversionOfferConfig> _offers = [];

    public int PremiumCurrencyUpgradeValue => _premiumCurrencyUpgradeValue;
    public IReadOnlyList<IPremiumCurrencyConversionOfferConfig> Offers => _offers;

    /// <summary>Hands them out.</summary>
    public sealed class Provider
        : AddressableResourcesProvider<PremiumCurrencyConversionOfferCollectionConfig, IPremiumCurrencyConversionOfferCollectionConfig>
    {
        protected override IEnumerable<string> AddressableKeys => ["TimberFell/PremiumCurrencyConversionOfferCollectionConfig"];
    }
}
