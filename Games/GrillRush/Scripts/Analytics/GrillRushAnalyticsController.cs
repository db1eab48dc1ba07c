/*
 * Gives each happening in the restaurant a fixed event name and packs its values into typed
 * parameters: metrics for levels, counts and multipliers, dimensions for ids, types and sources.
 * Nearly everything runs through Send, which builds the event and passes it to the shared
 * analytics controller; upgrades take a step through SendUpgrade before that. The one exception is
 * the user property, which goes to the controller directly. Nothing is stored here, so the calls
 * need no order among themselves.
 */
namespace Quandrel.GrillRush.Analytics;

using Quandrel.Application.Analytics;
using Quandrel.Application.Utils;
using Quandrel.GrillRush.UI;
using static Quandrel.Application.Analytics.AnalyticsParameters;

/// <summary>Turns what happens in the restaurant into events.</summary>
public sealed class GrillRushAnalyticsController(IAnalyticsController analyticsController) : IGrillRushAnalyticsController
{
    /// <summary>
    /// Player and staff upgrades share type names such as "movement_speed", so the event name alone
    /// tells whose upgrade it was.
    /// </summary>
    private const string PlayerUpgrade = "gq_player_upgrade_done", EmployeeUpgrade = "gq_employee_upgrade_done";

    public void SendItemUpgraded(string id, int upgradeLevel) => Send("gq_item_upgraded", Metrics.Level(upgradeLevel), Dimensions.Id(id));

    public void SendItemUnlocked(string id) => Send("gq_item_unlocked", Dimensions.Id(id));

    public void SendMilestoneAchieved(int milestoneLevelNumber, int burgersSold) =>
        Send("gq_milestone_achieved", Metrics.Level(milestoneLevelNumber), Metrics.Count(burgersSold));

    /// <summary>
    /// Carries the id of the unlock whose lesson was completed, whereas most of the lesson events
    /// below report that a lesson was shown.
    /// </summary>
    public void UnlockTutorialCompleted(string id) => Send("gq_tut_unlock", Dimensions.Id(id));

    public void SendBurgerPickupTutorial(int count) => Send("gq_tut_burger_pickup_shown", Metrics.Count(count));

    /// <summary>
    /// The round travels as a count, as in the other lesson events that take a round; there is no
    /// parameter of its own for it.
    /// </summary>
    public void SendBurgerBroughtToCounterTutorial(int round) => Send("gq_tut_bring_to_counter_shown", Metrics.Count(round));

    public void SendBurgerSellingTutorialShown(int round) => Send("gq_tut_burger_selling_shown", Metrics.Count(round));

    public void SendCleanupTutorialShown() => Send("gq_tut_cleanup_shown");

    public void SendFirstUnlockTutorialsShown() => Send("gq_tut_first_unlocks_shown");

    /// <summary>
    /// The table is reported by its bare number, so table 3 has the id "3" and not "Table 3". The
    /// invariant form keeps the id the same whatever the language of the device.
    /// </summary>
    public void SendTableFed(int tableNumber) => Send("gq_table_fed", Dimensions.Id(tableNumber.ToInvariantString()));

    /// <summary>
    /// The index goes out as the id, and openOnes takes the source parameter, which in the upgrade
    /// events holds the way of paying.
    /// </summary>
    public void BoosterSpawned(string boosterType, int index, float multi, string openOnes) =>
        Send(
            "gq_booster_spawned", Dimensions.Type(boosterType), Dimensions.Id(index.ToInvariantString()), Metrics.Multiplier(multi),
            Dimensions.Source(openOnes));

    /// <summary>
    /// The position fills the id here, as the index does when a booster is spawned.
    /// </summary>
    public void SendBoosterCollected(string type, float multiplier, int position) =>
        Send("gq_booster_collected", Dimensions.Type(type), Metrics.Multiplier(multiplier), Dimensions.Id(position.ToInvariantString()));

    public void SendBurgerBroughtToPackingCounterTutorial() => Send("gq_tut_bring_to_packing_shown");

    public void SendBurgerBoxPickupTutorial() => Send("gq_tut_burger_box_pickup_shown");

    public void SendBurgerBoxBroughtToCounterTutorial() => Send("gq_tut_burger_box_to_counter_shown");

    public void SendBurgerBoxSellingTutorialShown() => Send("gq_tut_burger_box_selling_shown");

    public void SendUpgradeMovementSpeed(int level, GrillRushUpgradeMethod method) => SendUpgrade(PlayerUpgrade, "movement_speed", level, method);

