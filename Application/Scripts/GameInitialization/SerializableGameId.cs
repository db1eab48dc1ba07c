namespace Quandrel.Application.GameInitialization;

/// <summary>Names a game inside a config.</summary>
public sealed class SerializableGameId(string? gameId = null)
{
    public string? _gameId = gameId;

    public GameId GameId => new(_gameId);
}
