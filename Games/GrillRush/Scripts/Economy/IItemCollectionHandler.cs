namespace Quandrel.GrillRush.Economy;

using Quandrel.GrillRush.PileOfThings;
using Quandrel.GrillRush.Workers;

/// <summary>Moves things from a pile into a hand.</summary>
public interface IItemCollectionHandler
{
    /// <param name="worker">None when it is the player's hand.</param>
    Task Collect(IPileOfThingsProvider pile, IItemProvider provider, CarryableItemType itemType, IWorker? worker, CancellationToken ct);
}
