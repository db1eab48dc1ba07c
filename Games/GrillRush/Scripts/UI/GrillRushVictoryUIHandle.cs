namespace Quandrel.GrillRush.UI;

using Quandrel.Application.UI;
using Quandrel.Shared.MultiplyRewardsByAd;
using R3;

/// <summary>What a screen at the end of a level would tell and offer. The restaurant has no end yet, so nobody shows it.</summary>
public sealed class GrillRushVictoryUIHandle : UIHandle
{
    /// <summary>What became of the offer to watch a video.</summary>
    public enum ResultType
    {
        None = 0,
        Skipped = 1,
        Watched = 2,
        WatchError = 3,
    }

    public GrillRushVictoryUIHandle(
        int softCurrencyAmount, int nextLevelIndex, IExtraRewardsByAdsHandler extraRewardsByAdsHandler,
        out ReadOnlyReactiveProperty<ResultType> result)
    {
        (SoftCurrencyAmount, NextLevelIndex, ExtraRewardsByAdsHandler) = (softCurrencyAmount, nextLevelIndex, extraRewardsByAdsHandler);
        result = Result;
    }

    public override string AddressableKey => "GrillRush/GrillRushVictoryUIHandle";

    public override bool IsBlockingLowerUI => true;

    public int SoftCurrencyAmount { get; }

    public int NextLevelIndex { get; }

    public IExtraRewardsByAdsHandler ExtraRewardsByAdsHandler { get; }

    public ReactiveProperty<ResultType> Result { get; } = new(ResultType.None);
}
