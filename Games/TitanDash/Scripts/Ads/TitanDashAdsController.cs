/*
 * Offers each rewarded video through one shared path, Show, and tells screens through ADLoaded
 * whether one is ready. That property starts as false and changes only while AdLoadedCheckLoop
 * runs.
 */
namespace Quandrel.TitanDash.Ads;

using Quandrel.Application.Ads;
using Quandrel.Runtime;
using R3;
using static Quandrel.TitanDash.TitanDashStatic;

/// <summary>Shows one video at a time, each under the name of its offer.</summary>
public sealed class TitanDashAdsController(IAdsController adsController) : ITitanDashAdsController
{
    private const float CheckSeconds = 0.1f;

    private readonly ReactiveProperty<bool> _adLoaded = new(false);

    public ReadOnlyReactiveProperty<bool> ADLoaded => _adLoaded;

    public Task<bool> ShowRagePregameAd(CancellationToken ct) => Show(AdPlacements.tq_pregame_rage, ct);

    public Task<bool> ShowWinScreenMultiplierAd(CancellationToken ct) => Show(AdPlacements.tq_multiply_win_rewards, ct);

    public Task<bool> ShowReviveAd(CancellationToken ct) => Show(AdPlacements.tq_revive, ct);

    public Task<bool> ShowKickLevelUpAd(CancellationToken ct) => Show(AdPlacements.tq_kick_upgrade, ct);

    public Task<bool> ShowWallLevelUpAd(CancellationToken ct) => Show(AdPlacements.tq_wall_distance_upgrade, ct);

    /// <summary>
    /// Asks ten times a second, but subscribers hear only of changes, as a ReactiveProperty passes
    /// over equal values. Once the game stops running the loop ends, and the last value stays.
    /// </summary>
    public async Task AdLoadedCheckLoop(ITitanDashController titanDashController, CancellationToken ct)
    {
        while (titanDashController.IsGameRunning)
        {
            _adLoaded.Value = adsController.HasPreloadedRewardedVideo;
            await Wait.Seconds(CheckSeconds, ct);
        }
    }

    /// <summary>
    /// Answers false at once while another video is showing. The enum member's own name is what is
    /// sent, so renaming one changes the placement.
    /// </summary>
    private async Task<bool> Show(AdPlacements placement, CancellationToken ct) =>
        !adsController.IsShowingAd && await adsController.ShowPreloadedRewardedVideo(placement.ToString(), ct);
}
