namespace Quandrel.ExampleGame.SaveState;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;

/// <summary>The base of all changes of the game's record.</summary>
public abstract class ExampleGameSaveStateCommand : GameSaveStateCommand<ExampleGameSaveState>
{
    protected override GameId GameId => ExampleGameConstants.GAME_ID;
}
