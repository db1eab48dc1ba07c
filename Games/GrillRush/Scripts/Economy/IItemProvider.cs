namespace Quandrel.GrillRush.Economy;

using Quandrel.GrillRush.PileOfThings;

/// <summary>A station that hands out one kind of thing.</summary>
public interface IItemProvider : IProvider, ITickTimeable
{
    void Setup(IItemCollectionHandler handler);

    void UpdateVisuals();

    CarryableItemType ProvidedItemType { get; }

    IPileOfThingsProvider Provider { get; }

    int Amount { get; }
}
