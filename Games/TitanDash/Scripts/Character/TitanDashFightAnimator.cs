namespace Quandrel.TitanDash;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// The body of a fighter, the runner's as well as the titan's: stance, punches, the last kick, what it does to the other one, death
/// and return. Clips tell when a blow lands; whoever waits for that waits as long as the fighter exists.
/// </summary>
public sealed partial class TitanDashFightAnimator : Component
{
    private const string STANCE = "Combat Stance", MOVING = "moving", DEAD = "Dead", RIGHT_PUNCH = "Right Punch", LEFT_PUNCH = "Left Punch";
    private const string FLY_BACK = "Fly Back", FINAL_KICK = "Final Kick", RECEIVE_KICK = "Receive Kick", RECEIVE_LEFT_PUNCH = "Receive Left Punch";
    private const string RECEIVE_RIGHT_PUNCH = "Receive Right Punch", INCAPACITATE = "Incapacitate", RESET = "Reset";
    private const float FallSeconds = 0.4f;

    private static readonly Vector3 OnTheBack = new(-90, 0, 0);

    /// <summary>The runner's fighter; else the titan's.</summary>
    public bool _player;

    public required Body _mainRigidBody;
    public required CapsuleCollider _mainCollider;
    public required Animator _animator;

    /// <summary>The titan's name plate and what knows it on the score road.</summary>
    public Label? _bossLevelText;
    public SceneObject? _bossLevelObject;
    public BossCollider? _bossCollider;

    /// <summary>Shakes the picture when this fighter is hit.</summary>
    public required ImpulseSource _impulseSource;

    private List<Body> _rigidbodies = [];
    private List<Collider> _colliders = [];
    private TitanDashFightAnimator? _opponent;
    private bool _rightPunch = true, _dead;

    /// <summary>What the camera of the fight keeps in the picture.</summary>
    public required Transform FigureRoot { get; init; }
    public required Transform FigureHead { get; init; }

    public Body MainRigidBody => _mainRigidBody;
    public CapsuleCollider GetMainCapsuleCollider => _mainCollider;
    public Label? BossLevelText => _bossLevelText;
    public SceneObject? BossLevelObject => _bossLevelObject;

    public void Initialize(TitanDashFightAnimator opponent, int defaultKickDistanceSteps)
    {
        _defaultFlyDistance = defaultKickDistanceSteps;
        _rigidbodies = Object.GetAllInChildren<Body>();
        _colliders = Object.GetAllInChildren<Collider>();
        EnableRagdoll(false);
        _opponent = opponent;
    }

    public void SetLevelVisualsForBossCollider(TitanDashLevelVisuals levelVisuals)
    {
        if (_bossCollider != null) _bossCollider.SetLevelVisuals(levelVisuals);
    }

    public void SetCombatStance()
    {
        _animator.Set(MOVING, false);
        _animator.Set(STANCE, true);
    }

    public void DisableCombatStanceAnimation() => _animator.Set(STANCE, false);

    /// <summary>Right, left, right ...</summary>
    public void AnimatePunch()
    {
        _animator.Trigger(_rightPunch ? RIGHT_PUNCH : LEFT_PUNCH);
        _rightPunch = !_rightPunch;
    }

    public void FinalKick() => _animator.Trigger(FINAL_KICK);

    /// <summary>Limp, or led by its clips.</summary>
    public void EnableRagdoll(bool isLimp)
    {
        _animator.Enabled = !isLimp;
        foreach (var body in _rigidbodies) body.IsKinematic = !isLimp;
        foreach (var collider in _colliders) collider.Enabled = isLimp;
        _mainCollider.Enabled = true;
    }

    public void DeathAnimation()
    {
        if (_dead) return;
        _dead = true;
        _animator.Trigger(INCAPACITATE);
        _animator.Set(MOVING, false);
        (_mainRigidBody.IsKinematic, _mainRigidBody.UsesGravity) = (false, true);
        Transform.TweenLocalRotate(OnTheBack, FallSeconds).Ease(Ease.OutQuad);
    }

    public void SetAlive()
    {
        _dead = false;
        Transform.KillTweens();
        _animator.Set(DEAD, false);
        _animator.Trigger(RESET);
        (_mainRigidBody.IsKinematic, _mainRigidBody.UsesGravity) = (true, false);
        Transform.LocalPosition = Vector3.Zero;
        Transform.Rotation = Quaternion.Identity;
    }
}
