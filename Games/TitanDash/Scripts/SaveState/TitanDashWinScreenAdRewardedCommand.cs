namespace Quandrel.TitanDash.SaveState;

using Quandrel.Application.GameInitialization;

/// <summary>The wheel has multiplied a level's coins.</summary>
public sealed class TitanDashWinScreenAdRewardedCommand(GameId gameId, int reward) : TitanDashSaveStateCommand(gameId)
{
    protected override void Execute(TitanDashSaveState saveState) => saveState.AddCoins(reward);
}
