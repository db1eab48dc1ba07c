/*
 * Turns what happens to chests into analytics events, each passed on through the private Send.
 * Events about a player's decision go through SendDecision, which puts source, balance and cost in
 * front of anything specific to the event. An open event of a screen is paired with a close event
 * whose result says what was chosen. The controller keeps no state, so the caller must send the
 * pairs in order and pass the balance and the cost.
 */
namespace Quandrel.Application.ChestUnlockSlots;

using Quandrel.Application.Analytics;
using Quandrel.Utils;
using static Quandrel.Application.Analytics.AnalyticsParameters;

/// <inheritdoc cref="IChestUnlockSlotsAnalyticsController"/>
public sealed class ChestUnlockSlotsAnalyticsController(IAnalyticsController analyticsController) : IChestUnlockSlotsAnalyticsController
{
    public void SendChestGainedOpen(string source, int currentPremiumCurrency, int cost) =>
        SendDecision("chest_gained_open", source, currentPremiumCurrency, cost);

    public void SendChestGainedClose(string source, int currentPremiumCurrency, int cost, bool isOpenInstant) =>
        SendDecision("chest_gained_close", source, currentPremiumCurrency, cost, Dimensions.Result(isOpenInstant ? "open" : "send"));

    public void SendChestSlotsFullOpen(string source, int currentPremiumCurrency, int cost) =>
        SendDecision("chest_slots_full_open", source, currentPremiumCurrency, cost);

    /// <summary>
    /// False gives "discard", which means only that the player went on to the confirmation; whether
    /// the chest is thrown away is told by the confirmation's own close event.
    /// </summary>
    public void SendChestSlotsFullClose(string source, int currentPremiumCurrency, int cost, bool isOpenInstant) =>
        SendDecision("chest_slots_full_close", source, currentPremiumCurrency, cost, Dimensions.Result(isOpenInstant ? "open" : "discard"));

    public void SendChestSlotsDiscardConfirmationOpen(string source, int currentPremiumCurrency, int cost) =>
        SendDecision("chest_slots_discard_open", source, currentPremiumCurrency, cost);

    /// <summary>
    /// Here "no" stands for buying the chest from the confirmation instead.
    /// </summary>
    public void SendChestSlotsDiscardConfirmationClose(string source, int currentPremiumCurrency, int cost, bool isDiscard) =>
        SendDecision("chest_slots_discard_close", source, currentPremiumCurrency, cost, Dimensions.Result(isDiscard ? "yes" : "no"));

    public void SendChestSlotAssign(string source, int currentPremiumCurrency, int cost, int filledSlotCount) =>
        SendDecision("chest_slot_assign", source, currentPremiumCurrency, cost, Metrics.Count(filledSlotCount));

    public void SendChestSlotStartTimer(int currentPremiumCurrency, int cost, int filledSlotCount) =>
        Send("chest_slot_start", Metrics.PremiumCurrency(currentPremiumCurrency), Metrics.CurrencyCost(cost), Metrics.Count(filledSlotCount));

    /// <summary>
    /// An empty timeLeft is sent as zero, the same as a clock that has run out.
    /// </summary>
    public void SendChestSlotOpen(ChestUnlockSlotsAnalyticsOpenType type, Option<TimeSpan> timeLeft, int currentPremiumCurrency, int cost,
        int filledSlotCount) =>
        Send("chest_slot_open", Dimensions.Type(Text(type)), Metrics.Duration(timeLeft.GetOrElse(TimeSpan.Zero)),
            Metrics.PremiumCurrency(currentPremiumCurrency), Metrics.CurrencyCost(cost), Metrics.Count(filledSlotCount));

    /// <summary>
    /// The count holds whole seconds, the fraction cut off: half an hour is sent as 1800.
    /// </summary>
    public void SendChestTimerReducedByAd(TimeSpan reduction, Option<TimeSpan> timeLeft, bool isFreeNow) =>
        Send("chest_timer_reduced_by_ad", Metrics.Count((long)reduction.TotalSeconds), Metrics.Duration(timeLeft.GetOrElse(TimeSpan.Zero)),
            Dimensions.Result(isFreeNow ? "free" : "not-free"));

    /// <summary>
    /// Fixed texts keep the sent values unchanged if an enum member is renamed; a new member is
    /// sent as "unknown" until it gets a line here.
    /// </summary>
    private static string Text(ChestUnlockSlotsAnalyticsOpenType type) => type switch
    {
        ChestUnlockSlotsAnalyticsOpenType.None => "none",
        ChestUnlockSlotsAnalyticsOpenType.Tutorial => "tutorial",
        ChestUnlockSlotsAnalyticsOpenType.Instant => "instant",
        ChestUnlockSlotsAnalyticsOpenType.Skip => "skip",
        ChestUnlockSlotsAnalyticsOpenType.Free => "free",
        _ => "unknown",
    };

    private void SendDecision(string name, string source, int currentPremiumCurrency, int cost, params ReadOnlySpan<AnalyticsParameter> more) =>
        Send(name, [Dimensions.Source(source), Metrics.PremiumCurrency(currentPremiumCurrency), Metrics.CurrencyCost(cost), .. more]);

    private void Send(string name, params AnalyticsParameter[] parameters) => analyticsController.SendEvent(new(name, parameters), false);
}
