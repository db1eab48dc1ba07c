/*
 * Describes a station that takes one type of goods in at its sink and hands another type out at
 * its provider, while the inherited TickTime tells the caller when the next round is due.
 */
namespace Quandrel.GrillRush.Economy;

using Quandrel.GrillRush.PileOfThings;
using Quandrel.Runtime;

/// <summary>A table on which several things are packed into one.</summary>
public interface IConversionCounter : ITickTimeable
{
    IPileOfThingsSink Sink { get; }

    IPileOfThingsProvider Provider { get; }

    int AmountAvailable { get; }

    int ItemsForConversion { get; }

    int StoredItems { get; set; }

    bool IsStaffed { get; }

    CarryableItemType SinkGoodsType { get; }

    CarryableItemType ProvidedGoodsType { get; }

    Task AddItemsForOperation(IReadOnlyList<SceneObject> itemsAdded, CancellationToken ct);

    Task AnimateItemForConversion(IPileOfThingsProvider provider, CancellationToken ct);

    void Reset();
}
