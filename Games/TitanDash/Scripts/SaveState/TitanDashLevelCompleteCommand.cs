namespace Quandrel.TitanDash.SaveState;

using Quandrel.Application.GameInitialization;

/// <summary>The titan is down: its coins are earned, the next level waits.</summary>
public sealed class TitanDashLevelCompleteCommand(GameId gameId, int coinsCollected) : TitanDashSaveStateCommand(gameId)
{
    protected override void Execute(TitanDashSaveState saveState)
    {
        saveState.Level++;
        saveState.LevelAttempts = 0;
        saveState.AddCoins(coinsCollected);
    }
}
