namespace Quandrel.BargeBrawl;

using System.Numerics;

/// <summary>Where an enemy waits, and with what.</summary>
public interface IEnemySpawner
{
    /// <summary>On the water: world x and z.</summary>
    Vector2 Position { get; }

    IRaftPreset RaftPreset { get; }

    float RaftSpeed { get; }

    float CannonChargeTime { get; }
}
