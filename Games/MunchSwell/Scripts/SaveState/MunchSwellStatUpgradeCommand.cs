/*
 * Takes the price in coins, unless a video has paid, and then adds one to the level of the chosen
 * stat. Too few coins end it before anything has changed.
 */
namespace Quandrel.MunchSwell.SaveState;

using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;
using static MunchSwellStatic;

/// <summary>Raises a stat, for coins or for a video.</summary>
public sealed class MunchSwellStatUpgradeCommand(GameId gameId, UpgradeType upgradeType, int cost, bool useAdAsCost)
    : MunchSwellSaveStateCommand(gameId)
{
    protected override void Execute(MunchSwellSaveState saveState)
    {
        if (!useAdAsCost)
        {
            // A balance equal to the cost is enough: 50 coins pay for 50 and leave 0.
            if (saveState.Coins < cost)
            {
                Log.Error($"Tried to upgrade {upgradeType}, cost {cost}, but player has only {saveState.Coins}");
                return;
            }

            saveState.Coins -= cost;
        }

        switch (upgradeType)
        {
            case UpgradeType.Size: saveState.SizeLevel++; break;
            case UpgradeType.Time: saveState.TimeLevel++; break;
            case UpgradeType.Exp: saveState.ExpLevel++; break;
        }
    }
}
