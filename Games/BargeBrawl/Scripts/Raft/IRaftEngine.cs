namespace Quandrel.BargeBrawl;

using System.Numerics;
using Quandrel.Shared.Camera;
using Quandrel.Utils;

/// <summary>Makes rafts in the scene, and keeps the camera as far away as a raft is large.</summary>
public interface IRaftEngine
{
    event ResourceCollisionDelegate? ResourceCollision;

    IRaft CreateRaft(Vector2 startPosition);

    IPushedCameraHandle ApplyFollowCamera(IRaft raft, ICameraController cameraController);

    void SetRaftDirection(IRaft raft, Option<Vector2> direction);
}
