/*
 * Claims hat, item and pet rewards through the rewards controller of an `Economy` and checks both
 * sides of the result: what the save holds and which screens were asked for. Each test ends its
 * claims before it looks, as `Claim` waits for the task.
 */
namespace Quandrel.Tests.Application.Rewards;

using Quandrel.Application.ChestRewards;
using Quandrel.Application.Hats;
using Quandrel.Application.Rewards;
using Quandrel.Application.SaveState;
using Quandrel.Runtime;
using Quandrel.Tests.Application.Kit;
using Quandrel.Utils;
using Xunit;

public sealed class CollectibleRewardTests
{
    /// <summary>
    /// The first case has neither hat nor record, so Frog is worn and the record set. In the second
    /// a Chef is already worn: it stays, Frog is not marked and the record remains unset. In the
    /// third the record is set, so Frog is only marked as new.
    /// </summary>
    [Theory]
    [InlineData("""{"FirstTimeUserExperienceSaveState":{}}""", "Frog", "", true)]               // the very first is put on at once
    [InlineData("""{"FirstTimeUserExperienceSaveState":{},"HatsSaveState":{"UnlockedHats":["Chef"],"CurrentHat":"Chef"}}""", "Chef", "", false)]
    [InlineData("""{"FirstTimeUserExperienceSaveState":{"FirstHatEquipDone":true}}""", "", "Frog", true)]
    public void The_first_hat_is_put_on_and_later_ones_are_marked_as_new(string save, string worn, string marked, bool isDone)
    {
        using var economy = new Economy(save);
        Claim(economy, new HatRewardConfig { _hatConfig = new("Frog") });
        var hats = economy.Save.HatsSaveState.GetOrElse(null)!;
        // Frog is unlocked in all three cases; only wearing and marking differ.
        Assert.Contains(new HatId("Frog"), hats.UnlockedHats);
        Assert.Equal((worn, marked, isDone), (
            hats.CurrentHat.FlatMap(static hat => hat.Value).GetOrElse(""),
            string.Join(',', hats.NewHatItems.Select(static hat => hat.Value.GetOrElse("?"))),
            economy.Save.FirstTimeUserExperienceSaveState.Exists(static record => record.FirstHatEquipDone)));
        // The filter skips the events of the hat itself. The id is reported in lower case although
        // the config is named "Frog".
        Assert.Equal("reward_claimed type=hat id=frog",
            economy.Events.Events.Last(static line => line.StartsWith("reward", StringComparison.Ordinal)));
    }

    [Fact]
    public void Items_and_pets_are_granted_and_shown_with_their_models()
    {
        using var economy = new Economy();
        Claim(economy, new CompositeRewardConfig
        {
            _rewardConfigs =
            [
                new ItemRewardConfig { _itemConfig = new("Sofa") }, new ItemRewardConfig { _itemConfig = new("Sofa") },
                new PetRewardConfig { _petConfig = new("Cat") },
            ],
        });
        // Two sofas share a single inventory entry with an amount of 2, and do not make two
        // entries.
        Assert.Equal(2, Assert.Single(economy.Save.InventoryItems).Amount);
        Assert.Single(economy.Save.PetsSaveState.GetOrElse(null)!.UnlockedPets);
        var screens = economy.Screens.Handles.Cast<RewardsUIHandle>().ToArray();
        // The parts of a composite reward each get a screen of their own, in the order of the
        // list, even for equal items.
        Assert.Equal(["Item", "Item", "Pet"], screens.Select(static screen => screen.RewardType));
        // Items carry a reward template and pets a pet template, never both on one screen.
        Assert.Equal(
            [(true, false), (true, false), (false, true)],
            screens.Select(static screen => (screen.RewardTemplate.HasValue, screen.PetTemplate.HasValue)));
    }

    /// <summary>
    /// Blocks until the claim is done without stepping the world, so it only suits screens that
    /// finish by themselves. A failure arrives wrapped in an AggregateException.
    /// </summary>
    private static void Claim(Economy economy, IRewardConfig reward) =>
        economy.Get<IRewardsController>().ClaimReward(reward, "tests", showChestOpeningAnimation: false, default).Wait();
}
