/*
 * Changes the gem balance through save commands and publishes the result to listeners. The save
 * holds the true amount; the reactive properties are a copy that UpdateFromSaveState renews.
 * Initialize must run first, as the copy starts at 0. Gains and spends are reported to analytics
 * after the save has changed.
 */
namespace Quandrel.Application.PremiumCurrency;

using Quandrel.Application.PremiumCurrency.Analytics;
using Quandrel.Application.PremiumCurrency.SaveState;
using Quandrel.Application.SaveState;
using Quandrel.Runtime;
using R3;

/// <summary>Keeps the gems in the save, and tells the screens how many there are.</summary>
public sealed class PremiumCurrencyController(
    IPremiumCurrencyAnalyticsController premiumCurrencyAnalyticsController, ISaveStateController saveStateController)
    : IPremiumCurrencyController, IInitializable
{
    private readonly ReactiveProperty<int> _currentAmount = new(0);
    private readonly ReactiveProperty<bool> _hasGainedPremiumCurrency = new(false);

    public ReadOnlyReactiveProperty<int> CurrentAmount => _currentAmount;

    public ReadOnlyReactiveProperty<bool> HasGainedPremiumCurrency => _hasGainedPremiumCurrency;

    private int SavedAmount => saveStateController.GetCurrentState().PremiumCurrency;

    public void Initialize() => UpdateFromSaveState();

    public void AddPremiumCurrency(int amount, string source, bool updateReactiveProperties)
    {
        saveStateController.ModifyState(new AddPremiumCurrencyCommand(amount), SerializationTime.NextFrame);
        // Read after the command, so the event carries the new balance.
        premiumCurrencyAnalyticsController.SendGain(amount, SavedAmount, source);
        // A caller that passes false leaves the published amount behind the save until the next
        // update, for instance to let a screen count up later.
        if (updateReactiveProperties) UpdateFromSaveState();
    }

    /// <summary>
    /// Compares with the published amount, not the saved one: with 30 published and 130 saved, a
    /// price of 100 is refused.
    /// </summary>
    public bool HasEnoughToSpend(int amount) => _currentAmount.Value >= amount;

    /// <summary>
    /// With 30 gems a price of 50 fails at the first check, and nothing is written or reported.
    /// </summary>
    public bool TrySpend(int amount, string source, IEnumerable<ISaveStateCommand> successCommands)
    {
        if (!HasEnoughToSpend(amount)) return false;
        var removal = new RemovePremiumCurrencyCommand(amount, successCommands);
        // The update also runs when the write throws, so the published amount matches whatever the
        // save then holds.
        try { saveStateController.ModifyState(removal, SerializationTime.NextFrame); }
        finally { UpdateFromSaveState(); }

        // The command refuses 0 and reports no success, so a free purchase is let through here; a
        // negative amount passes the first check but fails at this one.
        if (amount != 0 && !removal.IsSuccess) return false;
        premiumCurrencyAnalyticsController.SendSpend(amount, SavedAmount, source);
        return true;
    }

    public void UpdateFromSaveState()
    {
        var saveState = saveStateController.GetCurrentState();
        _currentAmount.Value = saveState.PremiumCurrency;
        _hasGainedPremiumCurrency.Value = saveState.HasGainedPremiumCurrency;
    }

    public void CHEAT_UpdateFromSaveState() => UpdateFromSaveState();
}
