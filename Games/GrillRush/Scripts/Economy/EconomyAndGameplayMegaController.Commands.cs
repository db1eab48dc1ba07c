/*
 * Holds the commands through which the economy writes to the current level's record. Each command
 * carries its values from its constructor and applies them in ExecuteWithNonNullLevel, so it works
 * on the record as it is at that time. Lists and dictionaries that the record lacks are created on
 * first use. Two commands also expose FollowUpCommands, which tie further changes to the first
 * one. Requests that do not fit the record are logged and leave it as it was.
 */
namespace Quandrel.GrillRush.Economy;

using Quandrel.Application.SaveState;
using Quandrel.GrillRush.SaveState;
using Quandrel.Runtime;

/// <summary>All changes that the economy makes to the restaurant's record.</summary>
public sealed partial class EconomyAndGameplayMegaController
{
    public sealed class UpdatePileSaveStateCommand(string id, int amount) : CurrentLevelSaveStateCommand
    {
        /// <summary>
        /// Stores the amount as a total, not as a change, so a repeated command does no harm.
        /// </summary>
        protected override void ExecuteWithNonNullLevel(GrillRushLevel level) => (level.PileCounts ??= [])[id] = amount;
    }

    public sealed class IncreaseGameCurrencySaveStateCommand(int amount) : CurrentLevelSaveStateCommand
    {
        protected override void ExecuteWithNonNullLevel(GrillRushLevel level) =>
            level.GameCurrency = (int)Math.Min((long)level.GameCurrency + amount, int.MaxValue);
    }

    public sealed class ReduceGameCurrencySaveStateCommand(int amount) : CurrentLevelSaveStateCommand
    {
        protected override void ExecuteWithNonNullLevel(GrillRushLevel level)
        {
            // A price equal to the balance is allowed and leaves 0; a higher one takes nothing at
            // all.
            if (level.GameCurrency < amount) Log.Warning("There was not enough currency available");
            else level.GameCurrency -= amount;
        }
    }

    /// <summary>
    /// Notes what has been paid towards an unlock or upgrade, over several payments if need be. The
    /// player's balance is not touched here; that is left to a command such as those in followUps.
    /// </summary>
    public sealed class SpendCurrencyOnUnlockSaveStateCommand(string unlockId, int amount, IEnumerable<ISaveStateCommand> followUps) :
        CurrentLevelSaveStateCommand, ISaveStateCommandWithFollowUpCommands
    {
        public IEnumerable<ISaveStateCommand> FollowUpCommands => followUps;

        protected override void ExecuteWithNonNullLevel(GrillRushLevel level)
        {
            // Find has created the list if it was missing, so Unlocks can be used without a null
            // check in the other branch.
            if (Find(level, item => item.Name == unlockId) is { } unlock) unlock.SpentCurrency += amount;
            else level.Unlocks!.Add(new() { Name = unlockId, SpentCurrency = amount });
        }
    }

    public sealed class UnlockItemSaveStateCommand(string unlockId) : CurrentLevelSaveStateCommand
    {
        protected override void ExecuteWithNonNullLevel(GrillRushLevel level)
        {
            // An entry at level 0 holds only payments. It becomes level 1 and its payments go back
            // to 0, so that saving for the next step starts from nothing.
            if (Find(level, item => item.Name == unlockId && item.UpgradeLevel == 0) is { } unlock)
                (unlock.UpgradeLevel, unlock.SpentCurrency) = (1, 0);
            else level.Unlocks!.Add(new() { Name = unlockId, UpgradeLevel = 1 });
        }
    }

    public sealed class UpgradeItemSaveStateCommand(string unlockId) : CurrentLevelSaveStateCommand
    {
        protected override void ExecuteWithNonNullLevel(GrillRushLevel level)
        {
            // Only things already unlocked can rise. Level 2 with 80 paid becomes level 3 with 0
            // paid.
            if (Find(level, item => item.Name == unlockId && item.UpgradeLevel > 0) is { } unlock)
                (unlock.UpgradeLevel, unlock.SpentCurrency) = (unlock.UpgradeLevel + 1, 0);
            else Log.Warning("You should use UnlockItemSaveStateCommand instead");
        }
    }

    public sealed class ProvideUnlockStars(int unlockStars) : CurrentLevelSaveStateCommand
    {
        protected override void ExecuteWithNonNullLevel(GrillRushLevel level) => level.UnlockStars += unlockStars;
    }

    /// <summary>Counts times that burgers were handed over, however many.</summary>
    public sealed class AddBurgerSold : CurrentLevelSaveStateCommand
    {
        protected override void ExecuteWithNonNullLevel(GrillRushLevel level) => level.BurgersSold++;
    }

