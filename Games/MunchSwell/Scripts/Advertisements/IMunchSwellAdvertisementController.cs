namespace Quandrel.MunchSwell.Ads;

using Quandrel.MunchSwell.Configs;
using R3;
using static MunchSwellStatic;

/// <summary>The game's offers for a rewarded video. Each answers whether it was watched to its reward.</summary>
public interface IMunchSwellAdvertisementController
{
    Task<bool> ShowTimeAdvertisement(CancellationToken ct);

    /// <summary>Whether a video is ready.</summary>
    ReadOnlyReactiveProperty<bool> ADLoaded { get; }

    /// <summary>Keeps <see cref="ADLoaded"/> up to date until the game is left.</summary>
    Task AdLoadedCheckLoop(ReadOnlyReactiveProperty<bool> escapeGameLoop, CancellationToken ct);

    bool IsShowingAd { get; }

    Task<bool> ShowLevelCompleteMultiplierAd(CancellationToken ct);

    Task<bool> ShowUpgradeAdvertisement(UpgradeType type, CancellationToken ct);

    Task<bool> ShowMenuBoostAd(MenuBoostType type, CancellationToken ct);

    Task<bool> ShowSkinUnlockAd(IMunchSwellSkinConfig skinConfig, SkinAdUnlockSource source, CancellationToken ct);

    Task<bool> ShowSkinUpgradeAd(IMunchSwellSkinConfig skinConfig, int skinLevel, CancellationToken ct);
}
