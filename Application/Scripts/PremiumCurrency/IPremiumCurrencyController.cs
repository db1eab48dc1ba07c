namespace Quandrel.Application.PremiumCurrency;

using Quandrel.Application.SaveState;
using R3;

/// <summary>The player's gems.</summary>
public interface IPremiumCurrencyController
{
    ReadOnlyReactiveProperty<int> CurrentAmount { get; }

    ReadOnlyReactiveProperty<bool> HasGainedPremiumCurrency { get; }

    void AddPremiumCurrency(int amount, string source, bool updateReactiveProperties);

    /// <summary>Brings what is shown up to date after a change that came by another way.</summary>
    void UpdateFromSaveState();

    bool HasEnoughToSpend(int amount);

    /// <summary>
    /// Pays and stores what is bought in one write, or does neither. A price of 0 answers true without storing anything: the
    /// caller does that itself.
    /// </summary>
    bool TrySpend(int amount, string source, IEnumerable<ISaveStateCommand> successCommands);
}
