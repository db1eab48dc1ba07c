namespace Quandrel.Application.Ads;

/// <summary>Rewarded videos: something for the player in return for watching one.</summary>
public interface IAdsController
{
    /// <summary>Sets the ads up, then begins to load the first video.</summary>
    Task Initialize(CancellationToken ct);

    Task TryPreloadRewardedVideo(CancellationToken ct);

    /// <summary>True when the video was watched to its reward. The placement names the offer.</summary>
    Task<bool> ShowPreloadedRewardedVideo(string placement, CancellationToken ct);

    bool HasPreloadedRewardedVideo { get; }

    /// <summary>Whether offers may stand there: a video is ready, or it is known when the next one will be, which their keys then tell.</summary>
    bool CanOfferVideo { get; }

    bool IsShowingAd { get; }
}
