namespace Quandrel.Home.SaveState;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;

/// <summary>The base of all changes of the home's record.</summary>
public abstract class HomeSaveStateCommand : GameSaveStateCommand<HomeSaveState>
{
    protected override GameId GameId => CommonGameIds.HOME;
}
