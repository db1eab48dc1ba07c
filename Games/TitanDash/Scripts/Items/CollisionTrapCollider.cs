namespace Quandrel.TitanDash;

using Quandrel.Runtime;

/// <summary>A part of a trap that hurts, once.</summary>
public sealed class CollisionTrapCollider : Component, ITriggerEnter
{
    private bool _collided;

    /// <summary>The trap that it belongs to.</summary>
    public CollisionTrapVisual? CollisionTrapVisual { get; set; }

    public void OnTriggerEnter(Collider other)
    {
        if (_collided || CollisionTrapVisual == null || other.Get<CharacterCollider>() is not { IsImmortal: false } character) return;
        _collided = true;
        if (character.CharacterVisuals.IsRageOn) CollisionTrapVisual.OpenTrap();
        character.CharacterVisuals.OnTrapCollision(CollisionTrapVisual.CollisionCamera, CollisionTrapVisual.DeathSource);
    }
}
