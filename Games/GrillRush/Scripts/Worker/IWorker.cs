namespace Quandrel.GrillRush.Workers;

using Quandrel.GrillRush.PileOfThings;
using Quandrel.Runtime;

/// <summary>An employee, as the stations see one: a hand that holds one kind of thing.</summary>
public interface IWorker
{
    CarryableItemType CarriedItemType { get; set; }

    Task AnimateItemsAdded(IReadOnlyList<SceneObject> addedItems, CancellationToken ct);

    int CarriedItems { get; set; }

    void SetCarryingState(bool isCarrying);

    void SetCarriedItems(int carriedItems, CarryableItemType carriedItemType);

    /// <summary>Ends when all have left the hand; see <see cref="IPileOfThingsSink.ItemsUnderWay"/>.</summary>
    Task TransferFromPlayerToPile(IPileOfThingsSink pile, int amount, CancellationToken ct);
}
