namespace Quandrel.Application.Rewards;

/// <summary>Says what a reward is. Whatever can be received is described by one.</summary>
public interface IRewardConfig;
