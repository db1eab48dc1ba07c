namespace Quandrel.Application.Content;

using Quandrel.Application.Hats;
using Quandrel.Application.Pets;
using Quandrel.Application.Rewards;
using Quandrel.Application.Rewards.SoftCurrency;
using Quandrel.Runtime;
using Pool = Quandrel.Application.Chests.Config.ChestConfig.ChestRewardPoolConfig;

/// <summary>Short ways to say what a chest can hold.</summary>
public static class ChestPools
{
    /// <summary>For a pool that is there only in case nothing else is left to win.</summary>
    public const float LastResort = 0.0001f;

    public static Pool Hats(float weight, params string[] ids) => Of(weight, ids, static id => new HatRewardConfig { _hatConfig = new(id) });

    public static Pool Pets(float weight, params string[] ids) => Of(weight, ids, static id => new PetRewardConfig { _petConfig = new(id) });

    /// <summary>All but those that only a player level brings. Whatever the player owns already is never drawn.</summary>
    public static Pool AllHats(float weight) => Hats(weight, ForChests(HatsController.HAT_CONFIG_KEY));

    public static Pool AllPets(float weight) => Pets(weight, ForChests(PetsController.PET_CONFIG_KEY));

    public static Pool Items(float weight, params string[] ids) => Of(weight, ids, static id => new ItemRewardConfig { _itemConfig = new(id) });

    /// <summary>Everything that the home can have several of, but for what a player level, the first land or the first chest brings.</summary>
    public static Pool AllItems(float weight) =>
        Items(weight,
        [
            .. ItemsContent.Ids.Except(ItemsContent.Single).Except(ItemsContent.WithFirstLand).Except(PlayerLevelsContent.Prizes)
                .Except(ChestConfigContent.FirstThings)
        ]);

    public static Pool Coins(float weight, params int[] amounts) =>
        Of(weight, amounts, static amount => new SoftCurrencyRewardConfig { _amount = amount });

    public static Pool Gems(float weight, params int[] amounts) =>
        Of(weight, amounts, static amount => new PremiumCurrencyRewardConfig { _amount = amount, _name = "Gems" });

    private static string[] ForChests(string label) => [.. Assets.GetAddresses(label).Except(PlayerLevelsContent.Prizes)];

    private static Pool Of<T>(float weight, T[] all, Func<T, RewardConfig> reward) =>
        new() { _weight = weight, _rewards = [.. all.Select(one => new AssetReference<RewardConfig>(() => reward(one)))] };
}
