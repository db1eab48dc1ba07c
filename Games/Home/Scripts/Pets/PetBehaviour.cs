namespace Quandrel.Home.Pets;

using System.Numerics;
using Quandrel.Application.Pets;
using Quandrel.Application.UI.Utils;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Utils;

/// <summary>
/// A pet's life in the home: it keeps near the player, idles, wanders, digs, eats and rests. Here: how it begins, and how it keeps
/// company.
/// </summary>
public sealed partial class PetBehaviour : Component, IPetVisualsForHome
{
    private const string ANIM_TRIGGER_MOVE = "Move", ANIM_TRIGGER_IDLE = "Idle", ANIM_TRIGGER_TAKE_DAMAGE = "Take Damage", ANIM_TRIGGER_DIG = "Dig";
    private const float ActivationSeconds = 3, FirstActivationDistance = 1.6f, ActivationDistanceOnSpot = .7f, ActivationDistanceAfterSpot = 1.2f;

    /// <summary>The figure that it moves.</summary>
    public required PetVisuals _visuals;
    public required WalkAgent _agent;
    public float _moveSpeed = 2;
    public bool _followPlayer = true;

    /// <summary>Farther away it heads back to the player, then stops following, and nearer it looks at the player.</summary>
    public float _maxDistanceFromPlayer = 2, _disengageDistance = 5, _lookDistance = 4;
    public required Animator _animator;

    /// <summary>What its head turns to.</summary>
    public Transform? _lookTarget;

    /// <summary>0..1, once a round of idling and wandering.</summary>
    public float _holeDigChance;
    public float _wanderRadius = 4;
    public required Template _holeTemplate, _heartEmoteTemplate;

    private Transform _playerTransform = null!;
    private bool _hasStartedHomeBehavior, _active, _busy, _moving, _idling;
    private float _activationDistance;

    public Option<IUIModelBehaviour> UIItemBehaviour => _visuals.UIItemBehaviour;

    /// <summary>It has a place of its own to lie in.</summary>
    public bool HasSpot => _mySpot != null;

    /// <summary>It eats, or is on its way to the seat beside the player.</summary>
    public bool IsBusy => _busy;

    private float DistanceToPlayer => Vector3.Distance(_playerTransform.Position, Transform.Position);

    public IPetVisuals Instantiate(Transform parent) => _visuals.Instantiate(parent);

    public void Destroy() => Object.Destroy();

    public void SetPositionImmediate(Vector3 position) => Transform.Position = position;

    public Vector3 GetCurrentPosition() => Transform.Position;

    public void Start()
    {
        var player = Scenes.Find<PlayerCharacterVisuals>() ?? throw new InvalidOperationException("A pet needs somebody to keep company with.");
        _activationDistance = FirstActivationDistance;
        _playerTransform = player.Transform;
        _hasStartedHomeBehavior = true;
        _agent.Enabled = true;
        BehaviorLoop(DestroyToken).Forget();
        ActivateAfterDelay(DestroyToken).Forget();
    }

    protected override void OnUpdate()
    {
        if (!_hasStartedHomeBehavior) return;
        float distance = DistanceToPlayer;
        if (_active && !_followPlayer && distance < _activationDistance)
        {
            ExitSpot();
            StartToFollowPlayer();
        }

        if (_followPlayer && distance > _disengageDistance) _followPlayer = false;
        CheckHeadRotation(distance);
    }

    protected override void OnDestroyed() => Transform.KillTweens();

    private async Task ActivateAfterDelay(CancellationToken ct)
    {
        await Wait.Seconds(ActivationSeconds, ct);
        _active = true;
    }

    private void StartToFollowPlayer()
    {
        _heartEmoteTemplate.Create(Object);
        _followPlayer = true;
        Face(_playerTransform.Position);
        _animator.Trigger(ANIM_TRIGGER_TAKE_DAMAGE);
    }

    private void CheckHeadRotation(float distance)
    {
        if (_lookTarget is not { } target) return;
        if (_idling && distance < _lookDistance) target.Position = _playerTransform.Position;
        else target.LocalPosition = Vector3.Zero;
    }

    /// <summary>Turns on its feet: it never looks up or down with its whole body.</summary>
    private void Face(Vector3 point)
    {
        var way = (point - Transform.Position) with { Y = 0 };
        if (way.LengthSquared() > 1e-4f) Transform.Rotation = Angles3.Look(way);
    }
}
