namespace Quandrel.Shared;

using R3;

/// <summary>For games whose currency is a plain amount.</summary>
public sealed class BasicGameEconomyIncreaseHandle(int reward, ReactiveProperty<int> gameCurrency) : IGameEconomyIncreaseHandle
{
    public void IncreaseByMultipleOf(double increase) => gameCurrency.Value += (int)(reward * increase);
}
