namespace Quandrel.Application.Rewards;

/// <summary>Base of all authored rewards.</summary>
public abstract class RewardConfig : IRewardConfig;
