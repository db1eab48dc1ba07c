namespace Quandrel.Application.PremiumCurrency;

using Quandrel.Application.PremiumCurrency.Analytics;
using Quandrel.Application.PremiumCurrency.SaveState;
using Quandrel.Application.SaveState;
using Quandrel.Runtime;
using R3;

/// <summary>Keeps the gems in the save, and tells the screens how many there are.</summary>
public sealed class PremiumCurrencyController(IPremiumCurrencyAnalyticsController premiumCurrencyAnalyticsController, ISaveStateController saveStateController)
    : IPremiumCurrencyController, IInitializable
{
    private readonly ReactiveProperty<int> _currentAmount = new(0);
    private readonly ReactiveProperty<bool> _hasGainedPremiumCurrency = new(false);
    private readonly IPremiumCurrencyAnalyticsController _premiumCurrencyAnalyticsController = premiumCurrencyAnalyticsController;
    private readonly ISaveStateController _saveStateController = saveStateController;

    public ReadOnlyReactiveProperty<int> CurrentAmount => _currentAmount;

    public ReadOnlyReactiveProperty<bool> HasGainedPremiumCurrency => _hasGainedPremiumCurrency;

    private int SavedAmount => _saveStateController.GetCurrentState().PremiumCurrency;

    public void Initialize() => UpdateFromSaveState();

    public void AddPremiumCurrency(int amount, string source, bool updateReactiveProperties)
    {
        _saveStateController.ModifyState(new AddPremiumCurrencyCommand(amount), SerializationTime.NextFrame);
        _premiumCurrencyAnalyticsController.SendGain(amount, SavedAmount, source);
        if (updateReactiveProperties) UpdateFromSaveState();
    }

    public bool HasEnoughToSpend(int amount) => _currentAmount.Value >= amount;

    public bool TrySpend(int amount, string source, IEnumerable<ISaveStateCommand> successCommands)
    {
        if (!HasEnoughToSpend(amount)) return false;
        var removal = new RemovePremiumCurrencyCommand(amount, successCommands);
        try { _saveStateController.ModifyState(removal, SerializationTime.NextFrame); }
        finally { UpdateFromSaveState(); }

        if (amount != 0 && !removal.IsSuccess) return false;
        _premiumCurrencyAnalyticsController.SendSpend(amount, SavedAmount, source);
        return true;
    }

    public void UpdateFromSaveState()
    {
        var saveState = _saveStateController.GetCurrentState();
        _currentAmount.Value = saveState.PremiumCurrency;
        _hasGainedPremiumCurrency.Value = saveState.HasGainedPremiumCurrency;
    }
}
