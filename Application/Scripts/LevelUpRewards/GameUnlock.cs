namespace Quandrel.Shared.LevelUpRewards;

using Quandrel.Application.GameInitialization;

/// <summary>The game that a level opens.</summary>
public sealed class GameUnlock(IGameInfo gameInfo)
{
    public IGameInfo GameInfo { get; } = gameInfo;
}
