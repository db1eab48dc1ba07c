namespace Quandrel.BargeBrawl;

using System.Numerics;
using Quandrel.Shared.Camera;

/// <summary>Where the player starts, and with what.</summary>
public interface IPlayerSpawnPoint
{
    /// <summary>On the water: world x and z.</summary>
    Vector2 SpawnPoint { get; }

    IRaftPreset RaftPreset { get; }

    /// <summary>The first look at the level, until another camera follows.</summary>
    IPushedCameraHandle PushStartupCamera(ICameraController cameraController);
}
