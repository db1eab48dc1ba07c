/*
 * Names the game to open and an optional fallback reward, exposing the serializable fields as the
 * types the interface asks for.
 */
namespace Quandrel.Application.Rewards.GameUnlock;

using Quandrel.Application.GameInitialization;

/// <inheritdoc cref="IGameUnlockRewardConfig"/>
public sealed class GameUnlockRewardConfig : RewardConfig, IGameUnlockRewardConfig
{
    public required SerializableGameId _gameId;
    public RewardConfig? _fallback;

    public GameId GameId => _gameId.GameId;
    public IRewardConfig? Fallback => _fallback;
}
