namespace Quandrel.BargeBrawl;

using System.Numerics;

/// <summary>A piece of water in which there is always something to collect.</summary>
public interface IResourceSpawnerArea
{
    ResourceType ResourceType { get; }

    float SpawnRadius { get; }

    /// <summary>It never holds more.</summary>
    int InitialSpawnAmount { get; }

    /// <summary>From one that comes up again to the next.</summary>
    TimeSpan SpawnInterval { get; }

    /// <summary>World x and z.</summary>
    Vector2 CenterPosition { get; }

    /// <summary>Nothing comes up while the player is so near.</summary>
    bool IsRaftInSpawnBlockArea(IRaft playerRaft);
}
