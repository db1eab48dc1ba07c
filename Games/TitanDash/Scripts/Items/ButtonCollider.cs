/*
 * Fires the Open trigger at the first touch by something that carries a CharacterCollider, and
 * ignores everything after that.
 */
namespace Quandrel.TitanDash;

using Quandrel.Runtime;

/// <summary>Opens something when it is stepped on.</summary>
public sealed class ButtonCollider : Component, ITriggerEnter
{
    private const string OPEN = "Open";

    public required Animator _animator;

    private bool _collided;

    public void OnTriggerEnter(Collider other)
    {
        if (_collided || other.Get<CharacterCollider>() == null) return;
        // Nothing resets this, so a whole crowd running across opens it once.
        _collided = true;
        _animator.Trigger(OPEN);
    }
}
