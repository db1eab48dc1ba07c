/*
 * Checks what opening a chest costs, what it gives and what the save holds if something goes wrong
 * on the way. Chests are opened in two ways: from a slot at home with TryOpeningChest, or straight
 * from the choice with ClaimInstantChest. No real screens are built; the handles are recorded, and
 * Screens.Player can be replaced to hold a screen open or make it fail. Most tests compare gems,
 * slots and pending chests before and after, starting from 100 gems and a price of 30.
 */
namespace Quandrel.Tests.Application.Chests;

using Quandrel.Application.ChestRewards;
using Quandrel.Application.Chests;
using Quandrel.Application.Chests.Config;
using Quandrel.Application.ChestUnlockSlots;
using Quandrel.Application.Content;
using Quandrel.Application.Experience;
using Quandrel.Application.Hats;
using Quandrel.Application.Pets;
using Quandrel.Application.Rewards;
using Quandrel.Application.SaveState;
using Quandrel.Application.Shop;
using Quandrel.Application.UIBlocker;
using Quandrel.Utils;
using Xunit;

public sealed class ChestOpeningTests : IDisposable
{
    private readonly ChestServices services = new("""{"PremiumCurrency":100}""");

    public void Dispose() => services.Dispose();

    /// <summary>
    /// A default chest costs 30 until its clock has run out, even if the clock was just started;
    /// after 3600 seconds it is free. A tutorial chest is free without any clock.
    /// </summary>
    [Theory]
    [InlineData("default", false, 0, 70, "instant")]
    [InlineData("default", true, 0, 70, "skip")]
    [InlineData("default", true, 3600, 100, "free")]
    [InlineData("tutorial", false, 0, 100, "tutorial")]
    public void Opening_costs_gems_until_the_chest_is_free(string type, bool isStarted, int secondsLater, int gemsLeft, string how)
    {
        services.SendHome(type);
        if (isStarted) services.Slots.TrySchedulingChest(services[0], default).Wait();
        // The clock may only be moved after scheduling, since the waiting time counts from there.
        services.World.Clock.Shift(TimeSpan.FromSeconds(secondsLater));
        var (opened, steps) = services.Slots.TryOpeningChest(services[0], default).Result;
        Assert.True(opened);
        Assert.NotEmpty(steps);
        Assert.Equal((gemsLeft, false), (services.Save.PremiumCurrency, services[0].HasChest.CurrentValue));
        Assert.Contains(services.Events.Events, line =>
            line.StartsWith($"chest_slot_open type={how} ", StringComparison.Ordinal) && line.EndsWith("count=0", StringComparison.Ordinal));
        Assert.Contains("open_chest count=1", services.Events.Events);
        // The purchase screen belongs to a new chest that is bought at once; from a slot it must
        // not appear, not even when gems are paid.
        Assert.DoesNotContain(services.Screens.Handles, static handle => handle is ChestPurchaseUIHandle);
        Assert.Equal(UIBlockType.None, services.Get<IUIBlockerController>().CurrentBlockType.CurrentValue);
    }

    /// <summary>Nothing in the content should make this happen; if it does, the player loses neither the chest nor the gems.</summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(false, true)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void A_chest_that_holds_nothing_stays_and_is_not_paid_for(bool isFree, bool fails)
    {
        // Swaps the listener that hands out rewards for one that returns no steps or fails, so
        // that the controller has to keep chest and gems by itself.
        services.Slots.UnregisterListener(services.Get<ChestRewardsController>());
        services.Slots.RegisterListener(new NothingInside(fails));
        var id = services.SendHome();
        services.Slots.TrySchedulingChest(services[0], default).Wait();
        if (isFree) services.World.Clock.Shift(TimeSpan.FromHours(1));
        var opening = services.Slots.TryOpeningChest(services[0], default);
        // Read without waiting: the task is already finished here. When the listener fails, the
        // error reaches the caller; when it returns nothing, the answer is a plain "not opened".
        Assert.Equal(fails, opening.IsFaulted);
        if (!fails) Assert.False(opening.Result.Opened);
        Assert.Equal((100, id.ToOption()), (services.Save.PremiumCurrency, services[0].Id));

        // The same for a chest that has no slot yet: it must stay pending under its own id.
        var pending = services.Get<IChestController>().GainChest().ChestId;
        var buying = ((ChestUnlockSlotsUIHandle.ICallbacks)services.Slots).ClaimInstantChest(pending, "default", "tests", default);
        Assert.Equal(fails, buying.IsFaulted);
        Assert.Equal((100, pending), (services.Save.PremiumCurrency, Assert.Single(services.Save.RewardChests).Id));
    }

    [Fact]
    public void A_new_chest_that_is_bought_opens_before_the_players_eyes()
    {
        var id = services.Get<IChestController>().GainChest().ChestId;
        var buying = ((ChestUnlockSlotsUIHandle.ICallbacks)services.Slots).ClaimInstantChest(id, "default", "tests", default);
        Assert.True(buying.Result.Success);
        // The order matters: purchase, then reward, then the experience gained from it.
        Assert.Equal([typeof(ChestPurchaseUIHandle), typeof(RewardsUIHandle), typeof(ExperienceUIHandle)],
            services.Screens.Handles.Select(static handle => handle.GetType()));
        Assert.Empty(services.Save.RewardChests);
        Assert.Equal(70, services.Save.PremiumCurrency);
    }

