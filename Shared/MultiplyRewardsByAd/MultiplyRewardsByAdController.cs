namespace Quandrel.Shared.MultiplyRewardsByAd;

using Quandrel.Application.Ads;
using Quandrel.Application.SaveState;
using Quandrel.Application.SoftCurrency;

/// <summary>Doubles rewards, for players who have come far enough to be shown ads.</summary>
public sealed class MultiplyRewardsByAdController(IAdsController adsController, ISaveStateController saveStateController)
    : IMultiplyRewardsByAdController
{
    private const double MULTIPLIER = 1;

    private readonly IAdsController _adsController = adsController;
    private readonly ISaveStateController _saveStateController = saveStateController;

    public bool IsReadyToShow => _saveStateController.HasEnoughProgressToWatchAds() && _adsController.HasPreloadedRewardedVideo;

    public async Task<(bool Watched, double Multiplier)> ShowMultiplyRewardsByAd(string placement, CancellationToken ct)
    {
        bool isWatched = _adsController.HasPreloadedRewardedVideo && await _adsController.ShowPreloadedRewardedVideo(placement, ct);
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
        private readonly int _softCurrencyReward = softCurrencyReward;
        private readonly ISoftCurrencyController _softCurrencyController = softCurrencyController;
        private readonly IGameEconomyIncreaseHandle _gameEconomy = gameEconomy;
        private readonly IMultiplyRewardsByAdController _multiplyRewards = multiplyRewards;

        public bool IsReadyToShow => _multiplyRewards.IsReadyToShow;

        public async Task<bool> HandleRewards(string placement, CancellationToken ct)
        {
            var (isWatched, multiplier) = await _multiplyRewards.ShowMultiplyRewardsByAd(placement, ct);
            if (!isWatched) return false;
            _softCurrencyController.AddSoftCurrency((int)(multiplier * _softCurrencyReward), true);
            _gameEconomy.IncreaseByMultipleOf(multiplier);
            return true;
        }
    }
}
