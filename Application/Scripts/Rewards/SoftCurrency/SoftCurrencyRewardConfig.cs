/*
 * Keeps the authored number of coins in a public field and exposes it read-only.
 */
namespace Quandrel.Application.Rewards.SoftCurrency;

/// <inheritdoc cref="ISoftCurrencyRewardConfig"/>
public sealed class SoftCurrencyRewardConfig : RewardConfig, ISoftCurrencyRewardConfig
{
    public int _amount;

    public int Amount => _amount;
}
