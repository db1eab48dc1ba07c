/*
 * The save state says what is owned, the chart what may follow, and the cost config at what price;
 * UpdateUnlockedContent brings the three together and passes the result to the engine. When
 * DepositMoney has paid a spot in full, HandleUnlockOrUpgrade stores the stars, completes the
 * unlock or upgrade, and then shows the stars. Unlock changes the save state alone, so the scene
 * follows when UpdateUnlockedContent is called afterwards. Without a loaded cost config nothing
 * counts as unlocked.
 */
namespace Quandrel.GrillRush.Economy;

using Quandrel.Application.SaveState;
using Quandrel.GrillRush.SaveState;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>What is bought, what can be bought, and what happens when it is.</summary>
public sealed partial class EconomyAndGameplayMegaController
{
    private static readonly TimeSpan BreathBeforeUnlock = TimeSpan.FromMilliseconds(250);

    private bool _handleUnlockOrUpgrade;

    /// <summary>
    /// Built anew from the save state at each read, so a copy taken before an unlock is out of date
    /// after it. The caller owns the list and may add to it. With no level or no cost config it is
    /// empty.
    /// </summary>
    private List<ItemUnlockAndLevel> UnlockedItems
    {
        get
        {
            var items = new List<ItemUnlockAndLevel>();
            foreach (var costs in _costConfig)
                foreach (var level in saveStateController.GetCurrentLevel())
                    foreach (var item in level.Unlocks)
                        if (item.Name is { } name)
                            items.Add(
                                new(
                                    name, item.UpgradeLevel, item.SpentCurrency, costs.NextCostFor(name, item.UpgradeLevel),
                                    costs.MaximumLevelFor(name)));
            return items;
        }
    }

    /// <summary>
    /// An entry alone does not do: a spot can have money spent on it and still be at level 0.
    /// </summary>
    private bool IsUnlocked(string unlockId) => UnlockedItems.Exists(item => item.Name == unlockId && item.Level > 0);

    private void UpdateUnlockedContent()
    {
        foreach (var (engine, chart, costs) in (_engine, _unlockOrderChart, _costConfig).Join())
        {
            var current = UnlockedItems;
            var purchasable = GetUnlockeables(current, chart, costs);
            bool hasUnlockedAny = false;
            foreach (var item in purchasable)
            {
                // Whatever the engine reports as having no locked content is unlocked here at
                // once, without payment.
                if (!engine.HasNoLockedContent(item.Name)) continue;
                Unlock(item.Name);
                hasUnlockedAny = true;
            }

            if (hasUnlockedAny)
            {
                // The unlocks above changed the save state and may have met further prerequisites,
                // so both lists are read again before the engine sees them.
                current = UnlockedItems;
                purchasable = GetUnlockeables(current, chart, costs);
            }

            // The engine finds what can be bought by its level 0 entry in this list. A part-paid
            // item may stand in it twice, with the same level and the same sum spent.
            current.AddRange(purchasable);
            string[] upgradeable = [.. chart.UpgradeUnlocks.Where(row => IsUpgradeOpen(row, current)).Select(static row => row.Unlock)];
            engine.IterateUnlockedContent(current, upgradeable);
            workerController.UnlocksUpdated();
        }
    }

    private static List<ItemUnlockAndLevel> GetUnlockeables(List<ItemUnlockAndLevel> current, IUnlockOrderChart chart, ICostConfig costs)
    {
        var found = new List<ItemUnlockAndLevel>();
        foreach (var row in chart.PrerequisitesAndUnlocks)
        {
            // A name not yet in the list gives the default entry, with level 0 and nothing spent,
            // so a fresh item passes the level test.
            var entry = current.Find(item => item.Name == row.Unlock);
            if (entry.Level > 0 || !row.Prerequisites.All(name => current.Exists(item => item.Name == name))) continue;
            // What was spent earlier is carried over, so a half-paid spot goes on from where it
            // stood.
            found.Add(new(row.Unlock, 0, entry.SpentCurrency, costs.NextCostFor(row.Unlock, 0), costs.MaximumLevelFor(row.Unlock)));
        }

        return found;
    }

    /// <summary>
    /// Both ends of the range count: with a minimum of 1 and a maximum of 3, levels 1 to 3 are
    /// open, 0 and 4 are not. An item missing from the list counts as level 0.
    /// </summary>
    private static bool IsUpgradeOpen(PrerequisitesAndUpgrades row, List<ItemUnlockAndLevel> current)
    {
        int level = current.Find(item => item.Name == row.Unlock).Level;
        return level >= row.MinimumLevelForPrequisite && level <= row.MaximumLevelForPrequisite
            && row.Prerequisites.All(name => current.Exists(item => item.Name == name && item.Level > 0));
    }

