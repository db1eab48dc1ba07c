namespace Quandrel.Application.Rewards.GameUnlock;

using Quandrel.Application.GameInitialization;

/// <summary>Opens a game.</summary>
public interface IGameUnlockRewardConfig
{
    GameId GameId { get; }

    /// <summary>What a daily login gives instead when the game is open already.</summary>
    IRewardConfig? Fallback { get; }
}
