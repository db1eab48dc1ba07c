namespace Quandrel.Shared.MultiplyRewardsByAd;

using Quandrel.Application.SoftCurrency;

/// <summary>Offers a level's reward once more for a rewarded video.</summary>
public interface IMultiplyRewardsByAdController
{
    /// <inheritdoc cref="IExtraRewardsByAdsHandler.IsReadyToShow"/>
    bool IsReadyToShow { get; }

    /// <inheritdoc cref="IExtraRewardsByAdsHandler.HasVideo"/>
    bool HasVideo { get; }

    /// <summary>The multiplier is what comes on top of the reward.</summary>
    Task<(bool Watched, double Multiplier)> ShowMultiplyRewardsByAd(string placement, CancellationToken ct);

    /// <summary>For one result screen.</summary>
    IExtraRewardsByAdsHandler CreateGenericDoubleRewardsHandler(
        int softCurrencyReward, ISoftCurrencyController softCurrencyController, IGameEconomyIncreaseHandle gameEconomy);
}
