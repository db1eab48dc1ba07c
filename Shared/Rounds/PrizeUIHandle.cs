namespace Quandrel.Shared.Rounds;

using Quandrel.Application.UI;
using Quandrel.Shared.MultiplyRewardsByAd;

/// <summary>A screen that tells what was won, and offers to double it.</summary>
public abstract class PrizeUIHandle(IExtraRewardsByAdsHandler doubling) : UIHandle
{
    public sealed override bool IsBlockingLowerUI => true;

    public IExtraRewardsByAdsHandler Doubling { get; } = doubling;

    /// <summary>To be read when the screen has closed.</summary>
    public OfferResult Result { get; internal set; }
}
