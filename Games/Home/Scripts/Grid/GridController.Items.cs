/*
 * Brings things onto the grid, takes them away, works out whether there is room, and passes their
 * use on to handlers. Saved things, single new ones and the presets of a section go through the
 * private AddItem, which caches both configs and hands the model to the engine. The save state
 * says where things stand and how they are turned; the caches say, by guid, what they are. A thing
 * that leaves has to go from the engine, the save state and both caches, as DestroyGridItem does.
 */
namespace Quandrel.Home.Grid;

using Quandrel.Application.Items;
using Quandrel.Application.SaveState;
using Quandrel.Art;
using Quandrel.Home.Grid.PlayerColliderTrigger;
using Quandrel.Home.Grid.SaveState.Commands;
using Quandrel.Home.Grid.WaypointableItem;
using Quandrel.Home.SaveState;
using Quandrel.Runtime;
using Quandrel.Utils;
using Quandrel.Utils.Options;

/// <summary>How things come to stand on the grid, where there is room for them, and how they are used.</summary>
public sealed partial class GridController
{
    private const float PauseBetweenPresetItems = 0.1f;
    private const int ItemsPerFrame = 20;

    /// <summary>New things show the player their face.</summary>
    private const GridRotation NewItemRotation = GridRotation.South;

    /// <summary>
    /// Ties a preset to the guid under which its record is stored and its model is added.
    /// </summary>
    private readonly record struct NewThing(ShortGuid Guid, IGridSectionPresetItemConfig Preset);

    /// <summary>
    /// Keyed by the guid as text. A record whose config isn't in here takes up no room in
    /// DoesItemFitAtPosition.
    /// </summary>
    private readonly Dictionary<string, IGridItemConfig> _cachedGridItemConfigs = [];
    private readonly Dictionary<string, IItemConfig> _cachedItemConfigs = [];
    /// <summary>
    /// PickUpItem refuses these, whatever their config allows.
    /// </summary>
    private readonly HashSet<ShortGuid> _movementLockedItems = [];
    private readonly List<IItemInteractionHandler> _itemInteractionHandlers = [];
    private readonly List<IItemPlayerColliderTriggerHandler> _itemPlayerColliderTriggerHandlers = [];

    public event IGridController.ItemAddedAndAppearedDelegate? ItemAddedAndAppeared;

    public event IGridController.PresetItemAddedDelegate? PresetItemAdded;

    private IEnumerable<IGridItemSaveState> GetGridItemsFromSaveState() => SavedGrid.Match(static grid => grid.GridItems, static () => []);

    // ---- coming and going ------------------------------------------------------------------------------------------

    /// <summary>
    /// Something that cannot be shown costs itself, never the home: its record stays. Many things take some frames, in which the loading
    /// screen moves on.
    /// </summary>
    public async Task AddItemsFromSaveState(CancellationToken ct)
    {
        await MakeShapes(ct);
        // Copied into a list first, so changes to the save state between frames can't disturb the
        // walk.
        foreach (var some in GetGridItemsFromSaveState().ToList().Chunk(ItemsPerFrame))
        {
            await Wait.All([.. some.Select(item => AddSavedItem(item, ct))]);
            // A chunk that isn't full is the last one and needs no pause: 45 things go in as 20,
            // 20 and 5, with two waits.
            if (some.Length == ItemsPerFrame) await Wait.NextFrame(ct);
        }
    }

    /// <summary>Whoever asks for the size of a thing waits for its shape. Workers make those of all kinds together.</summary>
    private async Task MakeShapes(CancellationToken ct)
    {
        // Each kind is loaded once, however many of it stand in the home.
        foreach (var kind in GetGridItemsFromSaveState().Select(static item => item.ItemId).Distinct().ToList())
            foreach (var config in await itemsController.GetItemConfigById(kind, ct))
            {
                using var template = config.Template.Load();
                // The value is thrown away; the read counts for the work it sets off, which the
                // wait on MeshCatalogue lets finish.
                _ = template.Result.Inert;
            }

        if (MeshCatalogue.IsBusy) await Wait.Until(static () => !MeshCatalogue.IsBusy, ct);
    }

