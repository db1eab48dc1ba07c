/*
 * Pays out a victory and sells the two upgrades. BossFlyingStops works out the coins, records the
 * win and opens the win screen; from there MultipliedAdWatch may add to the winnings, and
 * WinScreenClaim starts the closing show of experience and chests, which ends the level. _winnings
 * and _wonCoins carry the result from the first step to the later ones. Both upgrades follow one
 * path: look up the price, settle it in coins or by a video, then let Upgrade change the record
 * and refresh the runtime values.
 */
namespace Quandrel.TitanDash;

using Quandrel.Application.SaveState;
using Quandrel.Runtime;
using Quandrel.Shared.Rounds;
using Quandrel.TitanDash.SaveState;
using Quandrel.TitanDash.UI;
using static TitanDashStatic;

/// <summary>What a victory is worth, and what the coins buy.</summary>
public sealed partial class TitanDashController
{
    private const float BeforeExperience = 0.3f, AfterChests = 0.5f;

    private Winnings? _winnings;
    /// <summary>
    /// Already multiplied by the score wall, and kept so that the wheel can build on it.
    /// </summary>
    private int _wonCoins;

    /// <summary>All the wheel shows is paid.</summary>
    public async Task<bool> MultipliedAdWatch(int multiplier)
    {
        if (!await adsController.ShowWinScreenMultiplierAd(_levelToken)) return false;
        // The win itself has been paid once, so only the rest is added: 40 coins at a multiplier
        // of 3 bring 80 more, 120 in all. The soft currency follows the same rule.
        int reward = _wonCoins * (multiplier - 1);
        softCurrencyController.AddSoftCurrency(_currentLevelConfig.SoftCurrency * (multiplier - 1), true);
        saveStateController.ModifyState(new TitanDashWinScreenAdRewardedCommand(gameId, reward), SerializationTime.NextFrame);
        analyticsController.WinAdMultiplierRewarded(_level.Value, _levelAttempts.Value, multiplier, reward, _coinInBank.Value);
        return true;
    }

    public void WinScreenClaim()
    {
        analyticsController.WinResultScreenClose(_level.Value, _levelAttempts.Value);
        // Not awaited, so the screen's call returns at once while the show goes on.
        ChestProgressTask().Forget();
    }

    public async Task<bool> LevelUpKick()
    {
        int level = _kickLevel.Value;
        // Each price buys the step up from its index, so a level equal to the count has nothing
        // left to buy.
        if (level >= _config.KickLevelCosts.Count)
        {
            Log.Error("Tried to level up kick, but the cost has not been configured!");
            return false;
        }

        int price = _config.KickLevelCosts[level];
        // Null means neither coins nor video settled it, and the record stays untouched. A paid 0
        // is a valid result and goes on to the upgrade.
        if (await Pay(price, adsController.ShowKickLevelUpAd) is not { } paid) return false;
        Upgrade(new TitanDashLevelUpKickCommand(gameId, paid));
        analyticsController.KickLevelUpgrade(_kickLevel.Value, _level.Value, _levelAttempts.Value, price, _coinInBank.Value, SourceOf(paid));
        return true;
    }

    public async Task<bool> LevelUpWallDistance()
    {
        int level = _wallDistanceLevel.Value;
        if (level >= _config.WallDistanceLevelCosts.Count)
        {
            Log.Error("Tried to level up wall distance, but the cost has not been configured!");
            return false;
        }

        int price = _config.WallDistanceLevelCosts[level];
        if (await Pay(price, adsController.ShowWallLevelUpAd) is not { } paid) return false;
        Upgrade(new TitanDashLevelUpWallDistanceCommand(gameId, paid));
        // Has to follow Upgrade, which recalculates _hardWallMultiplier from the new distance
        // level.
        _levelEngine.SetHardWallLevelText(_hardWallMultiplier.Value);
        analyticsController.WallLevelUpgrade(_wallDistanceLevel.Value, _level.Value, _levelAttempts.Value, price, _coinInBank.Value, SourceOf(paid));
        return true;
    }

    /// <summary>
    /// Pay returns 0 for a watched video, and this is how the report tells it from coins, while the
    /// price is reported in both cases.
    /// </summary>
    private static PurchaseSource SourceOf(int paid) => paid == 0 ? PurchaseSource.advertisement_watch : PurchaseSource.in_game_currency;

    /// <returns>The coins to take: none of them where a video has paid. Nothing when it was not watched.</returns>
    private async Task<int?> Pay(int price, Func<CancellationToken, Task<bool>> showAd) =>
        _coinInBank.Value >= price ? price : await showAd(_levelToken) ? 0 : null;

    private void Upgrade(TitanDashSaveStateCommand command)
    {
        _characterEngine.PlayLevelUpEffect();
        PlaySound(static sounds => sounds.UpgradeSound);
        // The command comes before the refresh; the other way round, the menu would keep the old
        // level, cost and coins.
        saveStateController.ModifyState(command, SerializationTime.NextFrame);
        UpdateRunTimeValuesToMatchConfigsAndSave();
    }

    private bool BossFlyingStops(float multiplier, ScoreWallHitState wallHit, CancellationToken ct)
    {
        var level = _currentLevelConfig;
        // Halves go to the even neighbour: 15 coins at 1.5 make 22.5 and pay 22, while 5 coins at
        // 1.5 make 7.5 and pay 8.
        _wonCoins = (int)MathF.Round(multiplier * _coinsCollected.Value);
        _winnings = prizeController.Pay(new(level.SoftCurrency, level.Experience, nameof(ResourceAddSource.tq_level_complete))
        {
            Task = _currentGameTask, IsCountedAtOnce = true,
        });
        // Moves the record to the next level, but _level keeps the one just won until the next
        // refresh, so the reports from the win screen still name the right level.
        saveStateController.ModifyState(new TitanDashLevelCompleteCommand(gameId, _wonCoins), SerializationTime.NextFrame);
        milestoneBarController.HideMilestoneBar();
        ShowUIAndForget(new TitanDashWinScreenUIHandle
        {
            AdLoaded = adsController.ADLoaded, LevelStarted = _levelStarted, CoinAmount = _wonCoins, SoftCurrencyAmount = level.SoftCurrency,
            ExperienceAmount = level.Experience, ExtraRewardsByAdsHandler = _winnings.Doubling, CloseAllUIs = _closeAllUIs, Callbacks = this,
        });
        analyticsController.WinResultScreen(_level.Value, _levelAttempts.Value, wallHit, multiplier, _coinsCollected.Value, _coinInBank.Value);
        return true;
    }

    /// <summary>Experience and chests are seen, then the next level comes.</summary>
    private async Task ChestProgressTask()
    {
        milestoneBarController.ShowMilestoneBar(default, default, default);
        milestoneBarController.HideProgress();
        await Wait.Seconds(BeforeExperience, _levelToken);
        // Needs the winnings that BossFlyingStops stored, so a claim before the boss has come to
        // rest would fail here.
        await _winnings!.ShowExperience(_levelToken);
        await _winnings.ShowChests(gameId.ToString(), _levelToken);
        await Wait.Seconds(AfterChests, _levelToken);
        // Set last, so the level does not count as over while its rewards are still being shown.
        _isLevelOver = true;
    }
}
