namespace Quandrel.PileDelve.UI;

using Quandrel.Application.UI;
using Quandrel.Shared.MultiplyRewardsByAd;
using R3;

/// <summary>The screen after a won level.</summary>
public sealed class VictoryUIHandle : UIHandle
{
    /// <param name="nextLevelIndex">The number of the next level, as players count.</param>
    /// <param name="dive">What the victory praises.</param>
    /// <param name="result">What becomes of the offer; to be read when the screen has closed.</param>
    public VictoryUIHandle(
        int softCurrencyAmount, int nextLevelIndex, IExtraRewardsByAdsHandler extraRewardsByAdsHandler, Dive dive,
        out ReadOnlyReactiveProperty<ResultType> result)
    {
        (SoftCurrencyAmount, NextLevelIndex, ExtraRewardsByAdsHandler, Dive) = (softCurrencyAmount, nextLevelIndex, extraRewardsByAdsHandler, dive);
        result = Result;
    }

    /// <summary>What the player made of the offer to double the reward.</summary>
    public enum ResultType
    {
        None = 0,
        Skipped = 1,
        Watched = 2,
        WatchError = 3,
    }

    public override string AddressableKey => "PileDelve/VictoryUI";

    public override bool IsBlockingLowerUI => true;

    public int SoftCurrencyAmount { get; }
    public int NextLevelIndex { get; }
    public IExtraRewardsByAdsHandler ExtraRewardsByAdsHandler { get; }
    public Dive Dive { get; }
    public ReactiveProperty<ResultType> Result { get; } = new(ResultType.None);
}
