/*
 * Plays the hit and death animations of a boss through animator triggers, with a flag that lets
 * death start once and mutes later hits.
 */
namespace Quandrel.MunchSwell.Level;

using Quandrel.Runtime;

/// <summary>A boss, as it looks and moves.</summary>
public sealed class BossVisual : Component
{
    /// <summary>What the creature aims at.</summary>
    public required Transform TargetPoint;

    public required Animator _animator;
    public string _takeDamageTriggerName = "Take Damage", _dieTriggerName = "Die";

    private bool _dead;

    public bool IsDead => _dead;

    public void TakeDamageAnimation()
    {
        if (!_dead) _animator.Trigger(_takeDamageTriggerName);
    }

    public void DieAnimation()
    {
        if (_dead) return;
        // No method resets this, so further calls return early.
        _dead = true;
        _animator.Trigger(_dieTriggerName);
    }
}
