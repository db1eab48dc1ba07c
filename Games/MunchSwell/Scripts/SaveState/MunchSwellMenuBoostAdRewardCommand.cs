namespace Quandrel.MunchSwell.SaveState;

using Quandrel.Application.GameInitialization;
using Quandrel.MunchSwell.Configs;
using static MunchSwellStatic;

/// <summary>What a boost leaves in the record: coins. Size and speed pass with the attempt.</summary>
public sealed class MunchSwellMenuBoostAdRewardCommand(GameId gameId, MenuBoostType type, IMunchSwellConfig config)
    : MunchSwellSaveStateCommand(gameId)
{
    protected override void Execute(MunchSwellSaveState saveState)
    {
        if (type == MenuBoostType.Coins) saveState.Coins += config.MenuAdBoostCoinAmount;
    }
}