    public async Task AddItemWithSpawnEffect(ShortGuid guid, ItemId itemId, GridPosition position, CancellationToken ct)
    {
        foreach (var engine in _loadedGridEngine)
            foreach (var config in await gridItemConfigLoader.LoadGridItemConfig(itemId, ct))
            {
                // Stored before the model is added, so a cancellation in the waits below still
                // leaves a record from which AddItemsFromSaveState can show the thing later.
                Store(new AddGridItemCommand(guid, itemId, position, NewItemRotation));
                await AddItem(guid, position, NewItemRotation, config, ct);
                await engine.PlayItemSpawnEffect(guid, ct);
            }
    }

    public void DestroyGridItem(ShortGuid guid)
    {
        foreach (var engine in _loadedGridEngine)
        {
            // Asked for before the removal, while the engine still holds the item.
            engine.PlayItemRemoveEffect(guid);
            engine.RemoveItem(guid);
            Store(new RemoveGridItemCommand(guid));
            ForgetConfigs(guid);
            ClearTooltipItem();
        }
    }

    private async Task AddSavedItem(IGridItemSaveState item, CancellationToken ct)
    {
        // Cancellation passes through and ends the loading as a whole; another error is logged and
        // leaves the other things alone.
        try
        {
            foreach (var config in await gridItemConfigLoader.LoadGridItemConfig(item.ItemId, ct))
                await AddItem(item.Guid, item.Position.ToGridPosition(), (GridRotation)item.RotationIndex, config, ct);
        }
        catch (Exception error) when (error is not OperationCanceledException) { Log.Error(error, $"\"{item.ItemId}\" is left out of the home"); }
    }

    private async Task AddItem(ShortGuid guid, GridPosition position, GridRotation rotation, IGridItemConfig config, CancellationToken ct)
    {
        string key = guid.ToString() ?? throw new ArgumentException("A thing without an identifier cannot stand in the home.", nameof(guid));
        // Add throws on a guid that is cached already, so a thing can't be put in twice. The entry
        // is made before the first wait, so checks for room count the thing while its model still
        // loads.
        _cachedGridItemConfigs.Add(key, config);
        var found = await itemsController.GetItemConfigById(config.Id, ct);
        // Without an item config the loop below doesn't run, so no model is added and
        // ItemAddedAndAppeared isn't raised.
        if (!found.HasValue) Log.Warning($"Unable to get item config for id {config.Id}");
        foreach (var (itemConfig, engine) in (found, _loadedGridEngine).Join())
        {
            _cachedItemConfigs.Add(key, itemConfig);
            await engine.AddItem(guid, config, position, rotation, itemConfig.Template, ct);
            // Raised after the engine has finished adding, not when the loading begins.
            ItemAddedAndAppeared?.Invoke(guid, config, position);
        }
    }

    /// <summary>What comes with a section, each with a name of its own.</summary>
    private static List<NewThing> NamePresetItems(IGridSectionConfig section) =>
        [.. section.PresetItems.Select(static preset => new NewThing(ShortGuid.New(), preset))];

    private static AddGridItemCommand ToCommand(NewThing thing) => new(thing.Guid, thing.Preset.Id, thing.Preset.Position, thing.Preset.Rotation);

