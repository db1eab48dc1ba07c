namespace Quandrel.Application.Content;

using Quandrel.Application.Rewards;
using Quandrel.Application.Shop;
using Quandrel.Runtime;
using Pool = Quandrel.Application.Chests.Config.ChestConfig.ChestRewardPoolConfig;

/// <summary>
/// What the shop itself offers. All of it is a gift, one a day, so each chest is for another wish, and none is only a better one. Every
/// chest has a pool that never runs out.
/// </summary>
public sealed class ShopContent : Content
{
    /// <summary>What can be bought only once, an item for the home.</summary>
    public const string PremiumItem = "Trophy";

    public override void Register() => Assets.Register(ShopConfigProvider.KEY, static () => new ShopConfig
    {
        _nonConsumableRewardProducts =
        [
            new() { _productId = "premium_item", _rewardConfig = new ItemRewardConfig { _itemConfig = new(PremiumItem) } },
        ],
        _commonChestProduct = Chest("chest_common", ChestPools.Coins(1, 600, 800, 1000)),
        _epicChestProduct = Chest("chest_epic",
            ChestPools.Items(1, "Trampoline", "Tent", "Goal", "Guitar", "Rocking Horse", "Ball Pit", "Toy Dispenser")),
        _legendaryChestProduct = Chest("chest_legendary",
            ChestPools.AllHats(50), ChestPools.AllPets(45), ChestPools.Gems(ChestPools.LastResort, 120, 150)),
        _smallPremiumCurrencyProduct = Pack("gems_small", 40),
        _mediumPremiumCurrencyProduct = Pack("gems_medium", 60),
        _largePremiumCurrencyProduct = Pack("gems_large", 90),
    });

    private static ChestShopProductConfig Chest(string id, params Pool[] pools) =>
        new() { _productId = id, _chestConfig = new() { _rewardPools = [.. pools] } };

    private static PremiumCurrencyShopProductConfig Pack(string id, int amount) => new()
    {
        _productId = id,
        _rewardConfig = new PremiumCurrencyRewardConfig { _amount = amount, _name = "Gems", _description = "They open what cannot wait." },
    };
}
