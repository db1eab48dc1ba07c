namespace Quandrel.Shared.LevelUpRewards;

using Quandrel.Application.GameInitialization;

/// <summary>The game that a level opens.</summary>
/// <param name="isKnown">The player has tried it already.</param>
public sealed class GameUnlock(IGameInfo gameInfo, bool isKnown)
{
    public IGameInfo GameInfo { get; } = gameInfo;
    public bool IsKnown { get; } = isKnown;
}
