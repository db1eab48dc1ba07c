/*
 * Maps each call to an event name and a list of parameters, and hands both to the shared analytics
 * controller through Send. Steps within a level go through SendStep, which puts level, attempt and
 * number of extensions first; purchases of skins go through Paid, which picks the currency.
 * Nothing is stored between calls. Some parameters carry different things from event to event, so
 * they can be read only together with the event's name.
 */
namespace Quandrel.MunchSwell.Analytics;

using Quandrel.Application.Analytics;
using Quandrel.Application.Utils;
using static Quandrel.Application.Analytics.AnalyticsParameters;
using static MunchSwellStatic;

/// <summary>Turns what happens in the game into events.</summary>
public sealed class MunchSwellAnalyticsController(IAnalyticsController analyticsController) : IMunchSwellAnalyticsController
{
    private readonly IAnalyticsController _analyticsController = analyticsController;

    public void SendLoadLevel(int levelNumber, int attempt) => Send("mq_level_load", Metrics.Level(levelNumber), Metrics.Attempt(attempt));

    /// <summary>
    /// Two parameters hold lists in one text. With the boosts Size and Speed the type is
    /// "size,speed", and without any it is empty; upgrade levels of 3, 1 and 2 give the result
    /// "3,1,2", in the order size, time, exp. Whoever reads the event relies on that order.
    /// </summary>
    public void SendStartLevel(
        int levelNumber, int attempt, string skinId, int skinLevel, IEnumerable<MenuBoostType> activeBoosts, int sizeLevel,
        int timeLevel, int expLevel) =>
        Send("mq_level_start", Metrics.Level(levelNumber), Metrics.Attempt(attempt), Dimensions.Id(skinId), Metrics.Count(skinLevel),
            Dimensions.Type(string.Join(',', activeBoosts.Select(NameOf))),
            Dimensions.Result($"{sizeLevel.ToInvariantString()},{timeLevel.ToInvariantString()},{expLevel.ToInvariantString()}"));

    public void SendShowTimeExtensionPopup(int levelNumber, int attempt, int extendCount) =>
        SendStep("mq_level_time_extension", levelNumber, attempt, extendCount);

    public void SendContinueLevel(int levelNumber, int attempt, int extendCount) => SendStep("mq_level_continue", levelNumber, attempt, extendCount);

    public void SendStartBossFight(int levelNumber, int attempt, int extendCount) => SendStep("mq_boss_start", levelNumber, attempt, extendCount);

    public void SendFinishBossFight(int levelNumber, int attempt, int extendCount, bool isWin, TimeSpan duration) =>
        SendStep("mq_boss_end", levelNumber, attempt, extendCount, ResultOf(isWin), Metrics.Duration(duration));

    public void SendShowRewardScreen(int levelNumber, int attempt, int extendCount, bool isWin, int gameCurrency) =>
        SendStep("mq_level_reward_show", levelNumber, attempt, extendCount, ResultOf(isWin), Metrics.GameCurrency(gameCurrency));

    public void SendMultiplyRewards(int levelNumber, int attempt, int extendCount, bool isWin, int gameCurrency, int multiplier) =>
        SendStep("mq_level_reward_multiply", levelNumber, attempt, extendCount, ResultOf(isWin), Metrics.GameCurrency(gameCurrency),
            Metrics.Multiplier(multiplier));

    public void SendDiscardRewardScreen(int levelNumber, int attempt, int extendCount, bool isWin, int gameCurrency) =>
        SendStep("mq_level_reward_discard", levelNumber, attempt, extendCount, ResultOf(isWin), Metrics.GameCurrency(gameCurrency));

    public void SendOpenSkins(int levelNumber) => Send("mq_skins_open", Metrics.Level(levelNumber));

    public void SendSelectSkin(int levelNumber, string skinId) => Send("mq_skins_select", Metrics.Level(levelNumber), Dimensions.Id(skinId));

