/*
 * Puts the id's value into CurrentGame of the document; an id without a value stores null there.
 */
namespace Quandrel.Application.SaveState;

using Quandrel.Application.GameInitialization;
using Quandrel.Utils;

/// <summary>Stores which game runs.</summary>
public sealed class SetCurrentGameCommand(GameId gameId) : ApplicationSaveStateCommand
{
    protected override void Execute(ApplicationSaveState saveState) => saveState.CurrentGame = gameId.Value.GetOrElse(null);
}
