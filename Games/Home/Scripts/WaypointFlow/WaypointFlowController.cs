/*
 * Decides when each guide mark is visible. Setup builds one stream of booleans per mark from the
 * number of bought sections and from what else goes on, such as chests, building, deposits or UI
 * blocks, and hands the streams to the scene's targets and to the portal. The number sits in a
 * reactive property that is read from the save at Setup and at each start of a section unlock, so
 * the marks move on by themselves. Without the tutorial the streams stay false.
 */
namespace Quandrel.Home.WaypointFlow;

using Quandrel.Application;
using Quandrel.Application.GameFlow;
using Quandrel.Application.SaveState;
using Quandrel.Application.UIBlocker;
using Quandrel.Home.ChestItems;
using Quandrel.Home.ChestSlotItems;
using Quandrel.Home.Grid;
using Quandrel.Home.PortalItems;
using Quandrel.Home.SaveState;
using Quandrel.Runtime;
using Quandrel.Shared.SceneEngines;
using Quandrel.Shared.WaypointGuide;
using Quandrel.Utils;
using R3;

/// <summary>Shows one mark after the other: at the first three sections that can be bought, then at the portal.</summary>
public sealed class WaypointFlowController(
    IChestItemsController chestItemsController,
    IWaypointGuideController waypointGuideController,
    ISceneEnginesController sceneEnginesController,
    ISaveStateController saveStateController,
    IPortalItemsController portalItemsController,
    IChestSlotItemsController chestSlotItemsController,
    IGridController gridController,
    IGameFlowController gameFlowController,
    IUIBlockerController uiBlockerController) : IWaypointFlowController, IGridController.ISectionUnlockListener, IDisposable
{
    /// <summary>
    /// The first is the soft currency that the player must own before the third mark shows.
    /// </summary>
    private const int ThirdPrice = 150, SectionsBeforePortal = 3;

    private readonly ReactiveProperty<int> _unlockedSectionReactive = new(0);
    private Observable<bool> _firstPurchaseWaypoint = Never, _secondPurchaseWaypoint = Never, _thirdPurchaseWaypoint = Never,
        _showPortalWaypoint = Never;

    /// <summary>
    /// Makes a new property at each use, which holds false and is not written to.
    /// </summary>
    private static ReactiveProperty<bool> Never => new(false);

    private Observable<bool> IsDepositing => gridController.CurrentDepositingSection.Select(static section => section.HasValue);

    private Observable<bool> IsBlocked => uiBlockerController.CurrentBlockType.Select(static type => type != UIBlockType.None);

    public void Setup()
    {
        // Comes first so that the streams start from the saved number: after two purchases it is
        // at once the third mark's turn.
        UpdateUnlockedSections();
        _firstPurchaseWaypoint = IfTutorial(() => WhileQuiet(WithoutChests(AfterPurchases(0))));
        // Stays hidden also while new chests are being spawned.
        _secondPurchaseWaypoint = IfTutorial(
            () => WhileQuiet(WithoutChests(AfterPurchases(1))).WhenNotLatest(chestSlotItemsController.IsSpawningChests));
        // With 149 in hand the mark stays off, with 150 it may show. The amount is read when the
        // number of purchases is reported, not at each change of the currency.
        _thirdPurchaseWaypoint = IfTutorial(
            () => WhileQuiet(AfterPurchases(2).Select(isNext => isNext && saveStateController.SoftCurrencyAmount() >= ThirdPrice)));
        // Must be built after the third mark, whose stream it takes in; before that the field
        // still holds the constant false.
        _showPortalWaypoint = IfTutorial(() => WithoutChests(AfterPurchases(SectionsBeforePortal)).WhenNotLatest(_thirdPurchaseWaypoint)
            .WhenNotLatest(gridController.IsInBuilderMode).WhenNotLatest(chestSlotItemsController.AreWaypointsEnabled).WhenNotLatest(IsBlocked));

        foreach (var engine in sceneEnginesController.GetEngineAtSceneRoot<IWaypointEngine>())
        {
            Arm(engine.FirstPurchaseWaypoint, _firstPurchaseWaypoint);
            Arm(engine.SecondPurchaseWaypoint, _secondPurchaseWaypoint);
            Arm(engine.ThirdPurchaseWaypoint, _thirdPurchaseWaypoint);
        }

        gridController.RegisterSectionUnlockListener(this);
        // A portal that already stands gets its mark now. Otherwise each item that appears is
        // checked, also without the tutorial, when the stream handed over is just false.
        if (gameFlowController.ShouldShowTutorialWaypoints && portalItemsController.Portal.HasValue)
            portalItemsController.ActivatePortalWaypoint(_showPortalWaypoint);
        else gridController.ItemAddedAndAppeared += CheckForPortalActivation;
    }

    /// <summary>
    /// The number comes from the save and not from the argument, so the new section must be
    /// recorded before this call for the marks to move on.
    /// </summary>
    public void StartOfSectionUnlock(IGridSectionConfig gridSectionConfig) => UpdateUnlockedSections();

    public Task PostSectionUnlock(IGridSectionConfig gridSectionConfig, CancellationToken ct) => Task.CompletedTask;

    public void Dispose()
    {
        // Removing a handler that was not added does nothing, so this suits both branches of
        // Setup.
        gridController.ItemAddedAndAppeared -= CheckForPortalActivation;
        gridController.UnregisterSectionUnlockListener(this);
    }

    private void CheckForPortalActivation(ShortGuid guid, IGridItemConfig config, GridPosition position)
    {
        if (config.Id.DoesValueEqual(ApplicationConsts.PORTAL_ITEM_ID)) portalItemsController.ActivatePortalWaypoint(_showPortalWaypoint);
    }

    /// <summary>
    /// A missing record gives 0, and an unchanged number notifies nobody.
    /// </summary>
    private void UpdateUnlockedSections() => _unlockedSectionReactive.Value = saveStateController.GetHomeSaveState().GetPlatformsBuiltCount();

    /// <summary>
    /// Takes a function, so without the tutorial the streams are not even put together.
    /// </summary>
    private Observable<bool> IfTutorial(Func<Observable<bool>> build) => gameFlowController.ShouldShowTutorialWaypoints ? build() : Never;

    /// <summary>
    /// Tests for equality and not for a minimum: after two purchases only the stream for 2 is true,
    /// and those for 0, 1 and 3 are false.
    /// </summary>
    private Observable<bool> AfterPurchases(int count) => _unlockedSectionReactive.Select(bought => bought == count);

    private Observable<bool> WithoutChests(Observable<bool> condition) =>
        condition.WhenNotLatest(chestItemsController.ChestCount.Select(static count => count > 0));

    /// <summary>Not while the player builds, pays, or has something before the eyes.</summary>
    private Observable<bool> WhileQuiet(Observable<bool> condition) =>
        condition.WhenNotLatest(gridController.IsInBuilderMode).WhenNotLatest(IsDepositing).WhenNotLatest(IsBlocked);

    /// <summary>
    /// The target gets its stream before the guide learns of it.
    /// </summary>
    private void Arm(IWaypointGuideTarget target, Observable<bool> isVisible)
    {
        target.Setup(isVisible);
        waypointGuideController.AddWaypoint(target);
    }
}
