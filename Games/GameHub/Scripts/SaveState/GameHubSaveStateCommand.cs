namespace Quandrel.GameHub.SaveState;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;

/// <summary>The base of all changes of the hub's record.</summary>
public abstract class GameHubSaveStateCommand : GameSaveStateCommand<GameHubSaveState>
{
    protected override GameId GameId => CommonGameIds.GAME_HUB;
}
