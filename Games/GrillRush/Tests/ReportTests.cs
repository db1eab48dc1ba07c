/*
 * Sends reports through the analytics controller into an EventBook and compares the book with a
 * fixed list. The book keeps one line for each report in the order of the calls, so the calls and
 * the expected lines have to be changed together and stay in the same order. Names, fields and the
 * order of the fields are all part of the comparison.
 */
namespace Quandrel.Tests.Games.GrillRush;

using Quandrel.GrillRush.Analytics;
using Quandrel.GrillRush.UI;
using Quandrel.Tests.Application.Analytics;
using Xunit;

/// <summary>Those who read the reports know them by these names.</summary>
public sealed class ReportTests
{
    [Fact]
    public void Reports_keep_their_names()
    {
        var book = new EventBook();
        var reports = new GrillRushAnalyticsController(book);
        reports.SendItemUpgraded("Table 1", 2);
        reports.SendItemUnlocked("Table 2");
        reports.SendMilestoneAchieved(3, 40);
        reports.SendTableFed(1);
        // Spawned takes the id before the multiplier and collected takes them the other way round,
        // and their lines differ in the same way. The values 2 and 1.5 are unlike, so that a
        // mix-up shows.
        reports.BoosterSpawned("gq_money_boost", 2, 1.5f, "Table 1");
        reports.SendBoosterCollected("gq_money_boost", 1.5f, 2);
        reports.SendMoneyCollected("tips", 12);
        reports.SendItemsCollected("Burger", "Grill", 4);
        reports.SendItemsDeposited("Burger", "Counter", 4);
        // The methods of payment have names of their own in the reports: Cash becomes
        // game_currency, Ad becomes ad, PremiumCurrency becomes premium_currency and TripleUpgrade
        // becomes triple_upgrade. Each of them occurs at least once among these six calls.
        reports.SendUpgradeMovementSpeed(1, GrillRushUpgradeMethod.Cash);
        reports.SendUpgradeCarryingCapacity(2, GrillRushUpgradeMethod.Ad);
        reports.SendUpgradePlayerEarnings(3, GrillRushUpgradeMethod.PremiumCurrency);
        reports.SendUpgradeEmployeeMovementSpeed(1, GrillRushUpgradeMethod.TripleUpgrade);
        reports.SendUpgradeEmployeeCarryingCapacity(2, GrillRushUpgradeMethod.Cash);
        reports.SendUpgradeEmployeeAmount(3, GrillRushUpgradeMethod.Cash);
        // A property of the user is no event, and the book marks it with := between name and
        // value.
        reports.SetUserPropertyIsUsingMeta(true);
        reports.UnlockTutorialCompleted("Table 2");
        // The cast gives the method groups a type, so that they can be called in a loop. Their
        // place in the array decides which line below belongs to them; the names alone would not
        // tell, as SendShowHireCashier reports gq_tut_hire_cashier_shown.
        foreach (var lesson in (Action[])[
            reports.SendCleanupTutorialShown, reports.SendFirstUnlockTutorialsShown, reports.SendBurgerBroughtToPackingCounterTutorial,
            reports.SendBurgerBoxPickupTutorial,
            reports.SendBurgerBoxBroughtToCounterTutorial, reports.SendBurgerBoxSellingTutorialShown, reports.SendMoneyCollectedTutorial,
            reports.SendShowHireCashier,
            reports.ForcedStaffFreeUpgradeDone, reports.ForcedPlayerFreeUpgradeDone, reports.SendPickUpTrashTutorialShown,
            reports.SendCollectTipsShown,
            reports.SendBoostButtonTutorial]) lesson();
        // These lessons carry a number, and the 1 comes back as count=1.
        foreach (var lesson in (Action<int>[])[
            reports.SendBurgerPickupTutorial, reports.SendBurgerBroughtToCounterTutorial, reports.SendBurgerSellingTutorialShown,
            reports.SendCashierMoneyPickedUpTutorialShown]) lesson(1);

        // Equal compares length and order too, so a report that is sent twice, left out or moved
        // fails like one that was renamed.
        Assert.Equal(
        [
            "gq_item_upgraded lvl=2 id=Table 1", "gq_item_unlocked id=Table 2", "gq_milestone_achieved lvl=3 count=40", "gq_table_fed id=1",
            "gq_booster_spawned type=gq_money_boost id=2 multiplier=1.5 source=Table 1",
            "gq_booster_collected type=gq_money_boost multiplier=1.5 id=2",
            "gq_money_collected source=tips count=12", "gq_items_collected type=Burger source=Grill count=4",
            "gq_items_deposited type=Burger source=Counter count=4",
            "gq_player_upgrade_done type=movement_speed lvl=1 source=game_currency", "gq_player_upgrade_done type=carrying_capacity lvl=2 source=ad",
            "gq_player_upgrade_done type=earnings_multiplier lvl=3 source=premium_currency",
            "gq_employee_upgrade_done type=movement_speed lvl=1 source=triple_upgrade",
            "gq_employee_upgrade_done type=carrying_capacity lvl=2 source=game_currency",
            "gq_employee_upgrade_done type=employee_amount lvl=3 source=game_currency", "gq_is_using_meta:=True", "gq_tut_unlock id=Table 2",
            "gq_tut_cleanup_shown", "gq_tut_first_unlocks_shown", "gq_tut_bring_to_packing_shown", "gq_tut_burger_box_pickup_shown",
            "gq_tut_burger_box_to_counter_shown",
            "gq_tut_burger_box_selling_shown", "gq_tut_money_collected_shown", "gq_tut_hire_cashier_shown", "gq_tut_force_free_staff_upgrade",
            "gq_tut_force_free_player_upgrade",
            "gq_tut_pickup_trash_shown", "gq_tut_tips_collected_shown", "gq_tut_boost_button_tutorial_shown",
            "gq_tut_burger_pickup_shown count=1", "gq_tut_bring_to_counter_shown count=1", "gq_tut_burger_selling_shown count=1",
            "gq_tut_cashier_money_shown count=1",
        ], book.Events);
    }
}
