/*
 * Checks how progress on the chest bar turns into chests, which chests are stored, and in which
 * order the player is shown them. Progress is counted in permilles, so 1000 is a full bar. The
 * tests call the controllers directly and compare the steps returned with the save, the event
 * lines and the screen handles that were recorded.
 */
namespace Quandrel.Tests.Application.Chests;

using Quandrel.Application;
using Quandrel.Application.ChestRewards;
using Quandrel.Application.Chests;
using Quandrel.Application.ChestUnlockSlots;
using Xunit;

public sealed class ChestBarTests : IDisposable
{
    private readonly ChestServices services = new();

    public void Dispose() => services.Dispose();

    /// <summary>
    /// A star marks a step that brings a chest. From 800, an increase of 300 fills the bar with 200
    /// and starts the next with 100; 200 fills it exactly and adds no empty step. A loss gives no
    /// step at all, and the stored progress may fall below zero: 100 - 300 = -200.
    /// </summary>
    [Theory]
    [InlineData(800, 300, "800-1000*, 0-100", 100)]
    [InlineData(800, 200, "800-1000*", 0)]
    [InlineData(0, 2500, "0-1000*, 0-1000*, 0-500", 500)]
    [InlineData(0, 0, "", 0)]
    [InlineData(100, -300, "", -200)]
    public void A_full_bar_pays_out_a_chest_and_keeps_the_rest(int before, int increase, string way, int stored)
    {
        services.Get<IChestController>().SetProgressForGamesTo(new(before));
        var steps = services.Chests.IncreaseChestProgression(default, new(increase)).ToList();
        Assert.Equal(way, string.Join(", ",
            steps.Select(static step => $"{step.CurrentValue.Permilles}-{step.IncreasedValue.Permilles}{(step.RewardChest.HasValue ? "*" : "")}")));
        Assert.Equal(stored, Assert.Single(services.Save.ChestProgressions).ProgressPermilles);
        // Each star must also be a chest in the save, not just a step to be shown.
        Assert.Equal(way.Count(static sign => sign == '*'), services.Save.RewardChests.Count());
    }

    [Fact]
    public void The_first_two_chests_are_easy_ones_and_a_hidden_chest_is_never_stored()
    {
        var chests = services.Get<IChestController>();
        var gained = Enumerable.Range(0, 4).Select(_ => chests.GainChest()).ToList();
        Assert.Equal(["tutorial", "tutorial", "default", "default"], services.Save.RewardChests.Select(static chest => chest.ConfigType));
        Assert.Equal("hidden", chests.OpenHiddenChest().ConfigType);
        chests.RemoveChest(gained[1].ChestId);
        // Removal goes by id and leaves the others in the order they were gained.
        Assert.Equal([gained[0].ChestId, gained[2].ChestId, gained[3].ChestId], services.Save.RewardChests.Select(static chest => chest.Id));
        Assert.Equal(["claim_chest count=1", "claim_chest count=2", "claim_chest count=3", "claim_chest count=4", "hidden_chest_opened"],
            services.Events.Events);
    }

    [Fact]
    public void Each_stretch_is_shown_and_each_chest_offered_before_the_next()
    {
        // 1250 gives two stretches, 0 to 1000 with a chest and 0 to 250 without, so the offer must
        // stand between two bars.
        var steps = services.Chests.IncreaseChestProgression(default, new(1250));
        services.Chests.ShowChestRewardProgress(steps, 0, "tests", default).Wait();
        Assert.Equal([typeof(ChestProgressUIHandle), typeof(ChestUnlockSlotsUIHandle), typeof(ChestProgressUIHandle)],
            services.Screens.Handles.Select(static handle => handle.GetType()));
        Assert.Equal(
            ["chest_claim_progress_show ratio=0 progress=1000 count=1 type=claimable", "chest_gained_open source=tests pc=0 currency_cost=10",
                "chest_claim_progress_show ratio=0 progress=250 count=1 type=progress"],
            services.Events.Events.Skip(1));
    }
}