    public void SendUpgradeCarryingCapacity(int level, GrillRushUpgradeMethod method) =>
        SendUpgrade(PlayerUpgrade, "carrying_capacity", level, method);

    /// <summary>
    /// The earnings multiplier counts as an upgrade of the player and has no counterpart among the
    /// staff events.
    /// </summary>
    public void SendUpgradePlayerEarnings(int level, GrillRushUpgradeMethod method) =>
        SendUpgrade(PlayerUpgrade, "earnings_multiplier", level, method);

    public void SendUpgradeEmployeeMovementSpeed(int level, GrillRushUpgradeMethod method) =>
        SendUpgrade(EmployeeUpgrade, "movement_speed", level, method);

    public void SendUpgradeEmployeeCarryingCapacity(int level, GrillRushUpgradeMethod method) =>
        SendUpgrade(EmployeeUpgrade, "carrying_capacity", level, method);

    public void SendUpgradeEmployeeAmount(int level, GrillRushUpgradeMethod method) => SendUpgrade(EmployeeUpgrade, "employee_amount", level, method);

    public void SendMoneyCollectedTutorial() => Send("gq_tut_money_collected_shown");

    /// <summary>
    /// Sent as text, "True" or "False" with a capital, because that is how bool.ToString writes it.
    /// </summary>
    public void SetUserPropertyIsUsingMeta(bool isUsingMeta) =>
        analyticsController.SetUserProperty(new(AnalyticsParameterNames.UserProperty.GQ_IS_USING_META, isUsingMeta.ToString()));

    /// <summary>
    /// Not to be confused with gq_tut_money_collected_shown: this one reports an amount taken from
    /// a source, the other only that the lesson appeared.
    /// </summary>
    public void SendMoneyCollected(string source, int amount) => Send("gq_money_collected", Dimensions.Source(source), Metrics.Count(amount));

    public void SendItemsCollected(string itemType, string source, int taken) =>
        Send("gq_items_collected", Dimensions.Type(itemType), Dimensions.Source(source), Metrics.Count(taken));

    /// <summary>
    /// Mirrors SendItemsCollected parameter for parameter, so the two events can be compared by
    /// type and source; here the count is what was put down.
    /// </summary>
    public void SendItemsDeposited(string itemType, string source, int taken) =>
        Send("gq_items_deposited", Dimensions.Type(itemType), Dimensions.Source(source), Metrics.Count(taken));

    public void SendShowHireCashier() => Send("gq_tut_hire_cashier_shown");

    public void ForcedStaffFreeUpgradeDone() => Send("gq_tut_force_free_staff_upgrade");

    public void ForcedPlayerFreeUpgradeDone() => Send("gq_tut_force_free_player_upgrade");

    public void SendCashierMoneyPickedUpTutorialShown(int round) => Send("gq_tut_cashier_money_shown", Metrics.Count(round));

    public void SendPickUpTrashTutorialShown() => Send("gq_tut_pickup_trash_shown");

    public void SendCollectTipsShown() => Send("gq_tut_tips_collected_shown");

    public void SendBoostButtonTutorial() => Send("gq_tut_boost_button_tutorial_shown");

    /// <summary>
    /// These strings are part of the reported data, so renaming an enum member leaves the reports
    /// unchanged. Cash is reported as "game_currency", and a method without a case of its own
    /// becomes "unknown" instead of throwing.
    /// </summary>
    private static string GetMethodString(GrillRushUpgradeMethod method) => method switch
    {
        GrillRushUpgradeMethod.Cash => "game_currency",
        GrillRushUpgradeMethod.Ad => "ad",
        GrillRushUpgradeMethod.PremiumCurrency => "premium_currency",
        GrillRushUpgradeMethod.TripleUpgrade => "triple_upgrade",
        _ => "unknown",
    };

    /// <summary>
    /// Puts all upgrades into one shape. A movement speed upgrade of the player to level 3, paid
    /// with an ad, becomes gq_player_upgrade_done with type "movement_speed", level 3 and source
    /// "ad".
    /// </summary>
    private void SendUpgrade(string name, string type, int level, GrillRushUpgradeMethod method) =>
        Send(name, Dimensions.Type(type), Metrics.Level(level), Dimensions.Source(GetMethodString(method)));

    /// <summary>
    /// Called with a name alone, it sends an empty parameter array, not null.
    /// </summary>
    private void Send(string name, params AnalyticsParameter[] parameters) => analyticsController.SendEvent(new(name, parameters), false);
}
