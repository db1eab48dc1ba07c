namespace Quandrel.Application.PremiumCurrency;

using Quandrel.Application.SaveState;
using R3;

/// <summary>Spends gems, and offers the shop's packs once when there are too few.</summary>
public interface IShopConnectedPremiumCurrencyController
{
    ReadOnlyReactiveProperty<int> CurrentAmount { get; }

    Task<bool> TrySpend(int amount, string source, IEnumerable<ISaveStateCommand> successCommands, CancellationToken ct);
}
