/*
 * Answers where a guide should point for each thing a new player is taught. Fixed targets are
 * scene references, required at creation and handed out unchanged. Waypoints of things for sale
 * are looked up by id in a list that SetupAfterLevelLoad fills, so that call has to come before
 * GetTutorialFor. FindTaker instead searches the scene anew on each call.
 */
namespace Quandrel.GrillRush.Tutorial;

using System.Numerics;
using Quandrel.GrillRush.Economy;
using Quandrel.Runtime;
using Quandrel.Shared.WaypointGuide;
using Quandrel.Utils;

/// <summary>Holds what the scene has to show to a new player.</summary>
public sealed class TutorialEngine : Component, ITutorialEngine
{
    public required WaypointGuideTarget
        _workforceForCounter, _workforceForDriveThruCounter, _counterUpgrade, _trashCan, _startingMoney, _firstBurgerMachineTarget,
        _cashierCounterMoneyPile, _firstTableMoneyPileTarget, _packingCounterTarget;

    public required MoneyProvider _cashierMoneyPile, _firstTableMoneyPile;
    public required CustomerTable _firstTable;
    public required ConversionCounter _packingCounterBurgerPile;
    public required SoundClip _stepCompletedClip;

    /// <summary>
    /// Empty until SetupAfterLevelLoad runs and replaced as a whole each time, so waypoints added
    /// later stay unknown until the next call.
    /// </summary>
    private List<TutorialWaypointBehaviour> _tutorialWaypoints = [];

    public SoundClip StepCompletionSound => _stepCompletedClip;

    public void SetupAfterLevelLoad() => _tutorialWaypoints = Scenes.FindAll<TutorialWaypointBehaviour>(includeInactive: true);

    /// <summary>
    /// The first waypoint with a matching id wins; without a match the answer is an empty Option,
    /// so callers have to expect one.
    /// </summary>
    public Option<ITutorialWaypointBehaviour> GetTutorialFor(string id)
    {
        foreach (var waypoint in _tutorialWaypoints)
            if (waypoint.UnlockId == id) return new(waypoint);
        return default;
    }

    public IWaypointGuideTarget GetTutorialForCounterWorkforce() => _workforceForCounter;

    public IWaypointGuideTarget GetTutorialForDriveThruCounterWorkforce() => _workforceForDriveThruCounter;

    public IWaypointGuideTarget GetTutorialForCounterUpgrade() => _counterUpgrade;

    public IWaypointGuideTarget GetTutorialForTrashCan() => _trashCan;

    public Option<(IWaypointGuideTarget Target, IItemSink Sink)> FindTaker(CarryableItemType things, Vector3 from)
    {
        // Sorting by a bool puts false first, so a sink of a definite type comes before one that
        // takes Anything, and distance decides only within each group: a definite sink 10 away
        // beats an Anything sink 2 away.
        var taker = Scenes.FindAll<ItemSink>().Where(sink => sink.HasRoomFor(things))
            .OrderBy(static sink => sink.ItemType == CarryableItemType.Anything).ThenBy(sink => Vector3.Distance(sink.Transform.Position, from))
            .FirstOrDefault();
        // Only the best sink counts. With no sink that has room, or no target among that sink's
        // children, the result is empty.
        return taker != null && taker.Object.GetInChildren<WaypointGuideTarget>(true) is { } target ? new((target, taker)) : default;
    }

    public IWaypointGuideTarget GetTutorialForStartingMoney() => _startingMoney;

    public IWaypointGuideTarget GetFirstBurgerMachineTarget() => _firstBurgerMachineTarget;

    public (IWaypointGuideTarget Target, IMoneyProvider Money) GetTutorialForCashierCash() => (_cashierCounterMoneyPile, _cashierMoneyPile);

    public (IWaypointGuideTarget Target, IMoneyProvider Money, ITable Table) GetTutorialForFirstTableCash() =>
        (_firstTableMoneyPileTarget, _firstTableMoneyPile, _firstTable);

    public (IWaypointGuideTarget Target, IConversionCounter Counter) GetTutorialForPackingTable() =>
        (_packingCounterTarget, _packingCounterBurgerPile);
}
