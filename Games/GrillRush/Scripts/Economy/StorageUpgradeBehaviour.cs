namespace Quandrel.GrillRush.Economy;

using Quandrel.GrillRush.PileOfThings;
using Quandrel.Runtime;

/// <summary>Lets a pile grow with the level of its station.</summary>
public sealed class StorageUpgradeBehaviour : Component, IStorageAdjustable
{
    /// <summary>By level, from 1.</summary>
    public required int[] _storageCapacitiesByLevel;

    public required PileOfThings _storage;

    public void UpdateStorageByUpgrade(int level) =>
        _storage.SetCapacity(_storageCapacitiesByLevel[Math.Clamp(level - 1, 0, _storageCapacitiesByLevel.Length - 1)]);
}
