namespace Quandrel.Application.GameFlow;

using Quandrel.Application.FirebaseSDK;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;
using Quandrel.Application.SaveState.FirstTimeUserExperience;
using Quandrel.Utils;

/// <summary>Works every answer out anew from the save. Nobody is sent to a home that is not there.</summary>
public sealed class GameFlowController(ISaveStateController saveStateController, IRemoteConfigController remoteConfigController, IGameInfoProvider gameInfoProvider)
    : IGameFlowController
{
    private const int COST_FOR_FIRST_TWO_UNLOCKS = 150;
    private const string GAME_HUB_KEY = "game_hub";

    private readonly ISaveStateController _saveStateController = saveStateController;
    private readonly IRemoteConfigController _remoteConfigController = remoteConfigController;
    private readonly IGameInfoProvider _gameInfoProvider = gameInfoProvider;

    public bool IsPlayerAllowedHome =>
        IsGameHubEnabled
            ? HasDone(static record => record.HasSeenGameHubSecondPhase)
            : HasDone(static record => record.HasBuiltEnoughGridSectionAtHomeToAccessTheHouse);

    public bool ShouldReturnHome
    {
        get
        {
            var home = IsGameHubEnabled ? CommonGameIds.GAME_HUB : CommonGameIds.HOME;
            if (!_gameInfoProvider.GetGameInfo(home).HasValue) return false;
            return IsGameHubEnabled ? ShouldReturnToGameHub : ShouldReturnToHome;
        }
    }

    public bool ShouldShowTutorialWaypoints => !HasDone(static record => record.SecondPortalEntranceDone);

    public bool HasSeenGameHubFirstPhase => !HasDone(static record => record.HasSeenGameHubFirstPhase);

    private bool IsGameHubEnabled => _remoteConfigController.GetBooleanValue(GAME_HUB_KEY, false).IsTrue();

    private bool HasEnoughForFirstUnlocks => _saveStateController.SoftCurrencyAmount() >= COST_FOR_FIRST_TWO_UNLOCKS;

    private bool ShouldReturnToGameHub =>
        HasEnoughForFirstUnlocks && !HasDone(static record => record.HasSeenGameHubFirstPhase && record.HasSeenGameHubSecondPhase);

    private bool ShouldReturnToHome
    {
        get
        {
            if (!_saveStateController.HasBuiltEnoughGridSectionAtHomeToAccessGames())
                return HasEnoughForFirstUnlocks && _saveStateController.ChestsInSlots() > 0;
            return _saveStateController.SoftCurrencyAmount() >= _saveStateController.PriceOfCheapestExpansionOrMaxInt()
                && !_saveStateController.HasBuiltEnoughGridSectionAtHomeToAccessTheHouse();
        }
    }

    /// <summary>Every run begins at the selection.</summary>
    public GameId GetStartingGameOverride(GameId startingGame) => CommonGameIds.GAME_SELECTION;

    private bool HasDone(Func<IFirstTimeUserExperienceSaveState, bool> step) =>
        _saveStateController.GetCurrentState().FirstTimeUserExperienceSaveState.Match(step, static () => false);
}
