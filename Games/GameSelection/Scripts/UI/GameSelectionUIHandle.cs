namespace Quandrel.GameSelection.UI;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.UI;
using Quandrel.Utils;

/// <summary>The games to choose from, and the choice.</summary>
public sealed class GameSelectionUIHandle(IReadOnlyList<IGameInfo> gameInfos, Option<string> callOfHome) : UIHandle
{
    public override string AddressableKey => "GameSelectionUiRoot";

    public override bool IsBlockingLowerUI => true;

    public IReadOnlyList<IGameInfo> GameInfos { get; } = gameInfos;

    /// <summary>What waits for the player at home, if anything.</summary>
    public Option<string> CallOfHome { get; } = callOfHome;

    public bool GameSelected { get; private set; }

    public GameId SelectedGame { get; private set; }

    public void SelectGame(GameId gameId)
    {
        SelectedGame = gameId;
        GameSelected = true;
    }
}
