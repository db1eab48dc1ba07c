namespace Quandrel.SquadDrop;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Something shot or thrown at the other side: flies straight on, or in an arc to where its target stood. It strikes once.</summary>
public sealed class SquadDropProjectile : Component, ITriggerEnter
{
    /// <summary>Long after it has left every field, a straight one is gone for good.</summary>
    private const float LONGEST_FLIGHT = 10;
    private const int MOST_STRUCK = 64;

    public float _speed = 10;
    public float _damage = 1;
    public bool _playerTeam;

    /// <summary>0: it strikes one alone.</summary>
    public float _exlosionRadius;
    public float _explosionPhysicsForce = 10;
    public Template? _hitEffect;
    public bool _flyInArc;
    public float _arcHeight = 2;

    private float _flownFor;

    public bool HasStruck { get; private set; }

    public void Setup(float speed, float damage, bool playerTeam, Transform target)
    {
        (_speed, _damage, _playerTeam) = (speed, damage, playerTeam);
        if (!_flyInArc) return;
        float seconds = Vector3.Distance(Transform.Position, target.Position) / speed;
        Transform.TweenJump(target.Position, _arcHeight, seconds).OnComplete(Object.Destroy);
    }

    public void OnTriggerEnter(Collider other)
    {
        if (HasStruck || other.Object.Get<SquadDropUnit>() is not { } unit || !IsFoe(unit)) return;
        HasStruck = true;
        Transform.KillTweens();
        _hitEffect?.Create(Transform.Position, Quaternion.Identity);
        unit.Takedamage(_damage, Transform);
        if (_exlosionRadius > 0) Explode(unit);
        Object.Destroy();
    }

    protected override void OnUpdate()
    {
        if (_flyInArc) return;
        Transform.Translate(new(0, 0, _speed * Clock.Delta));
        _flownFor += Clock.Delta;
        if (_flownFor > LONGEST_FLIGHT) Object.Destroy();
    }

    private bool IsFoe(SquadDropUnit unit) => unit.PlayerTeam != _playerTeam && !unit.Dead;

    /// <summary>Nobody is struck twice, however many colliders he has.</summary>
    private void Explode(SquadDropUnit first)
    {
        var near = new Collider[MOST_STRUCK];
        HashSet<SquadDropUnit> struck = [first];
        int count = Physics.OverlapSphere(Transform.Position, _exlosionRadius, near, Layers.Everything);
        foreach (var collider in near.AsSpan(0, count))
        {
            if (collider.Object.Get<SquadDropUnit>() is not { } unit || !IsFoe(unit) || !struck.Add(unit)) continue;
            unit.Takedamage(_damage, Transform);
            if (unit.Get<Body>() is { } body) body.AddExplosion(_explosionPhysicsForce, Transform.Position, _exlosionRadius);
        }
    }
}
