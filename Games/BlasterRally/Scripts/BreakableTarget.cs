namespace Quandrel.BlasterRally;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Flinches with every hit but the last one, which sends it tumbling.</summary>
public sealed class BreakableTarget : Component
{
    private const float BeforeFall = .1f, FadeSeconds = 1, WobbleSeconds = .5f, TumbleSeconds = 2.5f, Wobble = 25, MostRoll = 10;

    public int Health = 5;
    public ShootZone? MyShootZone;

    /// <summary>Whose ball hit it last; none: a bomb, or nobody yet.</summary>
    public int? HitBy;

    /// <summary>Triggers "Receive Left Punch", "Receive Right Punch" and "Take Damage". What tumbles lies below it.</summary>
    public required Animator _animator;

    /// <summary>What is hit while it stands.</summary>
    public required Collider _mainCollider;
    public required Transform _model;
    public required MeshRenderer[] _renderers;

    /// <summary>Takes the last blow.</summary>
    public required Body _impactRigidbody;
    public Vector3 _dieForce;

    private List<Body> _rigidbodies = [];
    private List<Collider> _colliders = [];
    private Rgba _deadColor;
    private bool _altDamageReaction;

    /// <summary>Raised with each hit; true for the last one.</summary>
    public event Action<bool>? WasHit;

    public void SetUp(ShootZone zone, Rgba living, Rgba dead)
    {
        (MyShootZone, _deadColor) = (zone, dead);
        _rigidbodies = _animator.Object.GetAllInChildren<Body>(includeInactive: true);
        _colliders = _animator.Object.GetAllInChildren<Collider>(includeInactive: true);
        EnableRagdoll(false);
        foreach (var part in _renderers) part.Colour = living;
    }

    public void Hit()
    {
        if (Health <= 0) return;
        bool isLast = --Health == 0;
        WasHit?.Invoke(isLast);
        if (isLast)
        {
            Die(DestroyToken).Forget();
            return;
        }

        _animator.Trigger(_altDamageReaction ? "Receive Right Punch" : "Receive Left Punch");
        _altDamageReaction = !_altDamageReaction;
        _model.KillTweens();
        _model.LocalRotation = Quaternion.Identity;
        _model.TweenPunchRotation(new(Wobble, 0, Dice.Range(-MostRoll, MostRoll)), WobbleSeconds, 10, 1);
    }

    public void DieFromGranade(Vector3 explosionPosition, float explosionForce, float radius)
    {
        if (MyShootZone == null || !MyShootZone.Targets.Remove(this)) return;
        WasHit?.Invoke(true);
        EnableRagdoll(true);
        _impactRigidbody.AddExplosion(explosionForce, explosionPosition, radius, 1);
        Fade();
    }

    private async Task Die(CancellationToken ct)
    {
        _mainCollider.Enabled = false;
        if (MyShootZone != null) MyShootZone.Targets.Remove(this);
        _animator.Trigger("Take Damage");
        await Wait.Seconds(BeforeFall, ct);
        EnableRagdoll(true);
        _impactRigidbody.AddImpulse(_dieForce);
        Fade();
    }

    private void EnableRagdoll(bool active)
    {
        _model.KillTweens();
        (_mainCollider.Enabled, _animator.Enabled) = (!active, !active);
        foreach (var collider in _colliders) collider.Enabled = active;
        foreach (var body in _rigidbodies) body.IsKinematic = !active;
    }

    private void Fade()
    {
        foreach (var part in _renderers) part.TweenColour(_deadColor, FadeSeconds);
        Tweens.After(TumbleSeconds, Rest).For(this);
    }

    /// <summary>Stays where it has come to lie, and costs nothing any more.</summary>
    private void Rest()
    {
        foreach (var body in _rigidbodies) body.IsKinematic = true;
        foreach (var collider in _colliders) collider.Enabled = false;
    }
}
