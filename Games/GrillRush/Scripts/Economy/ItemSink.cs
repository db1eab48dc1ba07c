namespace Quandrel.GrillRush.Economy;

using Quandrel.GrillRush.PileOfThings;
using Quandrel.GrillRush.Workers;
using Quandrel.Runtime;

/// <summary>Takes one kind of thing: a tray on a counter, or the trash can.</summary>
public sealed class ItemSink : Component, IItemSink
{
    /// <summary>Must be a pile to put things on.</summary>
    public required Component _pile;

    public CarryableItemType _sinkedItem;

    private IItemDepositHandler? _handler;

    public CarryableItemType ItemType => _sinkedItem;

    public int ItemCount => Sink.Amount;

    public IPileOfThingsSink Sink => (IPileOfThingsSink)_pile;

    public bool HasRoomFor(CarryableItemType things) =>
        (_sinkedItem == things || _sinkedItem == CarryableItemType.Anything) && Sink.Amount + Sink.ItemsUnderWay < Sink.Capacity;

    public void Setup(IItemDepositHandler handler) => _handler = handler;

    /// <summary>For the staff; the player is noticed by the pile.</summary>
    public void DepositItemsFromWorker(IWorker worker) => Deposit(Sink, worker);

    protected override void OnStarted()
    {
        if (_pile is IPileOfThingsSink sink) sink.DepositToPile += Deposit;
        else Log.Error($"The pile of the sink \"{Object.Path}\" was not set up properly");
    }

    protected override void OnDestroyed()
    {
        if (_pile is IPileOfThingsSink sink) sink.DepositToPile -= Deposit;
    }

    private void Deposit(IPileOfThingsSink pile, IWorker? worker) => _handler?.Deposit(pile, _sinkedItem, worker);
}
