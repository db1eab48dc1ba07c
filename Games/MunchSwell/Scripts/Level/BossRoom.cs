namespace Quandrel.MunchSwell.Level;

using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>The arena of a boss fight.</summary>
public sealed class BossRoom : Component
{
    /// <summary>Flies behind everything that is thrown.</summary>
    public required Template TrailTemplate;

    /// <summary>Where a throw lands.</summary>
    public required Template HitEffect;

    public required Transform BossParent;

    /// <summary>Its trigger "Attack" lets the boss jump; the clip calls <see cref="HitPlayer"/>.</summary>
    public required Animator _animator;

    private Option<IBossAnimationCallBacks> _callbacks;

    public void Setup(IBossAnimationCallBacks callbacks) => _callbacks = callbacks.ToOption();

    public void AttackPlayerAnimation() => _animator.Trigger("Attack");

    public void HitPlayer()
    {
        foreach (var callbacks in _callbacks) callbacks.OnGroundSlam();
    }
}
