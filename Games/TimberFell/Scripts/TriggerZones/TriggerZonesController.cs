/*
 * Connects the zones of the scene with selling, upgrading and the ways out, and decides which
 * waypoint guides the player. SetupAfterSceneLoad fetches the engine and subscribes one handler to
 * each zone; from then on the zones drive everything. Level progress and the player's coins feed
 * the next level's zone, the upgrade effect and the waypoints. The parts share _engine, and
 * without one no zone is watched and nothing can be sold.
 */
namespace Quandrel.TimberFell.TriggerZones;

using Quandrel.Application.Haptics;
using Quandrel.Application.SaveState;
using Quandrel.Application.TweenedIcons;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Shared.SceneEngines;
using Quandrel.Shared.WaypointGuide;
using Quandrel.TimberFell.Analytics;
using Quandrel.TimberFell.Economy;
using Quandrel.TimberFell.Level;
using Quandrel.TimberFell.PlayerCharacter;
using Quandrel.TimberFell.PremiumCurrencyConversion;
using Quandrel.TimberFell.SaveState;
using Quandrel.TimberFell.Trees;
using Quandrel.Utils;
using R3;

/// <summary>
/// Answers to where the player stands, and guides to where it is worth standing. Its other files: selling, the ways out, and the
/// upgrade table.
/// </summary>
public sealed partial class TriggerZonesController(
    ISceneEnginesController sceneEnginesController,
    IUIController uiController,
    ITreeController treeController,
    IPlayerCharacterController playerCharacterController,
    ISaveStateController saveStateController,
    IEconomyController economyController,
    ILevelController levelController,
    IWaypointGuideController waypointGuideController,
    IHapticsController hapticsController,
    ITimberFellAnalyticsController analyticsController,
    IPremiumCurrencyConversionController premiumCurrencyConversionController,
    ITweenedIconsController tweenedIconsController,
    IMilestoneBarController milestoneBarController,
    CancellationToken cancellationToken) : ITriggerZonesController, IDisposable
{
    private readonly CompositeDisposable _disposables = [];
    /// <summary>
    /// Starts as false, so no waypoint shows until SetWaypointsAllowed(true).
    /// </summary>
    private readonly ReactiveProperty<bool> _areWaypointsAllowed = new(false);
    private Option<ITriggerZonesEngine> _engine;

    private int CompletedLevelCount => saveStateController.GetCompletedTimberFellLevels();

    public void SetupAfterSceneLoad()
    {
        // Tells whether an upgrade is affordable. A full capacity rules out only the capacity
        // upgrade: 50 coins against costs of 60 for strength and 40 for capacity give true, but
        // false once capacity is at its maximum.
        var canUpgrade = economyController.Coins.CombineLatest(
            economyController.StrengthUpgradeCost, economyController.CapacityUpgradeCost, playerCharacterController.HasReachedMaxCapacity,
            static (coins, strengthCost, capacityCost, isAtMaximum) => coins >= strengthCost || coins >= capacityCost && !isAtMaximum);
        // Assigned before the subscriptions below, because they deliver the current state at once
        // and the handlers use the engine.
        _engine = sceneEnginesController.GetEngineAtSceneRoot<ITriggerZonesEngine>();
        foreach (var engine in _engine)
        {
            _disposables.Add(engine.IsPlayerInHomeZone.Subscribe(HandleHomeZone));
            _disposables.Add(engine.IsPlayerInNextLevelZone.Subscribe(HandleNextLevelZone));
            _disposables.Add(engine.IsPlayerInSellZone.Subscribe(HandleSellZone));
            _disposables.Add(engine.IsPlayerInUpgradeZone.Subscribe(HandleUpgradeZone));
            SetupWaypoints(engine, canUpgrade);
            _disposables.Add(levelController.LevelProgress.Subscribe(progress =>
            {
                engine.SetLevelProgress(progress);
                // The zone is switched off until progress reaches 1, so the player can't be found
                // in it before the level is complete.
                engine.SetNextLevelZoneActive(progress >= 1);
            }));
            _disposables.Add(canUpgrade.Subscribe(engine.SetUpgradeEffectActive));
        }
    }

    public void SetEnabledForHomePortal(bool isEnabled)
    {
        // Has no effect before SetupAfterSceneLoad has found an engine.
        foreach (var engine in _engine) engine.SetEnabledForHomePortal(isEnabled);
    }

    public void SetWaypointsAllowed(bool isAllowed) => _areWaypointsAllowed.Value = isAllowed;

    /// <summary>
    /// Ends the subscriptions only; screens and sales under way stop through cancellationToken.
    /// </summary>
    public void Dispose() => _disposables.Dispose();

    /// <summary>At most one of them shows: the way out, else the mill, else the workbench.</summary>
    private void SetupWaypoints(ITriggerZonesEngine engine, Observable<bool> canUpgrade)
    {
        waypointGuideController.AddWaypoint(engine.NextLevelZoneWaypointGuideTarget);
        waypointGuideController.AddWaypoint(engine.SellZoneWaypointGuideTarget);
        waypointGuideController.AddWaypoint(engine.UpgradeZoneWaypointGuideTarget);
        var isComplete = levelController.LevelProgress.Select(static progress => progress >= 1);
        // The mill is worth a visit when the stack is full, but not once the level is complete.
        var isSellWanted = playerCharacterController.IsWoodLogStackFull.WhenNotLatest(isComplete);
        engine.NextLevelZoneWaypointGuideTarget.Setup(isComplete.WhenLatest(_areWaypointsAllowed));
        engine.SellZoneWaypointGuideTarget.Setup(isSellWanted.WhenLatest(_areWaypointsAllowed));
        // The workbench gives way to both others: at progress 0.5 with a full stack and enough
        // coins, only the mill is shown.
        engine.UpgradeZoneWaypointGuideTarget.Setup(canUpgrade.WhenNotLatest(isComplete.OrLatest(isSellWanted)).WhenLatest(_areWaypointsAllowed));
    }
}
