namespace Quandrel.Shared.MultiplyRewardsByAd;

/// <summary>The offer of one result screen.</summary>
public interface IExtraRewardsByAdsHandler
{
    /// <summary>Also while the next video is awaited: its key is there, and tells when.</summary>
    bool IsReadyToShow { get; }

    /// <summary>One can be watched at once.</summary>
    bool HasVideo { get; }

    /// <summary>True when the video was watched and the extra paid.</summary>
    Task<bool> HandleRewards(string placement, CancellationToken ct);
}
