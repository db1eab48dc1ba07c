/*
 * Gathers notifications from registered sources and hands the future ones to the platform
 * controller. Initialize creates a lasting scene object whose focus listener triggers
 * UpdateNotifications; other code can call it directly. A rebuild clears the device, collects from
 * the sources and keeps the result in Scheduled. Permission and startup analytics use the same
 * platform controller, with the save state remembering a final answer.
 */
namespace Quandrel.Application.Notifications;

using Quandrel.Application.Notifications.Analytics;
using Quandrel.Application.SaveState;
using Quandrel.Application.Time;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using R3;

/// <summary>Rebuilds the whole schedule whenever the player turns away from the game or back to it.</summary>
public sealed partial class NotificationsController(
    IPlatformNotificationsController platformNotificationsController,
    ITimeController timeController,
    INotificationsAnalyticsController notificationsAnalyticsController,
    ISaveStateController saveStateController,
    IUIBlockerController uiBlockerController) : INotificationsController, IInitializable, IDisposable
{
    private readonly List<INotificationSource> _notificationSources = [];
    private ApplicationFocusListener? _focusListener;

    public IReadOnlyList<Notification> Scheduled { get; private set; } = [];

    public void Initialize()
    {
        var listener = new SceneObject("ApplicationFocusListener");
        _focusListener = listener.AddNew<ApplicationFocusListener>();
        World.Current.Scenes.Lasting.Add(listener);
        // A reactive property emits its current value on subscribing; Skip(1) drops that one, so a
        // rebuild follows a change of focus, in either direction.
        _focusListener.IsFocussed.Skip(1).Subscribe(_ => UpdateNotifications()).RegisterTo(listener.DestroyToken);
    }

    public void UpdateNotifications()
    {
        platformNotificationsController.Clear();
        // One instant serves the whole pass, compared in universal time: at 12:00 a notification
        // for 12:00 is dropped and one for 12:01 is kept.
        var now = timeController.UtcNow;
        var due = new List<Notification>();
        // Sources must not register or unregister while being collected, since changing the list
        // breaks this loop.
        foreach (var source in _notificationSources)
            foreach (var notification in source.CollectNotifications())
                if (notification.ScheduleDateTime > now) due.Add(notification);
        platformNotificationsController.Schedule(due);
        Scheduled = due;
    }

    public void RegisterNotificationSource(INotificationSource source) => _notificationSources.Add(source);

    public void UnRegisterNotificationSource(INotificationSource source) => _notificationSources.Remove(source);

    public void TrySendStartupSourceAnalytics()
    {
        foreach (string source in platformNotificationsController.TryGetStartupSource())
            notificationsAnalyticsController.SendNotificationStartup(source);
    }

    public async Task TryAskForPermission(CancellationToken ct)
    {
        if (saveStateController.GetCurrentState().HasNotificationsBeenAsked) return;
        // Held until the method ends, also when the request is cancelled or fails, so that the
        // block does not outlive the question.
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        var answer = await platformNotificationsController.AskForPermission(ct);
        // A false is a final answer too and gets stored; an absent one leaves the flag, so a later
        // call asks again.
        if (answer.HasValue) saveStateController.ModifyState(new MarkNotificationsAskedCommand(), SerializationTime.NextFrame);
    }

    public void Dispose()
    {
        if (_focusListener != null) _focusListener.Object.Destroy();
    }

    /// <summary>Remembers that the player has answered for good.</summary>
    public sealed class MarkNotificationsAskedCommand : ApplicationSaveStateCommand
    {
        protected override void Execute(ApplicationSaveState saveState) => saveState.HasNotificationsBeenAsked = true;
    }
}
