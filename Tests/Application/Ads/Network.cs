/*
 * Stands in for an ad network and leaves the end of each load and showing to the test, through the
 * sources Loading and Playing. Initialize completes at once.
 */
namespace Quandrel.Tests.Application.Ads;

using Quandrel.Application.Ads.SDK;

/// <summary>A network whose every step ends when the test says so.</summary>
public sealed class Network : IAdsSDKController
{
    public TaskCompletionSource Loading { get; private set; } = new();
    public TaskCompletionSource<RewardedVideoResult> Playing { get; private set; } = new();

    public int Shown { get; private set; }

    public bool HasPreloadedRewardedVideo { get; set; }

    public Task Initialize(CancellationToken ct) => Task.CompletedTask;

    public async Task PreloadNextRewardedVideo(CancellationToken ct)
    {
        // Replaced at each load, so a source read before the call does not end this one.
        Loading = new();
        await Loading.Task;
        // Reached when the load succeeds; a failed one leaves the flag as it was.
        HasPreloadedRewardedVideo = true;
    }

    public Task<RewardedVideoResult> ShowPreloadedRewardedVideo(CancellationToken ct)
    {
        Shown++;
        HasPreloadedRewardedVideo = false;
        Playing = new();
        return Playing.Task;
    }
}
