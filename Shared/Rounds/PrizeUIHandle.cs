namespace Quandrel.Shared.Rounds;

using Quandrel.Application.UI;
using Quandrel.Shared.MultiplyRewardsByAd;
using R3;

/// <summary>A screen that tells what was won, and offers to double it.</summary>
public abstract class PrizeUIHandle(IExtraRewardsByAdsHandler doubling) : UIHandle
{
    /// <summary>What the player made of the offer.</summary>
    public enum ResultType
    {
        None = 0,
        Skipped = 1,
        Watched = 2,
        WatchError = 3,
    }

    public sealed override bool IsBlockingLowerUI => true;

    public IExtraRewardsByAdsHandler Doubling { get; } = doubling;

    /// <summary>Decided before the screen closes.</summary>
    public ReactiveProperty<ResultType> Result { get; } = new(ResultType.None);
}
