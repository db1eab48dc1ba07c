namespace Quandrel.BargeBrawl.SaveState;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;

/// <summary>The base of all changes of the game's record.</summary>
public abstract class BargeBrawlSaveStateCommand : GameSaveStateCommand<BargeBrawlSaveState>
{
    protected override GameId GameId => BargeBrawlConstants.GAME_ID;
}
