/*
 * Takes balances, prices and counts as plain values, so the caller decides at which moment they
 * are measured. The timer and slot methods below depend on that moment.
 */
namespace Quandrel.Application.ChestUnlockSlots;

using Quandrel.Utils;

/// <summary>Reports what players do with new and slotted chests.</summary>
public interface IChestUnlockSlotsAnalyticsController
{
    void SendChestGainedOpen(string source, int currentPremiumCurrency, int cost);

    void SendChestGainedClose(string source, int currentPremiumCurrency, int cost, bool isOpenInstant);

    void SendChestSlotsFullOpen(string source, int currentPremiumCurrency, int cost);

    void SendChestSlotsFullClose(string source, int currentPremiumCurrency, int cost, bool isOpenInstant);

    void SendChestSlotsDiscardConfirmationOpen(string source, int currentPremiumCurrency, int cost);

    void SendChestSlotsDiscardConfirmationClose(string source, int currentPremiumCurrency, int cost, bool isDiscard);

    /// <summary>
    /// The count is taken before the new chest goes in: the first chest reports 0.
    /// </summary>
    void SendChestSlotAssign(string source, int currentPremiumCurrency, int cost, int filledSlotCount);

    /// <summary>
    /// The cost is read after the timer has started and is int.MaxValue when there is no price.
    /// </summary>
    void SendChestSlotStartTimer(int currentPremiumCurrency, int cost, int filledSlotCount);

    void SendChestSlotOpen(ChestUnlockSlotsAnalyticsOpenType type, Option<TimeSpan> timeLeft, int currentPremiumCurrency, int cost,
        int filledSlotCount);

    /// <summary>
    /// Time left and isFreeNow describe the timer after the reduction.
    /// </summary>
    void SendChestTimerReducedByAd(TimeSpan reduction, Option<TimeSpan> timeLeft, bool isFreeNow);
}
