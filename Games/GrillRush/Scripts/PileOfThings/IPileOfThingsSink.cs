namespace Quandrel.GrillRush.PileOfThings;

using Quandrel.GrillRush.Workers;

/// <summary>Told that somebody has come to a pile to put things down; the worker is none when it is the player.</summary>
public delegate void DepositToPileOfThingsHandler(IPileOfThingsSink pile, IWorker? worker);

/// <summary>A pile that things are put on.</summary>
public interface IPileOfThingsSink : IPileOfThings
{
    int DepositPerInterval { get; }

    /// <summary>In seconds.</summary>
    float DepositInterval { get; }

    /// <summary>
    /// Things that a hand has given and that are not there yet. Whoever brings them counts them up at once, and down when they have landed,
    /// so that nothing comes too many and the save knows of all.
    /// </summary>
    int ItemsUnderWay { get; set; }

    event DepositToPileOfThingsHandler? DepositToPile;
}
