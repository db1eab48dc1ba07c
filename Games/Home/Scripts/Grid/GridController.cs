/*
 * Joins the saved home, the section configs and the engine in the scene, and feeds the grid's UI
 * from reactive properties. Initialize ties the player character and the joystick to this state.
 * Setup looks for the engine, hands itself over as receiver of its callbacks and gives the
 * sections their state. From configs and saved purchases it works out what is open, what is for
 * sale and what stays hidden, and from that the lowest price still due and the collision.
 * Subscriptions and loaded configs are held until Dispose.
 */
namespace Quandrel.Home.Grid;

using System.Numerics;
using Quandrel.Application.Haptics;
using Quandrel.Application.Items;
using Quandrel.Application.SaveState;
using Quandrel.Application.SoftCurrency;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.Home.Grid.PlayerColliderTrigger;
using Quandrel.Home.SaveState;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.Joystick;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Shared.SceneEngines;
using Quandrel.Utils;
using R3;

/// <summary>
/// Holds the rules of the grid: which sections there are, what may stand where, and what is saved of it. Here: how it starts, and
/// its sections.
/// </summary>
public sealed partial class GridController(
    IGridAnalyticsController gridAnalyticsController,
    IGridItemConfigLoader gridItemConfigLoader,
    IGridSectionCollisionController gridSectionCollisionController,
    IUIController uiController,
    IUIBlockerController uiBlockerController,
    ISaveStateController saveStateController,
    ICameraController cameraController,
    ISceneEnginesController sceneEnginesController,
    IItemsController itemsController,
    ISoftCurrencyController softCurrencyController,
    IPlayerCharacterController playerCharacterController,
    IHapticsController hapticsController,
    IJoystickController joystickController,
    CancellationToken cancellationToken) : IGridController, IInitializable, IDisposable, GridUIHandle.ICallbacks, IGridEngineCallbacks
{
    private const string SECTIONS_LABEL = "GridSectionConfigs";

    private Option<IGridEngine> _loadedGridEngine;
    /// <summary>
    /// Nothing until GetAllGridSectionConfigs first runs; from then on that method hands out the
    /// same list and loads no more.
    /// </summary>
    private Option<IReadOnlyList<IGridSectionConfig>> _loadedGridSectionConfigs;
    /// <summary>
    /// The sections that are for sale. SetupGridSections adds them, and UpdateLowestGridUnlock
    /// takes its minimum over them.
    /// </summary>
    private readonly ReactiveCollection<IGridSectionConfig> _lockedGridSections = [];
    private readonly ReactiveProperty<Vector2> _gridUIScrollPosition = new(new(0.5f));
    private readonly ReactiveProperty<Vector2> _visibleScrollRectPortion = new(Vector2.One);
    /// <summary>
    /// Where the UI is told to scroll to. Kept apart from _gridUIScrollPosition, which is where the
    /// UI says it stands, so a report does not come back as an order.
    /// </summary>
    private readonly ReactiveProperty<Vector2> _forcedScrollPosition = new(Vector2.Zero);
    private readonly ReactiveProperty<bool> _isInBuilderMode = new(false);
    private readonly CompositeDisposable _compositeDisposable = [];

    public ReadOnlyReactiveProperty<bool> IsInBuilderMode => _isInBuilderMode;
    public ReadOnlyReactiveProperty<Vector2> GridUIScrollPosition => _gridUIScrollPosition;

    /// <summary>
    /// Asked for anew at each use, so a change to the saved grid is seen without a refresh here.
    /// Without a saved grid, a loop over it does nothing.
    /// </summary>
    private Option<IGridSaveState> SavedGrid => saveStateController.GetHomeGrid();

    public void Initialize()
    {
        // Either one is enough: an item dragged outside builder mode puts the player character
        // into it as well.
        _isInBuilderMode.CombineLatest(_currentlyDraggedItem, static (isBuilding, dragged) => isBuilding || dragged.HasValue)
            .Subscribe(playerCharacterController.SetBuilderMode).AddTo(_compositeDisposable);
        joystickController.Tap.Subscribe(HandleJoystickTap).AddTo(_compositeDisposable);
    }

    public void Setup()
    {
        // The steps below lean on each other. engine.Setup comes first, because it collects the
        // visuals that SetupGridSections looks up; SetupGridSections comes before
        // UpdateLowestGridUnlock, because it fills _lockedGridSections. Without an engine at the
        // scene root the loop does not run, and ShowUI returns nothing.
        _loadedGridEngine = sceneEnginesController.GetEngineAtSceneRoot<IGridEngine>();
        foreach (var engine in _loadedGridEngine)
        {
            engine.Setup(cameraController, this);
            engine.CurrentTriggeredSection.Subscribe(OnCurrentTriggeredSection).AddTo(_compositeDisposable);
            SetupGridSections(engine);
            UpdateLowestGridUnlock();
            UpdateGridSectionCollision(engine);
        }
    }

    public void SetBuilderMode(bool isBuilderModeActive)
    {
        _isInBuilderMode.Value = isBuilderModeActive;
        playerCharacterController.SetBuilderMode(isBuilderModeActive);
    }

    public Option<Observable<UIState>> ShowUI() => _loadedGridEngine.Map(ShowUI);

    public void SetVisibleGridUIScrollPortion(Vector2 portion) => _visibleScrollRectPortion.Value = portion;

    /// <summary>Also tells of the position that it has: the player may have scrolled away from it.</summary>
    public void SetGridUIScrollPosition(Vector2 scrollPosition) => _forcedScrollPosition.OnNext(scrollPosition);

    void GridUIHandle.ICallbacks.OnScrollPositionChanged(Vector2 scrollPosition) => _gridUIScrollPosition.Value = scrollPosition;

    public void Dispose() => _compositeDisposable.Dispose();

    private Observable<UIState> ShowUI(IGridEngine engine)
    {
        // Needs both the config and the transform: an item that the engine no longer finds gets no
        // tooltip.
        var tooltip = _tooltipItem.Select(item => item.FlatMap(guid => (ItemConfigOf(guid), engine.GetItemTransform(guid)).Join()));
        // Three cases in one value: nothing while no item is dragged, otherwise true or false for
        // whether it may be put down here.
        var dragStatus = _currentlyDraggedItem.CombineLatest(_isDraggedItemPlaceable, static (dragged, isPlaceable) => dragged.Map(_ => isPlaceable));
        var handle = new GridUIHandle(
            engine, cameraController, tooltip, _hasPickedUpAnItem, _visibleScrollRectPortion, _forcedScrollPosition,
            softCurrencyController.CurrentAmount, _isInBuilderMode, dragStatus, _temporaryItemDragScreenPosition, this)
        {
            ItemRefused = Observable.FromEvent(tell => ItemRefused += tell, tell => ItemRefused -= tell),
        };
        // Not awaited, so the caller gets the handle's state at once and can follow it while the
        // UI is being shown.
        uiController.ShowUI(handle, cancellationToken).Forget();
        return handle.State;
    }

    // ---- sections --------------------------------------------------------------------------------------------------

    /// <summary>Those that are open from the start, then those that were bought.</summary>
    private List<string> AllUnlockedSectionIds()
    {
        // An id can occur twice, if a section that is open from the start was also saved. That
        // does no harm to the Contains tests made with this list.
        var ids = new List<string>();
        foreach (var section in GetAllGridSectionConfigs())
            if (section.IsAlwaysUnlocked) ids.Add(section.Id);
        foreach (var grid in SavedGrid) ids.AddRange(grid.UnlockedSectionIds);
        return ids;
    }

    private IReadOnlyList<IGridSectionConfig> GetAllGridSectionConfigs()
    {
        // An Option loops once or not at all: a kept list is returned here, and without one the
        // code falls through to loading.
        foreach (var loaded in _loadedGridSectionConfigs) return loaded;
        var handle = Assets.LoadAll<GridSectionConfig>(SECTIONS_LABEL);
        // Holds the loaded assets until Dispose, since the configs taken from the handle are used
        // long after this method has returned.
        handle.AddTo(_compositeDisposable);
        IReadOnlyList<IGridSectionConfig> configs = [.. handle.Result];
        _loadedGridSectionConfigs = new(configs);
        return configs;
    }

    private void SetupGridSections(IGridEngine engine)
    {
        var unlocked = AllUnlockedSectionIds();
        foreach (var section in GetAllGridSectionConfigs())
        {
            // Say A is open, B appears with A or C, and D appears with C: B becomes Locked, which
            // means for sale, and D stays Hidden. A section that is not open and names no
            // requirement is Hidden too.
            var state = unlocked.Contains(section.Id) ? GridSectionState.Unlocked
                : HasUnlockedAllDependenciesForSection(section, unlocked) ? GridSectionState.Locked : GridSectionState.Hidden;
            engine.SetupGridSection(section, state, SpentFor(section));
            if (state == GridSectionState.Locked) _lockedGridSections.Add(section);
        }
    }

    /// <summary>One of them is enough.</summary>
    private static bool HasUnlockedAllDependenciesForSection(IGridSectionConfig section, List<string> unlocked) =>
        section.AppearRequirementIds.Any(unlocked.Contains);

    /// <summary>
    /// Gives 0 both without a saved grid and for a section that has no entry in it.
    /// </summary>
    private int SpentFor(IGridSectionConfig section) =>
        SavedGrid.Match(grid => grid.SpentSoftCurrencyPerSection.GetValueOrDefault(section.Id), static () => 0);

    /// <summary>Other games ask whether the player can afford to come home.</summary>
    private void UpdateLowestGridUnlock()
    {
        // Takes what is left to pay, not the full price: 500 with 120 spent and 400 with nothing
        // spent store 380. Hidden sections do not count. With no locked section int.MaxValue is
        // stored.
        int lowest = int.MaxValue;
        foreach (var section in _lockedGridSections) lowest = Math.Min(lowest, section.UnlockWithSoftCurrencyCost - SpentFor(section));
        saveStateController.ModifyState(new StoreLowestExpansionPriceCommand(lowest), SerializationTime.NextFrame);
    }

    private void UpdateGridSectionCollision(IGridEngine engine)
    {
        // Asks for the open ids again, so the collision follows the configs and the save, not what
        // the engine shows. Locked and hidden sections are left out.
        var unlocked = AllUnlockedSectionIds();
        gridSectionCollisionController.SetupCollisionFromGridSections(
            GetAllGridSectionConfigs().Where(section => unlocked.Contains(section.Id)), engine);
    }
}
