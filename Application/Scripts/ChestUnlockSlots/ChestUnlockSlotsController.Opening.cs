/*
 * Opens chests from a slot or straight after they were gained. TryOpeningChest picks the free or
 * the paid way for a slotted chest, and both end in ClaimSlottedChest; a chest without a slot goes
 * through HandlePurchaseChestInstantlyWithoutSlot. Both hand ClaimChest an action that runs only
 * when there is a reward, and its setting isOpened is the sign that the chest is open. Paid ways
 * spend first and refund if the chest did not open. The UI stays blocked until the reward has been
 * dealt with.
 */
namespace Quandrel.Application.ChestUnlockSlots;

using Quandrel.Application.Chests;
using Quandrel.Application.ChestUnlockSlots.SaveState;
using Quandrel.Application.Experience;
using Quandrel.Application.SaveState;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>
/// Opens chests, free or paid. A chest that turns out to hold nothing stays where it is, and its price goes back to the player.
/// </summary>
public sealed partial class ChestUnlockSlotsController
{
    private const string SPENDING_SOURCE = "chest-slot-open", REFUND_SOURCE = "chest-slot-refund";

    /// <summary>Their rewards may still be on the screen: nobody opens or pays for them once more.</summary>
    private readonly HashSet<ChestUnlockSlotHandle> _handlesBeingOpened = [];

    public async Task<(bool Opened, IEnumerable<ExperienceAdditionStep> Steps)> TryOpeningChest(IChestUnlockSlotHandle handle, CancellationToken ct)
    {
        foreach (var id in handle.Id)
        {
            // The caller's handle is swapped for the controller's own, since the set below
            // compares by reference.
            foreach (var own in FindMatchingFromHandles(handle))
            {
                // Add returns false if this chest is already being opened, so a second tap neither
                // pays nor claims.
                if (!_handlesBeingOpened.Add(own)) return (false, []);
                try
                {
                    // Without the config this is false, and the paid way then fails without
                    // spending.
                    bool isFree = _unlockSlotsConfig.Exists(config => CanOpenAndTimeLeft(config, own).CanOpen);
                    // Awaited here, since returning the task itself would release the handle
                    // before the opening has ended.
                    return await (isFree ? HandleClaimingChestWithTime(id, own.ToOption(), ct) : HandlePurchasingSlottedChest(own, ct));
                }
                finally { _handlesBeingOpened.Remove(own); }
            }

            Log.Warning($"Handle was not found: {id.Guid}");
            return (false, []);
        }

        Log.Warning("Handle does not contain chest id or type");
        return (false, []);
    }

    private async Task<(bool Opened, IEnumerable<ExperienceAdditionStep> Steps)> HandleClaimingChestWithTime(
        ChestId id, Option<ChestUnlockSlotHandle> handleOption, CancellationToken ct)
    {
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        foreach (var (config, handle) in (_unlockSlotsConfig, handleOption).Join())
        {
            var (canOpen, timeLeft) = CanOpenAndTimeLeft(config, handle);
            if (!canOpen) break;
            // Reported to analytics only; nothing is paid on this way.
            int price = handle.PremiumCurrencyCost.CurrentValue.GetOrElse(NO_PRICE);
            return await ClaimSlottedChest(id, handle, ChestUnlockSlotsAnalyticsOpenType.Free, timeLeft, price, ct);
        }

        return (false, []);
    }

    private async Task<(bool Opened, IEnumerable<ExperienceAdditionStep> Steps)> HandlePurchasingSlottedChest(ChestUnlockSlotHandle handle,
        CancellationToken ct)
    {
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        foreach (var (config, id, configType) in (_unlockSlotsConfig, handle.Id, handle.ConfigType).Join())
        {
            if (!await PurchaseChestUnlock(configType, ct)) break;
            // An end time means the clock was started, so the player skips the rest; without one
            // the chest is opened straight away.
            var type = handle.EndTime.CurrentValue.HasValue ? ChestUnlockSlotsAnalyticsOpenType.Skip : ChestUnlockSlotsAnalyticsOpenType.Instant;
            int price = GetChestUnlockCost(configType);
            // If ClaimSlottedChest throws after opening, this stays false, but the handle has been
            // emptied by then; the check of HasChest therefore keeps an opened chest from being
            // refunded.
            bool isOpened = false;
            try
            {
                var result = await ClaimSlottedChest(id, handle, type, CanOpenAndTimeLeft(config, handle).TimeLeft, price, ct);
                isOpened = result.Opened;
                return result;
            }
            finally { if (!isOpened && handle.HasChest.CurrentValue) Refund(price); }
        }

        return (false, []);
    }

