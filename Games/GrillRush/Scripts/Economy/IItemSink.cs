namespace Quandrel.GrillRush.Economy;

using Quandrel.GrillRush.PileOfThings;

/// <summary>A station that takes one kind of thing.</summary>
public interface IItemSink
{
    bool HasRoomFor(CarryableItemType things);

    void Setup(IItemDepositHandler handler);

    CarryableItemType ItemType { get; }

    int ItemCount { get; }

    IPileOfThingsSink Sink { get; }
}
