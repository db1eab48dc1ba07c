/*
 * Turns the player's contact with a pile of money into a call to the collection handler. The pile
 * raises its event, Collect filters out the staff, and the handler from Setup does the rest;
 * without one nothing happens.
 */
namespace Quandrel.GrillRush.Economy;

using Quandrel.GrillRush.PileOfThings;
using Quandrel.GrillRush.Workers;
using Quandrel.Runtime;

/// <summary>A pile of notes. Only the player picks them up.</summary>
public sealed class MoneyProvider : Component, IMoneyProvider
{
    public required PileOfThingsProvider _pile;

    private IMoneyCollectionHandler? _handler;

    public bool IsUnlocked => !IsDestroyed && Object.IsActive;

    public IPileOfThingsProvider Pile => _pile;

    public void Setup(IMoneyCollectionHandler handler) => _handler = handler;

    public void Add(int amount) => _pile.SetTo(_pile.Amount + amount);

    protected override void OnStarted() => _pile.CollectFromPile += Collect;

    protected override void OnDestroyed() => _pile.CollectFromPile -= Collect;

    private void Collect(IPileOfThingsProvider pile, IWorker? worker)
    {
        // The event carries a worker when staff triggered it and null for the player, so this test
        // is what keeps employees from taking money.
        if (worker is null) _handler?.Collect(pile);
    }
}
