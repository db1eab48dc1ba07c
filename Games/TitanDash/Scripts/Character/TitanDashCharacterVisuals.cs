namespace Quandrel.TitanDash;

using Quandrel.Runtime;

/// <summary>
/// The runner: how he moves down the road, what he touches there, and what he looks like while he grows. The engine above him tells him
/// what to do.
/// </summary>
public sealed partial class TitanDashCharacterVisuals : Component
{
    private const string MOVING = "moving";

    public required Animator _animator;
    public required TitanDashFightAnimator _fightAnimator;

    public TitanDashFightAnimator FightAnimator => _fightAnimator;
    public bool IsImmortal => _immortal;
    public bool IsRageOn => _rageModeOn;
    public TitanDashStatic.Color Color => _color;

    /// <summary>Back to the start of a level.</summary>
    public void ResetCharacterPositionAndAnimation()
    {
        _scaleTween?.Kill();
        Transform.LocalAngles = default;
        Transform.LocalScale = _defaultScale;
        Transform.Position = default;
        _targetPositionX = _targetPositionZ = 0;
        EndRunningAnimation();
        _fightAnimator.DisableCombatStanceAnimation();
        _fightAnimator.SetAlive();
        EnableLevelText();
        ResetRightColorWallTrigger();
        (_immortal, _immortalTime) = (false, 0);
    }

    protected override void OnCreated()
    {
        _defaultScale = Transform.LocalScale;
        _defaultColliderRadius = _fightAnimator.GetMainCapsuleCollider.Radius;
        SetRageModeParticleEmission(false);
        ShowShoes(false);
        _footstepAnimationBehaviour.OnFootStepDown += OnFootStepDown;
    }

    protected override void OnDestroyed() => _footstepAnimationBehaviour.OnFootStepDown -= OnFootStepDown;

    protected override void OnUpdate() => Move(Clock.Delta);
}
