/*
 * Carries the games to offer and the lesson flag to the picker, which answers with a
 * GameSelectionUIResult.
 */
namespace Quandrel.GameHub.GameRoom;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.Highlight;
using Quandrel.Application.UI;

/// <summary>Lets the player choose a game for a room.</summary>
public sealed class GameSelectionUIHandle(
    IEnumerable<IGameInfo> availableGames, IEnumerable<IGameInfo> assignedGames, bool forceFirstGame, IHighlightController highlightController)
    : UIHandleWithResult<GameSelectionUIResult>
{
    public override string AddressableKey => "GameHub/GameSelectionUI";

    public override bool IsBlockingLowerUI => true;

    /// <summary>
    /// Copied on construction, so the sequence is run once and later changes to its source do not
    /// reach the open picker.
    /// </summary>
    public IReadOnlyList<IGameInfo> AvailableGames { get; } = [.. availableGames];

    /// <summary>Those that stand in a room already.</summary>
    public IReadOnlyList<IGameInfo> AssignedGames { get; } = [.. assignedGames];

    /// <summary>
    /// Takes effect only if AvailableGames has an entry, as the lesson needs a first game to point
    /// at.
    /// </summary>
    public bool ForceFirstGame { get; } = forceFirstGame;
    public IHighlightController HighlightController { get; } = highlightController;
}
