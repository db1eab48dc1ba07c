namespace Quandrel.Application.BoostTokens.Rewards;

using Quandrel.Application.Rewards;

/// <summary>Boost tokens, with the texts of their reward screen.</summary>
public interface IBoostTokensRewardConfig : IRewardConfig
{
    int Amount { get; }
    string Name { get; }
    string Description { get; }
}
