/*
 * Mirrors the saved chest slots in handles that the rest of the game observes. SetupController
 * must run first and once: it loads the config, makes sure that the save state has slots and adds
 * one handle for each. After that, changes take one path: a command goes to ModifyState, then
 * UpdateHandleData finds the chest in the save state by its id and copies it into the handle. The
 * save state thus decides what a slot holds, and the handle follows.
 */
namespace Quandrel.Application.ChestUnlockSlots;

using Quandrel.AddressableResources;
using Quandrel.Application.Ads;
using Quandrel.Application.ChestRewards.Analytics;
using Quandrel.Application.Chests;
using Quandrel.Application.ChestUnlockSlots.SaveState;
using Quandrel.Application.Experience;
using Quandrel.Application.Notifications;
using Quandrel.Application.PremiumCurrency;
using Quandrel.Application.SaveState;
using Quandrel.Application.SaveState.ChestUnlocking;
using Quandrel.Application.Time;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.Application.UserFunnel;
using Quandrel.Runtime;
using Quandrel.Utils;
using Quandrel.Utils.Options;

/// <summary>Keeps the slots in which chests wait. Their timers are dates, so that they run on while nobody plays.</summary>
public sealed partial class ChestUnlockSlotsController(
    IUIController uiController,
    IChestRewardsAnalyticsController chestRewardsAnalyticsController,
    ISaveStateController saveStateController,
    IUIBlockerController uiBlockerController,
    IShopConnectedPremiumCurrencyController shopConnectedPremiumCurrencyController,
    IAddressableResourcesProvider<IChestUnlockSlotsConfig> configProvider,
    ITimeController timeController,
    IChestController chestController,
    IChestUnlockSlotsAnalyticsController analyticsController,
    INotificationsController notificationsController,
    IAdsController adsController,
    IExperienceUIController experienceUIController,
    IUserFunnelAnalyticsController userFunnelAnalyticsController,
    IPremiumCurrencyController premiumCurrencyController)
    : IChestUnlockSlotsController, ChestUnlockSlotsUIHandle.ICallbacks, INotificationSource, IInitializable, ITickable, IDisposable
{
    /// <summary>Stands for no price at all, which nobody can pay.</summary>
    private const int NO_PRICE = int.MaxValue;
    /// <summary>
    /// Used when the config has no entry for a chest's type; 10000 seconds are 2 hours, 46 minutes
    /// and 40 seconds. The price in that case is NO_PRICE.
    /// </summary>
    private const int FALLBACK_DURATION_IN_SECONDS = 10000;

    /// <summary>One for each slot, for good; a chest that leaves empties its handle.</summary>
    private readonly List<ChestUnlockSlotHandle> _handles = [];
    private readonly List<IChestUnlockSlotsController.IChestUnlockSlotsCallbacks> _listeners = [];
    /// <summary>
    /// Empty until SetupController has run, and afterwards too if the provider has none; prices are
    /// then NO_PRICE and no chest can be slotted.
    /// </summary>
    private Option<IChestUnlockSlotsConfig> _unlockSlotsConfig;

    /// <summary>
    /// Counted anew from the save state at each read, so it matters whether it is read before or
    /// after a command.
    /// </summary>
    private int FilledSlotCount => saveStateController.ChestsInSlots();

    private int CurrentPremiumCurrency => shopConnectedPremiumCurrencyController.CurrentAmount.CurrentValue;

    /// <summary>
    /// Makes CollectNotifications available to the notifications controller; Dispose takes it back.
    /// </summary>
    public void Initialize() => notificationsController.RegisterNotificationSource(this);

    public void Dispose() => notificationsController.UnRegisterNotificationSource(this);

    /// <summary>Without a config there are no slots in this run.</summary>
    public async Task SetupController(CancellationToken ct)
    {
        _unlockSlotsConfig = await configProvider.Get(ct);
        // Must come before SavedSlots is read, since a new save may have no slots yet.
        saveStateController.ModifyState(new EvaluateUnlockSlotsSaveStateCommand(), SerializationTime.NextFrame);
        // Empty slots get an empty handle, so handles and saved slots are equal in number and
        // order. The handles are appended, so a second call would add them twice.
        foreach (var config in _unlockSlotsConfig)
            foreach (var slot in SavedSlots())
                _handles.Add(slot.ChestUnlockData.Match(data => CreateHandle(config, data), static () => new()));
        // New handles carry the full price. This sets it to 0 for timers that ended while the game
        // was closed, without waiting for the first tick.
        RefreshHandles();
    }

    /// <summary>
    /// Gives out the handles themselves, not copies: the other methods recognise a slot by this
    /// very object.
    /// </summary>
    public IEnumerable<IChestUnlockSlotHandle> GetChestUnlockSlots() => _handles;

    public void MarkSlotAsSeen(IChestUnlockSlotHandle handle)
    {
        foreach (var (id, own) in (handle.Id, FindMatchingFromHandles(handle)).Join())
        {
            saveStateController.ModifyState(new MarkSlotAsBeingSeenSaveStateCommand(id), SerializationTime.NextFrame);
            // Reads the slot back, so that the handle shows the saved mark.
            UpdateHandleData(id, own);
        }
    }

    public void RegisterListener(IChestUnlockSlotsController.IChestUnlockSlotsCallbacks callbacks) => _listeners.Add(callbacks);

    /// <summary>
    /// Removes one entry only, so a listener that was registered twice needs two calls; an unknown
    /// one is ignored.
    /// </summary>
    public void UnregisterListener(IChestUnlockSlotsController.IChestUnlockSlotsCallbacks callbacks) => _listeners.Remove(callbacks);

    private static int GetChestUnlockCost(IChestUnlockSlotsConfig config, string? configType, int defaultValue) =>
        config.FindSlot(configType).Match(static slot => slot.ChestUnlockPremiumCost, () => defaultValue);

    private ChestUnlockSlotHandle CreateHandle(IChestUnlockSlotsConfig config, IChestUnlockDataSaveState data) =>
        new(data, GetChestUnlockCost(config, data.Config, NO_PRICE));

    /// <summary>
    /// The price by type alone, without regard to a timer.
    /// </summary>
    private int GetChestUnlockCost(string? configType) =>
        _unlockSlotsConfig.Match(config => GetChestUnlockCost(config, configType, NO_PRICE), static () => NO_PRICE);

    /// <summary>
    /// Without a chest record in the save state there are simply no slots.
    /// </summary>
    private IEnumerable<IChestUnlockSlotSaveState> SavedSlots() =>
        saveStateController.GetCurrentState().ChestUnlockSaveState.Match(static record => record.ChestUnlockSlots, static () => []);

    /// <summary>The chest leaves the list of undecided ones only when a slot really holds it.</summary>
    private Option<ChestUnlockSlotHandle> TryOccupyingSlot(ChestId id, string configType, string source)
    {
        // Takes the first empty handle, as the command takes the first empty saved slot. Without a
        // config or an empty handle, nothing is changed and the result is empty.
        foreach (var (config, handle) in (_unlockSlotsConfig, _handles.FirstAsOption(static handle => !handle.Id.HasValue)).Join())
        {
            // Read before the command, so the report does not count the new chest: with two slots
            // filled it sends 2, not 3.
            int filled = FilledSlotCount;
            var duration = TimeSpan.FromSeconds(
                config.FindSlot(configType).Match(static slot => slot.SecondsToUnlockChest, static () => FALLBACK_DURATION_IN_SECONDS));
            saveStateController.ModifyState(new OccupyFirstAvailableSlotSaveStateCommand(id, configType, duration), SerializationTime.NextFrame);
            UpdateHandleData(id, handle);
            // If the command found no room it only logged a warning, and the handle is still
            // empty. The chest then stays with chestController, so it is not lost.
            if (!handle.HasChest.CurrentValue) return default;
            analyticsController.SendChestSlotAssign(source, CurrentPremiumCurrency, GetChestUnlockCost(configType), filled);
            chestController.RemoveChest(id);
            return handle.ToOption();
        }

        return default;
    }

    private void UpdateHandleData(ChestId id, ChestUnlockSlotHandle handle)
    {
        // Finds nothing once the chest has left its slot; UpdateData then receives empty options,
        // which clear the handle.
        var data = SavedSlots().FirstAsOption(slot => slot.ChestUnlockData.Exists(data => data.Guid.Guid.Equals(id.Guid)))
            .FlatMap(static slot => slot.ChestUnlockData);
        // NO_PRICE only fills the gap: the real price depends on the type and end time that this
        // call puts into the handle, so RefreshCost has to follow it.
        handle.UpdateData(data, data.Map(static _ => NO_PRICE));
        if (data.HasValue) handle.RefreshCost(CalculateCostWithTime(handle));
    }

    /// <summary>
    /// Compares by reference, so a handle from elsewhere is not found even if it shows the same
    /// chest.
    /// </summary>
    private Option<ChestUnlockSlotHandle> FindMatchingFromHandles(IChestUnlockSlotHandle handle) =>
        _handles.FirstAsOption(own => ReferenceEquals(own, handle));
}
