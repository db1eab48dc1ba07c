/*
 * Stores one reward's amount and texts; the amount is not checked here, but when the save command
 * adds it.
 */
namespace Quandrel.Application.BoostTokens.Rewards;

using Quandrel.Application.Rewards;

/// <inheritdoc cref="IBoostTokensRewardConfig"/>
public sealed class BoostTokensRewardConfig : RewardConfig, IBoostTokensRewardConfig
{
    public int _amount;
    public string _name = "";
    public string _description = "";

    public int Amount => _amount;
    public string Name => _name;
    public string Description => _description;
}
