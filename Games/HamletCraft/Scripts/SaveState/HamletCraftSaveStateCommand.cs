namespace Quandrel.HamletCraft.SaveState;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;

/// <summary>The base of all changes of the game's record.</summary>
public abstract class HamletCraftSaveStateCommand : GameSaveStateCommand<HamletCraftSaveState>
{
    protected override GameId GameId => HamletCraftContext.GAME_ID;
}
