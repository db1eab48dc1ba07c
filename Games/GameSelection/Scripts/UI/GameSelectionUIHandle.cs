namespace Quandrel.GameSelection.UI;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.GameUnlocking;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>The games to choose from, and the choice.</summary>
public sealed class GameSelectionUIHandle(
    IReadOnlyList<IGameInfo> gameInfos, IReadOnlyDictionary<GameId, GameStanding> standings, Option<string> callOfHome,
    GameSelectionUIHandle.ICallbacks callbacks) : UIHandle
{
    public override string AddressableKey => "GameSelectionUiRoot";

    public override bool IsBlockingLowerUI => true;

    public IReadOnlyList<IGameInfo> GameInfos { get; } = gameInfos;

    public IReadOnlyDictionary<GameId, GameStanding> Standings { get; } = standings;

    /// <summary>What waits for the player at home, if anything.</summary>
    public Option<string> CallOfHome { get; } = callOfHome;

    /// <summary>Against this the player holds the levels of the games.</summary>
    public required int Level { get; init; }

    /// <summary>Every game would send the player home at once.</summary>
    public required bool IsWantedAtHome { get; init; }

    /// <summary>What a new player earns is for his home: he is shown the way there as soon as it buys something.</summary>
    public required bool CanBuyLand { get; init; }

    /// <summary>Whether the player has ever won a coin.</summary>
    public required bool HasEarned { get; init; }

    /// <summary>What he has just left, if anything.</summary>
    public required Option<GameId> LastGame { get; init; }

    /// <summary>He played it in a room of his house, and guests come there.</summary>
    public required bool HasGuestsWaiting { get; init; }

    public ICallbacks Callbacks { get; } = callbacks;

    public bool GameSelected { get; private set; }

    public GameId SelectedGame { get; private set; }

    public void SelectGame(GameId gameId)
    {
        SelectedGame = gameId;
        GameSelected = true;
    }

    /// <summary>What else the screen asks for.</summary>
    public interface ICallbacks
    {
        void OnSettingsButton();

        /// <summary>Puts the player's hat on a figure.</summary>
        Task Dress(Transform figure, CancellationToken ct);

        /// <summary>Lets the pet that goes with the player stand there, if he has chosen one.</summary>
        Task BringPet(ModelView place, CancellationToken ct);
    }
}
