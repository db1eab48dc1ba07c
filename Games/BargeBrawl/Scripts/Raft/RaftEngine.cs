/*
 * Creates rafts from a template and passes on their resource collisions, each with the raft
 * concerned. ApplyFollowCamera pushes the camera, aims it at a raft and listens to that raft's
 * growth, which then pulls the camera back. Steering goes the other way, from SetRaftDirection
 * into the raft.
 */
namespace Quandrel.BargeBrawl;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Utils;

/// <summary>Makes rafts below itself, and drives the camera that follows the player's.</summary>
public sealed class RaftEngine : Component, IRaftEngine
{
    public required Template<RaftBehaviour> _raftTemplate;
    public required VirtualCamera _followCamera;

    /// <summary>From a raft of one piece to its camera.</summary>
    public Vector3 _defaultCameraDistance = new(0, 8, -5.5f);

    public float _cameraDistanceIncreasePerRaftPieceExpansion = 0.02f;
    public float _cameraChangeDurationSeconds = 1;
    private Tween<Vector3>? _currentFollowCameraTween;

    public event ResourceCollisionDelegate? ResourceCollision;

    public IRaft CreateRaft(Vector2 startPosition)
    {
        var raft = _raftTemplate.Create(new(startPosition.X, 0, startPosition.Y), Quaternion.Identity, Object);
        // The raft reports only the resource; the closure adds which raft it was.
        raft.Setup(resource => ResourceCollision?.Invoke(resource, raft));
        return raft;
    }

    public IPushedCameraHandle ApplyFollowCamera(IRaft raft, ICameraController cameraController)
    {
        var handle = cameraController.PushCamera(_followCamera);
        raft.AttachToCameraAsFollowTarget(_followCamera);
        _followCamera.FollowOffset = _defaultCameraDistance;
        raft.RaftPieceExpansionUpdated += OnRaftPieceExpansionUpdated;
        return handle;
    }

    public void SetRaftDirection(IRaft raft, Option<Vector2> direction)
    {
        // Other kinds of IRaft are passed over silently.
        if (raft is RaftBehaviour steered) steered.SetMoveInput(direction);
    }

    private void OnRaftPieceExpansionUpdated(int horizontal, int vertical)
    {
        // The longer side decides: 5 by 3 gives 0.02 * 5 = 0.1 further out. It is added to the
        // default offset, not the current one, so repeated updates do not pile up.
        float further = _cameraDistanceIncreasePerRaftPieceExpansion * Math.Max(horizontal, vertical);
        // Two running tweens would both write FollowOffset.
        _currentFollowCameraTween?.Kill();
        _currentFollowCameraTween = _followCamera.Tween(ValueKind.Vector3, static camera => camera.FollowOffset,
            static (camera, offset) => camera.FollowOffset = offset, _defaultCameraDistance + _defaultCameraDistance.Direction() * further,
            _cameraChangeDurationSeconds).Ease(Ease.Linear);
    }
}
