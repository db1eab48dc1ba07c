namespace Quandrel.CritterCare;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// A creature with a will of its own: it idles, strolls, digs, and goes for whoever of another side comes too near.
/// </summary>
public sealed partial class PetBehavior : Component, ITriggerEnter
{
    private const float TurnPace = 5;

    public Team MyTeam = Team.Player;
    public required WalkAgent _agent;
    public float _moveSpeed = 2;
    public float _attackDamage = 2;
    public float _defaultStoppingDistance = 2;

    /// <summary>It stays near the player.</summary>
    public bool _followPlayer = true;

    public float _maxDistanceFromPlayer = 2;

    /// <summary>While it idles, its head follows the player within this distance.</summary>
    public float _lookDistance = 4;

    /// <summary>What the head looks at.</summary>
    public Transform? _lookTarget;

    /// <summary>How often it digs instead of strolling, 0 to 1.</summary>
    public float _holeDigChance;

    public float _wanderRadius = 4;

    /// <summary>Triggers "Move", "Idle", "Dig", "Take Damage", "Die"; switch "Attacking".</summary>
    public required Animator _animator;

    /// <summary>Flashes when it is hurt.</summary>
    public required Coat Mesh;

    private Transform _playerTransform = null!;
    private PetEngine _engine = null!;
    private Vector3 _home;
    private bool _idling, _active;

    public enum Team
    {
        Player = 0,
        Wild = 1,
        Neutral = 2,
    }

    /// <summary>Whom it fights. A destroyed one counts as none.</summary>
    public Entity? AttackTarget { get; private set; }

    /// <summary>There is somebody to fight who still stands.</summary>
    public bool IsFighting => AttackTarget != null && AttackTarget._health > 0;

    /// <summary>Creatures without a will are left alone, and so is one's own side.</summary>
    public void OnTriggerEnter(Collider other)
    {
        if (AttackTarget != null || !_active) return;
        var entity = other.Get<Entity>();
        if (entity != null && entity.Pet != null && entity.Pet.MyTeam != MyTeam) AttackTarget = entity;
    }

    public void SnapFaceTarget(Vector3 point) => Transform.TurnTo(point);

    public void FaceTarget(Vector3 point) => Transform.TurnTo(point, Clock.Share(TurnPace));

    protected override void OnStarted()
    {
        _active = true;
        _engine = Scenes.Find<PetEngine>()!;
        (_home, _playerTransform) = (Transform.Position, _engine.PlayerTransform);
        BehaviorLoop(DestroyToken).Forget();
    }

    protected override void OnUpdate()
    {
        if (_active && AttackTarget != null) FaceTarget(AttackTarget.Transform.Position);
        if (_lookTarget is null) return;
        if (_idling && Vector3.Distance(_playerTransform.Position, Transform.Position) < _lookDistance)
            _lookTarget.Position = _playerTransform.Position;
        else _lookTarget.LocalPosition = Vector3.Zero;
    }
}
