/*
 * Plays a gain of experience that crosses two levels, and checks both what is shown and what is
 * saved. GainExperience adds the experience, fills the bar and celebrates one level after another
 * while any is pending. The test drives it from outside, one second of frames at a time, and taps
 * Continue whenever that is on screen.
 */
namespace Quandrel.Tests.Application.LevelUpRewards;

using System.Text.Json;
using Quandrel.Application.Experience;
using Quandrel.Application.ExperienceAnalytics;
using Quandrel.Application.GameUnlocking;
using Quandrel.Application.Rewards;
using Quandrel.Application.SoftCurrency;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using Quandrel.Shared.LevelUpRewards;
using Quandrel.Tests.Application.Chests;
using Quandrel.Utils;
using Xunit;

/// <summary>A gain of experience at home, from the bar to the last chest: the real services, screens and rewards, and a player who taps.</summary>
public sealed class LevelUpRoadTests
{
    [Fact]
    public void A_gain_over_two_levels_is_celebrated_level_by_level_and_saved_whole()
    {
        using var services = new ChestServices("""
            {"ExperienceSaveState":{"Level":6,"CurrentExperienceTowardsNextLevel":340},"FirstTimeUserExperienceSaveState":{"FirstGame":"piledelve"}}
            """, hasScreens: true);
        services.Get<IGameUnlockingController>().LoadConfigs(default).Wait();
        services.Get<ILevelUpRewardsController>().LoadConfigs(default).Wait();

        // Not awaited here, because the screens move on only while the loop below steps the world.
        var homecoming = GainExperience(services, 420);
        var seen = new List<string>();
        // Gives up after 90 seconds of game time, so that a screen which hangs fails the assertion
        // below instead of holding up the run.
        for (int second = 0; second < 90 && !homecoming.IsCompleted; second++)
        {
            services.World.Step(WorldClock.FramesPerSecond);
            if (Find(services, "Star/Level") is { } star && !seen.Contains(star.Get<Label>()!.Text)) seen.Add(star.Get<Label>()!.Text);
            if (Find(services, "Continue") is not null) services.Tap("Continue");
        }

        Assert.True(homecoming.IsCompletedSuccessfully);
        Assert.Equal(["7", "8"], seen);
        // GainExperience releases its block when it ends, so nothing may still be blocked.
        Assert.Equal(UIBlockType.None, services.Get<IUIBlockerController>().CurrentBlockType.CurrentValue);
        Assert.Equal(0, services.World.Log.Errors);
        Assert.Equal(services.Save.SoftCurrency, services.Get<ISoftCurrencyController>().CurrentAmount.CurrentValue);

        using var save = JsonDocument.Parse(services.Written());
        var root = save.RootElement;
        // 340 + 420 = 760; level 7 takes 350 and level 8 takes 400, which leaves 10.
        Assert.Equal("""{"Level":8,"CurrentExperienceTowardsNextLevel":10,"MaximumLevel":20}""",
            root.GetProperty("ExperienceSaveState").GetRawText());
        Assert.Equal("""["timberfell","grillrush"]""", root.GetProperty("UnlockedGames").GetRawText());
        Assert.Contains(root.GetProperty("InventoryItems").EnumerateArray(), static item => item.GetProperty("ItemId").GetString() == "Piano");
        // The coins of levels 7 and 8, and 100 from each of the two chests that level 7 brings.
        Assert.Equal(700 + 800 + 2 * 100, root.GetProperty("SoftCurrency").GetInt32());
    }

    /// <summary>As home and hub do it: the first level's chests are drawn while the bar fills, and nothing can be touched but the screens.</summary>
    private static async Task GainExperience(ChestServices services, int amount)
    {
        var experience = services.Get<IExperienceController>();
        var rewards = services.Get<ILevelUpRewardsController>();
        // Adding experience does not raise SavedLevel; only LevelUp does. Until then the level to
        // prepare is SavedLevel + 1, here 7.
        var steps = experience.AddExperience(amount, ExperienceSource.GRID_UNLOCK);
        using var block = services.Get<IUIBlockerController>().AddUIBlock(UIBlockType.Blocked);
        var preparation = rewards.PrepareLevelUp(experience.SavedLevel + 1, default);
        await Wait.All(services.Get<IExperienceUIController>().ShowUI(steps, default), preparation);
        await Celebrate(await preparation);
        while (experience.HasPendingLevel) await Celebrate(await rewards.PrepareLevelUp(experience.SavedLevel + 1, default));

        async Task Celebrate(IReadOnlyList<Option<IRewardHandler>> chests)
        {
            // Has to be read before LevelUp: with 6 saved it gives 7, while afterwards it would
            // give 8 and hand out the wrong rewards.
            int level = experience.SavedLevel + 1;
            Assert.True(experience.LevelUp());
            rewards.ProvideLevelRewards(level, chests);
            await rewards.ShowUI(level, chests, default);
            await Wait.Seconds(0.3f);
        }
    }

    /// <summary>
    /// Gives null while no active element has the path, which is how the loop tells that a screen
    /// is not up yet.
    /// </summary>
    private static SceneObject? Find(ChestServices services, string path) => services.World.Scenes.FindAll<CanvasElement>(includeInactive: false)
        .Select(static element => element.Object).FirstOrDefault(found => found.Path.EndsWith("/" + path, StringComparison.Ordinal));
}
