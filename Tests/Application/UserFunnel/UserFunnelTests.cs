/*
 * Checks the funnel through the game's real services, with an EventBook bound as the analytics
 * controller so that whatever the funnel sends can be read back. Start builds the services from a
 * save that holds a funnel step, and Position reads that step back. The funnel sends an event only
 * when the call fits the next step, so the order of the Handle calls is what these tests are
 * about.
 */
namespace Quandrel.Tests.Application.UserFunnel;

using Quandrel.Application;
using Quandrel.Application.Analytics;
using Quandrel.Application.UserFunnel;
using Quandrel.Tests.Application.Analytics;
using Quandrel.Tests.Application.Platform;
using Quandrel.Utils;
using Xunit;

public sealed class UserFunnelTests : IDisposable
{
    private readonly EventBook events = new();
    private PlayerServices services;
    private IUserFunnelAnalyticsController funnel;

    public UserFunnelTests() => Start(0);

    private int Position => services.Save.FunnelSaveState.Match(static record => record.FunnelStep, static () => 0);

    public void Dispose() => services.Dispose();

    [Fact]
    public void A_new_player_is_followed_step_by_step()
    {
        funnel.HandleStartMeta();
        funnel.HandleStartGame();
        funnel.HandleStartGame();
        funnel.HandleChestProgress(new(249));
        // One jump can pass several marks: 600 sends both the 25 and the 50 event, which with the
        // game start makes position 3.
        funnel.HandleChestProgress(new(600));
        Assert.Equal(3, Position);
        funnel.HandleChestProgress(new(1000));
        funnel.HandleOpenChest();
        funnel.HandleStartMeta();
        funnel.HandleOpenChest();
        Assert.Equal(
            [
                "f_start_game_1", "f_first_chest_progress_25", "f_first_chest_progress_50", "f_first_chest_progress_75",
                "f_first_chest_progress_100", "f_start_meta_1", "f_open_chest_1",
            ], events.Events);
    }

    [Fact]
    public void Level_ups_count_from_the_third_level_until_the_list_ends()
    {
        // The level-up to 4 sends nothing because step 9 waits for a game start. After that come
        // one start event and levels 3 to 15, so 1 + 13 = 14 events and position 9 + 14 = 23.
        Start(9);
        funnel.HandlePlayerLevelUp(4);
        Assert.Empty(events.Events);
        funnel.HandleStartGame();
        funnel.HandlePlayerLevelUp(2);
        for (int level = 5; level < 40; level++) funnel.HandlePlayerLevelUp(level);
        Assert.Equal(23, Position);
        Assert.Equal((14, "f_player_level_3", "f_player_level_15"), (events.Events.Count, events.Events[1], events.Events[^1]));
    }

    [System.Diagnostics.CodeAnalysis.MemberNotNull(nameof(services), nameof(funnel))]
    private void Start(int position)
    {
        // Null only on the first call, from the constructor; a second Start must release the
        // earlier services, while the EventBook is kept.
        services?.Dispose();
        services = new(save: $"{{\"FunnelSaveState\":{{\"FunnelStep\":{position}}}}}",
            bind: bindings => bindings.BindInstance<IAnalyticsController>(events));
        funnel = services.Get<IUserFunnelAnalyticsController>();
    }
}
