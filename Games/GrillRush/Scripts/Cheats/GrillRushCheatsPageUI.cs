/*
 * Wires a money field and three buttons to the save state. Each button sends a command that
 * changes the current level's save data, and the money button then has the economy controller
 * reread it. Setup attaches the handlers, so it is meant to run once for a page.
 */
namespace Quandrel.GrillRush.Cheats;

using System.Globalization;
using Quandrel.Application.Cheats;
using Quandrel.Application.SaveState;
using Quandrel.Application.Utils;
using Quandrel.GrillRush.Economy;
using Quandrel.GrillRush.SaveState;
using Quandrel.Runtime;
using R3;

/// <summary>Gives money, and ends two lessons. The restaurant sees the latter when it next reads what was bought.</summary>
public sealed class GrillRushCheatsPageUI : CheatsPageUI
{
    public required TextField _coinsAmount;
    public required Button _applyButton, _unlockCleaning1, _unlockCleaning2;

    public void Setup(IEconomyAndGameplayMegaController economyController, ISaveStateController saveStateController)
    {
        // Fills the field with the present amount and rewrites it at each change; the subscription
        // ends with the page.
        economyController.GameCurrency.Subscribe(amount => _coinsAmount.Text = amount.ToInvariantString()).RegisterTo(DestroyToken);
        _applyButton.Clicked += () =>
        {
            // Text that is no int leaves the money as it is: "250" sets 250, while "abc" or
            // "3000000000", which overflows, sets the current amount again.
            bool isNumber = int.TryParse(_coinsAmount.Text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int amount);
            Change(new SetCoinsCommand(isNumber ? amount : economyController.GameCurrency.CurrentValue));
            // Has to follow the command, or the controller would reread the old amount.
            economyController.UpdateGameCurrencyFromSaveState();
        };
        _unlockCleaning1.Clicked += () => Change(new SetFirstCleaningUnlock());
        _unlockCleaning2.Clicked += () => Change(new SetSecondCleaningUnlock());

        void Change(ISaveStateCommand command) => saveStateController.ModifyState(command, SerializationTime.NextFrame);
    }

    public sealed class SetCoinsCommand(int amount) : CurrentLevelSaveStateCommand
    {
        protected override void ExecuteWithNonNullLevel(GrillRushLevel level) => level.GameCurrency = amount;
    }

    public sealed class SetFirstCleaningUnlock : CurrentLevelSaveStateCommand
    {
        protected override void ExecuteWithNonNullLevel(GrillRushLevel level) => Unlock(level, GrillRusherConsts.FIRST_CLEANING_FLAG_ID);
    }

    /// <summary>
    /// The second button sets the cashier flag, so it ends that lesson by another id than the
    /// first.
    /// </summary>
    public sealed class SetSecondCleaningUnlock : CurrentLevelSaveStateCommand
    {
        protected override void ExecuteWithNonNullLevel(GrillRushLevel level) => Unlock(level, GrillRusherConsts.CASHIER_UNLOCK_ID);
    }

    /// <summary>
    /// A level without any unlocks has a null list, which is created and stored on the level before
    /// the flag is added at level 1.
    /// </summary>
    private static void Unlock(GrillRushLevel level, string flag) => (level.Unlocks ??= []).Add(new() { Name = flag, UpgradeLevel = 1 });
}
