namespace Quandrel.RampartRaise;

using System.Numerics;
using Quandrel.Followers;
using Quandrel.Runtime;

/// <summary>
/// Somebody of one side: gathers pieces on his back and builds with them. The player steers one; the others do the same by themselves, after
/// the same rules.
/// </summary>
public sealed partial class RampartRaiseCharacter : Component, ITriggerEnter, ITriggerExit
{
    private const string Moving = "moving", Dead = "Dead", Hurt = "Take Damage";
    private const float PunchSeconds = .1f;
    private const int DroppedByBlow = 8;
    private static readonly Vector3 Punch = new(.3f);

    /// <summary>Wears the colour of his side.</summary>
    public MeshRenderer? _renderer;
    public float _health = 3;

    /// <summary>Where archers aim.</summary>
    public required Transform ShootTarget;
    public int Id;
    public bool IsNPC;
    public WalkAgent? _agent;

    /// <summary>Switches "moving" and "Dead", trigger "Take Damage".</summary>
    public required Animator _animator;
    public bool Alive = true;

    private RampartRaiseEngine? _engine;
    private RampartRaiseHealthBar? _healthBar;

    /// <summary>The side whose arrow has hit him last; none yet: -1.</summary>
    public int StruckBy { get; internal set; } = -1;

    /// <summary>Was hit, for the last time or not.</summary>
    public event Action? WasHit;

    /// <summary>An arrow has struck.</summary>
    public void TakeDamage(float damage)
    {
        if (!Alive || (_engine != null && _engine.HasEnded)) return;
        Transform.KillTweens(complete: true);
        Transform.TweenPunchScale(Punch, PunchSeconds);
        _health -= damage;
        if (_health > 0)
        {
            DropFromPile(DroppedByBlow);
            _animator.Trigger(Hurt);
        }
        else Die();

        if (_healthBar != null) _healthBar.UpdateBar(_health);
        WasHit?.Invoke();
    }

    public void Die()
    {
        Alive = false;
        _animator.Set(Dead, true);
        DropFromPile(_liftables.Count);
        if (_agent != null) _agent.Enabled = false;     // nobody walks around him any more
        if (Object.TryGet<PlayerController>(out var controller))
        {
            controller.Enabled = false;
            if (Get<Body>() is { } body) body.Velocity = Vector3.Zero;
        }

        if (_engine != null) _engine.CharacterDead(this);
    }

    public void OnTriggerEnter(Collider other)
    {
        if (!Alive) return;
        if (other.Object.TryGet<Liftable>(out var liftable) && liftable.ReadyToLift) LiftLiftable(liftable);
        if (!other.Object.TryGet<Collector>(out var collector) || collector.MyFort == null) return;
        _sites.Add(collector);
        if (!collector.MyFort.Welcomes(Id)) return;
        Log.Info("In Deposit Zone");
        if (WantsToBuild(collector.MyFort)) Deposit(collector, DestroyToken).Forget();
    }

    public void OnTriggerExit(Collider other)
    {
        if (other.Object.TryGet<Collector>(out var collector)) _sites.Remove(collector);
    }

    protected override void OnStarted()
    {
        _engine = Scenes.Find<RampartRaiseEngine>();
        if (_engine == null) return;
        if (_renderer != null && Id < _engine.IdColors.Length) _renderer.Colour = _engine.IdColors[Id];
        if (IsNPC) MainLoop(DestroyToken).Forget();
        _healthBar = _engine.CreateHealthBar(Transform, IsNPC, _health);
    }
}
