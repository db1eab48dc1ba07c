namespace Quandrel.Application.Content;

using Quandrel.Application.Rewards;
using Quandrel.Application.Shop;
using Quandrel.Runtime;
using Pool = Quandrel.Application.Chests.Config.ChestConfig.ChestRewardPoolConfig;

/// <summary>What the shop itself offers. Every chest has a pool that never runs out.</summary>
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
        _commonChestProduct = Chest("chest_common",
            ChestPools.Items(50, "Chair", "Rug", "Plant", "Floor Lamp", "Bench", "Flower Box", "Dice", "Goal"),
            ChestPools.Coins(30, 200, 300, 400), ChestPools.AllHats(20)),
        _epicChestProduct = Chest("chest_epic",
            ChestPools.Items(30, "Bathtub", "Toy Train", "Rocking Horse", "Trampoline", "Ball Pit"),
            ChestPools.Coins(10, 800, 1000), ChestPools.AllHats(35), ChestPools.AllPets(25)),
        _legendaryChestProduct = Chest("chest_legendary",
            ChestPools.Items(10, "Pool", "Toy Dispenser", "Fireplace"),
            ChestPools.Gems(10, 60, 90), ChestPools.AllHats(40), ChestPools.AllPets(40)),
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
