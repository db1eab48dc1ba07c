/*
 * Picks a template by resource type and creates the object from it below its own, while the
 * properties only read out the spawn counts and delays.
 */
namespace Quandrel.BargeBrawl;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Builds the three kinds of resources below itself.</summary>
public sealed class ResourceEngine : Component, IResourceEngine
{
    private const int DEGREES = 360;

    public int _woodSpawnedFromEnemyRaftPieces = 2, _metalSpawnedFromEnemyCannons = 3;
    public float _enemyResourceSpawnDelay, _playerResourceSpawnDelay = 10;
    public required Template<ResourceBehaviour> _woodResourceTemplate, _metalResourceTemplate, _characterResourceTemplate;

    public int WoodSpawnedFromEnemyRaftPieces => _woodSpawnedFromEnemyRaftPieces;
    public int MetalSpawnedFromEnemyCannons => _metalSpawnedFromEnemyCannons;
    public float EnemyResourceSpawnDelay => _enemyResourceSpawnDelay;
    public float PlayerResourceSpawnDelay => _playerResourceSpawnDelay;

    /// <summary>
    /// The 2D position lies on the water plane: its Y becomes Z and the height is 0, so (3, 5)
    /// comes up at (3, 0, 5).
    /// </summary>
    public Option<IResource> SpawnResource(ResourceType type, Vector2 position, bool spawnOnWater, bool spawnUnderWater)
    {
        // A value outside the three gives null here and the default option below, where a switch
        // without this last arm would throw.
        var template = type switch
        {
            ResourceType.Character => _characterResourceTemplate,
            ResourceType.Metal => _metalResourceTemplate,
            ResourceType.Wood => _woodResourceTemplate,
            _ => null,
        };
        return template is null ? default : new(
            template.Create(new(position.X, 0, position.Y), Angles3.ToRotation(0, Dice.Range(0, DEGREES), 0), Object));
    }
}
