/*
 * Lets the game report lessons, purchases, boosts and the flow of money and goods without knowing
 * event names or parameter types. Callers pass plain ids, numbers and an upgrade method, and the
 * implementation turns them into analytics events. No call returns anything, so a caller can
 * neither wait for a report nor learn what became of it.
 */
namespace Quandrel.GrillRush.Analytics;

using Quandrel.GrillRush.UI;

/// <summary>What the restaurant reports.</summary>
public interface IGrillRushAnalyticsController
{
    void SendItemUpgraded(string id, int upgradeLevel);

    void SendItemUnlocked(string id);

    void SendMilestoneAchieved(int milestoneLevelNumber, int burgersSold);

    void UnlockTutorialCompleted(string id);

    void SendBurgerPickupTutorial(int count);

    void SendBurgerBroughtToCounterTutorial(int round);

    void SendBurgerSellingTutorialShown(int round);

    void SendCleanupTutorialShown();

    void SendFirstUnlockTutorialsShown();

    /// <summary>
    /// Takes the number of the table and not its unlock name, unlike the item calls above, which
    /// take an id as text.
    /// </summary>
    void SendTableFed(int tableNumber);

    void BoosterSpawned(string boosterType, int index, float multi, string openOnes);

    void SendBoosterCollected(string type, float multiplier, int position);

    void SendBurgerBroughtToPackingCounterTutorial();

    void SendBurgerBoxPickupTutorial();

    void SendBurgerBoxBroughtToCounterTutorial();

    void SendBurgerBoxSellingTutorialShown();

    /// <summary>
    /// The level and the method are separate facts: the method says how the upgrade was obtained,
    /// and it is reported as the source of the event.
    /// </summary>
    void SendUpgradeMovementSpeed(int level, GrillRushUpgradeMethod method);

    void SendUpgradeCarryingCapacity(int level, GrillRushUpgradeMethod method);

    void SendUpgradePlayerEarnings(int level, GrillRushUpgradeMethod method);

    void SendUpgradeEmployeeMovementSpeed(int level, GrillRushUpgradeMethod method);

    void SendUpgradeEmployeeCarryingCapacity(int level, GrillRushUpgradeMethod method);

    void SendUpgradeEmployeeAmount(int level, GrillRushUpgradeMethod method);

    void SendMoneyCollectedTutorial();

    /// <summary>
    /// Describes the user and not a moment, so it sets a property where the other calls send an
    /// event.
    /// </summary>
    void SetUserPropertyIsUsingMeta(bool isUsingMeta);

    void SendMoneyCollected(string source, int amount);

    void SendItemsCollected(string itemType, string source, int taken);

    void SendItemsDeposited(string itemType, string source, int taken);

    void SendShowHireCashier();

    void ForcedStaffFreeUpgradeDone();

    void ForcedPlayerFreeUpgradeDone();

    void SendCashierMoneyPickedUpTutorialShown(int round);

    void SendPickUpTrashTutorialShown();

    void SendCollectTipsShown();

    void SendBoostButtonTutorial();
}
