/*
 * Stores the two bundles in fields and hands them out through interfaces. The nested provider
 * loads the config by its key and passes it on as the interface.
 */
namespace Quandrel.Application.BoostTokens;

using Quandrel.AddressableResources;

/// <inheritdoc cref="IPremiumBundlesConfig"/>
public sealed class PremiumBundlesConfig : IPremiumBundlesConfig
{
    public required PremiumBundleShopProductConfig _firstPurchaseProduct;
    public required PremiumBundleShopProductConfig _premiumBundleProduct;

    public IPremiumBundleShopProductConfig FirstPurchaseConfig => _firstPurchaseProduct;
    public IPremiumBundleShopProductConfig PremiumBundleConfig => _premiumBundleProduct;

    /// <summary>Finds the bundles.</summary>
    public sealed class Provider : AddressableResourcesProvider<PremiumBundlesConfig, IPremiumBundlesConfig>
    {
        /// <summary>
        /// Must equal the address under which the bundles are stored, a different one from the
        /// packs' own.
        /// </summary>
        public const string KEY = "Application/Shop/PremiumBundlesConfig";

        protected override IEnumerable<string> AddressableKeys => [KEY];
    }
}
