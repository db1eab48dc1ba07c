/*
 * Adds one to the attempts at the current level; winning or forcing a level sets them to 0.
 */
namespace Quandrel.TitanDash.SaveState;

using Quandrel.Application.GameInitialization;

/// <summary>A run has begun.</summary>
public sealed class TitanDashLevelStartCommand(GameId gameId) : TitanDashSaveStateCommand(gameId)
{
    protected override void Execute(TitanDashSaveState saveState) => saveState.LevelAttempts++;
}
