namespace Quandrel.Tests.Application.Chests;

using Quandrel.Application.ChestUnlockSlots;
using Quandrel.Application.ChestUnlockSlots.SaveState;
using Quandrel.Application.Notifications;
using Quandrel.Application.SaveState;
using Quandrel.Runtime;
using Quandrel.Utils;
using Xunit;

public sealed class ChestSlotTests
{
    private const int Free = 0, Full = 30, Hour = 3600;

    /// <summary>The clock may have been changed while the game was closed, or just now.</summary>
    [Theory]
    [InlineData(60, Full, Hour - 60)]
    [InlineData(Hour - 302, Full, 302)]
    [InlineData(Hour - 300, Free, 300)]
    [InlineData(Hour * 24 * 400, Free, Hour - Hour * 24 * 400)]
    [InlineData(-Hour * 24 * 400, Full, Hour)]
    public void Timers_run_while_the_game_is_closed_and_never_longer_than_they_should(int secondsLater, int price, int secondsLeft)
    {
        using var before = new ChestServices();
        before.SendHome();
        Assert.Equal((Full, false), (Cost(before[0]), before[0].EndTime.CurrentValue.HasValue));
        before.Slots.TrySchedulingChest(before[0], default).Wait();
        using (var after = new ChestServices(before.Written(), now: before.World.Clock.UtcNow.AddSeconds(secondsLater))) Check(after);
        before.World.Clock.Shift(TimeSpan.FromSeconds(secondsLater));
        before.World.Step(61);
        Check(before);

        void Check(ChestServices services)
        {
            Assert.Equal(price, Cost(services[0]));
            var left = services[0].EndTime.CurrentValue.GetOrElse(default) - services.World.Clock.UtcNow;
            Assert.InRange(left.TotalSeconds, secondsLeft - 2, secondsLeft);
        }
    }

    [Fact]
    public void A_chest_goes_into_the_first_free_slot_and_is_new_until_it_was_seen()
    {
        using var services = new ChestServices();
        var first = services.SendHome();
        var second = services.SendHome();
        services.Slots.TrySchedulingChest(services[0], default).Wait();
        services.World.Clock.Shift(TimeSpan.FromHours(1));
        Assert.True(services.Slots.TryOpeningChest(services[0], default).Result.Opened);
        var third = services.SendHome();
        Assert.Equal([third, second], services.Slots.GetChestUnlockSlots().SelectMany(static slot => Values(slot.Id)));
        Assert.Empty(services.Save.RewardChests);
        Assert.NotEqual(first, third);

        services.Slots.MarkSlotAsSeen(services[1]);
        Assert.Equal([false, true], services.Slots.GetChestUnlockSlots().SelectMany(static slot => Values(slot.HasBeenSeen)));
        Assert.False(services[2].HasChest.CurrentValue);
    }

    [Fact]
    public void A_video_saves_half_an_hour_of_a_running_timer()
    {
        using var services = new ChestServices();
        services.SendHome();
        Assert.False(services.Slots.TryReducingHandleDurationWithRewardedAd(services[0], "tests", default).Result);
        services.Slots.TrySchedulingChest(services[0], default).Wait();
        var end = services[0].EndTime.CurrentValue;
        Assert.True(Watch());
        Assert.Equal(end.Map(static end => end.AddMinutes(-30)), services[0].EndTime.CurrentValue);
        Assert.Equal(services[0].EndTime.CurrentValue,
            services.Save.ChestUnlockSaveState.FlatMap(static record =>
                record.ChestUnlockSlots.First().ChestUnlockData.FlatMap(static data => data.EndTimeUtc)));
        Assert.True(Watch());
        Assert.False(Watch());      // it is free now
        Assert.EndsWith("result=free", services.Events.Events.Last(static line => line.StartsWith("chest_timer", StringComparison.Ordinal)));

        bool Watch()
        {
            var watching = services.Slots.TryReducingHandleDurationWithRewardedAd(services[0], "tests", default);
            for (int i = 0; i < 600 && !watching.IsCompleted; i++) services.World.Step();
            return watching.Result;
        }
    }

    [Fact]
    public void Only_usual_chests_call_the_player_back()
    {
        using var services = new ChestServices();
        services.SendHome("tutorial");
        services.SendHome();
        foreach (var slot in services.Slots.GetChestUnlockSlots().Take(2)) services.Slots.TrySchedulingChest(slot, default).Wait();
        var notification = Assert.Single(((INotificationSource)services.Slots).CollectNotifications());
        Assert.Equal(services[1].EndTime.CurrentValue, notification.ScheduleDateTime.ToOption());
    }

    /// <summary>Three slots come into being whatever the save holds; what names no chest changes nothing.</summary>
    [Theory]
    [InlineData("{}", 3)]
    [InlineData("""{"ChestUnlocks":{"ChestUnlockSlots":[{"Data":null}]}}""", 3)]
    [InlineData("""{"ChestUnlocks":{"ChestUnlockSlots":[null,{},{},{},{}]}}""", 5)]
    public void Unknown_chests_are_refused_with_a_word(string save, int slots)
    {
        using var services = new ChestServices(save);
        var state = services.Get<ISaveStateController>();
        ISaveStateCommand[] commands =
        [
            new FreeSlotSaveStateCommand(new(ShortGuid.New())), new MarkSlotAsBeingSeenSaveStateCommand(default),
            new StartTimeOnSlotSaveStateCommand(default, default),
            new ReduceDurationAfterAdWatched(default, default), new OccupyFirstAvailableSlotSaveStateCommand(default, "default", default),
        ];
        foreach (var command in commands) state.ModifyState(command, SerializationTime.Never);
        const string missing = "Was not able to locate slot with guid of";
        Assert.Equal(
            [missing, "Was not able to mark slot as being seen", missing, missing, "Was not able to succesfully save chest to chest unlock slot"],
            services.World.Log.Entries.Where(static entry => entry.Level == LogLevel.Warning).Select(static entry => entry.Text.Split(':')[0]));
        using var written = System.Text.Json.JsonDocument.Parse(services.Written());
        Assert.Equal(slots, written.RootElement.GetProperty("ChestUnlocks").GetProperty("ChestUnlockSlots").GetArrayLength());
    }

    private static int Cost(IChestUnlockSlotHandle slot) => slot.PremiumCurrencyCost.CurrentValue.GetOrElse(-1);

    private static IEnumerable<T> Values<T>(Option<T> option)
    {
        foreach (var value in option) yield return value;
    }
}
