namespace Quandrel.MunchSwell.SaveState;

using Quandrel.Application.GameInitialization;

/// <summary>An attempt is over. Who has won goes on to the next level, where all stats begin anew.</summary>
public sealed class MunchSwellLevelCompleteCommand(GameId gameId, bool won, int coins) : MunchSwellSaveStateCommand(gameId)
{
    protected override void Execute(MunchSwellSaveState saveState)
    {
        if (saveState.Level > MunchSwellStatic.TUTORIAL_LEVELS) saveState.TotalBossFights++;
        saveState.LevelBossFights++;
        saveState.Coins += coins;
        if (!won) return;
        saveState.GivenFreeUpgradesForThisLevel = false;
        saveState.LevelBossFights = saveState.LevelAttempts = 0;
        saveState.Level = Math.Max(saveState.Level, 1) + 1;
        saveState.SizeLevel = saveState.TimeLevel = saveState.ExpLevel = 1;
    }
}
