/*
 * Names the moments of a level, of the skin menu and of the upgrades that are reported, with the
 * figures for each. The calls return nothing, so the game learns nothing of their outcome.
 * Balances called Before are those prior to the payment, so they have to be read before the price
 * is taken off.
 */
namespace Quandrel.MunchSwell.Analytics;

using static MunchSwellStatic;

/// <summary>What the game reports. An attempt is counted by the fights at its level that came to their end.</summary>
public interface IMunchSwellAnalyticsController
{
    void SendLoadLevel(int levelNumber, int attempt);

    void SendStartLevel(
        int levelNumber, int attempt, string skinId, int skinLevel, IEnumerable<MenuBoostType> activeBoosts, int sizeLevel,
        int timeLevel, int expLevel);

    void SendShowTimeExtensionPopup(int levelNumber, int attempt, int extendCount);

    void SendContinueLevel(int levelNumber, int attempt, int extendCount);

    void SendStartBossFight(int levelNumber, int attempt, int extendCount);

    void SendFinishBossFight(int levelNumber, int attempt, int extendCount, bool isWin, TimeSpan duration);

    void SendShowRewardScreen(int levelNumber, int attempt, int extendCount, bool isWin, int gameCurrency);

    /// <summary>
    /// The reward and its multiplier are given apart, and the implementation sends both as they
    /// come, without multiplying.
    /// </summary>
    void SendMultiplyRewards(int levelNumber, int attempt, int extendCount, bool isWin, int gameCurrency, int multiplier);

    void SendDiscardRewardScreen(int levelNumber, int attempt, int extendCount, bool isWin, int gameCurrency);

    void SendOpenSkins(int levelNumber);

    void SendSelectSkin(int levelNumber, string skinId);

    /// <summary>
    /// Both prices and both balances are passed whatever was used to pay; the purchase type decides
    /// which pair is reported.
    /// </summary>
    void SendPurchaseSkin(
        int levelNumber, string skinId, int gameCurrencyCost, int gameCurrencyBefore, int premiumCurrencyCost, int premiumCurrencyBefore,
        PurchaseType purchaseType);

    void SendPurchaseSkinUpgrade(
        int levelNumber, string skinId, int skinLevelNumber, int gameCurrencyCost, int gameCurrencyBefore, int premiumCurrencyCost,
        int premiumCurrencyBefore, PurchaseType purchaseType);

    void SendUseUpgrade(int levelNumber, int attempt, UpgradeType upgradeType, string source, int gameCurrencyCost, int gameCurrencyBefore);

    /// <summary>
    /// Cost and balance are in boost tokens here, not in coins as for an upgrade.
    /// </summary>
    void SendUseBoost(int levelNumber, int attempt, MenuBoostType boostType, string source, int boostTokensCost, int boostTokensBefore);
}
