namespace Quandrel.GrillRush.Economy;

using Quandrel.GrillRush.PileOfThings;

/// <summary>Takings that wait for the player.</summary>
public interface IMoneyProvider : IProvider
{
    IPileOfThingsProvider Pile { get; }

    void Setup(IMoneyCollectionHandler handler);
}
