/*
 * Tells SoftCurrencyRewardHandler how many coins to add and to show.
 */
namespace Quandrel.Application.Rewards.SoftCurrency;

/// <summary>Coins.</summary>
public interface ISoftCurrencyRewardConfig
{
    int Amount { get; }
}
