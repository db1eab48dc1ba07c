/*
 * Gives each offer of the game its placement name and passes it to the shared ads controller,
 * whose answer goes back to the caller. All offers run through Show, which turns a request down
 * while another video is on. Apart from that, AdLoadedCheckLoop copies the controller's readiness
 * into ADLoaded, which is false until the loop has first run and keeps its last value after it
 * ends.
 */
namespace Quandrel.MunchSwell.Ads;

using Quandrel.Application.Ads;
using Quandrel.Application.Utils;
using Quandrel.MunchSwell.Configs;
using Quandrel.Runtime;
using R3;
using static MunchSwellStatic;

/// <summary>Shows one video at a time, each under the name of its offer.</summary>
public sealed class MunchSwellAdvertisementController(IAdsController adsController) : IMunchSwellAdvertisementController
{
    private const float CheckSeconds = 0.1f;

    private readonly IAdsController _adsController = adsController;
    private readonly ReactiveProperty<bool> _adLoaded = new(false);

    public ReadOnlyReactiveProperty<bool> ADLoaded => _adLoaded;

    public bool IsShowingAd => _adsController.IsShowingAd;

    public Task<bool> ShowTimeAdvertisement(CancellationToken ct) => Show(nameof(AdPlacements.mq_level_time_addon), ct);

    public Task<bool> ShowLevelCompleteMultiplierAd(CancellationToken ct) => Show(nameof(AdPlacements.mq_level_complete_multiplier), ct);

    /// <summary>
    /// Unlike the other offers, this one asks first whether a video is ready and answers false at
    /// once if not.
    /// </summary>
    public async Task<bool> ShowUpgradeAdvertisement(UpgradeType type, CancellationToken ct) =>
        _adsController.HasPreloadedRewardedVideo && await Show(type switch
        {
            UpgradeType.Size => nameof(AdPlacements.mq_upgrade_size),
            UpgradeType.Time => nameof(AdPlacements.mq_upgrade_time),
            UpgradeType.Exp => nameof(AdPlacements.mq_upgrade_exp),
            _ => "",
        }, ct);

    public Task<bool> ShowMenuBoostAd(MenuBoostType type, CancellationToken ct) => Show(type switch
    {
        MenuBoostType.Coins => nameof(AdPlacements.mq_menu_boost_coins),
        MenuBoostType.Speed => nameof(AdPlacements.mq_menu_boost_speed),
        _ => nameof(AdPlacements.mq_menu_boost_size),
    }, ct);

    public Task<bool> ShowSkinUnlockAd(IMunchSwellSkinConfig skinConfig, SkinAdUnlockSource source, CancellationToken ct)
    {
        // Any source but the skin menu counts as a gift. The skin's ID is appended, so the name
        // for Sharky ends in _sharky.
        var placement = source == SkinAdUnlockSource.skin_menu ? AdPlacements.mq_skin_unlock_ad : AdPlacements.mq_gift_skin_unlock_ad;
        return Show($"{placement}_{skinConfig.ID}", ct);
    }

    public Task<bool> ShowSkinUpgradeAd(IMunchSwellSkinConfig skinConfig, int skinLevel, CancellationToken ct) =>
        Show($"{AdPlacements.mq_skin_upgrade_ad}_{skinConfig.ID}_{skinLevel.ToInvariantString()}", ct);

    public async Task AdLoadedCheckLoop(ReadOnlyReactiveProperty<bool> escapeGameLoop, CancellationToken ct)
    {
        // The wish to leave is looked at once per round, so the loop may run on for one more wait
        // of 0.1 seconds. Cancelling is left to the token given to the wait.
        while (!escapeGameLoop.CurrentValue)
        {
            _adLoaded.Value = _adsController.HasPreloadedRewardedVideo;
            await Wait.Seconds(CheckSeconds, ct);
        }
    }

    /// <summary>
    /// False means either that another video was on or that the controller itself said no; callers
    /// cannot tell these apart.
    /// </summary>
    private async Task<bool> Show(string placement, CancellationToken ct) =>
        !_adsController.IsShowingAd && await _adsController.ShowPreloadedRewardedVideo(placement, ct);
}
