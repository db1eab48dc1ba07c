namespace Quandrel.Desktop;

using Quandrel.Application.Ads.SDK;

/// <summary>
/// Stands in for a network of rewarded videos: there is nothing to watch, so each is over at once, but the next one takes its time.
/// What a video pays is a choice of the player, not a tap that never runs dry.
/// </summary>
public sealed class VideoRation : IAdsSDKController
{
    public static readonly TimeSpan Pause = TimeSpan.FromMinutes(3);

    public bool HasPreloadedRewardedVideo => !NextVideo.Current.IsAwaited;

    public Task Initialize(CancellationToken ct) => Task.CompletedTask;

    /// <summary>Nobody is held up by a video that is still to come.</summary>
    public Task PreloadNextRewardedVideo(CancellationToken ct) => Task.CompletedTask;

    public Task<RewardedVideoResult> ShowPreloadedRewardedVideo(CancellationToken ct)
    {
        NextVideo.Current.ComeIn(Pause);
        return Task.FromResult(new RewardedVideoResult(isSuccess: true, error: default));
    }
}
