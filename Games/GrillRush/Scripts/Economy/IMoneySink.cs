/*
 * Stands between a thing on sale and the code that pays for it, which can read what is left,
 * report each part through Spend and await an animation.
 */
namespace Quandrel.GrillRush.Economy;

using System.Numerics;

/// <summary>Something that the player pays for, bit by bit.</summary>
public interface IMoneySink
{
    int CurrentSpend { get; }

    int LeftToSpend { get; }

    int TotalCost { get; }

    string UnlockId { get; }

    int UpgradeLevel { get; }

    Task AnimateUnlock(CancellationToken ct);

    Task AnimateUpgrade(CancellationToken ct);

    Task AnimateEntranceUnlock(CancellationToken ct);

    void Spend(int amount);

    Vector3 Position { get; }
}
