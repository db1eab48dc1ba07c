/*
 * Decides when a racer gathers and when he fires. For the player, Touch and Leave keep the zone he
 * stands in, and OnUpdate fires there at an interval. A rival is set off by Activate; his MainLoop
 * then changes between walking to balls and GoToNearestShootZone, which fires for him. Both ways
 * share PickUp, Shoot, Bullets and _shootZone, and OnUpdate moves the string for both.
 */
namespace Quandrel.BlasterRally;

using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>Gathers what lies on the own lane and fires it at what stands there. Rivals do it by themselves.</summary>
public sealed partial class BlasterRallyCharacter : CourseRival
{
    private const float Near = .1f, InRange = 4, BetweenShots = .4f;

    /// <summary>Trigger "Shoot".</summary>
    public required Animator _animator;
    public Animator? _legs;
    public float _shootInterval = 1;
    /// <summary>
    /// A rival goes to fire once he has so many, or earlier if his lane has no more to gather.
    /// </summary>
    public int _bulletsToPickup = 5;

    private List<Bullet> _levelBullets = [];
    private List<ShootZone> _levelShootZones = [];
    private ShootZone? _shootZone;
    private float _time;

    protected override Animator? Legs => _legs;

    /// <summary>Who is on his way already goes on.</summary>
    public override void Activate()
    {
        if (Loop.IsRunning) return;
        _levelBullets = Scenes.FindAll<Bullet>().FindAll(bullet => bullet.IdIndex == _idIndex);
        _levelShootZones = Scenes.FindAll<ShootZone>().FindAll(zone => zone.IdIndex == _idIndex);
        Loop.Start(MainLoop);
    }

    /// <summary>Something has come into reach.</summary>
    public void Touch(Collider other)
    {
        // Starting _time at 0 makes the player wait a full interval before his first shot in a
        // zone.
        if (other.Object.Get<Bullet>() is { IsFlying: false } bullet) PickUp(bullet);
        else if (!_isNPC && other.Object.Get<ShootZone>() is { } zone) (_shootZone, _time) = (zone, 0);
    }

    public void Leave(Collider other)
    {
        // Only the zone he is held to be in counts: leaving an older one after entering the next
        // changes nothing.
        if (!_isNPC && _shootZone != null && other.Object == _shootZone.Object) _shootZone = null;
    }

    protected override void OnStarted()
    {
        // The slots must exist before the first OnUpdate, which reads slot 0.
        BuildTrail();
        base.OnStarted();
    }

    protected override void OnUpdate()
    {
        // The time also runs while the string is empty, so after a long wait the next ball is
        // fired as soon as it joins. IsAlive guards Targets[0].
        if (!_isNPC && _shootZone != null && (_time += Clock.Delta) >= _shootInterval && Bullets.Count > 0 && _shootZone.IsAlive)
        {
            _time = 0;
            Shoot(_shootZone.Targets[0], DestroyToken).Forget();
        }

        MoveSegmentSlots();
    }

    private async Task MainLoop(CancellationToken ct)
    {
        while (true)
        {
            if (_levelBullets.Count > 0 && Bullets.Count < _bulletsToPickup)
                await MoveTo(Nearest(_levelBullets, static bullet => bullet.Transform.Position)!.Transform.Position, Near, ct);
            else if (_levelShootZones.Count > 0) await GoToNearestShootZone(ct);
            // Without this a rival with nothing left to do would loop forever within one frame.
            await Wait.NextFrame(ct);
        }
    }

    private async Task GoToNearestShootZone(CancellationToken ct)
    {
        _levelShootZones.RemoveAll(static zone => !zone.IsAlive);
        if (_levelShootZones.Count == 0) return;
        var zone = Nearest(_levelShootZones, static zone => zone.GetStartPoint())!;
        await MoveTo(zone.GetStartPoint(), Near, ct);
        _shootZone = zone;
        // Shoot takes its ball off before it first waits, so the count is already right here
        // although the shot itself is not awaited.
        while (Bullets.Count > 0 && zone.IsAlive)
        {
            var target = Nearest(zone.Targets, static target => target.Transform.Position)!;
            await MoveTo(target.Transform.Position, InRange, ct);
            Shoot(target, ct).Forget();
            await Wait.Seconds(BetweenShots, ct);
            await Wait.NextFrame(ct);
        }
    }
}
