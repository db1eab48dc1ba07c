namespace Quandrel.TitanDash.SaveState;

using Quandrel.Application.GameInitialization;

/// <summary>Puts the player at the start of any level, with no attempt at it yet.</summary>
public sealed class TitanDashForceSetLevelCommand(GameId gameId, int level) : TitanDashSaveStateCommand(gameId)
{
    protected override void Execute(TitanDashSaveState saveState) => (saveState.Level, saveState.LevelAttempts) = (level, 0);
}
