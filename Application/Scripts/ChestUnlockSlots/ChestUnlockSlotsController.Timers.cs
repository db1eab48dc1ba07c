/*
 * Runs the chest timers, each kept as an end date in the save state and mirrored in a slot handle.
 * Starting a timer writes now plus the duration to the save state and reads the slot back into its
 * handle; a watched video moves both dates forward by the same amount. About once a second, Tick
 * renews timers that a changed clock made too long and then recalculates prices. Everything works
 * on _handles and _unlockSlotsConfig, which SetupController fills; until then the loops find
 * nothing to do.
 */
namespace Quandrel.Application.ChestUnlockSlots;

using Quandrel.Application.Chests;
using Quandrel.Application.ChestUnlockSlots.SaveState;
using Quandrel.Application.Notifications;
using Quandrel.Application.SaveState;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Timers: what they cost, how they start, end sooner and call the player back.</summary>
public sealed partial class ChestUnlockSlotsController
{
    private const float SECONDS_BETWEEN_REFRESHES = 1;

    /// <summary>
    /// Seconds gathered since the last refresh, including what was left over from it.
    /// </summary>
    private float _tickTimeCalculation;

    public void Tick()
    {
        _tickTimeCalculation += Clock.Delta;
        if (_tickTimeCalculation < SECONDS_BETWEEN_REFRESHES) return;
        // Subtracts instead of setting to zero, so refreshes do not drift: 1.25 leaves 0.25 for
        // the next one. After a long frame, 3.5 leaves 2.5, and the following ticks refresh once
        // each until less than 1 remains.
        _tickTimeCalculation -= SECONDS_BETWEEN_REFRESHES;
        RefreshHandles();
    }

    /// <summary>Starts the timer, or starts it anew.</summary>
    public async Task TrySchedulingChest(IChestUnlockSlotHandle handle, CancellationToken ct)
    {
        // Runs only when all three values are present, so an empty slot or a handle that is not in
        // _handles is passed over silently.
        foreach (var (id, duration, own) in (handle.Id, handle.Duration.CurrentValue, FindMatchingFromHandles(handle)).Join())
        {
            // Comes before the report, because it recalculates the price that the report reads.
            StartTimer(id, duration, own);
            analyticsController.SendChestSlotStartTimer(CurrentPremiumCurrency, own.PremiumCurrencyCost.CurrentValue.GetOrElse(NO_PRICE),
                FilledSlotCount);
            // The timer is already running here, so a cancelled permission request does not undo
            // it.
            await HandleNotificationsForSchedulingChest(own, ct);
        }
    }

    /// <summary>
    /// True only when a video was shown and the timer shortened. An unknown handle, a missing
    /// config, a chest that is already free, a timer that is not running and a video that was not
    /// shown all give false.
    /// </summary>
    public async Task<bool> TryReducingHandleDurationWithRewardedAd(IChestUnlockSlotHandle handle, string placement, CancellationToken ct)
    {
        foreach (var (id, config) in (handle.Id, _unlockSlotsConfig).Join())
        {
            foreach (var own in FindMatchingFromHandles(handle)) return await ReduceByAd(id, config, own, placement, ct);
            Log.Warning($"Handle was not found: {id.Guid}");
            return false;
        }

        Log.Warning("Handle does not contain chest id or type");
        return false;
    }

    public IEnumerable<Notification> CollectNotifications()
    {
        // Runs lazily, so end times are read while the caller enumerates. Slots without a running
        // timer have no end time and yield nothing.
        foreach (var handle in _handles)
            foreach (var (type, endTime) in (handle.ConfigType, handle.EndTime.CurrentValue).Join())
                if (type != ChestConfigTypes.TUTORIAL)
                    yield return new(NotificationType.ChestTimerReady, "Treasure chest ready!",
                        "Your reward is waiting for you! Open this treasure chest and play to find even more.", endTime, "chest_unlock_slots");
    }

