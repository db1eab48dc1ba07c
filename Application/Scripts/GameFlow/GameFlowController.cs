/*
 * Derives its answers from the current save state and a remote switch that picks between two
 * homes: the game hub with its two phases, or the home with its grid section. Checks of tutorial
 * steps go through HasDone, while ShouldReturnHome first applies its vetoes and then asks the rule
 * of the active home. IsSentIntoGame is the only state held here; it is set from outside and
 * blocks the way home while it is true.
 */
namespace Quandrel.Application.GameFlow;

using Quandrel.Application.FirebaseSDK;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;
using Quandrel.Application.SaveState.FirstTimeUserExperience;
using Quandrel.Utils;

/// <summary>Works every answer out anew from the save. Nobody is sent to a home that is not there, nor away from where he was just sent.</summary>
public sealed class GameFlowController(
    ISaveStateController saveStateController, IRemoteConfigController remoteConfigController, IGameInfoProvider gameInfoProvider)
    : IGameFlowController
{
    private const int COST_FOR_FIRST_TWO_UNLOCKS = 150;
    private const string GAME_HUB_KEY = "game_hub";

    public bool IsPlayerAllowedHome =>
        IsGameHubEnabled
            ? HasDone(static record => record.HasSeenGameHubSecondPhase)
            : HasDone(static record => record.HasBuiltEnoughGridSectionAtHomeToAccessTheHouse);

    public bool ShouldReturnHome
    {
        get
        {
            var home = IsGameHubEnabled ? CommonGameIds.GAME_HUB : CommonGameIds.HOME;
            if (IsSentIntoGame || !gameInfoProvider.GetGameInfo(home).HasValue) return false;
            return IsGameHubEnabled ? ShouldReturnToGameHub : ShouldReturnToHome;
        }
    }

    public bool IsSentIntoGame { get; set; }

    public bool ShouldShowTutorialWaypoints => !HasDone(static record => record.SecondPortalEntranceDone);

    public bool HasSeenGameHubFirstPhase => !HasDone(static record => record.HasSeenGameHubFirstPhase);

    private bool IsGameHubEnabled => remoteConfigController.GetBooleanValue(GAME_HUB_KEY, false).IsTrue();

    private bool HasEnoughForFirstUnlocks => saveStateController.SoftCurrencyAmount() >= COST_FOR_FIRST_TWO_UNLOCKS;

    /// <summary>
    /// Holds while at least one phase is unseen: with 150 in soft currency and only the first phase
    /// seen, the player is still called back.
    /// </summary>
    private bool ShouldReturnToGameHub =>
        HasEnoughForFirstUnlocks && !HasDone(static record => record.HasSeenGameHubFirstPhase && record.HasSeenGameHubSecondPhase);

    private bool ShouldReturnToHome
    {
        get
        {
            // Until the section that opens the games is built, 150 in currency and a chest in a
            // slot are both needed. Afterwards the currency must cover the cheapest expansion, and
            // the call ends once the house is accessible.
            if (!saveStateController.HasBuiltEnoughGridSectionAtHomeToAccessGames())
                return HasEnoughForFirstUnlocks && saveStateController.ChestsInSlots() > 0;
            return saveStateController.SoftCurrencyAmount() >= saveStateController.PriceOfCheapestExpansionOrMaxInt()
                && !saveStateController.HasBuiltEnoughGridSectionAtHomeToAccessTheHouse();
        }
    }

    /// <summary>Every run begins at the selection.</summary>
    public GameId GetStartingGameOverride(GameId startingGame) => CommonGameIds.GAME_SELECTION;

    /// <summary>
    /// A save without a first-time record counts as no step done, so the waypoints show and the
    /// home stays closed.
    /// </summary>
    private bool HasDone(Func<IFirstTimeUserExperienceSaveState, bool> step) =>
        saveStateController.GetCurrentState().FirstTimeUserExperienceSaveState.Match(step, static () => false);
}
