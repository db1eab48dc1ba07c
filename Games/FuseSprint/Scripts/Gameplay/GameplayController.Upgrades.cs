/*
 * Sells the two upgrades through one path: both buttons lead to Buy, and an Upgrade record
 * supplies the ids, the price and the save command that differ. Refresh turns the save and the
 * scene's prices into the reactive properties behind the pre-game screen. These don't follow the
 * save by themselves, so SetupGame and Buy ask for the update. Paying with coins also hands out
 * the tokens that a purchase by video uses up.
 */
namespace Quandrel.FuseSprint.Gameplay;

using Quandrel.Application.SaveState;
using Quandrel.Application.Sounds;
using Quandrel.FuseSprint.Levels.SaveState;
using Quandrel.FuseSprint.SaveState;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>The two upgrades: for coins, or each once for a video after something was paid with coins.</summary>
public sealed partial class GameplayController
{
    private const string AD_TOKEN_FIRERATE = "fs_firerate", AD_TOKEN_FIREPOWER = "fs_firepower";
    private const int MostTokens = 1;

    private static readonly Upgrade
        FireRateUpgrade = new("firerate", AD_TOKEN_FIRERATE, "fs_upgrade_fire_rate", static bought => bought.FireRateLevel,
            static (config, level) => config.CalculateCostForFireRateUpgrade(level), static () => new IncreaseFireRateCommand()),
        FirePowerUpgrade = new("firepower", AD_TOKEN_FIREPOWER, "fs_upgrade_fire_power", static bought => bought.DamageLevel,
            static (config, level) => config.CalculateCostForDamageUpgrade(level), static () => new IncreaseFirePowerCommand());

    private readonly ReactiveProperty<int> _fireRate = new(0), _firePower = new(0), _fireRateUpgradeCost = new(0), _firePowerUpgradeCost = new(0);
    private readonly ReactiveProperty<bool> _fireRateAdUpgrade = new(false), _firePowerAdUpgrade = new(false);

    /// <summary>
    /// Not awaited, and bound to the controller's own token instead of a run's, so the end of a run
    /// doesn't cancel a purchase.
    /// </summary>
    public void OnUpgradeFireRateTapped(bool byAd, SoundClip playOnSuccess) => Buy(FireRateUpgrade, byAd, playOnSuccess, _cancellationToken).Forget();

    public void OnUpgradeFirePowerTapped(bool byAd, SoundClip playOnSuccess) =>
        Buy(FirePowerUpgrade, byAd, playOnSuccess, _cancellationToken).Forget();

    private void UpdatePropertiesFromSaveStateAndEngine()
    {
        // Needs both an engine and saved data; if either is missing, the properties keep their
        // former values.
        foreach (var (engine, data) in (Engine, _saveStateController.GetFuseSprintData()).Join())
        {
            Refresh(FireRateUpgrade, engine, data, _fireRate, _fireRateUpgradeCost, _fireRateAdUpgrade);
            Refresh(FirePowerUpgrade, engine, data, _firePower, _firePowerUpgradeCost, _firePowerAdUpgrade);
        }
    }

    private void Refresh(
        Upgrade upgrade, IGameplayEngine engine, FuseSprintData data, ReactiveProperty<int> level, ReactiveProperty<int> cost,
        ReactiveProperty<bool> forVideo)
    {
        // The order matters: the price depends on the level just set, and the video offer on the
        // price.
        level.Value = upgrade.Level(data.BaseAttributes);
        cost.Value = upgrade.Price(engine.UpgradesDataConfig, level.Value);
        // The video is for those who can't pay: at a price of 100, a player with 99 coins and a
        // token may get the offer, one with 100 coins doesn't.
        forVideo.Value = _gameCurrency.Value < cost.Value && HasToken(upgrade) && _adsController.CanOfferVideo;
    }

    private bool HasToken(Upgrade upgrade) => _adsTokenController.GetTokenCountWithEnoughProgressFor(upgrade.TokenId) > 0;

    private async Task Buy(Upgrade upgrade, bool byAd, SoundClip playOnSuccess, CancellationToken ct)
    {
        _hapticsController.LightFeedback();
        int level = _saveStateController.GetFuseSprintData().Match(data => upgrade.Level(data.BaseAttributes), static () => 0);
        // The checks stop at the first failure, so no video is shown unless there is a token to
        // redeem and a video is ready.
        bool isWatched = byAd && HasToken(upgrade) && _adsController.HasPreloadedRewardedVideo
            && await _adsController.ShowPreloadedRewardedVideo(upgrade.Placement, ct);
        foreach (var engine in Engine)
        {
            int price = upgrade.Price(engine.UpgradesDataConfig, level);
            bool isAffordable = _gameCurrency.Value >= price;
            // A video purchase ignores the price, and its token is used only after the video was
            // watched. A tap that fails here changes neither coins nor save.
            if (byAd ? isWatched && _adsTokenController.TryUseToken(upgrade.TokenId) : isAffordable)
            {
                if (!byAd) Pay(price);
                _characterController.PlayUpgradeEffect();
                _soundsController.Play(playOnSuccess, 1, 1, ISoundsController.Source.FX1);
                _saveStateController.ModifyState(upgrade.Command(), SerializationTime.NextFrame);
                _fuseSprintAnalyticsController.SendUpgradeDone(upgrade.Type, byAd);
            }

            // isAffordable was worked out before the payment, so a purchase that takes the last
            // coins still ends the lesson.
            if (upgrade == FirePowerUpgrade && (isAffordable || isWatched)) _isInUpgradeFirePowerTutorial.Value = false;
            UpdatePropertiesFromSaveStateAndEngine();
        }
    }

    private void Pay(int price)
    {
        // Setting the value is enough to store it, through the subscription made in Initialize.
        _gameCurrency.Value -= price;
        ResetAdTokens();
    }

    /// <summary>
    /// Both upgrades get a token, whichever of them was paid for.
    /// </summary>
    private void ResetAdTokens()
    {
        _adsTokenController.TryAddToken(AD_TOKEN_FIRERATE, MostTokens);
        _adsTokenController.TryAddToken(AD_TOKEN_FIREPOWER, MostTokens);
    }

    /// <summary>What tells one upgrade from the other.</summary>
    private sealed record Upgrade(
        string Type, string TokenId, string Placement, Func<Attributes, int> Level, Func<IUpgradesDataConfig, int, int> Price,
        Func<FuseSprintSaveStateCommand> Command);
}