    /// <summary>
    /// A step is paid in full: now it comes true. Its stars are stored at once, and seen when it has popped up: the game may be closed meanwhile.
    /// </summary>
    private async Task HandleUnlockOrUpgrade(IMoneySink sink, CancellationToken ct)
    {
        _handleUnlockOrUpgrade = true;
        try
        {
            foreach (var costs in _costConfig)
            {
                string id = sink.UnlockId;
                // Read before the step is completed, as completing it may change the level the
                // stars are looked up by.
                var reward = costs.StarsFor(id, sink.UpgradeLevel);
                foreach (int stars in reward) StoreStars(stars);
                // Asked before anything is unlocked here: an item already above level 0 is
                // upgraded, any other is unlocked for the first time.
                if (IsUnlocked(id)) await CompleteUpgrade(sink, id, ct);
                else await CompleteUnlock(sink, id, ct);
                foreach (int stars in reward) await ShowStars(stars, ct);
            }
        }
        finally { _handleUnlockOrUpgrade = false; }
    }

    private async Task CompleteUpgrade(IMoneySink sink, string id, CancellationToken ct)
    {
        saveStateController.ModifyState(new UpgradeItemSaveStateCommand(id), SerializationTime.NextFrame);
        // Follows the command, so the level reported is the one just reached.
        analyticsController.SendItemUpgraded(id, saveStateController.LevelFor(id).GetOrElse(0));
        // Also looks at the new level: a counter that has just come to level 2 passes and brings
        // the cashier with it.
        if (id == GrillRusherConsts.CASHIER_COUNTER_ID && saveStateController.IsHigherThanLevel(id, 1))
        {
            Unlock(GrillRusherConsts.CASHIER_UNLOCK_ID);
            UpdateUnlockedContent();
        }

        await sink.AnimateUpgrade(ct);
        // Shows the new level after the animation; for a counter that brought the cashier, the
        // call above has already done so.
        UpdateUnlockedContent();
    }

    private async Task CompleteUnlock(IMoneySink sink, string id, CancellationToken ct)
    {
        // Stored before any animation, so the item is owned even if the game closes while it is
        // still popping up.
        Unlock(id);
        switch (id)
        {
            case GrillRusherConsts.CASHIER_COUNTER_ID:
                // Must come before the refresh, which reads the customers' unlocks from the save
                // state.
                saveStateController.ModifyState(new UnlockCustomersSaveStateCommand(), SerializationTime.NextFrame);
                customersController.RefreshUnlocksFromSaveState();
                break;
            case GrillRusherConsts.DRIVE_THRU_COUNTER_ID:
                saveStateController.ModifyState(new UnlockCarCustomersSaveStateCommand(), SerializationTime.NextFrame);
                customersController.RefreshUnlocksFromSaveState();
                break;
            case GrillRusherConsts.ENTRANCE_ID:
                // The dance is waited for; the entrance's own animation then runs alongside the
                // steps below.
                await playerController.AnimateEntranceDance(ct);
                sink.AnimateEntranceUnlock(ct).Forget();
                break;
            case GrillRusherConsts.UPGRADE_OFFICE_ID:
                overlayController.OpenMapIcon();
                break;
        }

        await Wait.Time(BreathBeforeUnlock, ct);
        await sink.AnimateUnlock(ct);
        tableController.UpdateTablesClean();
        UpdateUnlockedContent();
    }

    private void Unlock(string id)
    {
        saveStateController.ModifyState(new UnlockItemSaveStateCommand(id), SerializationTime.NextFrame);
        analyticsController.SendItemUnlocked(id);
    }

    private void StoreStars(int stars) => saveStateController.ModifyState(new ProvideUnlockStars(stars), SerializationTime.NextFrame);

    private async Task ShowStars(int stars, CancellationToken ct)
    {
        // Goes through a copy, since a listener may be added or removed during an await and a
        // changed list would break the loop. Each listener finishes before the next one starts.
        foreach (var listener in _unlockStarsListeners.ToArray()) await listener.UnlockStarsGiven(stars, ct);
    }

    /// <summary>Who has cleaned up once knows how it goes.</summary>
    private void TryMarkingTrashUnlock()
    {
        if (saveStateController.GetCurrentLevel().Exists(static level => level.HasDoneFirstTrashUnlock)) return;
        // Stored like any other item, so chart rows can name it as a prerequisite; the refresh
        // below then opens what depends on it.
        Unlock(GrillRusherConsts.FIRST_CLEANING_FLAG_ID);
        saveStateController.ModifyState(new MarkFirstTrashUnlockSaveStateCommand(), SerializationTime.NextFrame);
        UpdateUnlockedContent();
    }
}
