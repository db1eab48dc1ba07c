/*
 * Adds one to the saved count of rings; BellController sends it once for each press it takes.
 */
namespace Quandrel.Playtest;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;

/// <summary>The bell was rung.</summary>
public sealed class RingCommand : GameSaveStateCommand<BellSaveState>
{
    protected override GameId GameId => BellContext.GAME_ID;

    protected override void Execute(BellSaveState saveState) => saveState.Rings++;
}
