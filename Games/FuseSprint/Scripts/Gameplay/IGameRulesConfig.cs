namespace Quandrel.FuseSprint.Gameplay;

/// <summary>What a mistake costs.</summary>
public interface IGameRulesConfig
{
    GameContinuing PlayerFallsOff { get; }
}
