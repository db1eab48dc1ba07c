/*
 * Gives TriggerZonesController access to the zones, waypoint targets and effects placed in the
 * scene. Zone states flow out as observables made from PlayerCharacterTriggerZone, and the setters
 * switch scene objects on and off or store a value. It decides nothing itself: when a zone opens
 * or an effect shows is up to the caller.
 */
namespace Quandrel.TimberFell.TriggerZones;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.WaypointGuide;
using R3;

/// <inheritdoc cref="ITriggerZonesEngine"/>
public sealed class TriggerZonesEngine : Component, ITriggerZonesEngine
{
    /// <summary>
    /// Must match the name of the parameter in the animator.
    /// </summary>
    private const string ANIM_BOOL_ISACTIVE = "isActive";

    public required PlayerCharacterTriggerZone _homeTriggerZone, _nextLevelTriggerZone, _sellTriggerZone, _upgradeTriggerZone;
    public required SceneObject _upgradeEffect;
    public Animator? _upgradeTableAnimator;
    public required WaypointGuideTarget _sellZoneWaypointGuideTarget, _nextLevelZoneWaypointGuideTarget, _upgradeZoneWaypointGuideTarget;

    /// <inheritdoc cref="SetLevelProgress"/>
    public float LevelProgress { get; private set; }

    public Observable<bool> IsPlayerInHomeZone => IsPlayerIn(_homeTriggerZone);
    public Observable<bool> IsPlayerInNextLevelZone => IsPlayerIn(_nextLevelTriggerZone);
    public Observable<bool> IsPlayerInSellZone => IsPlayerIn(_sellTriggerZone);
    public Observable<bool> IsPlayerInUpgradeZone => IsPlayerIn(_upgradeTriggerZone);
    public Vector3 WoodLogSellTargetPosition => _sellTriggerZone.Transform.Position;
    public IWaypointGuideTarget SellZoneWaypointGuideTarget => _sellZoneWaypointGuideTarget;
    public IWaypointGuideTarget NextLevelZoneWaypointGuideTarget => _nextLevelZoneWaypointGuideTarget;
    public IWaypointGuideTarget UpgradeZoneWaypointGuideTarget => _upgradeZoneWaypointGuideTarget;

    /// <summary>
    /// Switching the zone off also clears the player recorded in it, through
    /// PlayerCharacterTriggerZone.OnDisabled.
    /// </summary>
    public void SetNextLevelZoneActive(bool isActive) => _nextLevelTriggerZone.Object.SetActive(isActive);

    /// <summary>
    /// Only stores the value for readers of LevelProgress; opening the way out takes a call to
    /// SetNextLevelZoneActive.
    /// </summary>
    public void SetLevelProgress(float progress) => LevelProgress = progress;

    public void SetUpgradeEffectActive(bool canUpgrade) => _upgradeEffect.SetActive(canUpgrade);

    public void PlayUpgradeTableActiveAnimation(bool isActive)
    {
        // The animator is optional, and a table without one stays still.
        if (_upgradeTableAnimator != null) _upgradeTableAnimator.Set(ANIM_BOOL_ISACTIVE, isActive);
    }

    public void SetEnabledForHomePortal(bool isEnabled) => _homeTriggerZone.Object.SetActive(isEnabled);

    /// <summary>
    /// Reduces the player to yes or no. A subscriber gets the current state at once, then the
    /// changes.
    /// </summary>
    private static Observable<bool> IsPlayerIn(PlayerCharacterTriggerZone zone) => zone.CurrentPlayerInZone.Select(static player => player.HasValue);
}
