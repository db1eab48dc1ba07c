namespace Quandrel.TitanDash.Ads;

using R3;

/// <summary>The game's offers for a rewarded video. Each answers whether it was watched to its reward.</summary>
public interface ITitanDashAdsController
{
    Task<bool> ShowRagePregameAd(CancellationToken ct);

    Task<bool> ShowWinScreenMultiplierAd(CancellationToken ct);

    Task<bool> ShowReviveAd(CancellationToken ct);

    /// <summary>Whether a video is ready; screens offer nothing without one.</summary>
    ReadOnlyReactiveProperty<bool> ADLoaded { get; }

    /// <summary>Keeps <see cref="ADLoaded"/> up to date as long as the game runs.</summary>
    Task AdLoadedCheckLoop(ITitanDashController titanDashController, CancellationToken ct);

    Task<bool> ShowKickLevelUpAd(CancellationToken ct);

    Task<bool> ShowWallLevelUpAd(CancellationToken ct);
}
