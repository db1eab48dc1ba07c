/*
 * Offers the player's start through IPlayerSpawnPoint: its own place without the height, the
 * preset of the raft, and a startup camera that is pushed onto the controller it is given.
 */
namespace Quandrel.BargeBrawl;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;

/// <summary>Puts the player's raft where it stands.</summary>
public sealed class PlayerSpawnPoint : Component, IPlayerSpawnPoint
{
    public required RaftPreset _raftPreset;
    public required VirtualCamera _startupCamera;

    public Vector2 SpawnPoint => new(Transform.Position.X, Transform.Position.Z);
    public IRaftPreset RaftPreset => _raftPreset;

    public IPushedCameraHandle PushStartupCamera(ICameraController cameraController) => cameraController.PushCamera(_startupCamera);
}
