namespace Quandrel.GrillRush.PileOfThings;

using Quandrel.GrillRush.Workers;

/// <summary>Told that somebody stands at a pile to take from it; the worker is none when it is the player.</summary>
public delegate void CollectFromPileOfThingsHandler(IPileOfThingsProvider pile, IWorker? worker);

/// <summary>A pile that is taken from.</summary>
public interface IPileOfThingsProvider : IPileOfThings
{
    int CollectionPerInterval { get; }

    /// <summary>In seconds.</summary>
    float CollectionInterval { get; }

    /// <summary>While it is set, the player's standing there begins no second collection.</summary>
    bool IsCollecting { get; set; }

    event CollectFromPileOfThingsHandler? CollectFromPile;
}
