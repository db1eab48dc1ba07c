namespace Quandrel.TitanDash;

using Quandrel.Runtime;
using static TitanDashStatic;

/// <summary>Something with thorns that moves across the road once the level has begun. It opens for a runner in rage.</summary>
public sealed class CollisionTrapVisual : Component
{
    private const string OPEN = "Open";

    public required Animator _movingAnimator;
    public required CollisionTrapCollider[] _collisionTrapColliders;
    public required VirtualCamera _collisionCamera;
    public DeathSource _deathSource;

    /// <summary>So that two of them in a row don't move as one.</summary>
    public bool _startAnimationMiddle, _reverseAnimation;

    private float _defaultSpeed;

    public VirtualCamera CollisionCamera => _collisionCamera;
    public DeathSource DeathSource => _deathSource;

    public void OnLevelStart() => _movingAnimator.Speed = _reverseAnimation ? -_defaultSpeed : _defaultSpeed;

    public void OpenTrap() => _movingAnimator.Trigger(OPEN);

    protected override void OnStarted()
    {
        (_defaultSpeed, _movingAnimator.Speed) = (_movingAnimator.Speed, 0);
        if (_startAnimationMiddle) _movingAnimator.PlayFrom(0.5f);
        foreach (var collider in _collisionTrapColliders) collider.CollisionTrapVisual = this;
    }
}
