namespace Quandrel.FuseSprint.SaveState;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;

/// <summary>The base of all changes of the game's record. What is to be changed exists by then.</summary>
public abstract class FuseSprintSaveStateCommand : GameSaveStateCommand<FuseSprintSaveState>
{
    protected sealed override GameId GameId => FuseSprintConstants.GAME_ID;

    protected override void Execute(FuseSprintSaveState saveState) => Change(saveState.FuseSprintData ??= new());

    protected abstract void Change(FuseSprintData data);
}