    public sealed class SeatCustomerAtTableSaveStateCommand(int tableNumber, int seatIndex, int burgerCount) : CurrentLevelSaveStateCommand
    {
        protected override void ExecuteWithNonNullLevel(GrillRushLevel level)
        {
            var tables = level.CustomersAtTables ??= [];
            // The first guest at a table creates its entry; later ones are added to the same list.
            if (!tables.TryGetValue(tableNumber, out var table)) tables[tableNumber] = table = new();
            (table.SeatIndexes ??= []).Add(new() { SeatIndex = seatIndex, BurgerCount = burgerCount });
        }
    }

    public sealed class EmptyTableSaveStateCommand(int tableNumber) : CurrentLevelSaveStateCommand
    {
        protected override void ExecuteWithNonNullLevel(GrillRushLevel level)
        {
            // The table keeps its entry and gets an empty list. A table that was never used has no
            // entry, and nothing happens.
            if (level.CustomersAtTables?.TryGetValue(tableNumber, out var table) == true) table.SeatIndexes = [];
        }
    }

    public sealed class UnlockCustomersSaveStateCommand : CurrentLevelSaveStateCommand
    {
        protected override void ExecuteWithNonNullLevel(GrillRushLevel level) => level.HasUnlockedCustomers = true;
    }

    public sealed class UnlockCarCustomersSaveStateCommand : CurrentLevelSaveStateCommand
    {
        protected override void ExecuteWithNonNullLevel(GrillRushLevel level) => level.HasUnlockedCarCustomers = true;
    }

    public sealed class MarkInitialMoneyGivenSaveStateCommand : CurrentLevelSaveStateCommand
    {
        protected override void ExecuteWithNonNullLevel(GrillRushLevel level) => level.HasBeenGivenInitialMoney = true;
    }

    public sealed class MarkFirstTrashUnlockSaveStateCommand : CurrentLevelSaveStateCommand
    {
        protected override void ExecuteWithNonNullLevel(GrillRushLevel level) => level.HasDoneFirstTrashUnlock = true;
    }

    public sealed class MarkBurgerBoxAsSold : CurrentLevelSaveStateCommand
    {
        protected override void ExecuteWithNonNullLevel(GrillRushLevel level) => level.HasSoldBurgerBox = true;
    }

    /// <summary>Prolongs a boost that runs, or starts it.</summary>
    public sealed class AddBoosterEndTime(string boosterType, TimeSpan moreTimeForBooster, DateTime now) : CurrentLevelSaveStateCommand
    {
        protected override void ExecuteWithNonNullLevel(GrillRushLevel level)
        {
            var times = level.BoosterEndTimes ??= [];
            // Time left over is kept. With 30 s to add at 12:00:00, an end at 12:00:40 becomes
            // 12:01:10, while one at 11:59:50 has passed and gives 12:00:30.
            times[boosterType] = (times.TryGetValue(boosterType, out var end) && end > now ? end : now) + moreTimeForBooster;
        }
    }

    public sealed class RegisterBoosterToken(int positionIndex, string type, float value, DateTime endTime) : CurrentLevelSaveStateCommand
    {
        /// <summary>
        /// Either level of the nested record may still be missing, so both are created on the way
        /// to the list.
        /// </summary>
        protected override void ExecuteWithNonNullLevel(GrillRushLevel level) =>
            ((level.SpawnedPowerups ??= new()).Boosts ??= []).Add(new()
            {
                PositionIndex = positionIndex, Type = type, Value = value, EndTime = endTime,
            });
    }

    /// <summary>
    /// Takes one token of the type off the record. FollowUpCommands are offered whether or not a
    /// token was found.
    /// </summary>
    public sealed class RemoveBoosterToken(string type, IEnumerable<ISaveStateCommand> followUpCommand) :
        CurrentLevelSaveStateCommand, ISaveStateCommandWithFollowUpCommands
    {
        public IEnumerable<ISaveStateCommand> FollowUpCommands => followUpCommand;

        protected override void ExecuteWithNonNullLevel(GrillRushLevel level)
        {
            // Only the first match goes, which is enough as long as one token of a type lies there
            // at a time.
            if (level.SpawnedPowerups is not { } powerups) Log.Error("Spawned boosts was not properly initialized");
            else if ((powerups.Boosts ??= []).FindIndex(boost => boost.Type == type) is >= 0 and var index) powerups.Boosts.RemoveAt(index);
            else Log.Warning("No Boost of the given type was found");
        }
    }

    /// <summary>
    /// Searches the unlocks, creating the list when there is none, and gives null without a match.
    /// Callers rely on that list when they add an entry.
    /// </summary>
    private static UnlockAndLevel? Find(GrillRushLevel level, Predicate<UnlockAndLevel> isMeant) => (level.Unlocks ??= []).Find(isMeant);
}
