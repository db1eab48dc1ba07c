/*
 * Waits for the player's touch, leaps to _flyPoint and there fells the targets around it.
 * OnTriggerEnter arms it once and leaves Explode to the end of the jump. Explode calls
 * DieFromGranade, which ignores the health a target has left, and then destroys the bomb.
 */
namespace Quandrel.BlasterRally;

using Quandrel.Runtime;

/// <summary>Flies to its mark when the player touches it, and clears all that stands there.</summary>
public sealed class Grenade : Component, ITriggerEnter
{
    private const float Reach = 5, JumpHeight = 3, JumpSeconds = .6f;

    /// <summary>
    /// These shape only the push that fallen targets get; who falls is decided by Reach.
    /// </summary>
    public float _eplosionForce = 100, _eplosionRadius = 5;
    public Template? _explosionEffect;
    public required Transform _flyPoint;

    private bool _armed;

    public event Action? Thrown, Exploded;

    public void OnTriggerEnter(Collider other)
    {
        if (_armed || other.Object.Layer != Layers.Player) return;
        _armed = true;
        Thrown?.Invoke();
        Transform.TweenJump(_flyPoint.Position, JumpHeight, JumpSeconds).Ease(Ease.Linear).OnComplete(Explode);
    }

    private void Explode()
    {
        Span<Collider> near = new Collider[128];
        int count = Physics.OverlapSphere(Transform.Position, Reach, near);
        foreach (var collider in near[..count])
            if (collider.Object.Get<BreakableTarget>() is { } target) target.DieFromGranade(Transform.Position, _eplosionForce, _eplosionRadius);
        _explosionEffect?.Create(Transform.Position, System.Numerics.Quaternion.Identity);
        // Raised before the bomb is destroyed, so listeners can still read its place.
        Exploded?.Invoke();
        Object.Destroy();
    }
}
