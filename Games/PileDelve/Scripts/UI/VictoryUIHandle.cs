namespace Quandrel.PileDelve.UI;

using Quandrel.Shared.MultiplyRewardsByAd;
using Quandrel.Shared.Rounds;

/// <summary>The screen after a won level.</summary>
/// <param name="nextLevelIndex">The number of the next level, as players count.</param>
/// <param name="dive">What the victory praises.</param>
public sealed class VictoryUIHandle(int softCurrencyAmount, int nextLevelIndex, IExtraRewardsByAdsHandler doubling, Dive dive)
    : PrizeUIHandle(doubling)
{
    public override string AddressableKey => "PileDelve/VictoryUI";

    public int SoftCurrencyAmount { get; } = softCurrencyAmount;
    public int NextLevelIndex { get; } = nextLevelIndex;
    public Dive Dive { get; } = dive;
}
