/*
 * Goods and money go over in portions: each loop works out how much may move now, changes both
 * sides, tells the save state, and waits before the next portion. A null worker means the player.
 * The handlers start these loops without awaiting them, and gameToken ends them. DepositMoney goes
 * on to HandleUnlockOrUpgrade once a spot is paid up, and the spot stays in _sinksBeingPaid until
 * that is over. The loops share _coins, so whoever pays must read it anew after a wait.
 */
namespace Quandrel.GrillRush.Economy;

using Quandrel.Application.SaveState;
using Quandrel.GrillRush.PileOfThings;
using Quandrel.GrillRush.Workers;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Everything that goes from a pile to a hand, from a hand to a pile, and between purse and floor, portion by portion.</summary>
public sealed partial class EconomyAndGameplayMegaController
{
    /// <summary>
    /// From SmallPile notes on, a pile is taken in fractions, below it by its own
    /// CollectionPerInterval. At 5 the fraction is still one note (5 / 3.8 = 1.3, cut to 1); at 3
    /// it would be 0 and the loop would end at once.
    /// </summary>
    private const int SmallPile = 5, MostNotesInTheAir = 60;
    /// <summary>
    /// Divisors for the first portion, which is then kept. A pile of 100 gives 100 / 3.8 = 26, so
    /// it goes as 26, 26, 26 and 22. A debt of 100 gives 100 / 4.8 = 20, so it is paid in five
    /// steps.
    /// </summary>
    private const float PortionsOfMoney = 3.8f, PortionsOfPayment = 4.8f;

    private static readonly TimeSpan PaymentInterval = TimeSpan.FromMilliseconds(65);

    private readonly HashSet<IMoneySink> _sinksBeingPaid = [];

    /// <summary>
    /// Ends when the pile is empty, the carrier accepts nothing more, or the token is cancelled.
    /// </summary>
    public async Task Collect(IPileOfThingsProvider pile, IItemProvider provider, CarryableItemType itemType, IWorker? worker, CancellationToken ct)
    {
        int total = 0;
        pile.IsCollecting = true;
        try
        {
            while (!ct.IsCancellationRequested)
            {
                int offer = Math.Min(pile.CollectionPerInterval, pile.Amount);
                if (offer == 0) break;
                int taken = worker is null ? playerController.TryToAddItems(offer, itemType)
                    : workerController.TryToAddItems(offer, itemType, worker);
                if (taken == 0) break;
                total += taken;
                // The carrier is asked first and the pile gives up just what was accepted: of 3
                // offered and 1 taken, 2 stay where they are.
                var items = pile.RemoveFrom(taken);
                await (worker is null ? playerController.AnimateItemsAdded(items, total, ct) : worker.AnimateItemsAdded(items, ct));
                provider.UpdateVisuals();
                SavePile(pile, SerializationTime.Never);
                await Wait.Time(TimeSpan.FromMilliseconds(pile.CollectionInterval.SecondsToMilliseconds()), ct);
            }
        }
        finally { pile.IsCollecting = false; }

        if (total > 0 && worker is null) analyticsController.SendItemsCollected(itemType.ToString(), pile.Id, total);
    }

    void IItemDepositHandler.Deposit(IPileOfThingsSink pile, CarryableItemType itemType, IWorker? worker) =>
        Deposit(pile, itemType, worker, gameToken).Forget();

    void IMoneyCollectionHandler.Collect(IPileOfThingsProvider pile) => CollectMoney(pile, gameToken).Forget();

    /// <summary>A spot is paid once at a time, however often the player steps on it.</summary>
    void IMoneyDepositHandler.DepositMoney(IMoneySink sink)
    {
        // Add returns false for a spot already in the set, and then no second loop starts.
        if (_sinksBeingPaid.Add(sink)) DepositMoney(sink, gameToken).Forget();
    }

