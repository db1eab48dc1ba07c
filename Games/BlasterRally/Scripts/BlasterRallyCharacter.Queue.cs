/*
 * Keeps the string of balls behind a racer and fires from its front. BuildTrail makes a chain of
 * slots, and MoveSegmentSlots lets each follow the one before it; the balls are parented to slots
 * and so move along. PickUp adds a ball at the end after a short hop, and Shoot takes the front
 * one and moves the others up. Ball n belongs on slot n + Lead, which Ride brings about. The slots
 * must be built before anything is moved or picked up.
 */
namespace Quandrel.BlasterRally;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>What was gathered follows on a string, and is fired from its front.</summary>
public sealed partial class BlasterRallyCharacter
{
    /// <summary>The first places of the string stay free.</summary>
    private const int Lead = 2;
    /// <summary>
    /// JoinAfter is shorter than HopSeconds, so Ride takes over before the hop has ended.
    /// LoadSeconds is longer than SwellSeconds, so a ball has reached the loading point before it
    /// is fired.
    /// </summary>
    private const float HopSeconds = .4f, SwellSeconds = .3f, JoinAfter = .33f, MoveUpSeconds = .3f, LoadSeconds = .4f, ShootSwell = .15f;

    private static readonly Vector3 Loaded = new(90, 0, 0), Punch = new(.1f);

    /// <summary>In the order in which they are fired.</summary>
    public List<Bullet> Bullets = [];
    public required Transform _bulletLoadPoint, _shootPoint, _bulletLineStart;
    public float _bulletFollowScale = 1, _bulletLoadScale = 1, _bulletShootScale = .8f;
    public required LineShape _lineRenderer;
    public int _lineLength = 10;
    public required Template _segmentSlotTemplate;
    /// <summary>
    /// In the loose way _lineMoveSpeed is the share of the gap closed with each call, whatever the
    /// frame's length: at .5 a slot 2 away moves by 1.
    /// </summary>
    public float _segmentDistance = .5f, _lineMoveSpeed = .5f;
    public int _maxBulletsInQueue = 100;

    /// <summary>So far from his middle the string passes him when he runs back along it; 0: through him.</summary>
    public float _bodyRadius;

    /// <summary>The string follows evenly, and is pushed along where it is run into. Else it hangs loose, and jerks behind whoever is slow.</summary>
    public bool _useAltSegmentMovement;

    /// <summary>About the seconds by which each ball is then behind the one before it.</summary>
    public float _smoothSpeed = .5f;

    private readonly List<Transform> _segmentSlots = [];
    private Vector3[] _segmentPositions = [], _segmentVelocity = [];
    /// <summary>
    /// Balls already taken that are not in Bullets yet.
    /// </summary>
    private int _hopping;

    public event Action? PickedUp, Fired;

    private void BuildTrail()
    {
        for (int i = 0; i < _maxBulletsInQueue + Lead; i++)
        {
            var slot = _segmentSlotTemplate.Create(_bulletLineStart.Position - Vector3.UnitZ * (_segmentDistance * (i + 1)), Quaternion.Identity);
            slot.Name = "SegmentSlot " + i;
            _segmentSlots.Add(slot.Transform);
        }

        // Only this slot is carried by the racer. The others stay free, so that they trail behind
        // him instead of turning with him.
        _segmentSlots[0].Object.SetParent(_bulletLineStart.Object);
        (_segmentPositions, _segmentVelocity) = (new Vector3[_segmentSlots.Count], new Vector3[_segmentSlots.Count]);
    }

    /// <summary>
    /// Goes from front to back, so that each slot follows the place its forerunner has reached in
    /// this same frame.
    /// </summary>
    private void MoveSegmentSlots()
    {
        _segmentPositions[0] = _segmentSlots[0].Position;
        for (int i = 1; i < _segmentSlots.Count; i++)
        {
            var way = _segmentPositions[i - 1] - _segmentSlots[i].Position;
            // The even way aims at a point one distance from the forerunner, so a slot that is too
            // near is pushed off: .2 away with a distance of .5, its goal lies .3 further out. The
            // loose way only pulls.
            if (_useAltSegmentMovement) Draw(i, _segmentPositions[i - 1] - way.Direction() * _segmentDistance);
            else if (way.Length() > _segmentDistance) _segmentSlots[i].Position += way * _lineMoveSpeed;
            // Comes before the position is stored, so that the next slot and the line follow the
            // place beside the body.
            if (_bodyRadius > 0) KeepOut(_segmentSlots[i]);
            _segmentPositions[i] = _segmentSlots[i].Position;
        }

        _lineRenderer.SetPoints(_segmentPositions.AsSpan(0, Math.Min(_lineLength, _segmentPositions.Length)));
    }

