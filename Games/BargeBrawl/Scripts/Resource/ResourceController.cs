/*
 * Spawns resources through the engine at the scene root, which is looked up anew at each use;
 * without one, nothing appears. Spawner areas, the wreckage of lost pieces and cannons, and
 * requests for a person all end in SpawnResource, which sets the new thing up and lists it if it
 * is a person. SetupAfterLevelLoad stores the player's raft and the level area for people spawned
 * later, and hands both to those already listed.
 */
namespace Quandrel.BargeBrawl;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.SceneEngines;
using Quandrel.Utils;

/// <summary>Lets resources come up: in the areas of a level, and where rafts lose something.</summary>
public sealed class ResourceController(ISceneEnginesController _sceneEnginesController) : IResourceController
{
    private const float DROP_INTERVAL = 0.15f, DROP_RADIUS = 1.5f;

    private readonly ReactiveCollection<ICharacterResource> _spawnedCharacterResources = [];
    private Option<IRaft> _playerRaft;
    private Option<Rect> _levelArea;

    public IReadOnlyReactiveCollection<ICharacterResource> SpawnedCharacterResources => _spawnedCharacterResources;

    private Option<IResourceEngine> Engine => _sceneEnginesController.GetEngineAtSceneRoot<IResourceEngine>();

    /// <summary>The crews are there already, and must not swim to the raft of the last level.</summary>
    public void SetupAfterLevelLoad(Option<IRaft> playerRaft, Option<Rect> levelArea)
    {
        (_playerRaft, _levelArea) = (playerRaft, levelArea);
        foreach (var person in _spawnedCharacterResources) person.Setup(playerRaft, levelArea);
    }

    public Option<IResource> SpawnCharacterResource() => SpawnResource(ResourceType.Character, Vector2.Zero, false, false);

    /// <summary>
    /// ToList starts all areas at once. Each runs up to its first wait before the next begins, so
    /// the initial resources are there when this returns, and the task then lasts as long as the
    /// refilling.
    /// </summary>
    public Task AddAndRunSpawnerAreas(IRaft playerRaft, IEnumerable<IResourceSpawnerArea> spawnerAreas, CancellationToken ct) =>
        Wait.All(spawnerAreas.Select(area => RunSpawnerArea(playerRaft, area, ct)).ToList());

    public void SpawnRaftPieceDeathResources(Vector2 position, bool fromPlayer, CancellationToken ct)
    {
        foreach (var engine in Engine)
            SpawnDrops(ResourceType.Wood, engine.WoodSpawnedFromEnemyRaftPieces, engine, position, fromPlayer, ct).Forget();
    }

    public void SpawnCannonDeathResources(Vector2 position, bool fromPlayer, CancellationToken ct)
    {
        foreach (var engine in Engine) SpawnDrops(ResourceType.Metal, engine.MetalSpawnedFromEnemyCannons, engine, position, fromPlayer, ct).Forget();
    }

    private async Task SpawnDrops(ResourceType type, int count, IResourceEngine engine, Vector2 position, bool fromPlayer, CancellationToken ct)
    {
        // Only this first delay depends on whose loss it was; the count is the same for both
        // sides. Each drop then waits 0.15 seconds more, so the third comes 0.45 after the delay.
        await Wait.Seconds(fromPlayer ? engine.PlayerResourceSpawnDelay : engine.EnemyResourceSpawnDelay, ct);
        for (int i = 0; i < count; i++)
        {
            await Wait.Seconds(DROP_INTERVAL, ct);
            SpawnResource(type, position + Dice.InCircle() * DROP_RADIUS, false, true);
        }
    }

    /// <summary>One at a time comes up again for those that were collected, unless the player is there to see it.</summary>
    private async Task RunSpawnerArea(IRaft playerRaft, IResourceSpawnerArea area, CancellationToken ct)
    {
        var afloat = new List<IResource>(area.InitialSpawnAmount);
        for (int i = 0; i < area.InitialSpawnAmount; i++) Spawn(isNew: true);
        while (true)
        {
            // An interval of zero or less means one check per frame; the wait keeps the endless
            // loop from blocking the game.
            if (area.SpawnInterval > TimeSpan.Zero) await Wait.Time(area.SpawnInterval, ct);
            else await Wait.NextFrame(ct);
            // A round adds at most one: with 5 wanted and 3 afloat, two rounds are needed. Rounds
            // skipped because the raft is destroyed or too near are not made up for.
            if (!playerRaft.IsDestroyed && !area.IsRaftInSpawnBlockArea(playerRaft) && afloat.Count < area.InitialSpawnAmount) Spawn(isNew: false);
        }

        void Spawn(bool isNew)
        {
            // The first ones stay where the engine puts them, while refills rise from below.
            foreach (var resource in SpawnResource(area.ResourceType, area.CenterPosition + Dice.InCircle() * area.SpawnRadius, false, !isNew))
            {
                afloat.Add(resource);
                // Something thrown back into the water is not counted again, so its replacement
                // may float beside it. When it is collected a second time, the removal finds
                // nothing and changes nothing.
                resource.Collected += () => afloat.Remove(resource);
            }
        }
    }

    private Option<IResource> SpawnResource(ResourceType type, Vector2 position, bool onWater, bool underWater)
    {
        var spawned = Engine.FlatMap(engine => engine.SpawnResource(type, position, onWater, underWater));
        foreach (var resource in spawned)
        {
            if (resource is ICharacterResource person)
            {
                ForgetWhoIsGone();
                // He knows the raft and the area before he is added, so whoever watches the
                // collection meets him with both.
                person.Setup(_playerRaft, _levelArea);
                _spawnedCharacterResources.Add(person);
            }

            // This has to come before the spawn calls and any pickup, while the parent is still
            // the one the engine gave it.
            resource.Setup();
            if (onWater) resource.SpawnOnWater();
            if (underWater) resource.SpawnUnderWater();
        }

        return spawned;
    }

    /// <summary>Those of earlier levels, and who was brought home.</summary>
    private void ForgetWhoIsGone()
    {
        // Going backwards, a removal shifts only entries that have been checked already.
        for (int i = _spawnedCharacterResources.Count - 1; i >= 0; i--)
            if (!_spawnedCharacterResources[i].IsAlive()) _spawnedCharacterResources.RemoveAt(i);
    }
}
