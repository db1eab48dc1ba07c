namespace Quandrel.GameSelection.UI;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.UI;

/// <summary>The games to choose from, and the choice.</summary>
public sealed class GameSelectionUIHandle(IReadOnlyList<IGameInfo> gameInfos) : UIHandle
{
    public override string AddressableKey => "GameSelectionUiRoot";

    public override bool IsBlockingLowerUI => true;

    public IReadOnlyList<IGameInfo> GameInfos { get; } = gameInfos;

    public bool GameSelected { get; private set; }

    public GameId SelectedGame { get; private set; }

    public void SelectGame(GameId gameId)
    {
        SelectedGame = gameId;
        GameSelected = true;
    }
}
