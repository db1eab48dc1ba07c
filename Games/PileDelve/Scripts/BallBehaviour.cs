namespace Quandrel.PileDelve;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.PressInput;
using Quandrel.Utils;
using R3;

/// <summary>
/// The ball. It bounces on the top ring, falls while the player holds, breaks what is soft, and has a moment to be saved from what is
/// hard. Long falls fill the boost.
/// </summary>
public sealed partial class BallBehaviour : Component, ITriggerEnter
{
    public required Transform _ball;
    public required Collider _ballCollider;
    public float _fallspeed = 10;

    /// <summary>Seconds of falling that fill the boost.</summary>
    public float _boostRequirement = 10;

    public float _boostTime = 3;
    public float _boostSpeedIncrease = 1.3f;

    /// <summary>Seconds in which letting go still saves a ball that has hit something hard.</summary>
    public float _extraResponseTime = 0.5f;

    /// <summary>What the boost meter loses in a second of rest.</summary>
    public float _boostDecreaseRate = 0.4f;

    public required Template _bounceEffectTemplate, _contactEffectTemplate, _deathEffectTemplate;
    public required Trail _basicTrail;
    public required SceneObject _boostStartEffect, _boostEffect, _boostActiveEffect, _victoryEffect;
    public required PileDelveEngine _engine;
    public required Animator _characterAnimator;

    /// <summary>The layers of the segments' colliders, as bits.</summary>
    public required int _segmentLayer;

    public required Transform _cameraParent;

    private Option<IBallBounceCallbacks> _callbacks;
    private Stack? _stack;
    private ReadOnlyReactiveProperty<PressStatus>? _pressStatus;
    private float _currentFallSpeed, _deathTimer;
    private bool _falling, _active, _passedFirstRing;
    private Segment? _deathSegment;

    /// <summary>Whether it is on its way down, free or caught.</summary>
    public bool IsFalling => _active && _falling;

    /// <summary>What it would land on; none before the tower stands.</summary>
    public Segment? GetSegmentBelow() => FindSegmentBelow(LookFrom, out var segment) ? segment : null;

    /// <summary>Whether something hard holds it: it dies unless the player lets go.</summary>
    public bool IsCaught => IsFalling && _deathSegment != null;

    public void Setup(Stack stack, ReadOnlyReactiveProperty<PressStatus> pressStatus, IBallBounceCallbacks callbacks)
    {
        _callbacks = callbacks.ToOption();
        _ball.KillTweens();
        _boostStartEffect.SetActive(false);
        _boostEffect.SetActive(false);
        _boostActiveEffect.SetActive(false);
        _active = true;
        _currentFallSpeed = _fallspeed;
        _stack = stack;
        stack.WakeRings(_ball.Position.Y);
        IdleJump();
        _pressStatus = pressStatus;
        pressStatus.Subscribe(RegisterRelease).RegisterTo(DestroyToken);
        _ballCollider.Enabled = false;
    }

    public void RegisterRelease(PressStatus status)
    {
        if (!_active || _pressStatus is null) return;
        if (status == PressStatus.Down) HandleBallFalling();
        else if (status == PressStatus.Up) HandleBallFallingStop();
    }

    public void OnTriggerEnter(Collider other)
    {
        if (!IsFalling || _deathSegment != null || other.Object.Get<SegmentCollider>() is not { } found) return;
        var segment = found.MySegment;
        _passedFirstRing = true;
        if (segment.Goal)
        {
            Win(segment);
        }
        else if (segment.Breakable || _boosting)
        {
            segment.Ring.Die();
            _engine.UpdateLevelProgress();
        }
        else
        {
            _deathSegment = segment;
            _deathTimer = 0;
            _engine.NoteImpact(IsJustBurntOut);
        }
    }

    protected override void OnUpdate()
    {
        if (!_active || _pressStatus is null) return;
        float delta = Clock.Delta;
        if (!_falling) DrainBoost(delta);
        else if (_deathSegment != null) WaitForRescue(_deathSegment, delta);
        else Fall(delta);

        RunBoost(delta);
        if (!_active) return;
        ReportBoost();
        float height = _ball.Position.Y;
        _stack!.WakeRings(height);
        if (_cameraParent.Position.Y > height) _cameraParent.Position = new(0, height, 0);
    }

    private void Fall(float delta)
    {
        _ball.Position -= new Vector3(0, _currentFallSpeed * delta, 0);
        FillBoost(delta);
    }

    private void WaitForRescue(Segment segment, float delta)
    {
        _deathTimer += delta;
        if (_deathTimer > _extraResponseTime) Die(segment);
    }
}
