/*
 * Trades coins for one more wall distance level, or logs an error and leaves the record alone.
 */
namespace Quandrel.TitanDash.SaveState;

using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;

/// <summary>Buys a longer way to the score walls.</summary>
public sealed class TitanDashLevelUpWallDistanceCommand(GameId gameId, int levelUpCost) : TitanDashSaveStateCommand(gameId)
{
    protected override void Execute(TitanDashSaveState saveState)
    {
        // Checked before either field changes, so nothing is half bought; coins equal to the cost
        // are enough.
        if (saveState.Coins < levelUpCost)
        {
            Log.Error("Not enough coins to level up wall distance!");
            return;
        }

        saveState.WallDistanceLevel++;
        saveState.Coins -= levelUpCost;
    }
}
