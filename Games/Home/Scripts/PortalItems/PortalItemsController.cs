/*
 * Runs the portal, from the character's touch to the choice of a game. OnTriggerEnter checks that
 * the touch is meant and belongs to the portal, then ShowPortalItemsUI plays the opening
 * transition, shows the map and waits until it is hidden. The map answers through ICallbacks,
 * either by leaving for a game or by playing the exit transition. Apart from that, the controller
 * keeps the portal locked in place in a home with few sections. The portal and the number of
 * sections are read from the save state on each use.
 */
namespace Quandrel.Home.PortalItems;

using Quandrel.Application;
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
    private const string FORCE_SECOND_GAME = "force_second_game";
    /// <summary>
    /// Up to this count a newly added portal is locked; at exactly this count TrySetupPortalForFTUE
    /// moves it; above it the second entrance is recorded.
    /// </summary>
    private const int SectionsWithFixedPortal = 2;
    private static readonly Vector3Int FirstPlace = new(-5, 0, 29);

    /// <summary>
    /// True once the player has entered a game or closed the map, as those callbacks start the way
    /// out themselves. ShowPortalItemsUI resets it for each visit.
    /// </summary>
    private bool _isMapAnswered;

    /// <summary>
    /// Empty while there is no home grid or no portal in it.
    /// </summary>
    public Option<IGridItemSaveState> Portal => FindItem(static item => item.ItemId.DoesValueEqual(ApplicationConsts.PORTAL_ITEM_ID));

    public void Initialize()
    {
        gridController.RegisterItemPlayerColliderTriggerHandler(this);
        gridController.PresetItemAdded += OnPresetItemAdded;
    }

    public void TrySetupPortalForFTUE()
    {
        // Acts only at exactly two sections; with one or three, or without a home grid, nothing is
        // moved.
        if (!HasBuilt(static count => count == SectionsWithFixedPortal)) return;
        foreach (var portal in Portal)
        {
            saveStateController.ModifyState(new MoveHomeItemCommand(portal.Guid, FirstPlace), SerializationTime.NextFrame);
            // Locked after the move, so that the player cannot drag the portal away from there.
            gridController.SetItemMovementLocked(portal.Guid, true);
        }
    }

    public void ActivatePortalWaypoint(Observable<bool> portalWaypointVisible)
    {
        // Does nothing without a portal or when the grid has no waypoint target for it.
        foreach (var item in Portal.FlatMap(portal => gridController.GetWaypointTargetForItem(portal.Guid)))
        {
            item.SetTargetActive(true);
            item.Target.Setup(portalWaypointVisible);
            waypointGuideController.AddWaypoint(item.Target);
        }
    }

    /// <summary>Only a player who steers into the portal wants to leave.</summary>
    public async Task OnTriggerEnter(ShortGuid guid, CancellationToken ct)
    {
        // Touches are ignored while an item is being dragged or the stick is not pressed.
        if (gridController.CurrentlyDraggedItem.CurrentValue.HasValue || !joystickController.IsPressed.CurrentValue) return;
        // The guid can belong to any item, so it is looked up in the save and only the portal
        // opens the map.
        if (FindItem(item => item.Guid == guid).Exists(static item => item.ItemId.DoesValueEqual(ApplicationConsts.PORTAL_ITEM_ID)))
            await ShowPortalItemsUI(ct);
    }

    public Task OnTriggerExit(ShortGuid guid, CancellationToken ct) => Task.CompletedTask;

    public async Task ShowPortalItemsUI(CancellationToken ct)
    {
        // Recorded from the third section on, and only if a first-time record exists that does not
        // have this entrance yet.
        if (HasBuilt(static count => count > SectionsWithFixedPortal)
            && saveStateController.GetCurrentState().FirstTimeUserExperienceSaveState.Exists(static record => !record.SecondPortalEntranceDone))
            saveStateController.ModifyState(new SecondPortalEntranceCommand(), SerializationTime.NextFrame);

        await transitionController.PlayMapOpenTransition(ct);
        var highlighted = FindGameToHighlight();
        // Scrolling is off while a game is highlighted, so that its card stays under the
        // highlight.
        var handle = new PortalItemUIHandle(ListGames(), isScrollingEnabled: !highlighted.HasValue, gameInfoProvider, highlighted, this);
        // Reset before showing, because the answer of an earlier visit would suppress the exit
        // transition below.
        _isMapAnswered = false;
        try
        {
            uiController.ShowUI(handle, ct).Forget();
            // ShowUI is not awaited; this wait decides when the visit is over. The highlight is
            // removed even if it is cancelled or fails.
            await handle.WaitUntilHidden(ct);
        }
        finally { highlightController.RemoveHighlight(); }

        // A map that could not be shown would leave the player without stick and buttons.
        if (!_isMapAnswered) await transitionController.PlayExitMapTransition(ct);
    }

    void PortalItemUIHandle.ICallbacks.OnEnterButton(GameId gameToExitTo)
    {
        // Keeps ShowPortalItemsUI from playing the exit transition while the game is being
        // entered.
        _isMapAnswered = true;
        homeController.ExitToGame(gameToExitTo);
    }

    void PortalItemUIHandle.ICallbacks.OnCloseButton()
    {
        _isMapAnswered = true;
        // Runs on the controller's own token, so the transition does not depend on the token of
        // the visit that is just ending.
        transitionController.PlayExitMapTransition(cancellationToken).Forget();
    }

    void PortalItemUIHandle.ICallbacks.OnRequestHighlight(IEnumerable<RectTransform> rectTransforms) =>
        highlightController.Highlight(cancellationToken, [.. rectTransforms.Select(static rect => new HighlightArea(rect, useTapIndicator: false))])
            .Forget();

    private bool IsNewGameInPortal(GameId gameId) => !saveStateController.GetCurrentState().VisitedGames.Contains(gameId);

    /// <summary>
    /// Points out the second game when exactly two are unlocked, the remote flag is on and the last
    /// of them was not visited. With A and B unlocked and B unvisited, the result is B; with three
    /// unlocked it is empty and the flag is not even read.
    /// </summary>
    private Option<GameId> FindGameToHighlight()
    {
        var unlocked = gameUnlockingController.GetUnlockedGames().ToList();
        bool isForced = unlocked.Count == 2 && remoteConfigController.GetBooleanValue(FORCE_SECOND_GAME, suppressExceptions: false).IsTrue();
        return isForced && IsNewGameInPortal(unlocked[^1]) ? new(unlocked[^1]) : default;
    }

    /// <summary>
    /// Collects the unlocked entries of the unlock order first, then the coming games, each with
    /// its requirement.
    /// </summary>
    private List<PortalUIGameData> ListGames()
    {
        var games = gameUnlockingController.GetUnlocks().Where(static unlock => unlock.Unlocked)
            .Concat(gameUnlockingController.GetComingGames(saveStateController.GetCurrentState()))
            .Select(unlock => new PortalUIGameData(unlock.GameId, new(unlock), IsNewGameInPortal(unlock.GameId))).ToList();
        // Adds unlocked games that the order does not contain, without a requirement, which the
        // map takes as open. The check keeps a game from being listed twice.
        foreach (var id in gameUnlockingController.GetUnlockedGames())
            if (!games.Exists(game => game.GameId == id)) games.Add(new(id, default, IsNewGameInPortal(id)));
        return games;
    }

    /// <summary>The portal of a new home stays where the way to it is shown.</summary>
    private void OnPresetItemAdded(ShortGuid guid)
    {
        // Other preset items are left movable, and so is a portal added after the third section.
        if (HasBuilt(static count => count <= SectionsWithFixedPortal) && Portal.Exists(portal => portal.Guid == guid))
            gridController.SetItemMovementLocked(guid, true);
    }

    /// <summary>
    /// False without a home grid, whatever the test.
    /// </summary>
    private bool HasBuilt(Func<int, bool> test) => saveStateController.GetHomeGrid().Exists(grid => test(grid.UnlockedSectionIds.Count()));

    private Option<IGridItemSaveState> FindItem(Func<IGridItemSaveState, bool> test) =>
        saveStateController.GetHomeGrid().FlatMap(grid => grid.GridItems.FirstAsOption(test));
}
