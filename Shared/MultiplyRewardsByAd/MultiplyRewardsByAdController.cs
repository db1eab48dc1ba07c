/*
 * Decides whether a rewarded video can be offered, shows it, and turns a watched one into an extra
 * payment. The handler made for a result screen holds that screen's reward and passes its
 * questions back to the controller, so both answer by the same conditions.
 */
namespace Quandrel.Shared.MultiplyRewardsByAd;

using Quandrel.Application.Ads;
using Quandrel.Application.SaveState;
using Quandrel.Application.SoftCurrency;

/// <summary>Doubles rewards, for players who have come far enough to be shown ads.</summary>
public sealed class MultiplyRewardsByAdController(IAdsController adsController, ISaveStateController saveStateController)
    : IMultiplyRewardsByAdController
{
    private const double MULTIPLIER = 1;

    public bool IsReadyToShow => saveStateController.HasEnoughProgressToWatchAds() && adsController.CanOfferVideo;

    /// <summary>
    /// Narrower than IsReadyToShow: false while an offer can be made but no video is preloaded yet.
    /// </summary>
    public bool HasVideo => IsReadyToShow && adsController.HasPreloadedRewardedVideo;

    public async Task<(bool Watched, double Multiplier)> ShowMultiplyRewardsByAd(string placement, CancellationToken ct)
    {
        // Without a preloaded video nothing is shown, and the result is (false, 0).
        bool isWatched = adsController.HasPreloadedRewardedVideo && await adsController.ShowPreloadedRewardedVideo(placement, ct);
        return (isWatched, isWatched ? MULTIPLIER : 0);
    }

    public IExtraRewardsByAdsHandler CreateGenericDoubleRewardsHandler(
        int softCurrencyReward, ISoftCurrencyController softCurrencyController, IGameEconomyIncreaseHandle gameEconomy) =>
        new ExtraRewardsHandle(softCurrencyReward, softCurrencyController, gameEconomy, this);

    private sealed class ExtraRewardsHandle(
        int softCurrencyReward,
        ISoftCurrencyController softCurrencyController,
        IGameEconomyIncreaseHandle gameEconomy,
        IMultiplyRewardsByAdController multiplyRewards) : IExtraRewardsByAdsHandler
    {
        public bool IsReadyToShow => multiplyRewards.IsReadyToShow;

        public bool HasVideo => multiplyRewards.HasVideo;

        public async Task<bool> HandleRewards(string placement, CancellationToken ct)
        {
            var (isWatched, multiplier) = await multiplyRewards.ShowMultiplyRewardsByAd(placement, ct);
            if (!isWatched) return false;
            // With a multiplier of 1, a reward of 50 adds another 50, so 100 in all. The cast
            // drops any fraction.
            softCurrencyController.AddSoftCurrency((int)(multiplier * softCurrencyReward), true);
            gameEconomy.IncreaseByMultipleOf(multiplier);
            return true;
        }
    }
}
