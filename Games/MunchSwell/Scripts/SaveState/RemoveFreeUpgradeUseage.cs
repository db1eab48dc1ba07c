namespace Quandrel.MunchSwell.SaveState;

using Quandrel.Application.GameInitialization;

/// <summary>A free upgrade has been taken, if there was one.</summary>
public sealed class RemoveFreeUpgradeUseage(string upgradeType, GameId gameId) : MunchSwellSaveStateCommand(gameId)
{
    protected override void Execute(MunchSwellSaveState saveState) => saveState.AvailableFreeUpgrades?.Remove(upgradeType);
}
