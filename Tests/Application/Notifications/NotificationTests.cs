/*
 * Exercises the notifications controller on the real player services, with a settable clock and an
 * event list bound into them. A test moves the clock, the focus value or the permission answer,
 * lets the controller react, and then reads what reached the recording device in
 * `services.Outside`. xUnit builds a new instance of the class for each test case, so clock,
 * events and schedule start fresh every time.
 */
namespace Quandrel.Tests.Application.Notifications;

using Quandrel.Application.Analytics;
using Quandrel.Application.Notifications;
using Quandrel.Application.Platform;
using Quandrel.Application.Time;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using Quandrel.Tests.Application.Analytics;
using Quandrel.Tests.Application.Platform;
using Quandrel.Utils;
using Xunit;

public sealed class NotificationTests : IDisposable
{
    private readonly EventBook events = new();
    private readonly Moment now = new();
    private readonly PlayerServices services;

    /// <summary>
    /// The callback runs after the installers have been added, so the event list and the clock are
    /// bound last.
    /// </summary>
    public NotificationTests() => services = new(bind: bindings =>
    {
        bindings.BindInstance<IAnalyticsController>(events);
        bindings.BindInstance<ITimeController>(now);
    });

    private INotificationsController Notifications => services.Get<INotificationsController>();

    public void Dispose() => services.Dispose();

    [Fact]
    public void Turning_away_and_back_counts_the_reminders_anew()
    {
        // No method of the controller is called in this test: the change of focus alone must fill
        // the schedule.
        Attention.Current.HasFocus.Value = false;
        Assert.Equal([24.0, 48, 120], HoursAhead());
        // A schedule kept from before would now read 23, 47 and 119 hours. Seeing 24, 48 and 120
        // again, and only three entries, shows that the old one was cancelled and built anew from
        // the later time.
        now.UtcNow += TimeSpan.FromHours(1);
        Attention.Current.HasFocus.Value = true;
        Assert.Equal([24.0, 48, 120], HoursAhead());
        Assert.Equal(["retention_24", "retention_48", "retention_120"], services.Outside.Schedule.Select(static one => one.IntentData));
    }

    [Fact]
    public void Only_what_lies_ahead_is_scheduled()
    {
        // One second past, exactly now and one second ahead: only the last may pass, so a time
        // equal to now already counts as gone.
        Notifications.RegisterNotificationSource(new Source(now.UtcNow.AddSeconds(-1), now.UtcNow, now.UtcNow.AddSeconds(1)));
        Notifications.UpdateNotifications();
        Assert.Equal("icon_l_chest", Assert.Single(services.Outside.Schedule, static one => one.IntentData == "test").LargeIcon);
    }

    [Theory]
    [InlineData(null, false)]
    [InlineData(PermissionAnswer.Denied, false)]
    [InlineData(PermissionAnswer.DeniedForGood, true)]
    [InlineData(PermissionAnswer.Granted, true)]
    public void The_player_is_asked_until_they_answer_for_good(PermissionAnswer? answer, bool isFinal)
    {
        // With null the device claims to have permission already, so that case expects the flag to
        // stay unset. A plain denial leaves it unset too, which allows another question later.
        services.Outside.Permission = answer;
        Assert.True(Notifications.TryAskForPermission(default).IsCompletedSuccessfully);
        Assert.Equal(isFinal, services.Save.HasNotificationsBeenAsked);
        Assert.Equal(UIBlockType.None, services.Get<IUIBlockerController>().CurrentBlockType.CurrentValue);
    }

    [Fact]
    public void The_notification_that_opened_the_game_is_reported()
    {
        Notifications.TrySendStartupSourceAnalytics();
        Assert.Empty(events.Events);

        // The opening notification is fixed when the services are built, so this case needs a
        // second set. It writes to the same event list, which the assertion above has just shown
        // to be empty.
        using var opened = new PlayerServices(
            openedWith: "daily_login_rewards", bind: bindings => bindings.BindInstance<IAnalyticsController>(events));
        opened.Get<INotificationsController>().TrySendStartupSourceAnalytics();
        Assert.Equal(["notification_startup source=daily_login_rewards"], events.Events);
        Assert.Equal(["Reminder", "Reward", "Alarm"], opened.Outside.Channels);
    }

    /// <summary>
    /// Lazy: the hours are counted from the clock as it stands when the assertion enumerates them,
    /// not from the time of scheduling.
    /// </summary>
    private IEnumerable<double> HoursAhead() => services.Outside.Schedule.Select(one => (one.FireTime - now.UtcNow).TotalHours);

    private sealed class Source(params DateTime[] times) : INotificationSource
    {
        public IEnumerable<Notification> CollectNotifications() =>
            times.Select(static time => new Notification(NotificationType.ChestTimerReady, "Ready", "Open it", time, "test"));
    }

    private sealed class Moment : ITimeController
    {
        public DateTime UtcNow { get; set; } = new(2026, 5, 4, 12, 0, 0, DateTimeKind.Utc);

        public DateTime LocalNow => UtcNow.ToLocalTime();
    }
}
