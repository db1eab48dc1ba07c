namespace Quandrel.Shared;

using R3;

/// <summary>For games whose currency is a plain amount.</summary>
public sealed class BasicGameEconomyIncreaseHandle(int reward, ReactiveProperty<int> gameCurrency) : IGameEconomyIncreaseHandle
{
    private readonly int _reward = reward;
    private readonly ReactiveProperty<int> _gameCurrency = gameCurrency;

    public void IncreaseByMultipleOf(double increase) => _gameCurrency.Value += (int)(_reward * increase);
}
