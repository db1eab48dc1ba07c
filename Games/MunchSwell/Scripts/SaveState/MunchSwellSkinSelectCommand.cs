namespace Quandrel.MunchSwell.SaveState;

using Quandrel.Application.GameInitialization;

/// <summary>Another skin is worn from now on.</summary>
public sealed class MunchSwellSkinSelectCommand(GameId gameId, string skinId) : MunchSwellSaveStateCommand(gameId)
{
    protected override void Execute(MunchSwellSaveState saveState) => saveState.SelectedSkinId = skinId;
}
