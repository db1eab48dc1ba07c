namespace Quandrel.MunchSwell.SaveState;

using Quandrel.Application.GameInitialization;

/// <summary>The wheel has multiplied an attempt's coins, which are paid once already.</summary>
public sealed class MunchSwellMultiplierAdRewardCommand(GameId gameId, int baseReward, int multiplier) : MunchSwellSaveStateCommand(gameId)
{
    protected override void Execute(MunchSwellSaveState saveState) => saveState.Coins += baseReward * (multiplier - 1);
}
