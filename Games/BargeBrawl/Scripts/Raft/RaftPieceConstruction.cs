namespace Quandrel.BargeBrawl;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Logs that lie beside a raft until they are enough for a piece.</summary>
public sealed class RaftPieceConstruction : Component
{
    private const float LOG_SECONDS = 0.5f, LOG_JUMP_HEIGHT = 2, PUNCH_SECONDS = 0.3f, MOVE_SECONDS = 0.3f, SHARE_PER_LOG = 0.2f;

    private static readonly Vector3 LandPunch = new(0.2f, -0.2f, 0.2f);

    /// <summary>Where the first log lies, and how far apart they are.</summary>
    public required Transform _woodTransform;

    public float _woodOffset = 0.2f;

    /// <summary>Shown on every log that has come to rest.</summary>
    public required Template _buildPieceEffect;

    /// <summary>Grows along z with the logs, so that others bump into what is there.</summary>
    public required Transform _colliderParent;

    private Vector2Int _coordinates;
    private float _rotation;
    private int _woodCount;
    private Sequence? _currentRelocateSequence;

    public Vector2Int Coordinates => _coordinates;
    public float Rotation => _rotation;
    public int WoodCount => _woodCount;

    public void Setup(Vector2Int coordinates, float rotation)
    {
        (_coordinates, _rotation) = (coordinates, rotation);
        Transform.LocalPosition = new(coordinates.X, 0, coordinates.Y);
        Transform.LocalAngles = new(0, rotation, 0);
    }

    public void AddWood(IResource resource)
    {
        if (resource.Type != ResourceType.Wood)
        {
            Log.Warning("Can only add wood to raft piece construction");
            return;
        }

        if (resource is ResourceBehaviour log) LayDown(log, _woodCount);
        _woodCount++;
        _colliderParent.KillTweens();
        _colliderParent.TweenScaleZ(_woodCount * SHARE_PER_LOG, PUNCH_SECONDS);
    }

    /// <summary>Takes the logs along to another place beside the raft.</summary>
    public void Relocate(Vector2Int coordinates, float rotation)
    {
        _currentRelocateSequence?.Kill();
        (_coordinates, _rotation) = (coordinates, rotation);
        _currentRelocateSequence = Tweens.Sequence()
            .Append(Transform.TweenLocalMove(new(coordinates.X, 0, coordinates.Y), MOVE_SECONDS))
            .Join(Transform.TweenLocalRotate(new Vector3(0, rotation, 0), MOVE_SECONDS))
            .For(this);
    }

    private void LayDown(ResourceBehaviour log, int number)
    {
        log.Pickup(_woodTransform);
        Tweens.Sequence()
            .Append(log.Transform.TweenLocalRotate(Vector3.Zero, LOG_SECONDS))
            .Join(log.Transform.TweenLocalJump(new(0, 0, _woodOffset * number), LOG_JUMP_HEIGHT, LOG_SECONDS))
            .Call(() => _buildPieceEffect.Create(log.Object))
            .Append(log.Transform.TweenPunchScale(LandPunch, PUNCH_SECONDS, 1, 0.2f))
            .For(log.Transform);
    }
}
