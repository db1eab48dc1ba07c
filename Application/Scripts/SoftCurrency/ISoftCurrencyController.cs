namespace Quandrel.Application.SoftCurrency;

using Quandrel.Application.SaveState;
using R3;

/// <summary>The player's coins.</summary>
public interface ISoftCurrencyController
{
    /// <summary>What counters show: the stored balance less what is being spent, as of the last refresh.</summary>
    ReadOnlyReactiveProperty<int> CurrentAmount { get; }

    bool HasGainedSoftCurrency { get; }

    /// <summary>Stores coins at once. Without the refresh, counters wait for <see cref="UpdateCurrentAmountFromSaveState"/>.</summary>
    void AddSoftCurrency(int amount, bool updateReactiveProperties);

    /// <summary>Stores coins together with other changes.</summary>
    void AddSoftCurrency(int amount, IEnumerable<ISaveStateCommand> successFollowUpCommands);

    void UpdateCurrentAmountFromSaveState();

    /// <summary>Takes coins out of the counter. They stay stored until the spending is completed.</summary>
    void PrepareSpending(int amount);

    /// <summary>Pays all that was prepared and stores what it buys, or does neither.</summary>
    bool CompleteSpending(IEnumerable<ISaveStateCommand> successFollowUpCommands);

    void DiscardPreparedSpending();
}
