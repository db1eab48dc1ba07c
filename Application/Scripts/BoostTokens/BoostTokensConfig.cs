/*
 * Stores the three packs in fields of the concrete class and hands them out through interfaces, so
 * that readers cannot replace them. The nested provider loads the config by its key and passes it
 * on as the interface.
 */
namespace Quandrel.Application.BoostTokens;

using Quandrel.AddressableResources;
using Quandrel.Application.BoostTokens.Shop;

/// <inheritdoc cref="IBoostTokensConfig"/>
public sealed class BoostTokensConfig : IBoostTokensConfig
{
    public required BoostTokensShopProductConfig _smallShopProduct;
    public required BoostTokensShopProductConfig _mediumShopProduct;
    public required BoostTokensShopProductConfig _largeShopProduct;

    public IBoostTokensShopProductConfig SmallShopProduct => _smallShopProduct;
    public IBoostTokensShopProductConfig MediumShopProduct => _mediumShopProduct;
    public IBoostTokensShopProductConfig LargeShopProduct => _largeShopProduct;

    /// <summary>Finds the packs.</summary>
    public sealed class Provider : AddressableResourcesProvider<BoostTokensConfig, IBoostTokensConfig>
    {
        /// <summary>
        /// Must equal the address under which the config is stored, since it is the one key that
        /// the provider looks for.
        /// </summary>
        public const string KEY = "Application/BoostTokens/BoostTokensConfig";

        protected override IEnumerable<string> AddressableKeys => [KEY];
    }
}
