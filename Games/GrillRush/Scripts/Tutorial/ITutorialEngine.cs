namespace Quandrel.GrillRush.Tutorial;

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

    /// <summary>What the restaurant grows by next.</summary>
    Option<ITutorialWaypointBehaviour> NextForSale { get; }

    IWaypointGuideTarget GetTutorialForCounterWorkforce();

    IWaypointGuideTarget GetTutorialForDriveThruCounterWorkforce();

    IWaypointGuideTarget GetTutorialForCounterUpgrade();

    IWaypointGuideTarget GetTutorialForTrashCan();

    IWaypointGuideTarget GetTutorialForStartingMoney();

    IWaypointGuideTarget GetFirstBurgerMachineTarget();

    (IWaypointGuideTarget Target, IMoneyProvider Money) GetTutorialForCashierCash();

    (IWaypointGuideTarget Target, IMoneyProvider Money, ITable Table) GetTutorialForFirstTableCash();

    (IWaypointGuideTarget Target, IConversionCounter Counter) GetTutorialForPackingTable();

    SoundClip StepCompletionSound { get; }
}