    /// <summary>One after the other they pop up; their records are stored already.</summary>
    private async Task AddPresetItems(IReadOnlyList<NewThing> things, CancellationToken ct)
    {
        foreach (var (guid, preset) in things)
            foreach (var config in await gridItemConfigLoader.LoadGridItemConfig(preset.Id, ct))
            {
                // Comes before AddItem, so a subscriber knows that the guid is a preset by the
                // time ItemAddedAndAppeared is raised for it.
                PresetItemAdded?.Invoke(guid);
                await AddItem(guid, preset.Position, preset.Rotation, config, ct);
                foreach (var engine in _loadedGridEngine)
                {
                    engine.AnimatePresetItemAppear(guid);
                    // The pauses add up: five presets that are shown take at least 0.5 seconds,
                    // which lengthens the wait in ShowGridSectionUnlock.
                    await Wait.Seconds(PauseBetweenPresetItems, ct);
                }
            }
    }

    // ---- looking things up -----------------------------------------------------------------------------------------

    public Option<TComponent> GetItemComponent<TComponent>(ShortGuid guid) where TComponent : class =>
        _loadedGridEngine.FlatMap(engine => engine.GetItemComponent<TComponent>(guid));

    public Option<IWaypointableItem> GetWaypointTargetForItem(ShortGuid guid) =>
        _loadedGridEngine.FlatMap(engine => engine.GetWaypointTargetForItem(guid));

    /// <summary>
    /// Locks aren't counted: after two locks of the same thing, one unlock frees it.
    /// </summary>
    public void SetItemMovementLocked(ShortGuid guid, bool isLocked)
    {
        if (isLocked) _movementLockedItems.Add(guid);
        else _movementLockedItems.Remove(guid);
    }

    /// <summary>
    /// Empty for a guid that has no text or isn't cached. Callers take that as the sign that the
    /// thing isn't there.
    /// </summary>
    private Option<IGridItemConfig> GridItemConfigOf(ShortGuid guid) =>
        guid.ToStringOption().FlatMap(key => _cachedGridItemConfigs.GetValueOrDefault(key).ToOption());

    private Option<IItemConfig> ItemConfigOf(ShortGuid guid) =>
        guid.ToStringOption().FlatMap(key => _cachedItemConfigs.GetValueOrDefault(key).ToOption());

    private void ForgetConfigs(ShortGuid guid)
    {
        foreach (string key in guid.ToStringOption())
        {
            _cachedGridItemConfigs.Remove(key);
            _cachedItemConfigs.Remove(key);
        }
    }

    /// <summary>
    /// Reads the stored record and not the model, so a thing without a record has no rotation here.
    /// </summary>
    private Option<GridRotation> GetGridRotationInSaveState(ShortGuid guid) =>
        GetGridItemsFromSaveState().FirstAsOption(item => item.Guid == guid).Map(static item => (GridRotation)item.RotationIndex);

    private void Store(HomeSaveStateCommand command) => saveStateController.ModifyState(command, SerializationTime.NextFrame);

    // ---- room ------------------------------------------------------------------------------------------------------

    /// <summary>A thing fits where each of its cells is open floor on which nothing else stands. Flat things take no room.</summary>
    private bool DoesItemFitAtPosition(ShortGuid guid, IGridItemConfig gridItemConfig, GridPosition minGridPosition, GridRotation gridRotation)
    {
        var size = gridItemConfig.Size.Turned(gridRotation);
        // Starts as the whole footprint, and each cell with open, free floor is struck off; the
        // thing fits when none is left. A size of 2 by 1 at X 3, Z 5 starts with (3, 5) and (4,
        // 5). The height of the wanted place isn't looked at.
        var wanted = new HashSet<(int X, int Z)>();
        for (int x = 0; x < size.X; x++)
            for (int z = 0; z < size.Z; z++) wanted.Add((minGridPosition.X + x, minGridPosition.Z + z));
        // A footprint with a width or depth of 0 asks for no floor and fits anywhere.
        if (wanted.Count == 0) return true;

        // The thing's own record is left out below, so it may move onto cells that it covers now.
        var occupied = new HashSet<GridPosition>();
        foreach (var item in GetGridItemsFromSaveState())
            if (item.Guid != guid)
                foreach (var config in GridItemConfigOf(item.Guid)) Occupy(item, config, wanted, occupied);

        var unlocked = AllUnlockedSectionIds();
        // A floor cell is free when nothing covers it at its own height. Something that hangs at Y
        // 2 over floor at Y 0 therefore leaves the cell open.
        foreach (var section in GetAllGridSectionConfigs())
            if (unlocked.Contains(section.Id))
                foreach (var cell in section.GridPositions)
                    if (!occupied.Contains(cell)) wanted.Remove((cell.X, cell.Z));
        return wanted.Count == 0;
    }

