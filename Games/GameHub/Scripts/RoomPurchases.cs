/*
 * Turns standing on a room's pad into a purchase, in small steps that are only prepared until the
 * whole cost is reached. StartPurchaseFlowForRoom makes a RoomPayment the current one and lets Pay
 * run by itself; LeavePurchaseZone and CancelCurrentPurchaseFlow merely clear a flag that Pay
 * polls. Pay waits for the payment before it, collects the steps, and then either stores the
 * purchase or gives the coins back. Leaving has to be reported before the next start, since only
 * the newest payment can be told to stop.
 */
namespace Quandrel.GameHub;

using Quandrel.Application.Haptics;
using Quandrel.Application.SoftCurrency;
using Quandrel.Application.Time;
using Quandrel.Application.UI;
using Quandrel.GameHub.Analytics;
using Quandrel.GameHub.House;
using Quandrel.GameHub.Sounds;
using Quandrel.GameHub.Tutorial;
using Quandrel.Home.SaveState;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <summary>Buying rooms, coin by coin, by standing on their pads.</summary>
/// <param name="cancellationToken">Ends with the hub, not with the house that is shown.</param>
public sealed class RoomPurchases(
    ISoftCurrencyController softCurrencyController,
    IPlayerCharacterController playerCharacterController,
    ITutorialController tutorialController,
    ITimeController timeController,
    IHapticsController hapticsController,
    IGameHubAnalyticsController analyticsController,
    Houses houses,
    HubLevelUps levelUps,
    HubSounds sounds,
    IUIController uiController,
    CancellationToken cancellationToken)
{
    /// <summary>
    /// The divisor times the interval is 2.5 seconds, roughly the time that a large cost takes to
    /// pay.
    /// </summary>
    private const float StepDivisor = 41.666668f, StepInterval = .06f, SettleDelay = .5f;

    /// <summary>The one payment that goes on; all of them share the coins that are prepared.</summary>
    private RoomPayment? _currentPayment;

    /// <summary>
    /// The player is not asked to leave the pad to start anew: whoever comes back while a payment ends has the next one begin then.
    /// </summary>
    public void StartPurchaseFlowForRoom(IGameHubEngine engine, HouseState houseState, IRoomState room, IHouseConfig houseConfig)
    {
        if (tutorialController.IsInFirstChestTutorial || !room.CanBeUnlocked.CurrentValue) return;
        // Once all is paid, coming back to the same pad must not begin a second payment for that
        // room.
        if (_currentPayment is { IsSettling: true } paid && paid.Room == room) return;
        var previous = _currentPayment;
        _currentPayment = new(room);
        Pay(_currentPayment, previous, engine, houseState, houseConfig, cancellationToken).Forget();
    }

    public void LeavePurchaseZone(IRoomState room)
    {
        // The room is compared so that leaving one pad does not stop a payment on another.
        if (_currentPayment is { } payment && payment.Room == room) payment.IsPlayerOnPad = false;
    }

    /// <summary>
    /// Has no effect on a payment that is already settling, because the flag is no longer read
    /// then.
    /// </summary>
    public void CancelCurrentPurchaseFlow()
    {
        if (_currentPayment is { } payment) payment.IsPlayerOnPad = false;
    }

    private async Task Pay(
        RoomPayment payment, RoomPayment? previous, IGameHubEngine engine, HouseState houseState, IHouseConfig houseConfig, CancellationToken ct)
    {
        bool isBought = false;
        try
        {
            // Prepared coins are shared, so two payments at once would mix theirs.
            if (previous is { IsOver: false }) await Wait.Until(() => previous.IsOver, ct);
            // The payment before may have bought this very room; leaving here skips the cancel
            // sound and the flying coins as well.
            if (payment.Room.UnlockEndTime.CurrentValue.HasValue) return;
            int spent = await PayStepByStep(payment, engine, ct);
            if (spent >= payment.Room.UnlockCost) isBought = await TryCompletePurchase(payment, houseState, houseConfig, ct);
            // With too few coins, or a purchase that was refused, the coins stay on the pad until
            // the player leaves or a window covers the game.
            if (!isBought && payment.IsPlayerOnPad) await Wait.Until(() => !payment.IsPlayerOnPad || uiController.IsGameCovered.CurrentValue, ct);
        }
        finally
        {
            // Runs on cancellation too. The coins must go back before IsOver is set, because that
            // lets the next payment prepare its own.
            if (!isBought) softCurrencyController.DiscardPreparedSpending();
            payment.IsOver = true;
        }

        if (isBought) await levelUps.TryLevelUp(ct);
        else
        {
            sounds.Play(static config => config.CancelDepositSound);
            // The payment can outlive the house that is shown, and its engine with it.
            if (engine.IsAlive()) engine.AnimateDiscardPurchase(payment.Room, playerCharacterController);
        }
    }

    private async Task<int> PayStepByStep(RoomPayment payment, IGameHubEngine engine, CancellationToken ct)
    {
        int cost = payment.Room.UnlockCost, spent = 0;
        // Rounded up and at least 1, so each step makes progress. A cost of 100 gives 2.4, hence
        // steps of 3: 33 of them and a last one of 1, about 2 seconds in all. A cost of 0 skips
        // the loop and counts as paid.
        int stepAmount = Math.Max(1, (int)MathF.Ceiling(cost / StepDivisor));
        while (payment.IsPlayerOnPad && softCurrencyController.CurrentAmount.CurrentValue >= 1 && spent < cost)
        {
            await Wait.Seconds(StepInterval, ct);
            // Looked up after the wait, since a window may have opened during it.
            if (uiController.IsGameCovered.CurrentValue)
            {
                payment.IsPlayerOnPad = false;      // the coins go back at once: what is bought in the window would take them along
                break;
            }

            // The last step is cut to what is still owed, and no step exceeds the balance, which
            // is read anew because it may have changed during the wait.
            int amount = Math.Min(Math.Min(stepAmount, cost - spent), softCurrencyController.CurrentAmount.CurrentValue);
            if (amount < 1) break;
            sounds.Play(static config => config.DepositSoftCurrencyLoopSound);
            softCurrencyController.PrepareSpending(amount);
            if (engine.IsAlive()) engine.AnimatePurchaseStep(payment.Room, amount, playerCharacterController);
            hapticsController.LightFeedback();
            spent += amount;
        }

        return spent;
    }

    private async Task<bool> TryCompletePurchase(RoomPayment payment, HouseState houseState, IHouseConfig houseConfig, CancellationToken ct)
    {
        var room = payment.Room;
        payment.IsSettling = true;
        sounds.Play(static config => config.RoomOpenedSound);
        await Wait.Seconds(SettleDelay, ct);

        // A room beyond the configured ones gets no build time, so its build ends at once.
        var duration = room.RoomIndex < houseConfig.Rooms.Count ? houseConfig.Rooms[room.RoomIndex].UnlockDuration : TimeSpan.Zero;
        var endTime = timeController.UtcNow + duration;
        // Read before the spending is completed, for the analytics below.
        int balance = softCurrencyController.CurrentAmount.CurrentValue;
        // The start of the build is handed over together with the spending. The house changes only
        // after this succeeds; otherwise the mark is cleared so that a new payment for the room
        // can begin.
        if (!softCurrencyController.CompleteSpending([new StartBuildRoomCommand(room, endTime, duration)]))
        {
            payment.IsSettling = false;
            return false;
        }

        analyticsController.SendRoomUnlockComplete(room.RoomIndex, room.UnlockCost, balance, room.UnlockDuration);
        houseState.StartUnlockRoom(room, endTime);
        houses.UpdateCheapestAvailableRoomUnlock(houseState);
        hapticsController.MediumFeedback();
        return true;
    }

    /// <summary>Somebody stands on a pad and pays, until the room is bought or the coins have gone back.</summary>
    private sealed class RoomPayment(IRoomState room)
    {
        public IRoomState Room { get; } = room;
        /// <summary>
        /// Goes from true to false only; whoever returns gets a new payment.
        /// </summary>
        public bool IsPlayerOnPad { get; set; } = true;

        /// <summary>All is paid, and the purchase is about to be stored.</summary>
        public bool IsSettling { get; set; }

        /// <summary>
        /// Set however the payment ends, or the next one would wait for good.
        /// </summary>
        public bool IsOver { get; set; }
    }
}
