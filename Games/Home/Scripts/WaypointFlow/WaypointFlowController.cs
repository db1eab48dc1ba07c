namespace Quandrel.Home.WaypointFlow;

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
    private const int ThirdPrice = 150, SectionsBeforePortal = 3;

    private readonly IChestItemsController _chestItemsController = chestItemsController;
    private readonly IWaypointGuideController _waypointGuideController = waypointGuideController;
    private readonly ISceneEnginesController _sceneEnginesController = sceneEnginesController;
    private readonly ISaveStateController _saveStateController = saveStateController;
    private readonly IPortalItemsController _portalItemsController = portalItemsController;
    private readonly IChestSlotItemsController _chestSlotItemsController = chestSlotItemsController;
    private readonly IGridController _gridController = gridController;
    private readonly IGameFlowController _gameFlowController = gameFlowController;
    private readonly IUIBlockerController _uiBlockerController = uiBlockerController;

    private readonly ReactiveProperty<int> _unlockedSectionReactive = new(0);
    private Observable<bool> _firstPurchaseWaypoint = Never, _secondPurchaseWaypoint = Never, _thirdPurchaseWaypoint = Never,
        _showPortalWaypoint = Never;

    private static ReactiveProperty<bool> Never => new(false);

    private Observable<bool> IsDepositing => _gridController.CurrentDepositingSection.Select(static section => section.HasValue);

    private Observable<bool> IsBlocked => _uiBlockerController.CurrentBlockType.Select(static type => type != UIBlockType.None);

    public void Setup()
    {
        UpdateUnlockedSections();
        _firstPurchaseWaypoint = IfTutorial(() => WhileQuiet(WithoutChests(AfterPurchases(0))));
        _secondPurchaseWaypoint = IfTutorial(
            () => WhileQuiet(WithoutChests(AfterPurchases(1))).WhenNotLatest(_chestSlotItemsController.IsSpawningChests));
        _thirdPurchaseWaypoint = IfTutorial(
            () => WhileQuiet(AfterPurchases(2).Select(isNext => isNext && _saveStateController.SoftCurrencyAmount() >= ThirdPrice)));
        _showPortalWaypoint = IfTutorial(() => WithoutChests(AfterPurchases(SectionsBeforePortal)).WhenNotLatest(_thirdPurchaseWaypoint)
            .WhenNotLatest(_gridController.IsInBuilderMode).WhenNotLatest(_chestSlotItemsController.AreWaypointsEnabled).WhenNotLatest(IsBlocked));

        foreach (var engine in _sceneEnginesController.GetEngineAtSceneRoot<IWaypointEngine>())
        {
            Arm(engine.FirstPurchaseWaypoint, _firstPurchaseWaypoint);
            Arm(engine.SecondPurchaseWaypoint, _secondPurchaseWaypoint);
            Arm(engine.ThirdPurchaseWaypoint, _thirdPurchaseWaypoint);
        }

        _gridController.RegisterSectionUnlockListener(this);
        if (_gameFlowController.ShouldShowTutorialWaypoints && _portalItemsController.Portal.HasValue)
            _portalItemsController.ActivatePortalWaypoint(_showPortalWaypoint);
        else _gridController.ItemAddedAndAppeared += CheckForPortalActivation;
    }

    public void StartOfSectionUnlock(IGridSectionConfig gridSectionConfig) => UpdateUnlockedSections();

    public Task PostSectionUnlock(IGridSectionConfig gridSectionConfig, CancellationToken ct) => Task.CompletedTask;

    public void Dispose()
    {
        _gridController.ItemAddedAndAppeared -= CheckForPortalActivation;
        _gridController.UnregisterSectionUnlockListener(this);
    }

    private void CheckForPortalActivation(ShortGuid guid, IGridItemConfig config, GridPosition position)
    {
        if (config.Id.DoesValueEqual(PortalItemsController.PORTAL_ITEM_ID)) _portalItemsController.ActivatePortalWaypoint(_showPortalWaypoint);
    }

    private void UpdateUnlockedSections() => _unlockedSectionReactive.Value = _saveStateController.GetHomeSaveState().GetPlatformsBuiltCount();

    private Observable<bool> IfTutorial(Func<Observable<bool>> build) => _gameFlowController.ShouldShowTutorialWaypoints ? build() : Never;

    private Observable<bool> AfterPurchases(int count) => _unlockedSectionReactive.Select(bought => bought == count);

    private Observable<bool> WithoutChests(Observable<bool> condition) =>
        condition.WhenNotLatest(_chestItemsController.ChestCount.Select(static count => count > 0));

    /// <summary>Not while the player builds, pays, or has something before the eyes.</summary>
    private Observable<bool> WhileQuiet(Observable<bool> condition) =>
        condition.WhenNotLatest(_gridController.IsInBuilderMode).WhenNotLatest(IsDepositing).WhenNotLatest(IsBlocked);

    private void Arm(IWaypointGuideTarget target, Observable<bool> isVisible)
    {
        target.Setup(isVisible);
        _waypointGuideController.AddWaypoint(target);
    }
}