    /// <summary>The power may fail between any two writes.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_save_holds_either_the_chest_and_its_price_or_what_was_in_it(bool isSlotted)
    {
        if (isSlotted) services.SendHome();
        else services.Get<IChestController>().GainChest();
        // Writes made while preparing the chest are left out; only those from the opening onwards
        // are compared.
        int before = services.File.Writes.Count;
        if (isSlotted) services.Slots.TryOpeningChest(services[0], default).Wait();
        else
        {
            ((ChestUnlockSlotsUIHandle.ICallbacks)services.Slots)
                .ClaimInstantChest(services.Save.RewardChests.Single().Id, "default", "tests", default).Wait();
        }

        string last = Belongings(services.Written());
        Assert.StartsWith("chests 0, gems 70, opened 1, ", last);
        // The very first write must already match the last one. A write with the gems gone and the
        // reward missing, or with the reward there and the chest still in place, would differ from
        // it.
        Assert.All(services.File.Writes.Skip(before), write => Assert.Equal(last, Belongings(write)));
    }

    [Fact]
    public void A_chest_whose_reward_is_on_the_screen_is_not_opened_and_paid_for_again()
    {
        services.SendHome();
        var looking = new TaskCompletionSource();
        // The reward's screen now stays open until SetResult, so the second attempt falls in the
        // middle of the first.
        services.Screens.Player = _ => looking.Task;
        var opening = services.Slots.TryOpeningChest(services[0], default);
        Assert.False(services.Slots.TryOpeningChest(services[0], default).Result.Opened);
        looking.SetResult();
        Assert.True(opening.Result.Opened);
        Assert.Equal(
            (70, 1),
            (services.Save.PremiumCurrency, services.Events.Events.Count(static line => line.StartsWith("open_chest", StringComparison.Ordinal))));
        services.SendHome();
        // The refusal must end with the screen: a later chest in the same slot opens as usual, and
        // the 70 gems left are enough for it.
        Assert.True(services.Slots.TryOpeningChest(services[0], default).Result.Opened);
    }

    [Fact]
    public void A_chest_whose_reward_cannot_be_shown_is_open_all_the_same()
    {
        services.SendHome();
        services.Screens.Player = _ => Task.FromException(new InvalidDataException());
        var (opened, steps) = services.Slots.TryOpeningChest(services[0], default).Result;
        Assert.True(opened);
        Assert.NotEmpty(steps);
        // Paid, taken from its slot and logged as one error: the failing screen undoes nothing.
        Assert.Equal((70, false, 1), (services.Save.PremiumCurrency, services[0].HasChest.CurrentValue, services.World.Log.Errors));
    }

    /// <summary>Of the chests that a new level brings, all are drawn before the first is claimed.</summary>
    [Fact]
    public void What_one_chest_holds_and_one_can_have_only_once_is_not_in_the_next()
    {
        // Without this the pet could not be drawn, and the counts below would not work out.
        services.Get<IPetsController>().TryUnlockingPetsFeature();
        var chest = new ChestConfig { _rewardPools = [ChestPools.Hats(1, "Frog"), ChestPools.Pets(1, "Cat")] };
        Option<IRewardHandler> Draw() => services.Chests.RollChestReward(chest, default).Result;

        // A drawn item is set aside before it is claimed. These two take the hat and the pet
        // between them, so the third draw finds nothing; disposing the refused one frees its item
        // again.
        Option<IRewardHandler> refused = Draw(), kept = Draw();
        Assert.False(Draw().HasValue);
        foreach (var handler in refused) handler.Dispose();
        // The new draw happens while the array is built, before kept is claimed. Once both are
        // claimed, the next draw is empty for good.
        foreach (var drawn in new[] { kept, Draw() })
            foreach (var handler in drawn) handler.Claim("tests");
        Assert.False(Draw().HasValue);
        Assert.Equal([1, 1], [services.Get<IHatsController>().Hats.Count, services.Get<IPetsController>().Pets.Count]);
    }

    /// <summary>
    /// Loads the written text into fresh services and describes what a player would find at the
    /// next start. Pending and slotted chests are added up, so one text serves both ways of
    /// opening, and missing statistics count as 0 opened.
    /// </summary>
    private static string Belongings(string save)
    {
        using var next = new ChestServices(save);
        var state = next.Save;
        int chests = state.RewardChests.Count() + next.Slots.GetChestUnlockSlots().Count(static slot => slot.HasChest.CurrentValue);
        int opened = state.StatsSaveState.Match(static stats => stats.ChestsOpenedCount, static () => 0);
        string[] things =
        [
            .. state.InventoryItems.Select(static item => $"{item.ItemId}"), .. next.Get<IHatsController>().Hats.Select(static hat => $"{hat}"),
            .. next.Get<IPetsController>().Pets.Select(static pet => $"{pet}"),
        ];
        return $"chests {chests}, gems {state.PremiumCurrency}, opened {opened}, coins {state.SoftCurrency}, "
            + $"experience {next.Get<ISaveStateController>().GetCurrentExperience().CurrentExperience}, {string.Join(", ", things)}";
    }

    /// <summary>
    /// Gives back a failed task or an empty list, and runs none of the preClaimActions in either
    /// case.
    /// </summary>
    private sealed class NothingInside(bool fails) : IChestUnlockSlotsController.IChestUnlockSlotsCallbacks
    {
        public Task<IEnumerable<ExperienceAdditionStep>> ChestClaimedSuccessfully(ChestId chestId, IReadOnlyList<Action> preClaimActions,
            bool showChestAnimation, CancellationToken ct) =>
            fails ? Task.FromException<IEnumerable<ExperienceAdditionStep>>(new InvalidDataException())
                : Task.FromResult<IEnumerable<ExperienceAdditionStep>>([]);
    }
}
