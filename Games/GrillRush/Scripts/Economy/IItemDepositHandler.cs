namespace Quandrel.GrillRush.Economy;

using Quandrel.GrillRush.PileOfThings;
using Quandrel.GrillRush.Workers;

/// <summary>Moves things from a hand onto a pile.</summary>
public interface IItemDepositHandler
{
    /// <param name="worker">None when it is the player's hand.</param>
    void Deposit(IPileOfThingsSink pile, CarryableItemType itemType, IWorker? worker);
}
