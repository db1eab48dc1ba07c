namespace Quandrel.Application.GameFlow;

using Quandrel.Application.GameInitialization;
using Quandrel.Utils;

/// <summary>Answers what a new player may do already, and where the way leads next.</summary>
public interface IGameFlowController
{
    bool IsPlayerAllowedHome { get; }

    /// <summary>Whether a game should now send the player home.</summary>
    bool ShouldReturnHome { get; }

    /// <summary>
    /// A guide has just sent the player into a game, and two guides never pull at one player: nothing calls him home before he has been let in.
    /// </summary>
    bool IsSentIntoGame { get; set; }

    bool ShouldShowTutorialWaypoints { get; }

    /// <summary>True while the hub's first phase is still ahead: the opposite of what the save record of that name holds.</summary>
    bool HasSeenGameHubFirstPhase { get; }

    GameId GetStartingGameOverride(GameId startingGame);
}
