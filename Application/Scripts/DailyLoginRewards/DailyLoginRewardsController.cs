/*
 * Runs the daily reward from the check to the reminder. TryShowDailyRewardFlow checks the date,
 * works out the week, shows it and waits for the screen to close, then claims today's reward
 * however it was closed. The save state holds all progress: the claim count is the position in the
 * calendar, and the last claim's local date tells whether today is used up. As only claims move
 * the count, a missed day skips nothing. Initialize and Dispose register and withdraw the class as
 * a source of notifications.
 */
namespace Quandrel.Application.DailyLoginRewards;

using Quandrel.AddressableResources;
using Quandrel.Application.DailyLoginRewards.Analytics;
using Quandrel.Application.DailyLoginRewards.SaveState;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.Notifications;
using Quandrel.Application.Rewards;
using Quandrel.Application.Rewards.GameUnlock;
using Quandrel.Application.SaveState;
using Quandrel.Application.SaveState.DailyLoginRewards;
using Quandrel.Application.Time;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Gives the next reward of the calendar on each day that the player comes home; a missed day costs nothing.</summary>
public sealed class DailyLoginRewardsController(
    ISaveStateController saveStateController,
    ITimeController timeController,
    IUIBlockerController uiBlockerController,
    IUIController uiController,
    IRewardsController rewardsController,
    IAddressableResourcesProvider<IDailyLoginRewardsConfig> configProvider,
    IGameInfoProvider gameInfoProvider,
    INotificationsController notificationsController,
    IDailyLoginRewardsAnalyticsController analyticsController) : IDailyLoginRewardsController, INotificationSource, IInitializable, IDisposable
{
    private const string CLAIM_SOURCE = "daily-login";
    private const int HOURS_UNTIL_REMINDER = 36;        // noon of the day after

    private Option<IDailyLoginRewardsSaveState> Saved => saveStateController.GetCurrentState().DailyLoginRewardsSaveState;

    private int ClaimCount => Saved.Match(static record => record.ClaimCount, static () => 0);

    private Option<DateTime> LastClaimLocalTime => Saved.FlatMap(static record => record.LastClaimLocalTime);

    /// <summary>
    /// Dates are compared, not hours: a claim at 23:50 allows another at 00:10. Without an earlier
    /// claim, only the building progress at home decides.
    /// </summary>
    private bool CanClaim => saveStateController.HasBuiltEnoughGridSectionAtHomeToAccessTheHouse()
        && !LastClaimLocalTime.Exists(last => last.Date == timeController.LocalNow.Date);

    public void Initialize() => notificationsController.RegisterNotificationSource(this);

    public void Dispose() => notificationsController.UnRegisterNotificationSource(this);

    public async Task TryShowDailyRewardFlow(CancellationToken ct)
    {
        // Taken before the check and held until the method ends, so input stays blocked through
        // loading, showing and claiming.
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        if (!CanClaim) return;
        foreach (var config in await configProvider.Get(ct))
        {
            var (rewards, index) = GetRewardStatus(config);
            // An empty calendar ends the flow before a screen is opened.
            if (rewards.Count == 0) return;
            var handle = new DailyLoginRewardsUIHandle(rewards, index, gameInfoProvider);
            // Not awaited, because the handle's own wait below tells when the screen is gone.
            uiController.ShowUI(handle, ct).Forget();
            await handle.WaitUntilHide(ct);

            // Asked again: a game may have been unlocked in the meantime.
            (rewards, index) = GetRewardStatus(config);
            if (index >= 0) await Claim(rewards[index], index + 1, ct);
        }
    }

    public IEnumerable<Notification> CollectNotifications()
    {
        foreach (var last in LastClaimLocalTime)
        {
            // Adding the hours to the last possible date would overflow and throw.
            if (last.Date == DateTime.MaxValue.Date) yield break;       // out of a damaged save; no day comes after it
            // Counted from midnight of the claim day, so the hour of the claim does not matter:
            // one made on the 4th at 21:00 gives a reminder on the 5th at 12:00. SpecifyKind marks
            // the time as local without shifting it.
            yield return new(NotificationType.DailyReward, "Time to collect!",
                "Your daily rewards are waiting for you. Come back and claim them today.",
                DateTime.SpecifyKind(last.Date, DateTimeKind.Local).AddHours(HOURS_UNTIL_REMINDER), "daily_login_rewards");
        }
    }

    /// <summary>The sequence that holds a position, and the place in it; what the position is past of is taken off.</summary>
    private static bool TryFind(IEnumerable<RewardSequence> sequences, ref int position, out RewardSequence found)
    {
        foreach (var sequence in sequences)
        {
            found = sequence;
            // With lengths 7 and 7, position 9 fails the first test, becomes 2 and is found in the
            // second sequence. An empty sequence is passed over.
            if (position < sequence.Length) return true;
            position -= sequence.Length;
        }

        // Callers must go by the result, as this empty sequence merely satisfies the out
        // parameter.
        found = new();
        return false;
    }

    /// <summary>The rewards of the present week and the place of today's; none and -1 when there is nothing to give.</summary>
    private (IReadOnlyList<IRewardConfig> Rewards, int Index) GetRewardStatus(IDailyLoginRewardsConfig config)
    {
        // Position carries over between the two searches. With 7 first days and a pool of 7 and 7,
        // a count of 23 leaves 16 after the first search; 16 % 14 is 2, the third day of the
        // pool's first sequence.
        int position = ClaimCount;
        if (!TryFind(config.FirstSequences, ref position, out var sequence))
        {
            int length = config.RepeatingSequencePool.Sum(static sequence => sequence.Length);
            // The check avoids a division by zero when the pool is empty; the search below then
            // finds nothing.
            if (length > 0) position %= length;
            if (!TryFind(config.RepeatingSequencePool, ref position, out sequence)) return ([], -1);
        }

        return ([.. sequence.DailyRewards.Select(ReplaceUnlockedGame)], position);
    }

    /// <summary>
    /// A game that the player already owns gives way to its fallback; without a fallback the unlock
    /// stays as it is. It applies to every day of the week, so past days change on the screen too.
    /// </summary>
    private IRewardConfig ReplaceUnlockedGame(IRewardConfig reward) =>
        reward is IGameUnlockRewardConfig { Fallback: { } fallback } unlock
            && saveStateController.GetCurrentState().UnlockedGames.Contains(unlock.GameId)
            ? fallback
            : reward;

    private async Task Claim(IRewardConfig reward, int dayInSequence, CancellationToken ct)
    {
        // If no handler can be loaded, nothing is given and the day is not used up.
        foreach (var handler in await rewardsController.LoadRewardHandler(reward, ct))
        {
            using (handler)
            {
                var now = timeController.LocalNow;
                // Worked out before TryClaim, because claiming stores a new time over the last
                // one.
                var timeSinceLastClaim = LastClaimLocalTime.Map(last => now - last);
                // A refused claim ends here, with no report, no display and no question about
                // notifications.
                if (!handler.TryClaim(CLAIM_SOURCE, saveStateController, UseUpDay)) return;
                analyticsController.SendClaimReward(dayInSequence, ClaimCount, timeSinceLastClaim);
                await handler.Show(ct);

                // Handed to TryClaim so that the handler uses up the day as part of the claim,
                // with the same time that the report is based on.
                void UseUpDay() => saveStateController.ModifyState(new ClaimDailyLoginRewardCommand(now), SerializationTime.NextFrame);
            }

            await notificationsController.TryAskForPermission(ct);
            // Collects the reminders anew, since the one based on the previous claim is out of
            // date.
            notificationsController.UpdateNotifications();
        }
    }
}
