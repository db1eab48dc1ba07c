namespace Quandrel.SplashChute.UI;

using Quandrel.Runtime;
using Quandrel.Shared.MultiplyRewardsByAd;
using Quandrel.Shared.Rounds;

/// <summary>The screen after a race that has ended in the pool.</summary>
/// <param name="finishedRacers">In the order in which they came in. Whoever comes in later is added.</param>
/// <param name="currentWorldTrack">The track that was raced; the first is 0.</param>
public sealed class ResultsUIHandle(
    IReadOnlyReactiveCollection<Slider> finishedRacers, int softCurrencyReward, int currentWorld, int currentWorldTrack, int currentWorldTrackCount,
    IExtraRewardsByAdsHandler doubling) : PrizeUIHandle(doubling)
{
    public override string AddressableKey => "SplashChute/ResultsUI";

    public IReadOnlyReactiveCollection<Slider> FinishedRacers { get; } = finishedRacers;
    public int SoftCurrencyReward { get; } = softCurrencyReward;
    public int CurrentWorld { get; } = currentWorld;
    public int CurrentWorldTrack { get; } = currentWorldTrack;
    public int CurrentWorldTrackCount { get; } = currentWorldTrackCount;
}
