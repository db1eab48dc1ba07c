namespace SandBox;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Flies straight ahead, hurts the first enemy that it touches, and is used again.</summary>
public sealed class Projectile : Component, ITriggerEnter
{
    public float damage = 1;

    /// <summary>Units a second.</summary>
    public float moveSpeed = 1;
    public Template? hitEffect;

    /// <summary>Seconds until it is gone in any case.</summary>
    public float duration = 2;

    private float endOfLife;

    public void SetDuration(float duration) => endOfLife = Clock.Time + duration;

    public void OnTriggerEnter(Collider other)
    {
        if (!Object.ActiveSelf || other.Object.Get<NPC>() is not { type: NPC.Type.Enemy } enemy) return;
        enemy.TakeDamage(damage, attacker: null);
        hitEffect?.Create(Transform.Position, Quaternion.Identity);
        Object.SetActive(false);
    }

    protected override void OnEnabled() => SetDuration(duration);

    protected override void OnUpdate()
    {
        Transform.Position += Transform.Forward * (moveSpeed * Clock.Delta);
        if (Clock.Time > endOfLife) Object.SetActive(false);
    }
}
