namespace Quandrel.GrillRush.Tutorial;

using System.Numerics;
using Quandrel.GrillRush.Economy;
using Quandrel.Runtime;
using Quandrel.Shared.WaypointGuide;
using Quandrel.Utils;

/// <summary>The places and stations of the scene that the lesson is about.</summary>
public interface ITutorialEngine
{
    void SetupAfterLevelLoad();

    /// <summary>Where something is sold, by its name.</summary>
    Option<ITutorialWaypointBehaviour> GetTutorialFor(string id);

    IWaypointGuideTarget GetTutorialForCounterWorkforce();

    IWaypointGuideTarget GetTutorialForDriveThruCounterWorkforce();

    IWaypointGuideTarget GetTutorialForCounterUpgrade();

    IWaypointGuideTarget GetTutorialForTrashCan();

    /// <summary>The nearest place with room for such things; the trash can, where there is none. Absent where nothing takes them.</summary>
    Option<(IWaypointGuideTarget Target, IItemSink Sink)> FindTaker(CarryableItemType things, Vector3 from);

    IWaypointGuideTarget GetTutorialForStartingMoney();

    IWaypointGuideTarget GetFirstBurgerMachineTarget();

    (IWaypointGuideTarget Target, IMoneyProvider Money) GetTutorialForCashierCash();

    (IWaypointGuideTarget Target, IMoneyProvider Money, ITable Table) GetTutorialForFirstTableCash();

    (IWaypointGuideTarget Target, IConversionCounter Counter) GetTutorialForPackingTable();

    SoundClip StepCompletionSound { get; }
}
