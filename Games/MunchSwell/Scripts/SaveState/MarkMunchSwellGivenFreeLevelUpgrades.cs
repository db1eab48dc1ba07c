namespace Quandrel.MunchSwell.SaveState;

using Quandrel.Application.GameInitialization;

/// <summary>Hands out the free upgrades of a level, by the names of their types.</summary>
public sealed class MarkMunchSwellGivenFreeLevelUpgrades(List<string> givenFreeOnes, GameId gameId) : MunchSwellSaveStateCommand(gameId)
{
    protected override void Execute(MunchSwellSaveState saveState)
    {
        saveState.GivenFreeUpgradesForThisLevel = true;
        saveState.AvailableFreeUpgrades = [.. givenFreeOnes];
    }
}
