namespace Quandrel.BargeBrawl;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Keeps the water full of what rafts need.</summary>
public interface IResourceController
{
    /// <summary>Fills the areas, and refills them until it is cancelled.</summary>
    Task AddAndRunSpawnerAreas(IRaft playerRaft, IEnumerable<IResourceSpawnerArea> spawnerAreas, CancellationToken ct);

    /// <summary>Somebody for a seat on a new raft.</summary>
    Option<IResource> SpawnCharacterResource();

    /// <summary>The wood of a piece comes up again, sooner or later.</summary>
    void SpawnRaftPieceDeathResources(Vector2 position, bool fromPlayer, CancellationToken ct);

    /// <summary>The same for the metal of a cannon.</summary>
    void SpawnCannonDeathResources(Vector2 position, bool fromPlayer, CancellationToken ct);

    IReadOnlyReactiveCollection<ICharacterResource> SpawnedCharacterResources { get; }

    /// <summary>Tells everybody at sea whom to swim to, and where rafts can get.</summary>
    void SetupAfterLevelLoad(Option<IRaft> playerRaft, Option<Rect> levelArea);
}
