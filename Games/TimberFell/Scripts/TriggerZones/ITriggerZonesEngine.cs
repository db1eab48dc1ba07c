namespace Quandrel.TimberFell.TriggerZones;

using System.Numerics;
using Quandrel.Shared.WaypointGuide;
using R3;

/// <summary>The places of the scene where standing does something.</summary>
public interface ITriggerZonesEngine
{
    Observable<bool> IsPlayerInHomeZone { get; }
    Observable<bool> IsPlayerInNextLevelZone { get; }
    Observable<bool> IsPlayerInSellZone { get; }
    Observable<bool> IsPlayerInUpgradeZone { get; }

    /// <summary>Where sold logs fly.</summary>
    Vector3 WoodLogSellTargetPosition { get; }

    IWaypointGuideTarget SellZoneWaypointGuideTarget { get; }
    IWaypointGuideTarget NextLevelZoneWaypointGuideTarget { get; }
    IWaypointGuideTarget UpgradeZoneWaypointGuideTarget { get; }

    void SetNextLevelZoneActive(bool isActive);

    /// <summary>How much is done until the way out opens: 1 is all.</summary>
    void SetLevelProgress(float progress);

    void SetUpgradeEffectActive(bool canUpgrade);

    void PlayUpgradeTableActiveAnimation(bool isActive);

    void SetEnabledForHomePortal(bool isEnabled);
}
