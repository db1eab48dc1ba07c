namespace Quandrel.BargeBrawl;

using System.Numerics;

/// <summary>Something that rafts pick out of the water.</summary>
public interface IResource
{
    ResourceType Type { get; }
    bool IsCollected { get; }

    void Setup();

    void SpawnOnWater();

    /// <summary>It rises out of the water, and can be collected when it is up.</summary>
    void SpawnUnderWater();

    /// <summary>Knocks it back into the water.</summary>
    /// <param name="direction">Where the ball was flying that has done it.</param>
    void Respawn(Vector3 direction);

    /// <summary>Whoever has no room for it sails over it.</summary>
    void PushDown();

    /// <summary>For what is made to be on a raft.</summary>
    void SetCollected();

    event Action? Collected;
}
