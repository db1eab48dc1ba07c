/*
 * Claims rewards through a RewardsController and checks the order of their steps. The constructor
 * builds one controller over an in-memory save and registers a Provider, which turns each
 * TestReward into a handler. Those handlers write lines such as "load a" into the shared list, and
 * Book joins the lines into one text for comparison. Messages are checked in the log of the World,
 * which is made before each test and disposed after it.
 */
namespace Quandrel.Tests.Application.Rewards;

using Quandrel.Application.Rewards;
using Quandrel.Application.SaveState;
using Quandrel.Application.Shop;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using Quandrel.Tests.Application.Kit;
using Quandrel.Tests.Application.SaveState;
using Quandrel.Utils;
using Xunit;

public sealed class RewardTests : IDisposable
{
    private readonly World world = new();
    private readonly List<string> book = [];
    private readonly ShownScreens screens = new();
    private readonly UIBlockerController blocker = new();
    private readonly SaveStateController save = new(new MemoryFile(), default);
    private readonly RewardsController rewards;

    public RewardTests()
    {
        // The lambda reads the field when it is called, not now, so it finds the finished
        // controller although the field is still null while the constructor runs.
        rewards = new(blocker, config => new CompositeRewardHandler(config, rewards!), null!, null!, null!, null!, null!, null!,
            null!, screens, save);
        rewards.RegisterRewardHandlerProvider(new Provider());
    }

    private string Book => string.Join(", ", book);

    public void Dispose() => world.Dispose();

    /// <summary>
    /// A failure in the second reward must not stop its neighbours. Without one there are two
    /// rewards; otherwise a nested composite with a third follows, to show that the work goes on
    /// past the failure. A failed load is the strict case: the reward is disposed at once, the
    /// third still loads, but nothing is claimed.
    /// </summary>
    [Theory]
    [InlineData("", "load a, load b, claim a, claim b, show a, show b, dispose a, dispose b")]
    [InlineData("load", "load a, load b, dispose b, load c, dispose a, dispose c")]
    [InlineData("claim", "load a, load b, load c, claim a, claim b, claim c, show a, show b, show c, dispose a, dispose b, dispose c")]
    [InlineData("show", "load a, load b, load c, claim a, claim b, claim c, show a, show b, show c, dispose a, dispose b, dispose c")]
    public void One_reward_that_fails_costs_the_player_no_other_and_all_are_let_go(string failsAt, string steps)
    {
        var config = new CompositeRewardConfig { _rewardConfigs = [Reward("a"), Reward("b", failsAt)] };
        if (failsAt != "") config._rewardConfigs.Add(new CompositeRewardConfig { _rewardConfigs = [Reward("c")] });
        var claim = rewards.ClaimReward(config, "tests", showChestOpeningAnimation: false, default);
        // The task is examined without waiting, as the test steps finish synchronously. A failed
        // claim does not fault it, while a failed load or show does.
        Assert.Equal((failsAt is "load" or "show", true), (claim.IsFaulted, claim.IsCompleted));
        Assert.Equal((steps, UIBlockType.None), (Book, blocker.CurrentBlockType.CurrentValue));
    }

    [Fact]
    public void Steps_out_of_order_do_nothing()
    {
        // The interface type is needed here: the overrides in the test handler are protected, and
        // the state check sits in front of them.
        IRewardHandler handler = new TestReward.Handler(Reward("a", "claim"));
        handler.Claim("tests");
        handler.Show(default).Wait();
        handler.Load(default).Wait();
        handler.Load(default).Wait();
        Assert.Throws<InvalidDataException>(() => handler.Claim("tests"));
        handler.Claim("tests");     // it may have been stored before it failed
        handler.Dispose();
        handler.Load(default).Wait();
        // Five of the nine calls leave only a log entry, so the book has one line for each step
        // that really ran.
        Assert.Equal("load a, claim a, dispose a", Book);
        Assert.Equal(["Claim Initialized", "Show Initialized", "Load Loaded", "Claim Claimed", "Load Disposed"],
            world.Log.Entries.Select(static entry => entry.Text.Replace("Attempt to call ", "").Replace("on reward handler in invalid state: ", "")));
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("show", true)]
    [InlineData("claim", false)]
    [InlineData("load", false)]
    public void Only_for_a_reward_that_was_stored_is_anything_given_up(string failsAt, bool isGivenUp)
    {
        bool wasGivenUp = false;
        // The empty continuation takes up the fault of a failed load or show; waiting on the claim
        // itself would throw before the assertion.
        rewards.ClaimReward(Reward("a", failsAt), "tests", showChestOpeningAnimation: false, default, () => wasGivenUp = true)
            .ContinueWith(static _ => { }).Wait();
        Assert.Equal(isGivenUp, wasGivenUp);
    }

    [Fact]
    public void A_chest_opens_before_its_reward_shows()
    {
        screens.Player = _ =>
        {
            book.Add("chest");
            return Task.CompletedTask;
        };
        rewards.ClaimReward(Reward("a"), "tests", showChestOpeningAnimation: true, default).Wait();
        Assert.Equal("load a, claim a, chest, show a, dispose a", Book);
        Assert.IsType<ChestPurchaseUIHandle>(Assert.Single(screens.Handles));
    }

    [Fact]
    public void What_nobody_knows_is_skipped()
    {
        // Ending the registration of a second provider must leave the first in place, which the
        // claim at the end proves.
        using (rewards.RegisterRewardHandlerProvider(new Provider())) { }
        Assert.False(rewards.LoadRewardHandler(new Unknown(), default).Result.HasValue);
        Assert.StartsWith("No reward handler was found for", Assert.Single(world.Log.Entries).Text);
        rewards.ClaimReward(new CompositeRewardConfig { _rewardConfigs = [new Unknown(), Reward("a")] }, "tests", false, default).Wait();
        Assert.Equal("load a, claim a, show a, dispose a", Book);
    }

    private TestReward Reward(string name, string failsAt = "") => new(name, book, save, failsAt);

    private sealed class Unknown : RewardConfig;

    private sealed class Provider : IRewardsController.IHandlerProvider
    {
        /// <summary>
        /// A default Option is empty, which tells the controller that this provider does not know
        /// the config.
        /// </summary>
        public Option<IRewardHandler> GetHandler(IRewardConfig rewardConfig) =>
            rewardConfig is TestReward reward ? new(new TestReward.Handler(reward)) : default;
    }
}
