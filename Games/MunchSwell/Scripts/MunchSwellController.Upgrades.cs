/*
 * Sells or gives away single steps of the size, time and experience stats. Upgrade checks the
 * caps, settles whether a gift, coins or a video pays, then stores the result in the record and
 * raises the same stat in the running LevelState. TutorializeUpgrades writes gifts into the record
 * and points at one button after another, each time waiting for the recorded level to rise. The
 * shown price and the charged one go through the same gift test.
 */
namespace Quandrel.MunchSwell;

using Quandrel.Application;
using Quandrel.Application.Highlight;
using Quandrel.MunchSwell.SaveState;
using Quandrel.Runtime;
using Quandrel.Utils;
using static MunchSwellStatic;

/// <summary>Stats that are raised for one level: for coins, for a video, or for nothing after a defeat.</summary>
public sealed partial class MunchSwellController
{
    private const string SIZE_BUTTON_IDENTIFIER = "MQSizeUpgradeButton", TIME_BUTTON_IDENTIFIER = "MQTimeUpgradeButton",
        EXP_BUTTON_IDENTIFIER = "MQExpUpgradeButton", HOME_BUTTON_IDENTIFIER = "Return Home Button";

    /// <summary>
    /// In level 2 gifts need exactly one fight; from level 3 on they need more than 3, so the
    /// fourth fight there is the first to qualify.
    /// </summary>
    private const int LessonLevel = 2, FightsBeforeLaterGifts = 3;

    private static readonly (UpgradeType Type, string Button)[] Stats =
        [(UpgradeType.Size, SIZE_BUTTON_IDENTIFIER), (UpgradeType.Time, TIME_BUTTON_IDENTIFIER), (UpgradeType.Exp, EXP_BUTTON_IDENTIFIER)];

    private bool ShouldGiveFreeUpgrades =>
        !_levelConfig.DisableUpgrades
        && saveStateController.GetGameSaveState().Exists(static record => IsFreeTutorialAttempt(record) && !record.GivenFreeUpgradesForThisLevel);

    public bool IsStatMaxLevel(UpgradeType type)
    {
        int level = GetStatLevel(type);
        return level >= _levelConfig.GetStatCap(type) || !_config.GetUpgradeCost(type, level, out _);
    }

    public int GetStatLevel(UpgradeType type) => Read(record => record.GetStatLevel(type));

    /// <summary>
    /// Gives 0 for a gift and also where no further price exists, so 0 alone does not mean that a
    /// step can be had; IsStatMaxLevel tells that.
    /// </summary>
    public int GetUpgradeCost(UpgradeType type) =>
        !ShouldProvideFreeUpgrade(type) && _config.GetUpgradeCost(type, GetStatLevel(type), out int cost) ? cost : 0;

    public async Task<bool> Upgrade(UpgradeType type)
    {
        int level = GetStatLevel(type);
        if (level >= _levelConfig.GetStatCap(type) || !_config.GetUpgradeCost(type, level, out int cost)) return false;
        if (ShouldProvideFreeUpgrade(type)) cost = 0;
        int coins = GetPlayerCoins();
        // With 30 coins and a price of 50 a video pays; with exactly 50 the coins do. A gift costs
        // 0 and so never asks for a video, because coins are read as 0 or more.
        bool isPaidByAd = coins < cost;
        if (isPaidByAd && !await advertisementController.ShowUpgradeAdvertisement(type, _ct)) return false;
        Store(new MunchSwellStatUpgradeCommand(_gameId, type, cost, isPaidByAd));
        Store(new RemoveFreeUpgradeUseage(type.ToString(), _gameId));
        ShowCoins();
        string source = $"mq_upgrade_{(isPaidByAd ? "ad" : "gc")}_{type.ToString().ToLowerInvariant()}";
        analyticsController.SendUseUpgrade(GetCurrentLevel(), LevelBossFights, type, source, cost, coins);
        var raised = type switch
        {
            UpgradeType.Size => LevelState.PlayerSizeLevel,
            UpgradeType.Time => LevelState.PlayerTimeLevel,
            _ => LevelState.PlayerExpLevel,
        };
        // The command above changes the record; the running level holds a value of its own, which
        // has to go up by the same step.
        raised.Value++;
        return true;
    }

    /// <summary>After the first defeat in the second level, and in later ones for whoever does not get on.</summary>
    private static bool IsFreeTutorialAttempt(IMunchSwellSaveState record) =>
        record.Level == LessonLevel ? record.LevelBossFights == 1 : record.Level > LessonLevel && record.LevelBossFights > FightsBeforeLaterGifts;

    private bool HasFreeUpgradeLeft(UpgradeType type) =>
        saveStateController.GetGameSaveState().Exists(record => record.AvailableFreeUpgrades.Contains(type.ToString()));

    /// <summary>
    /// A gift left over in the record is not enough: in level 2 it stops being free once a second
    /// fight has been counted.
    /// </summary>
    private bool ShouldProvideFreeUpgrade(UpgradeType type) =>
        HasFreeUpgradeLeft(type) && !_levelConfig.DisableUpgrades && saveStateController.GetGameSaveState().Exists(IsFreeTutorialAttempt);

    /// <summary>The way home stays open beside it.</summary>
    private void PointAt(string key, CancellationToken ct) => highlightController.Highlight(ct,
        [.. Find(key).Select(static rect => new HighlightArea(rect, true)),
            .. Find(HOME_BUTTON_IDENTIFIER).Select(static rect => new HighlightArea(rect, false))]).Forget();

    private static IEnumerable<RectTransform> Find(string key) =>
        UIElementIdentifierUtils.FindIdentifiersByString(key).Select(static element => element.Transform).OfType<RectTransform>();

    /// <summary>Hands out one step of each stat, and points at its key until it is taken.</summary>
    private async Task TutorializeUpgrades(CancellationToken ct)
    {
        var gifts = Stats.Where(stat => !IsStatMaxLevel(stat.Type)).Select(static stat => stat.Type.ToString()).ToList();
        Store(new MarkMunchSwellGivenFreeLevelUpgrades(gifts, _gameId));
        _freeUpgradeTags.Clear();
        gifts.ForEach(_freeUpgradeTags.Add);
        foreach (var (type, button) in Stats)
        {
            // Passes over a stat that got no gift, or whose gift is gone when its turn comes: the
            // wait below would have no gift to end it.
            if (!HasFreeUpgradeLeft(type)) continue;
            int level = GetStatLevel(type);
            PointAt(button, ct);
            await Wait.Until(() => GetStatLevel(type) > level, ct);
            highlightController.RemoveHighlight();
        }
    }
}
