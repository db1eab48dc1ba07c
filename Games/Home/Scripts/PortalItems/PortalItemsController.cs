namespace Quandrel.Home.PortalItems;

using Quandrel.Application.FirebaseSDK;
using Quandrel.Application.FirstTimeUserExperience.SaveState;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.GameUnlocking;
using Quandrel.Application.Highlight;
using Quandrel.Application.SaveState;
using Quandrel.Application.SaveState.FirstTimeUserExperience;
using Quandrel.Application.UI;
using Quandrel.Home.Grid;
using Quandrel.Home.Grid.PlayerColliderTrigger;
using Quandrel.Home.SaveState;
using Quandrel.Runtime;
using Quandrel.Shared.Joystick;
using Quandrel.Shared.WaypointGuide;
using Quandrel.Utils;
using Quandrel.Utils.Options;
using R3;

/// <inheritdoc cref="IPortalItemsController"/>
public sealed class PortalItemsController(
    IGridController gridController,
    ISaveStateController saveStateController,
    IUIController uiController,
    IHomeController homeController,
    IWaypointGuideController waypointGuideController,
    ITransitionController transitionController,
    IJoystickController joystickController,
    IHighlightController highlightController,
    CancellationToken cancellationToken,
    IGameUnlockingController gameUnlockingController,
    IRemoteConfigController remoteConfigController,
    IGameInfoProvider gameInfoProvider)
    : IPortalItemsController, IItemPlayerColliderTriggerHandler, PortalItemUIHandle.ICallbacks, IInitializable
{
    public const string PORTAL_ITEM_ID = "Portal Runner";
    private const string FORCE_SECOND_GAME = "force_second_game";
    private const int SectionsWithFixedPortal = 2;
    private static readonly Vector3Int FirstPlace = new(-5, 0, 29);

    private readonly IGridController _gridController = gridController;
    private readonly ISaveStateController _saveStateController = saveStateController;
    private readonly IUIController _uiController = uiController;
    private readonly IHomeController _homeController = homeController;
    private readonly IWaypointGuideController _waypointGuideController = waypointGuideController;
    private readonly ITransitionController _transitionController = transitionController;
    private readonly IJoystickController _joystickController = joystickController;
    private readonly IHighlightController _highlightController = highlightController;
    private readonly CancellationToken _cancellationToken = cancellationToken;
    private readonly IGameUnlockingController _gameUnlockingController = gameUnlockingController;
    private readonly IRemoteConfigController _remoteConfigController = remoteConfigController;
    private readonly IGameInfoProvider _gameInfoProvider = gameInfoProvider;
    private bool _isMapAnswered;

    public Option<IGridItemSaveState> Portal => FindItem(static item => item.ItemId.DoesValueEqual(PORTAL_ITEM_ID));

    public void Initialize()
    {
        _gridController.RegisterItemPlayerColliderTriggerHandler(this);
        _gridController.PresetItemAdded += OnPresetItemAdded;
    }

    public void TrySetupPortalForFTUE()
    {
        if (!HasBuilt(static count => count == SectionsWithFixedPortal)) return;
        foreach (var portal in Portal)
        {
            _saveStateController.ModifyState(new MoveHomeItemCommand(portal.Guid, FirstPlace), SerializationTime.NextFrame);
            _gridController.SetItemMovementLocked(portal.Guid, true);
        }
    }

    public void ActivatePortalWaypoint(Observable<bool> portalWaypointVisible)
    {
        foreach (var item in Portal.FlatMap(portal => _gridController.GetWaypointTargetForItem(portal.Guid)))
        {
            item.SetTargetActive(true);
            item.Target.Setup(portalWaypointVisible);
            _waypointGuideController.AddWaypoint(item.Target);
        }
    }

    /// <summary>Only a player who steers into the portal wants to leave.</summary>
    public async Task OnTriggerEnter(ShortGuid guid, CancellationToken ct)
    {
        if (_gridController.CurrentlyDraggedItem.CurrentValue.HasValue || !_joystickController.IsPressed.CurrentValue) return;
        if (FindItem(item => item.Guid == guid).Exists(static item => item.ItemId.DoesValueEqual(PORTAL_ITEM_ID))) await ShowPortalItemsUI(ct);
    }

    public Task OnTriggerExit(ShortGuid guid, CancellationToken ct) => Task.CompletedTask;

    public async Task ShowPortalItemsUI(CancellationToken ct)
    {
        if (HasBuilt(static count => count > SectionsWithFixedPortal)
            && _saveStateController.GetCurrentState().FirstTimeUserExperienceSaveState.Exists(static record => !record.SecondPortalEntranceDone))
            _saveStateController.ModifyState(new SecondPortalEntranceCommand(), SerializationTime.NextFrame);

        await _transitionController.PlayMapOpenTransition(ct);
        var highlighted = FindGameToHighlight();
        var handle = new PortalItemUIHandle(ListGames(), isScrollingEnabled: !highlighted.HasValue, _gameInfoProvider, highlighted, this);
        _isMapAnswered = false;
        try
        {
            _uiController.ShowUI(handle, ct).Forget();
            await handle.WaitUntilHidden(ct);
        }
        finally { _highlightController.RemoveHighlight(); }

        // A map that could not be shown would leave the player without stick and buttons.
        if (!_isMapAnswered) await _transitionController.PlayExitMapTransition(ct);
    }

    void PortalItemUIHandle.ICallbacks.OnEnterButton(GameId gameToExitTo)
    {
        _isMapAnswered = true;
        _homeController.ExitToGame(gameToExitTo);
    }

    void PortalItemUIHandle.ICallbacks.OnCloseButton()
    {
        _isMapAnswered = true;
        _transitionController.PlayExitMapTransition(_cancellationToken).Forget();
    }

    void PortalItemUIHandle.ICallbacks.OnRequestHighlight(IEnumerable<RectTransform> rectTransforms) =>
        _highlightController.Highlight(_cancellationToken, [.. rectTransforms.Select(static rect => new HighlightArea(rect, useTapIndicator: false))]).Forget();

    private bool IsNewGameInPortal(GameId gameId) => !_saveStateController.GetCurrentState().VisitedGames.Contains(gameId);

    private Option<GameId> FindGameToHighlight()
    {
        var unlocked = _gameUnlockingController.GetUnlockedGames().ToList();
        bool isForced = unlocked.Count == 2 && _remoteConfigController.GetBooleanValue(FORCE_SECOND_GAME, suppressExceptions: false).IsTrue();
        return isForced && IsNewGameInPortal(unlocked[^1]) ? new(unlocked[^1]) : default;
    }

    private List<PortalUIGameData> ListGames()
    {
        var games = _gameUnlockingController.GetUnlocks()
            .Select(unlock => new PortalUIGameData(unlock.GameId, new(unlock), IsNewGameInPortal(unlock.GameId))).ToList();
        foreach (var id in _gameUnlockingController.GetUnlockedGames())
            if (!games.Exists(game => game.GameId == id)) games.Add(new(id, default, IsNewGameInPortal(id)));
        return games;
    }

    /// <summary>The portal of a new home stays where the way to it is shown.</summary>
    private void OnPresetItemAdded(ShortGuid guid)
    {
        if (HasBuilt(static count => count <= SectionsWithFixedPortal) && Portal.Exists(portal => portal.Guid == guid))
            _gridController.SetItemMovementLocked(guid, true);
    }

    private bool HasBuilt(Func<int, bool> test) => _saveStateController.GetHomeGrid().Exists(grid => test(grid.UnlockedSectionIds.Count()));

    private Option<IGridItemSaveState> FindItem(Func<IGridItemSaveState, bool> test) =>
        _saveStateController.GetHomeGrid().FlatMap(grid => grid.GridItems.FirstAsOption(test));
}
