namespace Quandrel.GameHub.GameRoom;

using Quandrel.Application.GameInitialization;
using Quandrel.Utils;

/// <summary>What the player chose for a room; only a choice carries a game.</summary>
public sealed class GameSelectionUIResult(GameSelectionUIResultType type, Option<GameId> gameId)
{
    public GameSelectionUIResultType Type { get; } = type;
    public Option<GameId> GameId { get; } = gameId;
}
