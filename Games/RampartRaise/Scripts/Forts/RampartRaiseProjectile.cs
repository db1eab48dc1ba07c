namespace Quandrel.RampartRaise;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>An arrow. What it was shot at suffers when it arrives; people are hurt by touching it, whosever they are.</summary>
public sealed class RampartRaiseProjectile : Component, ITriggerEnter
{
    private const float ArcHeight = 2, LieSeconds = 1, VanishSeconds = .3f, Damage = 1, LeastSeconds = .05f;

    /// <summary>It hurts whoever it touches.</summary>
    public bool Collide;

    /// <summary>Who has shot it.</summary>
    public int Side;

    /// <summary>Its flight is over, wherever it has come down.</summary>
    public event Action? Arrived;

    private Vector3 _before;

    /// <summary>It sees to itself from here on, even if its archer falls meanwhile.</summary>
    public void Fly(Transform target, Vector3 aim, float seconds, bool collides)
    {
        Collide = collides;
        _before = Transform.Position;
        Transform.LookAt(aim + new Vector3(0, ArcHeight * 2, 0));
        Flight(target, aim, MathF.Max(seconds, LeastSeconds), DestroyToken).Forget();
    }

    public void OnTriggerEnter(Collider other)
    {
        if (!Collide || !other.Object.TryGet<RampartRaiseCharacter>(out var character)) return;
        if (character.Alive) character.StruckBy = Side;
        character.TakeDamage(Damage);
    }

    private async Task Flight(Transform target, Vector3 aim, float seconds, CancellationToken ct)
    {
        Transform.TweenJump(aim, ArcHeight, seconds).OnUpdate(FollowArc);
        await Wait.Seconds(seconds, ct);
        Arrived?.Invoke();
        if (target.Object != null && target.Object.TryGet<RampartRaiseArcher>(out var archer))
        {
            archer.TakeDamage(Damage);
            Object.Destroy();
            return;
        }

        if (target.Object != null && target.Object.TryGet<RampartRaiseFort>(out var fort)) fort.GeneralDamage();
        Collide = false;
        await Wait.Seconds(LieSeconds, ct);
        Transform.TweenScale(0, VanishSeconds).OnComplete(Object.Destroy);
    }

    private void FollowArc()
    {
        var place = Transform.Position;
        if (place != _before) Transform.LookAt(place * 2 - _before);
        _before = place;
    }
}
