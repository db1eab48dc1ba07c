namespace Quandrel.Shared.MultiplyRewardsByAd;

/// <summary>The offer of one result screen.</summary>
public interface IExtraRewardsByAdsHandler
{
    bool IsReadyToShow { get; }

    /// <summary>True when the video was watched and the extra paid.</summary>
    Task<bool> HandleRewards(string placement, CancellationToken ct);
}
