namespace Quandrel.GrillRush.Workers;

using Quandrel.Utils;

/// <summary>The staff, and the rules of its hands.</summary>
public interface IWorkerController
{
    /// <summary>Stations have come or changed.</summary>
    void UnlocksUpdated();

    Task SetupAfterLevelLoad(CancellationToken ct);

    /// <summary>How many the hand has taken.</summary>
    int TryToAddItems(int amountMoved, CarryableItemType typeOfItem, IWorker worker);

    /// <summary>How many the hand has given.</summary>
    int TryToRemoveItems(int removedItems, CarryableItemType typeOfItem, IWorker worker);

    Option<WorkerBehaviour> GetLatestWorker();

    void PlayUpgradeEffect();
}
