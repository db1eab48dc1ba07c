/*
 * Guards the ads network so that callers can ask at any time without starting the same work twice.
 * Initialisation, preloading and watching each have a SharedOperation: who comes while one runs
 * waits for it and shares its outcome. Showing waits for the first two, then plays the video and
 * starts the next preload. Analytics events are sent around each call to the network, so they
 * follow its real course. The token given to the constructor serves the preloads that must outlive
 * a caller.
 */
namespace Quandrel.Application.Ads;

using Quandrel.Application.Ads.Analytics;
using Quandrel.Application.Ads.SDK;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;

/// <summary>
/// Lets one initialisation, one preload and one video run at a time. A failure ends with those who waited for it; the next
/// request tries anew.
/// </summary>
public sealed class AdsController(
    IAdsAnalyticsController adsAnalyticsController,
    IAdsSDKController adsSDKController,
    IUIBlockerController uiBlockerController,
    CancellationToken cancellationToken) : IAdsController
{
    private readonly SharedOperation _initializing = new();
    private readonly SharedOperation _preloading = new();
    private readonly SharedOperation _watching = new();
    /// <summary>
    /// Set when the network has finished without an error; after a failure it stays false, and the
    /// next call tries again without the warning.
    /// </summary>
    private bool _isInitialized;

    public bool HasPreloadedRewardedVideo => adsSDKController.HasPreloadedRewardedVideo;

    /// <summary>
    /// True without a video as well, while the wait for the next one is known: after ComeIn with 30
    /// seconds it holds for those 30 seconds. Showing can therefore still return false.
    /// </summary>
    public bool CanOfferVideo => HasPreloadedRewardedVideo || NextVideo.Current.IsAwaited;

    public bool IsShowingAd => _watching.IsRunning;

    public async Task Initialize(CancellationToken ct)
    {
        if (_isInitialized || _initializing.IsRunning)
        {
            Log.Warning("AdsController: Initialize was called twice.");
            await _initializing.WaitUntilDone(ct);
        }

        _isInitialized = await _initializing.Run(async () =>
        {
            adsAnalyticsController.SendInitStart();
            await adsSDKController.Initialize(ct);
            adsAnalyticsController.SendInitSuccess();
            return true;
        });
        // Not awaited: Initialize is done without the first video, and a failed preload does not
        // make it fail.
        TryPreloadRewardedVideo(ct).Forget();
    }

    public async Task TryPreloadRewardedVideo(CancellationToken ct)
    {
        // Waits for an initialisation that is under way and fails with it; when none runs, it goes
        // on at once.
        await _initializing.WaitUntilDone(ct);
        // With a video at hand no load starts and no load event is sent. DummySDKController has
        // one at all times, so its preloads end here.
        if (adsSDKController.HasPreloadedRewardedVideo) return;
        if (_preloading.IsRunning)
        {
            Log.Warning("AdsController: PreloadNextRewardedVideo was called while it is already preloading.");
            await _preloading.WaitUntilDone(ct);
            return;
        }

        await _preloading.Run(async () =>
        {
            adsAnalyticsController.SendRewardedVideoLoad();
            await adsSDKController.PreloadNextRewardedVideo(ct);
            adsAnalyticsController.SendRewardedVideoLoadSuccess();
            return true;
        });
    }

    public async Task<bool> ShowPreloadedRewardedVideo(string placement, CancellationToken ct)
    {
        // A cancelled show may never reach the PreloadNext below, so cancelling starts it from
        // here, unless a preload is already running. The registration ends with the method.
        using var preloadAfterCancel = ct.Register(() =>
        {
            if (!_preloading.IsRunning) PreloadNext();
        });
        // Held from here to any exit, so the player cannot press anything during the waits either.
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        await _initializing.WaitUntilDone(ct);
        // A show asked for during a preload thus gets the video being loaded, instead of being
        // turned away below.
        await _preloading.WaitUntilDone(ct);
        if (_watching.IsRunning)
        {
            Log.Warning("AdsController: ShowPreloadedRewardedVideo was called while it is already showing.");
            return await _watching.WaitUntilDone(ct);
        }

        if (!adsSDKController.HasPreloadedRewardedVideo)
        {
            Log.Warning("AdsController: ShowPreloadedRewardedVideo could not successfully preload an ad.");
            return false;
        }

        return await _watching.Run(async () =>
        {
            adsAnalyticsController.SendRewardedVideoViewStart(placement);
            var result = await adsSDKController.ShowPreloadedRewardedVideo(ct);
            Log.Info(result.ToString());
            if (result.IsSuccess) adsAnalyticsController.SendRewardedVideoViewComplete(placement);
            else adsAnalyticsController.SendRewardedVideoViewFail(placement);
            // Reached whether or not the video was watched to its reward. It is not awaited, so
            // the caller gets the result without waiting for the next load.
            PreloadNext();
            return result.IsSuccess;
        });
    }

    /// <summary>The next video is for whoever asks next, so it outlives the present caller.</summary>
    private void PreloadNext() => TryPreloadRewardedVideo(cancellationToken).Forget();
}
