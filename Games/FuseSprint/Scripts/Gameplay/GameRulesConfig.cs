namespace Quandrel.FuseSprint.Gameplay;

/// <summary>What a mistake costs, as authored.</summary>
public sealed class GameRulesConfig : IGameRulesConfig
{
    public GameContinuing _playerFallsOff;

    public GameContinuing PlayerFallsOff => _playerFallsOff;
}
