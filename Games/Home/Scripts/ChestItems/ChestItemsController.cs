/*
 * Opens the chests of the home grid and tells listeners about it. Initialize registers this object
 * for taps and for walking in; walking in is handed to the grid as an interaction, and
 * HandleItemInteraction picks out the chests. Which chests exist is read from the saved grid each
 * time, and ChestCount is a copy refreshed at Initialize and after each opening.
 */
namespace Quandrel.Home.ChestItems;

using Quandrel.Application.ChestRewards;
using Quandrel.Application.Chests;
using Quandrel.Application.SaveState;
using Quandrel.Application.UIBlocker;
using Quandrel.Home.Grid;
using Quandrel.Home.Grid.PlayerColliderTrigger;
using Quandrel.Home.SaveState;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Utils;
using Quandrel.Utils.Options;
using R3;

/// <summary>Opens chests that are walked into or tapped. It also lets everything else be used by walking into it.</summary>
public sealed class ChestItemsController(
    IGridController gridController, IUIBlockerController uiBlockerController, ISaveStateController saveStateController,
    IPlayerCharacterController playerCharacterController, IChestController chestController, IChestRewardsController chestRewardsController)
    : IChestItemsController, IItemInteractionHandler, IItemPlayerColliderTriggerHandler, IInitializable
{
    private const string CHEST_ITEM_ID = "Chest Blue";

    private readonly ReactiveProperty<int> _chestCount = new(0);
    private readonly List<IChestItemsController.IChestOpenedCallbackListener> _openChestListeners = [];
    /// <summary>
    /// Chests whose opening is under way. Add returns false for a guid that is already in the set,
    /// which turns a second request away.
    /// </summary>
    private readonly HashSet<ShortGuid> _openingChests = [];

    public ReadOnlyReactiveProperty<int> ChestCount => _chestCount;

    /// <summary>
    /// Without a saved home grid there are no chests, and the count is 0.
    /// </summary>
    private IEnumerable<IGridItemSaveState> ChestsInGrid =>
        saveStateController.GetHomeGrid().Match(static grid => grid.GridItems, static () => [])
            .Where(static item => item.ItemId.DoesValueEqual(CHEST_ITEM_ID));

    public void RegisterListener(IChestItemsController.IChestOpenedCallbackListener listener) => _openChestListeners.Add(listener);

    public void UnregisterListener(IChestItemsController.IChestOpenedCallbackListener listener) => _openChestListeners.Remove(listener);

    public void Initialize()
    {
        gridController.RegisterItemInteractionHandler(this);
        gridController.RegisterItemPlayerColliderTriggerHandler(this);
        _chestCount.Value = ChestsInGrid.Count();
    }

    public async Task HandleItemInteraction(ShortGuid guid, CancellationToken ct)
    {
        // Tapped and walked into at once, it is still one chest.
        if (!ChestsInGrid.FirstAsOption(item => item.Guid == guid).HasValue || !_openingChests.Add(guid)) return;
        // The guid is released even if opening fails or is cancelled, so a chest that is still in
        // the grid can be tried again.
        try { await Open(guid, ct); }
        finally { _openingChests.Remove(guid); }
    }

    public Task OnTriggerEnter(ShortGuid guid, CancellationToken ct) => gridController.InteractWithItem(guid, ct);

    public Task OnTriggerExit(ShortGuid guid, CancellationToken ct) => Task.CompletedTask;

    private async Task Open(ShortGuid guid, CancellationToken ct)
    {
        // Held to the end of the method, so the UI stays blocked while the listeners are awaited.
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        await gridController.ActivateCloseupCamera(guid, ct);
        var chest = chestController.OpenHiddenChest();
        await chestRewardsController.OpenHiddenChest(chest.ChestId, ct, [() => gridController.DestroyGridItem(guid), TellOfPrize]);
        // Counted again from the save instead of lowered by one, so the number keeps to what the
        // grid holds.
        _chestCount.Value = ChestsInGrid.Count();
        // A copy is walked, so listeners may register or unregister while they are being told.
        // They are awaited one after another, and the camera returns to the player after the last.
        foreach (var listener in _openChestListeners.ToArray()) await listener.ChestOpened(ct);
        playerCharacterController.ActivateCharacterCamera();
    }

    private void TellOfPrize()
    {
        foreach (var listener in _openChestListeners.ToArray()) listener.ChestTaken();
    }
}
