namespace Quandrel.Tests.Application.DailyLoginRewards;

using Quandrel.Application.DailyLoginRewards;
using Quandrel.Application.Notifications;
using Quandrel.Application.Rewards.Chest;
using Quandrel.Application.Rewards.SoftCurrency;
using Quandrel.Application.Shop;
using Quandrel.Runtime;
using Quandrel.Tests.Application.Chests;
using Quandrel.Utils;
using Xunit;

public sealed class DailyLoginRewardsTests
{
    /// <summary>One week at first, then two in turns.</summary>
    [Theory]
    [InlineData(0, 0, 100)]
    [InlineData(2, 2, 200)]
    [InlineData(7, 0, 150)]
    [InlineData(15, 1, 250)]
    [InlineData(21, 0, 150)]
    [InlineData(7 + 14 * 100 + 7, 0, 150)]
    public void The_number_of_claims_alone_tells_the_day(int claims, int day, int coins)
    {
        using var services = new ChestServices(Save($"\"ClaimCount\":{claims}"));
        Visit(services);
        var screen = Assert.IsType<DailyLoginRewardsUIHandle>(services.Screens.Handles[0]);
        Assert.Equal((7, day), (screen.Rewards.Count, screen.CurrentClaimableIndex));
        Assert.Equal(coins, Assert.IsType<SoftCurrencyRewardConfig>(screen.Rewards[day]).Amount);
        Assert.Equal((coins, claims + 1), (services.Save.SoftCurrency, Claims(services)));
        Assert.Contains($"daily_login_reward_claim rank=Day {day + 1} count={claims + 1}", services.Events.Events);
    }

    [Fact]
    public void There_is_one_present_a_day_whatever_happens_to_the_clock()
    {
        using var services = new ChestServices(Save(""), now: new(2026, 5, 4, 23, 50, 0, DateTimeKind.Utc));
        Visit(services);
        Visit(services);
        Assert.Equal(1, Claims(services));
        var reminder = Assert.Single(((INotificationSource)services.Get<IDailyLoginRewardsController>()).CollectNotifications());
        Assert.Equal(new DateTime(2026, 5, 5, 12, 0, 0).ToUniversalTime(), reminder.ScheduleDateTime);

        services.World.Clock.Shift(TimeSpan.FromMinutes(20));       // past midnight
        Visit(services);
        services.World.Clock.Shift(TimeSpan.FromDays(-30));
        Visit(services);
        Visit(services);
        Assert.Equal(3, Claims(services));
    }

    [Fact]
    public void The_last_of_all_days_in_a_damaged_save_holds_up_neither_the_start_nor_the_next_present()
    {
        using var services = new ChestServices(Save("\"LastClaimLocalTime\":\"9999-12-31T23:59:59Z\""));
        services.Get<INotificationsController>().UpdateNotifications();
        Visit(services);
        Assert.Equal(1, Claims(services));
    }

    [Fact]
    public void Nobody_is_rewarded_before_the_house_is_open()
    {
        using var services = new ChestServices();
        Visit(services);
        Assert.Empty(services.Screens.Handles);
    }

    /// <summary>Today's box, another day's box, a place beside the calendar and the key: each gives today's present.</summary>
    [Theory]
    [InlineData("Days/Day", 0)]
    [InlineData("Last Day/Day", 0)]
    [InlineData("Dimmer", 880)]
    [InlineData("Collect", 0)]
    public void Any_touch_brings_the_present(string path, float above)
    {
        using var services = new ChestServices(Save(""), hasScreens: true);
        var visit = services.Get<IDailyLoginRewardsController>().TryShowDailyRewardFlow(default);
        services.World.Step(90);
        Assert.Equal(0, Claims(services));
        services.Tap(path, above);
        services.World.Step(90);
        Assert.Equal((1, 100), (Claims(services), services.Save.SoftCurrency));
        services.Tap("Continue");
        services.World.Step(90);
        Assert.True(visit.IsCompletedSuccessfully);
    }

    /// <summary>A player who may enter the house.</summary>
    private static string Save(string calendar) =>
        """{"FirstTimeUserExperienceSaveState":{"HasBuiltEnoughGridSectionAtHomeToAccessTheHouse":true},"DailyLoginRewardsSaveState":{""" + calendar
            + "}}";

    private static void Visit(ChestServices services) => services.Get<IDailyLoginRewardsController>().TryShowDailyRewardFlow(default).Wait();

    private static int Claims(ChestServices services) =>
        services.Save.DailyLoginRewardsSaveState.Match(static record => record.ClaimCount, static () => 0);
}