    public void SendPurchaseSkin(
        int levelNumber, string skinId, int gameCurrencyCost, int gameCurrencyBefore, int premiumCurrencyCost, int premiumCurrencyBefore,
        PurchaseType purchaseType) =>
        Send("mq_skins_purchase", [Metrics.Level(levelNumber), Dimensions.Id(skinId),
            .. Paid(gameCurrencyCost, gameCurrencyBefore, premiumCurrencyCost, premiumCurrencyBefore, purchaseType)]);

    /// <summary>
    /// Count is the level of the skin here, as in the start of a level, while in the steps of a
    /// level it is the number of extensions.
    /// </summary>
    public void SendPurchaseSkinUpgrade(
        int levelNumber, string skinId, int skinLevelNumber, int gameCurrencyCost, int gameCurrencyBefore, int premiumCurrencyCost,
        int premiumCurrencyBefore, PurchaseType purchaseType) =>
        Send("mq_skins_upgrade", [Metrics.Level(levelNumber), Dimensions.Id(skinId), Metrics.Count(skinLevelNumber),
            .. Paid(gameCurrencyCost, gameCurrencyBefore, premiumCurrencyCost, premiumCurrencyBefore, purchaseType)]);

    /// <summary>
    /// The cost is in coins, under the same parameter that SendUseBoost fills with tokens. The
    /// balance beside it tells which is meant.
    /// </summary>
    public void SendUseUpgrade(int levelNumber, int attempt, UpgradeType upgradeType, string source, int gameCurrencyCost, int gameCurrencyBefore) =>
        Send("mq_upgrade", Metrics.Level(levelNumber), Metrics.Attempt(attempt), Dimensions.Type(NameOf(upgradeType)), Dimensions.Source(source),
            Metrics.CurrencyCost(gameCurrencyCost), Metrics.GameCurrency(gameCurrencyBefore));

    public void SendUseBoost(int levelNumber, int attempt, MenuBoostType boostType, string source, int boostTokensCost, int boostTokensBefore) =>
        Send("mq_boost", Metrics.Level(levelNumber), Metrics.Attempt(attempt), Dimensions.Type(NameOf(boostType)), Dimensions.Source(source),
            Metrics.CurrencyCost(boostTokensCost), Metrics.BoostTokens(boostTokensBefore));

    /// <summary>
    /// Lower case by invariant rules, so the language of the device does not change the reported
    /// name. Renaming a member of the enum changes what is reported.
    /// </summary>
    private static string NameOf<T>(T value) where T : struct, Enum => value.ToString().ToLowerInvariant();

    private static AnalyticsParameter ResultOf(bool isWin) => Dimensions.Result(isWin ? "win" : "lose");

    /// <summary>
    /// Reports one currency and drops the figures of the other. With 900 coins of 1000 and 15 gems
    /// of 40, premium_currency gives a cost of 15 and a premium balance of 40, and soft_currency a
    /// cost of 900 and a coin balance of 1000. For any other type both cost and coin balance are
    /// sent as 0, so that 0 does not mean an empty purse. The type's name goes out unchanged as the
    /// source.
    /// </summary>
    private static AnalyticsParameter[] Paid(int coins, int coinsBefore, int gems, int gemsBefore, PurchaseType purchaseType)
    {
        var (cost, before) = purchaseType switch
        {
            PurchaseType.premium_currency => (gems, Metrics.PremiumCurrency(gemsBefore)),
            PurchaseType.soft_currency => (coins, Metrics.GameCurrency(coinsBefore)),
            _ => (0, Metrics.GameCurrency(0)),
        };
        return [Metrics.CurrencyCost(cost), before, Dimensions.Source(purchaseType.ToString())];
    }

    /// <summary>
    /// Keeps the three leading parameters the same for all steps of a level; what belongs to a
    /// single step, such as result or duration, follows them.
    /// </summary>
    private void SendStep(string name, int levelNumber, int attempt, int extendCount, params AnalyticsParameter[] more) =>
        Send(name, [Metrics.Level(levelNumber), Metrics.Attempt(attempt), Metrics.Count(extendCount), .. more]);

    /// <summary>
    /// The one place where events leave this class, so a change to how they are sent belongs here.
    /// </summary>
    private void Send(string name, params AnalyticsParameter[] parameters) => _analyticsController.SendEvent(new(name, parameters), false);
}