    /// <summary>Opens a chest that was never in a slot, and shows the experience it gave.</summary>
    private async Task<(bool Opened, IEnumerable<ExperienceAdditionStep> Steps)> HandlePurchaseChestInstantlyWithoutSlot(
        ChestId chestId, string configType, CancellationToken ct)
    {
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        if (!await PurchaseChestUnlock(configType, ct)) return (false, []);
        // Set by NoteOpening inside ClaimChest. An exception after that leaves the chest bought,
        // one before it brings a refund.
        bool isOpened = false;
        IEnumerable<ExperienceAdditionStep> steps;
        try { steps = await ClaimChest(chestId, [NoteOpening], true, ct); }
        finally { if (!isOpened) Refund(GetChestUnlockCost(configType)); }
        if (!isOpened) return (false, []);
        await experienceUIController.ShowUI(steps, ct);
        return (true, steps);

        void NoteOpening()
        {
            isOpened = true;
            // Runs before the reward is claimed, so screens that still wait for a choice can clear
            // away behind it.
            foreach (var decision in _decisions) decision.IsChestOpen.Value = true;
        }
    }

    /// <summary>The handle empties when the reward has been shown, also when showing it failed: the slot is free by then.</summary>
    private async Task<(bool Opened, IEnumerable<ExperienceAdditionStep> Steps)> ClaimSlottedChest(
        ChestId id, ChestUnlockSlotHandle handle, ChestUnlockSlotsAnalyticsOpenType type, Option<TimeSpan> timeLeft, int price, CancellationToken ct)
    {
        // Replaces whatever type the caller gave, so a tutorial chest is counted apart even when
        // free or paid for.
        if (handle.ConfigType.Is(ChestConfigTypes.TUTORIAL)) type = ChestUnlockSlotsAnalyticsOpenType.Tutorial;
        bool isOpened = false;
        try
        {
            var steps = await ClaimChest(id, [FreeSlot], false, ct);
            // FreeSlot didn't run, so there was no reward: slot and handle keep the chest.
            if (!isOpened) return (false, []);
            analyticsController.SendChestSlotOpen(type, timeLeft, CurrentPremiumCurrency, price, FilledSlotCount);
            return (true, steps);
        }
        finally { if (isOpened) handle.ResetData(); }

        // Not written by itself: the slot's end and the chest's reward belong together.
        void FreeSlot()
        {
            isOpened = true;
            saveStateController.ModifyState(new FreeSlotSaveStateCommand(id), SerializationTime.NextFrame);
        }
    }

    private async Task<bool> PurchaseChestUnlock(string configType, CancellationToken ct) =>
        _unlockSlotsConfig.HasValue && await shopConnectedPremiumCurrencyController.TrySpend(GetChestUnlockCost(configType), SPENDING_SOURCE, [],
            ct);

    private void Refund(int price)
    {
        // A chest that cost nothing brings no entry of zero gems.
        if (price > 0) premiumCurrencyController.AddPremiumCurrency(price, REFUND_SOURCE, true);
    }

    /// <summary>The first listener opens the chest. It runs the actions only if there is a reward, in one write with that.</summary>
    private async Task<IEnumerable<ExperienceAdditionStep>> ClaimChest(
        ChestId chestId, IReadOnlyList<Action> preclaimActions, bool showChestAnimation, CancellationToken ct)
    {
        userFunnelAnalyticsController.HandleOpenChest();
        // Without a listener the actions don't run and the result is empty, which callers see as a
        // chest that didn't open.
        return _listeners.Count == 0 ? [] : await _listeners[0].ChestClaimedSuccessfully(chestId, preclaimActions, showChestAnimation, ct);
    }
}
