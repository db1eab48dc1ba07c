namespace Quandrel.Application.Ads.SDK.Dummy;

/// <summary>Shows nothing: every video is ready, and watched as soon as it is asked for.</summary>
public sealed class DummySDKController : IAdsSDKController
{
    public bool HasPreloadedRewardedVideo => true;

    public Task Initialize(CancellationToken ct) => Task.CompletedTask;

    public Task PreloadNextRewardedVideo(CancellationToken ct) => Task.CompletedTask;

    public Task<RewardedVideoResult> ShowPreloadedRewardedVideo(CancellationToken ct) =>
        Task.FromResult(new RewardedVideoResult(isSuccess: true, error: default));
}
