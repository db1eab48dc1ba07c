namespace Quandrel.Rafts;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Floats about until a raft has room for it; then it turns to whoever its raft is near, charges and fires.</summary>
public sealed class Cannon : Component
{
    public const float FLOATING_HEIGHT = -.85f;

    private const float CHECK_SECONDS = 1.5f, AFLOAT_SECONDS = 1, UPRIGHT_SECONDS = .5f, SETTLE_AFTER = 4, NEXT_BLOCK_SECONDS = .5f, TURN_SPEED = 10;
    private const float METER_FROM = .2f, THROW_HEIGHT = 1, THROW_SECONDS = .6f, MISS = 1;
    private const int SMOKE = 7;

    /// <summary>A shot; its raft sets it.</summary>
    public float _chargeTime = 3;
    public float _prechargeTime;
    public float _attackRange = 8;

    /// <summary>On for as long as it is free.</summary>
    public required Collider _pickupCollider;
    public required Template<Projectile> _projectileTemplate;
    public required Transform _shootPoint;
    public required SceneObject _chargeMeterParent;

    /// <summary>As high as it is charged.</summary>
    public required Transform _chargeMeter;
    public required Transform _model;

    /// <summary>Where it would land if it was thrown off now.</summary>
    public required Transform _landpoint;
    public required Particles _fireParticles;

    private Raft? _myRaft, _targetRaft;
    private RaftBlock? _targetBlock;
    private float _time, _targetCheckTime;

    /// <summary>It belongs to nobody.</summary>
    public bool Pickupable => _myRaft == null;

    public Raft? MyRaft => _myRaft;

    /// <summary>That raft is in its range, and it charges.</summary>
    public bool IsAimingAt(Raft raft) => _targetRaft == raft && Vector3.Distance(raft.Transform.Position, Transform.Position) <= _attackRange;

    /// <summary>A ball has left it.</summary>
    public event Action? Fired;

    public void Pickup(Raft raft, float chargeTime)
    {
        Transform.KillTweens();
        (_myRaft, _chargeTime, _time) = (raft, chargeTime, _prechargeTime);
        _pickupCollider.Enabled = false;
        _model.TweenLocalRotate(Vector3.Zero, UPRIGHT_SECONDS);
        Tweens.After(SETTLE_AFTER, SetY).For(this);
    }

    public void SetY()
    {
        if (_myRaft != null) Transform.LocalPosition = Vector3.Zero;
    }

    /// <summary>Whoever it aims at already comes first.</summary>
    public void Target(Raft raft)
    {
        if (_targetRaft == null) _targetRaft = raft;
    }

    /// <summary>Off its broken block, and into the water.</summary>
    /// <param name="direction">Angles of what has hit it.</param>
    public void DeAttach(Vector3 direction)
    {
        Transform.KillTweens();     // it may have been about to land
        this.KillTweens();
        Transform.LocalScale = Vector3.One;
        (_myRaft, _targetRaft, _targetBlock, _time) = (null, null, null, 0);
        Object.SetParent(null);
        _model.Object.SetParent(null);
        Transform.Angles = direction;
        _model.Object.SetParent(Object);
        Transform.TweenJump(_landpoint.Position, THROW_HEIGHT, THROW_SECONDS).Ease(Ease.InSine)
            .OnComplete(() => Transform.TweenMoveY(FLOATING_HEIGHT, AFLOAT_SECONDS).OnComplete(() => _pickupCollider.Enabled = true));
    }

    protected override void OnStarted() => KeepAfloat(DestroyToken).Forget();

    protected override void OnUpdate()
    {
        if (_myRaft == null || _targetRaft == null)
        {
            if (!_chargeMeterParent.ActiveSelf) return;
            _chargeMeterParent.SetActive(false);
            _time = 0;
            return;
        }

        float distance = Vector3.Distance(_targetRaft.Transform.Position, Transform.Position);
        if (distance > _attackRange || _targetRaft.Dead || !FindBlock(_targetRaft))
        {
            _targetRaft = null;
            return;
        }

        var aim = _targetBlock!.Transform.Position;
        Transform.TurnTo(aim, Clock.Share(TURN_SPEED));
        _time += Clock.Delta;
        bool isShown = _time > METER_FROM * _chargeTime;
        _chargeMeterParent.SetActive(isShown);
        if (isShown) _chargeMeter.LocalScale = new(1, _time / _chargeTime, 1);
        if (_time >= _chargeTime) Fire(aim, distance);
    }

    /// <summary>Twice a second it looks anew for the nearest one.</summary>
    private bool FindBlock(Raft target)
    {
        if (_targetBlock != null && _targetBlock.MyRaft == target && _targetCheckTime > 0)
        {
            _targetCheckTime -= Clock.Delta;
            return true;
        }

        _targetCheckTime = NEXT_BLOCK_SECONDS;
        _targetBlock = target.GetClosestBlock(Transform.Position);
        return _targetBlock != null;
    }

    private void Fire(Vector3 aim, float distance)
    {
        _time = 0;
        Transform.TweenPunchScale(new(.1f), .5f, 10, 1);
        _fireParticles.Emit(SMOKE);
        var ball = _projectileTemplate.Create(_shootPoint.Position, _shootPoint.Rotation);
        if (_myRaft!.MissAim) aim.X += Dice.Value > .5f ? MISS : -MISS;
        ball.Fly(aim, distance);
        Fired?.Invoke();
    }

    /// <summary>Wherever it ends up, it comes to float as all free ones do.</summary>
    private async Task KeepAfloat(CancellationToken ct)
    {
        while (true)
        {
            await Wait.Seconds(CHECK_SECONDS, ct);
            bool isFree = _myRaft == null && _pickupCollider.Enabled;
            if (isFree && Transform.LocalPosition.Y != FLOATING_HEIGHT) Transform.TweenMoveY(FLOATING_HEIGHT, AFLOAT_SECONDS);
        }
    }
}