    private void KeepOut(Transform slot)
    {
        var off = (slot.Position - Transform.Position) with { Y = 0 };
        float away = off.Length();
        // Lengthens the offset to the radius: at .25 from the middle with a radius of 1, three
        // times the offset is added. A slot exactly in the middle has no direction and stays.
        if (away > 0 && away < _bodyRadius) slot.Position += off * (_bodyRadius / away - 1);
    }

    /// <summary>As a spring does that never swings beyond its goal.</summary>
    private void Draw(int number, Vector3 goal)
    {
        // Solves the spring exactly for the frame's length, so a long frame doesn't make it
        // overshoot. A goal in steady motion is followed 2 / pull seconds late, which is
        // _smoothSpeed; that must not be 0.
        float pull = 2 / _smoothSpeed, left = MathF.Exp(-pull * Clock.Delta);
        var away = _segmentSlots[number].Position - goal;
        var step = (_segmentVelocity[number] + away * pull) * Clock.Delta;
        _segmentVelocity[number] = (_segmentVelocity[number] - step * pull) * left;
        _segmentSlots[number].Position = goal + (away + step) * left;
    }

    private void PickUp(Bullet bullet)
    {
        // Hopping balls count too, or several touched at once could outnumber the slots.
        if (Bullets.Count + _hopping >= _maxBulletsInQueue || bullet.IdIndex != _idIndex) return;
        _hopping++;
        bullet.Pickup();
        _levelBullets.Remove(bullet);
        PickedUp?.Invoke();
        var place = bullet.Transform;
        // Each ball hops to the front place first; Ride then sends it to its own place at the end.
        bullet.Object.SetParent(_segmentSlots[Lead].Object);
        Tweens.Sequence().Append(place.TweenLocalJump(Vector3.Zero, 1, HopSeconds))
            .Join(place.TweenScale(_bulletFollowScale, SwellSeconds))
            .Append(place.TweenPunchScale(Punch, SwellSeconds, vibrato: 1, elasticity: 1)).For(place);
        Tweens.After(JoinAfter, () =>
        {
            _hopping--;
            Bullets.Add(bullet);
            Ride(bullet, Bullets.Count - 1);
        }).For(this);
    }

    private void Ride(Bullet bullet, int number)
    {
        // An older hop or move would go on writing to the place and scale under the new parent.
        bullet.Transform.KillTweens();
        bullet.Object.SetParent(_segmentSlots[number + Lead].Object);
        bullet.Transform.LocalScale = new(_bulletFollowScale);
        bullet.Transform.TweenLocalMove(Vector3.Zero, MoveUpSeconds);
    }

    private void MoveBulletsInQueue()
    {
        for (int i = 0; i < Bullets.Count; i++) Ride(Bullets[i], i);
    }

    /// <summary>
    /// Bullets must not be empty. The ball is taken off before the first wait, so a caller sees the
    /// lower count at once and a following shot takes the next ball.
    /// </summary>
    private async Task Shoot(BreakableTarget target, CancellationToken ct)
    {
        var bullet = Bullets[0];
        Bullets.RemoveAt(0);
        MoveBulletsInQueue();
        var place = bullet.Transform;
        place.KillTweens();
        bullet.Object.SetParent(_bulletLoadPoint.Object);
        place.TweenLocalJump(Vector3.Zero, 1, SwellSeconds);
        place.TweenScale(_bulletLoadScale, SwellSeconds);
        await Wait.Seconds(LoadSeconds, ct);
        place.KillTweens();
        // The target may have gone during the wait. Looking at his own height keeps the racer from
        // tilting.
        if (target != null) Transform.LookAt(target.Transform.Position with { Y = Transform.Position.Y });
        bullet.Object.SetParent(_shootPoint.Object, keepWorld: false);
        (place.LocalPosition, place.LocalAngles) = (Vector3.Zero, Loaded);
        // Set free, so that the racer's later turns don't bend its flight. Loaded has turned its
        // up axis, along which it flies, to the front of the shoot point.
        bullet.Object.SetParent(null);
        _animator.Trigger("Shoot");
        place.TweenScale(_bulletShootScale, ShootSwell);
        // The zone is read after the wait; if it has been left by then it is null, and the ball
        // harms no pin.
        bullet.Fly(_shootZone);
        Fired?.Invoke();
    }
}
