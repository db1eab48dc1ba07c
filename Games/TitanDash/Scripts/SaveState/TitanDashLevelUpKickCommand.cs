/*
 * Takes the cost from the coins and raises the kick level by one, or changes neither when the
 * coins fall short.
 */
namespace Quandrel.TitanDash.SaveState;

using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;

/// <summary>Buys a stronger kick.</summary>
public sealed class TitanDashLevelUpKickCommand(GameId gameId, int levelUpCost) : TitanDashSaveStateCommand(gameId)
{
    protected override void Execute(TitanDashSaveState saveState)
    {
        // A cost of 0 stands for a watched video.
        if (saveState.Coins < levelUpCost)
        {
            Log.Error("Not enough coins to level up kick!");
            return;
        }

        saveState.Coins -= levelUpCost;
        saveState.KickLevel++;
    }
}