    private async Task<bool> ReduceByAd(ChestId id, IChestUnlockSlotsConfig config, ChestUnlockSlotHandle handle, string placement,
        CancellationToken ct)
    {
        var (canOpen, timeLeft) = CanOpenAndTimeLeft(config, handle);
        // The second test also stops timers that were never started and those with a second or
        // less to go: with a free limit of 0 and 0.5 seconds left, canOpen is still false, but a
        // video would be wasted.
        if (canOpen || !timeLeft.Exists(static left => left.TotalSeconds > 1))
        {
            Log.Info($"Handle was openable {canOpen} for id {id.Guid}");
            return false;
        }

        if (!await adsController.ShowPreloadedRewardedVideo(placement, ct)) return false;
        var reduction = config.SecondsReducedByAd;
        // The save state and the handle must lose the same amount, or the slot would show another
        // end than the one that is loaded next time.
        saveStateController.ModifyState(new ReduceDurationAfterAdWatched(id, reduction), SerializationTime.NextFrame);
        handle.ReduceTimerBy(reduction);
        (canOpen, timeLeft) = CanOpenAndTimeLeft(config, handle);
        // Time went by during the video, so both values were worked out again after the reduction.
        // With a free limit of 300 seconds, 1000 left and 900 taken off, it reports 100 left and
        // free.
        analyticsController.SendChestTimerReducedByAd(reduction, timeLeft, canOpen);
        return true;
    }

    private void StartTimer(ChestId id, TimeSpan duration, ChestUnlockSlotHandle handle)
    {
        // Replaces the end time of a timer that is already running. UpdateHandleData reads the
        // state straight afterwards, so the command must have been applied by then.
        saveStateController.ModifyState(new StartTimeOnSlotSaveStateCommand(id, timeController.UtcNow + duration), SerializationTime.NextFrame);
        UpdateHandleData(id, handle);
    }

    private async Task HandleNotificationsForSchedulingChest(ChestUnlockSlotHandle handle, CancellationToken ct)
    {
        if (!handle.ConfigType.Exists(static type => type != ChestConfigTypes.TUTORIAL)) return;
        // Asked first, so that the notifications are updated with the player's answer known.
        await notificationsController.TryAskForPermission(ct);
        notificationsController.UpdateNotifications();
    }

    private void RefreshHandles()
    {
        foreach (var handle in _handles)
            foreach (var id in handle.Id)
            {
                // Must precede the price, which depends on the end time that this may change.
                KeepTimerWithinDuration(id, handle);
                handle.RefreshCost(CalculateCostWithTime(handle));
            }
    }

    /// <summary>When the clock was set back, a timer would run for days: it begins anew instead.</summary>
    private void KeepTimerWithinDuration(ChestId id, ChestUnlockSlotHandle handle)
    {
        // With a duration of 3 hours and an end at 15:00, a clock set back to 10:00 leaves 5
        // hours, so the timer starts anew and ends at 13:00. A timer that has just started has
        // exactly its duration left and is not touched.
        foreach (var (duration, endTime) in (handle.Duration.CurrentValue, handle.EndTime.CurrentValue).Join())
            if (endTime - timeController.UtcNow > duration) StartTimer(id, duration, handle);
    }

    /// <summary>The full price until the chest is free, whatever time is left.</summary>
    private int CalculateCostWithTime(ChestUnlockSlotHandle handle)
    {
        // With a free limit of 300 seconds, 301 seconds left cost the full price and 300 cost 0.
        // Without a config or a known chest type the result is NO_PRICE.
        foreach (var config in _unlockSlotsConfig)
            return CanOpenAndTimeLeft(config, handle).CanOpen ? 0
                : handle.ConfigType.Match(type => GetChestUnlockCost(config, type, NO_PRICE), static () => NO_PRICE);
        return NO_PRICE;
    }

    /// <summary>The time left is present only while a timer runs, and negative after its end.</summary>
    private (bool CanOpen, Option<TimeSpan> TimeLeft) CanOpenAndTimeLeft(IChestUnlockSlotsConfig config, ChestUnlockSlotHandle handle)
    {
        var free = TimeSpan.FromSeconds(config.FreeWhenLessThanSecondsLeft);
        var timeLeft = handle.EndTime.CurrentValue.Map(endTime => endTime - timeController.UtcNow);
        // A chest whose whole duration is within the limit is free even before its timer starts:
        // 240 seconds against a limit of 300. Otherwise the time left decides, and a negative one
        // counts as free too.
        return (handle.Duration.CurrentValue.Exists(duration => duration <= free) || timeLeft.Exists(left => left <= free), timeLeft);
    }
}
