namespace Quandrel.Application.PremiumCurrency;

using Quandrel.Application.SaveState;
using R3;

/// <summary>The player's gems.</summary>
public interface IPremiumCurrencyController
{
    ReadOnlyReactiveProperty<int> CurrentAmount { get; }

    ReadOnlyReactiveProperty<bool> HasGainedPremiumCurrency { get; }

    void AddPremiumCurrency(int amount, string source, bool updateReactiveProperties);

    bool HasEnoughToSpend(int amount);

    /// <summary>
    /// Pays and stores what is bought in one write, or does neither. A price of 0 answers true without storing anything: the
    /// caller does that itself.
    /// </summary>
    bool TrySpend(int amount, string source, IEnumerable<ISaveStateCommand> successCommands);

    /// <summary>Shows what is stored, after the developers' tools have changed it.</summary>
    void CHEAT_UpdateFromSaveState();
}
