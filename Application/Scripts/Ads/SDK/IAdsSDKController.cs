/*
 * AdsController preloads while HasPreloadedRewardedVideo is false and shows while it is true, so
 * an implementation must keep it up to date.
 */
namespace Quandrel.Application.Ads.SDK;

/// <summary>The network that delivers the videos.</summary>
public interface IAdsSDKController
{
    Task Initialize(CancellationToken ct);

    Task PreloadNextRewardedVideo(CancellationToken ct);

    Task<RewardedVideoResult> ShowPreloadedRewardedVideo(CancellationToken ct);

    bool HasPreloadedRewardedVideo { get; }
}
