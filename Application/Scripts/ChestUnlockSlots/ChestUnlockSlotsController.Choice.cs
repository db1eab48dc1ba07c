/*
 * Leads the player from a gained chest to its fate. OpenUIForChoice shows the first screen with
 * this controller as its handler; the answer comes back through ClaimInstantChest or
 * ChestSentHome. ChestSentHome tries for a slot and, if it gets none, shows a second screen whose
 * handler buys or discards. ShowDecision keeps each screen in _decisions while it is up, so that
 * an opening, done in HandlePurchaseChestInstantlyWithoutSlot, can mark them as settled.
 */
namespace Quandrel.Application.ChestUnlockSlots;

using Quandrel.Application.Chests;
using Quandrel.Application.Experience;
using Quandrel.Application.SaveState;
using Quandrel.Utils;
using static ChestUnlockSlotsUIHandle;

/// <summary>The choice for each new chest: open it now, send it home or, when no slot is free, throw it away.</summary>
public sealed partial class ChestUnlockSlotsController
{
    /// <summary>The screens on which the player is deciding on a chest.</summary>
    private readonly List<ChestDecisionUIHandle> _decisions = [];

    public async Task OpenUIForChoice(ChestId chest, string configType, string source, CancellationToken ct)
    {
        // Without the config nothing is shown or sent, and the chest stays undecided.
        if (!_unlockSlotsConfig.HasValue) return;
        int price = GetChestUnlockCost(configType);
        analyticsController.SendChestGainedOpen(source, CurrentPremiumCurrency, price);
        bool showPurchaseOption = saveStateController.HasBuiltEnoughGridSectionAtHomeToAccessTheHouse();
        await ShowDecision(new ChestUnlockSlotsUIHandle(chest, configType, source, price, showPurchaseOption, ct, this)
        {
            TimeAtHome = TimeAtHome(configType),
        }, ct);
    }

    public void OnClaimButtonPress() => chestRewardsAnalyticsController.SendClaimButtonPress(
        saveStateController.GetCurrentState().StatsSaveState.Match(static stats => stats.ChestsClaimedCount, static () => 0));

    public Task<(bool Success, IEnumerable<ExperienceAdditionStep> Steps)> ClaimInstantChest(
        ChestId chestId, string configType, string source, CancellationToken ct)
    {
        // Sent before the purchase, so the balance is the one before paying.
        if (_unlockSlotsConfig.HasValue)
            analyticsController.SendChestGainedClose(source, CurrentPremiumCurrency, GetChestUnlockCost(configType), true);
        return HandlePurchaseChestInstantlyWithoutSlot(chestId, configType, ct);
    }

    public async Task<ChestSendHomeResult> ChestSentHome(ChestId chestId, string configType, string source, CancellationToken ct)
    {
        int price = GetChestUnlockCost(configType);
        if (_unlockSlotsConfig.HasValue) analyticsController.SendChestGainedClose(source, CurrentPremiumCurrency, price, false);
        // A slot is tried for first; only a failure leads to the second screen, and without the
        // config not even that.
        if (TryOccupyingSlot(chestId, configType, source).HasValue) return ChestSendHomeResult.WasSlotted;
        if (!_unlockSlotsConfig.HasValue) return ChestSendHomeResult.Discarded;

        analyticsController.SendChestSlotsFullOpen(source, CurrentPremiumCurrency, price);
        var handler = new ChestSlotsFullConfirmationUIHandle.WindowHandler(Purchase, Discard, AskWhetherToDiscard);
        var confirmation = new ChestSlotsFullConfirmationUIHandle(price, handler, ct);
        await ShowDecision(confirmation, ct);
        // Goes by the opening and not by what Purchase returned, so a chest whose reward failed to
        // show after it was opened still counts as purchased.
        return confirmation.IsChestOpen.Value ? ChestSendHomeResult.Purchased : ChestSendHomeResult.Discarded;

        async Task<bool> Purchase(bool firstWindow, CancellationToken ct)
        {
            var (opened, _) = await HandlePurchaseChestInstantlyWithoutSlot(chestId, configType, ct);
            // False keeps the screen open, and no close event is sent as the question still
            // stands.
            if (!opened) return false;
            // Closes whichever window the player bought from; the first was already reported
            // closed if the confirmation had been opened.
            if (firstWindow) analyticsController.SendChestSlotsFullClose(source, CurrentPremiumCurrency, price, true);
            else analyticsController.SendChestSlotsDiscardConfirmationClose(source, CurrentPremiumCurrency, price, false);
            return true;
        }

        bool Discard()
        {
            analyticsController.SendChestSlotsDiscardConfirmationClose(source, CurrentPremiumCurrency, price, true);
            return chestController.RemoveChest(chestId);
        }

        void AskWhetherToDiscard(int openingCost)
        {
            analyticsController.SendChestSlotsFullClose(source, CurrentPremiumCurrency, openingCost, false);
            analyticsController.SendChestSlotsDiscardConfirmationOpen(source, CurrentPremiumCurrency, openingCost);
        }
    }

    /// <summary>Until it opens for nothing, which is before its clock has run out.</summary>
    private TimeSpan TimeAtHome(string configType)
    {
        foreach (var config in _unlockSlotsConfig)
        {
            int seconds = config.FindSlot(configType).Match(static slot => slot.SecondsToUnlockChest, static () => FALLBACK_DURATION_IN_SECONDS);
            // With 3600 seconds to unlock and a limit of 300 this gives 3300, or 55 minutes. At or
            // below the limit there is nothing to wait for, hence zero.
            if (seconds > config.FreeWhenLessThanSecondsLeft) return TimeSpan.FromSeconds(seconds - config.FreeWhenLessThanSecondsLeft);
        }

        return TimeSpan.Zero;
    }

    private async Task ShowDecision<THandle>(THandle handle, CancellationToken ct) where THandle : ChestDecisionUIHandle
    {
        _decisions.Add(handle);
        // Removed also when the screen fails or is cancelled, or later openings would mark a
        // screen that's gone.
        try { await uiController.ShowUI(handle, ct); }
        finally { _decisions.Remove(handle); }
    }
}
