namespace Quandrel.Application.GameUnlocking;

using Quandrel.Application.GameInitialization;

/// <summary>An authored unlock order. Its label is the key that a player's save keeps.</summary>
public sealed class GameUnlockOrderConfig : IGameUnlockOrderConfig
{
    public SerializableGameId[] _unlockOrder = [];

    public IEnumerable<GameId> UnlockOrder => _unlockOrder.Select(static game => game.GameId);
}
