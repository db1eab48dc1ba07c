/*
 * Adds one to the save state's count of level attempts each time it is executed.
 */
namespace Quandrel.MunchSwell.SaveState;

using Quandrel.Application.GameInitialization;

/// <summary>An attempt has begun.</summary>
public sealed class MunchSwellStartLevelAttemptCommand(GameId gameId) : MunchSwellSaveStateCommand(gameId)
{
    protected override void Execute(MunchSwellSaveState saveState) => saveState.LevelAttempts++;
}