    /// <summary>Notes the cells that matter here.</summary>
    private static void Occupy(IGridItemSaveState item, IGridItemConfig config, HashSet<(int X, int Z)> wanted, HashSet<GridPosition> occupied)
    {
        // The upper ends don't belong to the item: from Y 0 a height of 2 marks 0 and 1, and a
        // height of 0 marks nothing.
        var (corner, size) = (item.Position, config.Size.Turned((GridRotation)item.RotationIndex));
        foreach (var (x, z) in wanted)
            if (x >= corner.X && x < corner.X + size.X && z >= corner.Z && z < corner.Z + size.Z)
                for (int y = corner.Y; y < corner.Y + size.Y; y++) occupied.Add(new(x, y, z));
    }

    /// <summary>
    /// The flag holds for the thing as a whole, so one blocked cell shows all its cells as taken.
    /// </summary>
    private static IEnumerable<(GridPosition Position, bool IsFree)> GetPlacementIndicatorForItem(
        IGridItemConfig gridItemConfig, GridPosition minPosition, GridRotation gridRotation, bool doesItemFit)
    {
        var size = gridItemConfig.Size.Turned(gridRotation);
        for (int x = 0; x < size.X; x++)
            for (int z = 0; z < size.Z; z++) yield return (minPosition with { X = minPosition.X + x, Z = minPosition.Z + z }, doesItemFit);
    }

    // ---- use -------------------------------------------------------------------------------------------------------

    public void RegisterItemInteractionHandler(IItemInteractionHandler handler) => _itemInteractionHandlers.Add(handler);

    public void RegisterItemPlayerColliderTriggerHandler(IItemPlayerColliderTriggerHandler handler) =>
        _itemPlayerColliderTriggerHandlers.Add(handler);

    /// <summary>
    /// Without a loaded engine there is no camera to wait for, and the task is complete at once.
    /// </summary>
    public Task ActivateCloseupCamera(ShortGuid guid, CancellationToken ct) =>
        _loadedGridEngine.Match(engine => engine.ActivateCloseUpCamera(guid, ct), static () => Task.CompletedTask);

    public async Task InteractWithItem(ShortGuid guid, CancellationToken ct)
    {
        foreach (var engine in _loadedGridEngine) engine.InteractWithItem(guid);
        // Handlers run in the order in which they were registered, each awaited before the next. A
        // slow one holds up those behind it, and one that throws keeps them from being called.
        foreach (var handler in _itemInteractionHandlers) await handler.HandleItemInteraction(guid, ct);
    }

    /// <summary>
    /// The callback returns no task, so the round through the handlers is started here and left to
    /// run.
    /// </summary>
    void IGridEngineCallbacks.OnPlayerColliderTriggerEnter(ShortGuid guid) =>
        TellOfPlayer(handler => handler.OnTriggerEnter(guid, cancellationToken)).Forget();

    void IGridEngineCallbacks.OnPlayerColliderTriggerExit(ShortGuid guid) =>
        TellOfPlayer(handler => handler.OnTriggerExit(guid, cancellationToken)).Forget();

    /// <summary>
    /// Shared by enter and exit; the caller's function picks the method, and one handler is
    /// finished before the next is told.
    /// </summary>
    private async Task TellOfPlayer(Func<IItemPlayerColliderTriggerHandler, Task> tell)
    {
        foreach (var handler in _itemPlayerColliderTriggerHandlers) await tell(handler);
    }
}
