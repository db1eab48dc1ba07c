/*
 * Fills the two configurations from which boost tokens are sold: three plain packs, and two
 * bundles that add gems. Pack and Bundle turn an id and amounts into a product, and both get their
 * token reward from Tokens, so amount, name and description are put together in one place.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.BoostTokens;
using Quandrel.Application.BoostTokens.Rewards;
using Quandrel.Application.BoostTokens.Shop;
using Quandrel.Application.Rewards;
using Quandrel.Runtime;

/// <summary>The packs of boost tokens, and the bundles that hold some.</summary>
public sealed class BoostTokensContent : Content
{
    public override void Register()
    {
        Assets.Register(BoostTokensConfig.Provider.KEY, static () => new BoostTokensConfig
        {
            _smallShopProduct = Pack("boost_tokens_small", 5),
            _mediumShopProduct = Pack("boost_tokens_medium", 15),
            _largeShopProduct = Pack("boost_tokens_large", 40),
        });
        Assets.Register(PremiumBundlesConfig.Provider.KEY, static () => new PremiumBundlesConfig
        {
            _firstPurchaseProduct = Bundle("premium_bundle_first", 60, 10),
            _premiumBundleProduct = Bundle("premium_bundle", 40, 8),
        });
    }

    private static BoostTokensShopProductConfig Pack(string id, int amount) => new() { _productId = id, _rewardConfig = Tokens(amount) };

    /// <summary>
    /// Gems come before tokens, in the parameters as in the list of rewards:
    /// Bundle("premium_bundle_first", 60, 10) gives 60 gems, then 10 tokens. Both are ints, so
    /// swapping them compiles and sells the wrong amounts.
    /// </summary>
    private static PremiumBundleShopProductConfig Bundle(string id, int gems, int tokens) => new()
    {
        _productId = id,
        _rewardConfig = new()
        {
            _rewardConfigs =
            [
                new PremiumCurrencyRewardConfig { _amount = gems, _name = "Gems", _description = "They open chests at once." }, Tokens(tokens),
            ],
        },
    };

    private static BoostTokensRewardConfig Tokens(int amount) => new()
    {
        _amount = amount, _name = "Boost tokens", _description = "Each switches on one boost, in games that show them.",
    };
}
