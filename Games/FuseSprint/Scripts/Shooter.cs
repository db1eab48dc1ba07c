/*
 * Gathers frame time while active and launches a shot into the shared Projectiles when the
 * interval is reached. Setup must come first, because without it the timer runs but nothing is
 * fired. After that, damage and interval follow their streams until the object is destroyed.
 */
namespace Quandrel.FuseSprint;

using Quandrel.Runtime;
using R3;

/// <summary>Fires straight ahead at even intervals, at most once a frame.</summary>
public sealed class Shooter : Component
{
    public float _shootingInterval = 1, _projectileLifetime = 2;
    public int _projectileDamage = 1;

    private float _time;
    private bool _active;
    private Rgba _color = Rgba.White;
    private Projectiles? _projectiles;
    private IProjectileHitCallbacks? _projectileHitCallbacks;
    private IProjectileShotCallbacks? _projectileShotCallbacks;

    public void Setup(
        Projectiles projectiles, Observable<int> damage, Observable<float> interval, IProjectileShotCallbacks shotCallbacks,
        IProjectileHitCallbacks hitCallbacks)
    {
        (_projectiles, _projectileShotCallbacks, _projectileHitCallbacks) = (projectiles, shotCallbacks, hitCallbacks);
        damage.Subscribe(value => _projectileDamage = value).RegisterTo(DestroyToken);
        interval.Subscribe(value => _shootingInterval = value).RegisterTo(DestroyToken);
    }

    public void SetColor(Rgba colour) => _color = colour;

    /// <summary>
    /// Keeps the time gathered so far, so firing resumes in mid-interval after a pause.
    /// </summary>
    public void SetActive(bool isActive) => _active = isActive;

    protected override void OnUpdate()
    {
        if (!_active) return;
        _time += Clock.Delta;
        if (_time < _shootingInterval) return;
        // The excess is dropped, not carried over: with an interval of 0.25 and frames of 0.1, a
        // shot leaves every 0.3.
        _time = 0;
        Shoot();
    }

    private void Shoot()
    {
        if (_projectiles == null) return;
        _projectiles.Launch(new(Transform.Position, _projectileDamage, _color, Clock.Time + _projectileLifetime, _projectileHitCallbacks));
        _projectileShotCallbacks?.OnCreated();
    }
}
