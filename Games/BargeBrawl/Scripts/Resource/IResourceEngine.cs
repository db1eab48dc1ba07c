namespace Quandrel.BargeBrawl;

using System.Numerics;
using Quandrel.Utils;

/// <summary>Makes what floats, in the scene.</summary>
public interface IResourceEngine
{
    Option<IResource> SpawnResource(ResourceType type, Vector2 position, bool spawnOnWater, bool spawnUnderWater);

    int WoodSpawnedFromEnemyRaftPieces { get; }
    int MetalSpawnedFromEnemyCannons { get; }

    /// <summary>Seconds from a loss until the first of its wreckage comes up.</summary>
    float EnemyResourceSpawnDelay { get; }

    /// <inheritdoc cref="EnemyResourceSpawnDelay"/>
    float PlayerResourceSpawnDelay { get; }
}
