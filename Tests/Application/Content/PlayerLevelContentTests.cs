namespace Quandrel.Tests.Application.Content;

using Quandrel.Application.Chests.Config;
using Quandrel.Application.Content;
using Quandrel.Application.Experience;
using Quandrel.Application.Hats;
using Quandrel.Application.Items;
using Quandrel.Application.Pets;
using Quandrel.Application.Shop;
using Quandrel.Runtime;
using Xunit;

public sealed class PlayerLevelContentTests
{
    [Fact]
    public void The_levels_follow_each_other_and_all_that_they_promise_exists()
    {
        using var world = new World();
        Content.RegisterAll(typeof(PlayerLevelsContent).Assembly);
        var walk = new ContentWalk();
        walk.From<PlayerLevelConfigs>();
        Assert.True(walk.Gaps.Count == 0, string.Join("\n", walk.Gaps));

        // Every chest is searched, too: what only a level brings must not be in one.
        walk.From<ChestConfig>();
        Assert.DoesNotContain(walk.Reached, static reached => reached is ItemConfig { _id: ShopContent.PremiumItem });      // there is only one
        walk.From<ShopConfig>();
        var drawn = walk.Reached.Select(static reached => reached switch
        {
            HatConfig hat => hat._id, PetConfig pet => pet._id, ItemConfig item => item._id, _ => "",
        });
        Assert.Empty(drawn.Intersect(PlayerLevelsContent.Prizes));

        var table = Assets.Load<PlayerLevelConfigs>(PlayerLevelConfigsProvider.KEY).Result;
        var levels = table.PlayerLevelConfigsArray;
        Assert.Equal(Enumerable.Range(1, table.MaximumLevel), levels.Select(static level => level.PlayerLevelConfigIsFor));
        foreach (var level in levels.Skip(1))
        {
            foreach (string hat in level.RewardsAccessories) Assert.True(Assets.GetAddresses(hat, HatsController.HAT_CONFIG_KEY).Count == 1, hat);
            foreach (string pet in level.RewardsPet) Assert.True(Assets.GetAddresses(pet, PetsController.PET_CONFIG_KEY).Count == 1, pet);
            foreach (var item in level.RewardsItems) Assert.NotEqual(ShopContent.PremiumItem, Assets.Load<ItemConfig>(item.Id).Result._id);
            int tiles = level.RewardsAccessories.Count + level.RewardsPet.Count + level.RewardsItems.Count + level.RewardChests.Count
                + Math.Sign(level.SoftCurrencyReward) + Math.Sign(level.PremiumCurrencyReward);
            Assert.InRange(tiles, 2, 6);
            Assert.True(level.ExperienceNeededForLevelUp > 0 && level.LevelUpTitle.Length > 0, level.LevelUpTitle);
        }

        // Nobody gets less than the last time.
        foreach (var reward in (Func<PlayerLevelUpConfig, int>[])[
                static level => level.SoftCurrencyReward, static level => level.PremiumCurrencyReward,
                static level => level.RewardChests.Sum(static chest => chest.Amount)])
        {
            var won = levels.Select(reward).Where(static amount => amount > 0).ToList();
            Assert.Equal(won.Order(), won);
        }
    }
}
