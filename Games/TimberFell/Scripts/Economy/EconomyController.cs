/*
 * Mirrors the stored coins, level indexes and sold logs in reactive properties, and changes the
 * stored values only by sending commands to the save state. A change therefore shows once
 * UpdateFromSaveState has read the record back. Upgrade costs and video offers are worked out from
 * those mirrors and the prices of the scene's engine, so UpdateUpgradeCosts has to come after
 * UpdateFromSaveState, and SetupAfterSceneLoad before either cost can be known. Both upgrades go
 * through Buy, which checks or earns the payment, sends the command and refreshes everything.
 */
namespace Quandrel.TimberFell.Economy;

using Quandrel.Application.Ads;
using Quandrel.Application.AdsToken;
using Quandrel.Application.SaveState;
using Quandrel.Runtime;
using Quandrel.Shared;
using Quandrel.Shared.SceneEngines;
using Quandrel.TimberFell.Analytics;
using Quandrel.TimberFell.SaveState;
using Quandrel.Utils;
using R3;

/// <summary>Mirrors the stored coins and levels, prices the upgrades and sells logs. What it stores is in its other file.</summary>
public sealed partial class EconomyController(
    IAdsController adsController,
    IAdsTokenController adsTokenController,
    ISaveStateController saveStateController,
    ISceneEnginesController sceneEnginesController,
    ITimberFellAnalyticsController analyticsController) : IEconomyController, IInitializable
{
    private const string STRENGTH_AD_TOKEN_KEY = "tf_strength", CAPACITY_AD_TOKEN_KEY = "tf_capacity";
    private const int MostTokens = 1;

    /// <summary>
    /// Each entry bundles what sets one upgrade apart, so that Buy needs no branch per kind.
    /// </summary>
    private static readonly Upgrade
        Strength = new("strength", STRENGTH_AD_TOKEN_KEY, "tf_upgrade_strength",
            static cost => new UpgradeStrengthTimberFellCommand(cost), static () => new UpgradeStrengthByAdTimberFellCommand()),
        Capacity = new("capacity", CAPACITY_AD_TOKEN_KEY, "tf_upgrade_capacity",
            static cost => new UpgradeCapacityTimberFellCommand(cost), static () => new UpgradeCapacityByAdTimberFellCommand());

    private readonly ReactiveProperty<int> _coins = new(0);
    private readonly ReactiveProperty<int> _strengthLevelIndex = new(0);
    private readonly ReactiveProperty<int> _strengthUpgradeCost = new(0);
    private readonly ReactiveProperty<int> _capacityLevelIndex = new(0);
    private readonly ReactiveProperty<int> _capacityUpgradeCost = new(0);
    private readonly ReactiveProperty<int> _currentLevelSoldLogs = new(0);
    private readonly ReactiveProperty<bool> _strengthUpgradeByAd = new(false);
    private readonly ReactiveProperty<bool> _capacityUpgradeByAd = new(false);
    /// <summary>
    /// Empty until SetupAfterSceneLoad; the loops over it then have nothing to run on.
    /// </summary>
    private Option<IEconomyEngine> _engine;

    public ReadOnlyReactiveProperty<int> Coins => _coins;
    public ReadOnlyReactiveProperty<int> StrengthLevelIndex => _strengthLevelIndex;
    public ReadOnlyReactiveProperty<int> StrengthUpgradeCost => _strengthUpgradeCost;
    public ReadOnlyReactiveProperty<int> CapacityLevelIndex => _capacityLevelIndex;
    public ReadOnlyReactiveProperty<int> CapacityUpgradeCost => _capacityUpgradeCost;
    public ReadOnlyReactiveProperty<int> CurrentLevelSoldLogs => _currentLevelSoldLogs;
    public ReadOnlyReactiveProperty<bool> StrengthUpgradeByAd => _strengthUpgradeByAd;
    public ReadOnlyReactiveProperty<bool> CapacityUpgradeByAd => _capacityUpgradeByAd;

    public void Initialize() => UpdateFromSaveState();

    public void UpdateFromSaveState()
    {
        // Without a record this is null, and each mirror below falls back to 0.
        var record = saveStateController.GetTimberFellSaveState().GetOrElse(null);
        _coins.Value = record?.CoinsAmount ?? 0;
        _strengthLevelIndex.Value = record?.StrengthLevelIndex ?? 0;
        _capacityLevelIndex.Value = record?.CapacityLevelIndex ?? 0;
        _currentLevelSoldLogs.Value = record?.CurrentLevelSoldLogs ?? 0;
    }

    /// <summary>
    /// Works on the mirrored levels and coins, not on the record, so stale mirrors give stale
    /// prices. Without an engine the earlier costs and offers stay as they are.
    /// </summary>
    public void UpdateUpgradeCosts()
    {
        foreach (var engine in _engine)
        {
            var config = engine.EconomyConfig;
            _strengthUpgradeCost.Value = GetUpgradeCost(_strengthLevelIndex.Value, config.StrengthUpgradeCosts, config.CostMultiplierPerLateUpgrade);
            // The offer compares the coins with the new cost, so the cost has to be set first.
            _strengthUpgradeByAd.Value = IsOfferedByAd(_strengthUpgradeCost.Value, STRENGTH_AD_TOKEN_KEY);
            _capacityUpgradeCost.Value = GetUpgradeCost(_capacityLevelIndex.Value, config.CapacityUpgradeCosts, config.CostMultiplierPerLateUpgrade);
            _capacityUpgradeByAd.Value = IsOfferedByAd(_capacityUpgradeCost.Value, CAPACITY_AD_TOKEN_KEY);
        }
    }

    public void SetupAfterSceneLoad()
    {
        _engine = sceneEnginesController.GetEngineAtSceneRoot<IEconomyEngine>();
        UpdateUpgradeCosts();
    }

    public void SetupAfterLevelLoad()
    {
        UpdateFromSaveState();
        UpdateUpgradeCosts();
    }

    public void GainLevelReward(int coinReward) =>
        saveStateController.ModifyState(new LevelRewardCoinsCommand(coinReward), SerializationTime.NextFrame);

    /// <summary>
    /// The season replaces the plain reward from 1 on: with a reward of 10 and a multiplier of 1.5,
    /// season 0 pays 10, season 1 pays 15 and season 2 pays 30. Without a record the season counts
    /// as 0. The command pays nothing when the stack of logs is empty.
    /// </summary>
    public void SellWoodLog(int coinReward)
    {
        int season = saveStateController.GetTimberFellSaveState().Match(static record => record.LevelSeasonIndex, static () => 0);
        foreach (var engine in _engine)
            if (season >= 1) coinReward = (int)MathF.Round(engine.EconomyConfig.CoinsPerLogMultiplierPerSeason * (coinReward * season));
        saveStateController.ModifyState(new SellLogTimberFellCommand(coinReward), SerializationTime.Never);
        UpdateFromSaveState();
    }

    public Task<bool> UpgradeStrength(bool byAd, CancellationToken ct) => Buy(Strength, byAd, _strengthUpgradeCost.Value, ct);

    public Task<bool> UpgradeCapacity(bool byAd, CancellationToken ct) => Buy(Capacity, byAd, _capacityUpgradeCost.Value, ct);

    public IGameEconomyIncreaseHandle CreateEconomyHandle(int reward) => new StoredIncreaseHandle(reward, this);

    /// <summary>A list for the first levels, then ever more by the same factor.</summary>
    internal static int GetUpgradeCost(int level, IReadOnlyList<int> costs, float multiplier)
    {
        // A negative level is priced like level 0. With costs of 10 and 20 and a multiplier of
        // 1.5, level 1 costs 20 from the list, level 2 costs 1.5 * 20 = 30 and level 3 costs 2.25
        // * 20 = 45. An empty list makes every upgrade cost 0.
        level = Math.Max(level, 0);
        if (level < costs.Count) return costs[level];
        int last = costs.Count > 0 ? costs[^1] : 0;
        return (int)MathF.Round(MathF.Pow(multiplier, level - costs.Count + 1) * last);
    }

    /// <summary>
    /// A video is offered only to a player who is short of coins, has a token for this upgrade and
    /// can be shown one. The answer is a snapshot, renewed by UpdateUpgradeCosts.
    /// </summary>
    private bool IsOfferedByAd(int cost, string token) =>
        _coins.Value < cost && adsTokenController.GetTokenCountWithEnoughProgressFor(token) >= 1 && adsController.CanOfferVideo;

    /// <summary>
    /// The cost is the mirrored one from the moment of the call. The result tells whether the video
    /// was earned or the stored coins sufficed.
    /// </summary>
    private async Task<bool> Buy(Upgrade upgrade, bool byAd, int cost, CancellationToken ct)
    {
        bool isPaid = byAd ? await adsController.ShowPreloadedRewardedVideo(upgrade.Placement, ct) : HasCoins(cost);
        if (isPaid)
        {
            // A video purchase uses up a token of its own kind, while a purchase with coins tries
            // to add one for both kinds.
            if (byAd) adsTokenController.TryUseToken(upgrade.Token);
            else
                foreach (string token in (ReadOnlySpan<string>)[STRENGTH_AD_TOKEN_KEY, CAPACITY_AD_TOKEN_KEY])
                    adsTokenController.TryAddToken(token, MostTokens);
            // The coin command checks the balance again but reports a refusal only in the log, so
            // HasCoins has to ask the same record beforehand.
            saveStateController.ModifyState(byAd ? upgrade.ByAd() : upgrade.ByCoins(cost), SerializationTime.NextFrame);
            analyticsController.SendUpgradeCompleted(saveStateController.GetCompletedTimberFellLevels(), upgrade.Type, byAd);
        }

        // Runs after a failed purchase too, which brings outdated mirrors back in line with the
        // record. Levels come first because the costs depend on them.
        UpdateFromSaveState();
        UpdateUpgradeCosts();
        return isPaid;
    }

    /// <summary>Two quick taps may both have seen the same coins.</summary>
    private bool HasCoins(int cost) => saveStateController.GetTimberFellSaveState().Match(record => record.CoinsAmount >= cost, () => cost <= 0);

    /// <summary>
    /// ByCoins receives the cost only at the time of purchase, since it changes with the level.
    /// </summary>
    private sealed record Upgrade(string Type, string Token, string Placement, Func<int, TimberFellSaveStateCommand> ByCoins,
        Func<TimberFellSaveStateCommand> ByAd);

    /// <summary>Stores the extra, so that it outlasts the counter that shows it.</summary>
    private sealed class StoredIncreaseHandle(int reward, EconomyController economy) : IGameEconomyIncreaseHandle
    {
        public void IncreaseByMultipleOf(double increase)
        {
            // The cast drops the fraction: a reward of 25 and an increase of 0.5 add 12 coins.
            // GainLevelReward leaves the mirrors alone, hence the refresh after it.
            economy.GainLevelReward((int)(reward * increase));
            economy.UpdateFromSaveState();
        }
    }
}
