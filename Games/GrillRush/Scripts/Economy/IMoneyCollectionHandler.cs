namespace Quandrel.GrillRush.Economy;

using Quandrel.GrillRush.PileOfThings;

/// <summary>Moves takings into the player's purse.</summary>
public interface IMoneyCollectionHandler
{
    void Collect(IPileOfThingsProvider pile);
}