    private async Task Deposit(IPileOfThingsSink pile, CarryableItemType itemType, IWorker? worker, CancellationToken ct)
    {
        int totalMoved = 0;
        // Keeps the first type seen in hand for the report after the loop, when the hands may be
        // empty.
        var storedCarriedItemType = CarryableItemType.Nothing;
        while (!ct.IsCancellationRequested)
        {
            var carriedItemType = worker is null ? playerController.CarriedItemType : worker.CarriedItemType;
            if (storedCarriedItemType == CarryableItemType.Nothing) storedCarriedItemType = carriedItemType;
            int portion = Math.Min(pile.DepositPerInterval, worker is null ? playerController.CarriedItems : worker.CarriedItems);
            // Goods still in flight take up room too: capacity 10 with 6 lying and 3 under way
            // leaves 1. Without them, quick portions would overfill the pile.
            portion = Math.Min(portion, pile.Capacity - pile.Amount - pile.ItemsUnderWay);
            if (portion <= 0) break;
            int removed = worker is null ? playerController.TryToRemoveItems(portion, itemType)
                : workerController.TryToRemoveItems(portion, itemType, worker);
            if (removed == 0) break;
            totalMoved += removed;
            // Begun here but awaited after SavePile, so the save does not wait for the goods to
            // land; SavePile counts those under way.
            var transfer = worker is null ? playerController.TransferFromPlayerToPile(pile, removed, totalMoved, ct)
                : worker.TransferFromPlayerToPile(pile, removed, ct);
            SavePile(pile, SerializationTime.Never);
            await transfer;
            // The type was read before the removal, so it still says Trash when the last piece has
            // left the hand.
            if (worker is null && carriedItemType == CarryableItemType.Trash && playerController.CarriedItems == 0) TryMarkingTrashUnlock();
            await Wait.Time(TimeSpan.FromMilliseconds(pile.DepositInterval.SecondsToMilliseconds()), ct);
        }

        if (totalMoved > 0 && worker is null) analyticsController.SendItemsDeposited(storedCarriedItemType.ToString(), pile.Id, totalMoved);
    }

    private async Task CollectMoney(IPileOfThingsProvider pile, CancellationToken ct)
    {
        pile.IsCollecting = true;
        try
        {
            int totalCollected = 0;
            int reduction = pile.Amount >= SmallPile ? (int)(pile.Amount / PortionsOfMoney) : Math.Min(pile.CollectionPerInterval, pile.Amount);
            while (!ct.IsCancellationRequested)
            {
                // Cuts the last portion to what is left, and gives 0 on an empty pile, which ends
                // the loop.
                reduction = Math.Min(reduction, pile.Amount);
                if (reduction == 0) break;
                var notes = TakeNotes(pile, reduction);
                if (totalCollected == 0) Play(static sounds => sounds.MoneyCollectedSound);
                totalCollected += reduction;
                SavePile(pile, SerializationTime.NextFrame);
                // Booked together with the smaller pile, before the notes fly. The purse on show
                // is read anew after the flight.
                saveStateController.ModifyState(new IncreaseGameCurrencySaveStateCommand(reduction), SerializationTime.NextFrame);
                await playerController.AnimateMoneyToPlayer(notes, ct);
                UpdateGameCurrencyFromSaveState();
            }

            if (totalCollected > 0) analyticsController.SendMoneyCollected(pile.Id, totalCollected);
        }
        finally { pile.IsCollecting = false; }
    }

    /// <summary>Of a night's takings only some are seen to fly.</summary>
    private static IReadOnlyList<SceneObject> TakeNotes(IPileOfThings pile, int count)
    {
        // From a pile of 400 a portion is 105: 60 notes fly, SetTo(355) drops the other 45 unseen,
        // and RemoveFrom(60) leaves 295.
        int seen = Math.Min(count, MostNotesInTheAir);
        pile.SetTo(pile.Amount - (count - seen));
        return pile.RemoveFrom(seen);
    }

    private async Task DepositMoney(IMoneySink sink, CancellationToken ct)
    {
        try
        {
            // At least one coin, as a debt of 4 would give 4 / 4.8 = 0 and could not be paid off.
            int amount = Math.Max(1, (int)(sink.LeftToSpend / PortionsOfPayment));
            while (sink.CurrentSpend < sink.TotalCost)
            {
                UpdateGameCurrencyFromSaveState();
                amount = Math.Min(amount, Payable(sink));
                if (amount <= 0) return;
                playerController.AnimateMoneyFromPlayer(amount, sink.Position, PaymentInterval);
                await Wait.Time(PaymentInterval, ct);

                // Another spot may have taken the money meanwhile.
                UpdateGameCurrencyFromSaveState();
                // With 30 coins and two spots each wanting 20, the first to get here takes 20 and
                // the other goes on with 10.
                amount = Math.Min(amount, Payable(sink));
                if (amount <= 0) return;
                sink.Spend(amount);
                saveStateController.ModifyState(
                    new SpendCurrencyOnUnlockSaveStateCommand(sink.UnlockId, amount, [new ReduceGameCurrencySaveStateCommand(amount)]),
                    SerializationTime.Never);
                UpdateGameCurrencyFromSaveState();
            }

            // Also what has become cheaper than what was paid for it before.
            if (sink.TotalCost > 0) await HandleUnlockOrUpgrade(sink, ct);
        }
        finally { _sinksBeingPaid.Remove(sink); }
    }

    /// <summary>
    /// What is still owed or what the purse holds, whichever is less: 10 owed and 25 coins give 10.
    /// </summary>
    private int Payable(IMoneySink sink) => Math.Min(sink.TotalCost - sink.CurrentSpend, _coins.Value);
}
