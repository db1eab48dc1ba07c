/*
 * Keeps a counter equal to the stored balance less the coins prepared for spending. Additions go
 * into the save first, and the counter follows at once or at a later refresh. Spending takes two
 * steps: PrepareSpending lowers only the counter, then CompleteSpending pays the whole prepared
 * sum or DiscardPreparedSpending gives it back to the counter.
 */
namespace Quandrel.Application.SoftCurrency;

using Quandrel.Application.SaveState;
using Quandrel.Application.SoftCurrency.SaveState;
using Quandrel.Runtime;
using R3;

/// <summary>
/// The stored balance is the only truth. What counters show may lag behind it, while won coins still fly, or run ahead of it, while
/// coins pour into a purchase that is not stored yet.
/// </summary>
public sealed class SoftCurrencyController(ISaveStateController saveStateController) : ISoftCurrencyController, IInitializable
{
    private readonly ReactiveProperty<int> _currentAmount = new(0);

    /// <summary>One sum for everybody who prepares spending.</summary>
    private int _prepareSpendAmount;

    public ReadOnlyReactiveProperty<int> CurrentAmount => _currentAmount;

    public bool HasGainedSoftCurrency => saveStateController.GetCurrentState().HasGainedSoftCurrency;

    public void Initialize() => UpdateCurrentAmountFromSaveState();

    public void AddSoftCurrency(int amount, bool updateReactiveProperties)
    {
        saveStateController.ModifyState(new AddSoftCurrencyCommand(amount, []), SerializationTime.NextFrame);
        // Skipping the refresh lets the caller show the coins later, although they are already in
        // the state.
        if (updateReactiveProperties) UpdateCurrentAmountFromSaveState();
    }

    public void AddSoftCurrency(int amount, IEnumerable<ISaveStateCommand> successFollowUpCommands)
    {
        saveStateController.ModifyState(new AddSoftCurrencyCommand(amount, successFollowUpCommands), SerializationTime.NextFrame);
        UpdateCurrentAmountFromSaveState();
    }

    public void UpdateCurrentAmountFromSaveState() => _currentAmount.Value = saveStateController.SoftCurrencyAmount() - _prepareSpendAmount;

    public void PrepareSpending(int amount)
    {
        _prepareSpendAmount += amount;
        // Changes the shown value without reading the save, so coins that were added without a
        // refresh stay hidden.
        _currentAmount.Value -= amount;
    }

    public bool CompleteSpending(IEnumerable<ISaveStateCommand> successFollowUpCommands)
    {
        // Taken before the finally block clears the sum. With 500 stored and 200 prepared, 300 is
        // stored afterwards and the counter stays at 300; with only 100 stored, nothing is paid
        // and the counter returns to 100.
        int price = _prepareSpendAmount;
        bool isCovered = saveStateController.SoftCurrencyAmount() >= price;
        try
        {
            // RemoveSoftCurrencyCommand refuses amounts below 1 and would drop the follow-up
            // commands, so a free purchase needs the other command.
            ISaveStateCommand purchase = price > 0
                ? new RemoveSoftCurrencyCommand(price, successFollowUpCommands) : new TakeForNothingCommand(successFollowUpCommands);
            if (isCovered) saveStateController.ModifyState(purchase, SerializationTime.NextFrame);
        }
        finally { DiscardPreparedSpending(); }

        return isCovered;
    }

    public void DiscardPreparedSpending()
    {
        _prepareSpendAmount = 0;
        UpdateCurrentAmountFromSaveState();
    }
}
