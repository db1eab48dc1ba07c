namespace Quandrel.BargeBrawl;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>One square of a raft. It has room for a person, a cannon, or a basket in which metal becomes a cannon.</summary>
public sealed partial class RaftPiece : Component, ICannonTargetable, ITriggerEnter
{
    private const float SEAT_JUMP_HEIGHT = 2, SEAT_JUMP_SECONDS = 0.5f;

    private static readonly Vector3 CreatePunch = new(0.3f, -0.3f, 0.3f);

    /// <summary>Takes no new person and no new basket.</summary>
    public bool IsOccupied;

    /// <summary>Its basket is filling.</summary>
    public bool IsCannonConstruction;

    /// <summary>All metal that it has ever received.</summary>
    public int MetalCount;

    public IRaft Raft = null!;
    public required Template<CannonResourceHolder> _basketTemplate;

    /// <summary>Where the first metal lies, and how far apart they are.</summary>
    public required Transform _metalPoint;

    public float _metalOffset = 0.2f;
    public required Template<Cannon> _cannonTemplate;
    public required RaftCollisionDetector _collisionDetector;

    /// <summary>Where somebody sits.</summary>
    public required Transform _slotPoint;

    public required Template _destructionEffect, _resourceLandEffect;

    /// <summary>What is seen of it.</summary>
    public required Transform _model;

    private CannonResourceHolder? _basket;
    private Option<IResource> _currentCharacter;
    private Cannon? _currentCannon;
    private Vector2Int _coordinates;
    private bool _hasBeenTargeted;

    public event ProjectileCollisionDelegate? ProjectileCollision;

    public bool HasCannon => _currentCannon != null;
    public RaftCollisionDetector CollisionDetector => _collisionDetector;
    public Option<IResource> CurrentCharacter => _currentCharacter;

    /// <summary>On the raft's own grid; the piece stands there.</summary>
    public Vector2Int Coordinates
    {
        get => _coordinates;
        set
        {
            _coordinates = value;
            Transform.LocalPosition = new(value.X, 0, value.Y);
        }
    }

    public Option<ICannonTargetable> CurrentCannonTargetInReach => _currentCannon == null ? default : _currentCannon.CurrentTargetInReach;
    public Option<Vector3> CurrentCannonTargetVector => _currentCannon == null ? default : _currentCannon.CurrentTargetVector;

    Vector3 ICannonTargetable.Position => Transform.Position;
    bool ICannonTargetable.HasBeenTargeted => _hasBeenTargeted;
    IRaft ICannonTargetable.Raft => Raft;

    void ICannonTargetable.SetTargeted() => _hasBeenTargeted = true;

    void ICannonTargetable.UnsetTargeted() => _hasBeenTargeted = false;

    public void AddCharacter(IResource person)
    {
        IsOccupied = true;
        _currentCharacter = person.ToOption();
        if (person is not ResourceBehaviour resource) return;
        resource.Pickup(_slotPoint);
        Tweens.Sequence()
            .Append(resource.Transform.TweenLocalJump(Vector3.Zero, SEAT_JUMP_HEIGHT, SEAT_JUMP_SECONDS))
            .Join(resource.Transform.TweenRotate(Vector3.Zero, SEAT_JUMP_SECONDS))
            .For(resource.Transform)
            .OnComplete(() =>
            {
                _resourceLandEffect.Create(_slotPoint.Object);
                (resource as ICharacterResource)?.SetCharacterMaterial(Raft.CharacterMaterial);
            });
    }

    public void RemoveCharacter()
    {
        _currentCharacter = default;
        IsOccupied = false;
    }

    public void AddCannon()
    {
        _currentCannon = _cannonTemplate.Create(Object);
        _currentCannon.Setup(Raft);
        IsOccupied = true;
    }

    /// <summary>False without a cannon, and while it is on its way into the water already.</summary>
    public bool DestroyCannon(Vector3 direction)
    {
        if (_currentCannon == null || _currentCannon.IsDying) return false;
        _currentCannon.Die(direction);
        _currentCannon = null;
        IsOccupied = false;
        return true;
    }

    public void DestroyCannonConstruction()
    {
        IsCannonConstruction = false;
        if (_basket != null) _basket.Object.Destroy();
        _basket = null;
    }

    public void Die()
    {
        _destructionEffect.Create(Transform.Position, Quaternion.Identity);
        Object.Destroy();
    }

    public void PlayCreateEffect() => _model.TweenPunchScale(CreatePunch, 0.5f, 2, 0.5f);

    /// <summary>0 for what has no place in the world.</summary>
    public float GetSquaredDistanceToResource(IResource resource) =>
        resource is ResourceBehaviour placed && placed != null ? Vector3.DistanceSquared(Transform.Position, placed.Transform.Position) : 0;

    public void NotifyCannonToCheckForSecondaryTarget()
    {
        if (_currentCannon != null) _currentCannon.CheckForSecondaryTarget();
    }

    public void OnTriggerEnter(Collider other)
    {
        var projectile = other.Get<Projectile>();
        if (projectile == null || projectile.IsExploding || projectile.IsFromRaft(Raft)) return;
        projectile.Explode();
        ProjectileCollision?.Invoke(this, projectile.Direction);
    }
}
