/*
 * Holds the authored values in public fields and exposes them read-only through the interface,
 * from which PremiumCurrencyShopRewardHandler reads the amount and the texts.
 */
namespace Quandrel.Application.Rewards;

/// <inheritdoc cref="IPremiumCurrencyRewardConfig"/>
public sealed class PremiumCurrencyRewardConfig : RewardConfig, IPremiumCurrencyRewardConfig
{
    public int _amount;
    public string _name = "";
    public string _description = "";

    public int Amount => _amount;
    public string Name => _name;
    public string Description => _description;
}
