/*
 * Moves the runner by chasing a target: steering shifts its X, the engine pushes its Z on, and
 * Move, called every frame, brings the body there. X is approached gradually while Z is taken over
 * at once, so forward speed is decided in MoveCharacterForward alone. StartRunning and StopRunning
 * only switch the following on and off; the target is kept until the character is reset.
 */
namespace Quandrel.TitanDash;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>The way down the road.</summary>
public sealed partial class TitanDashCharacterVisuals
{
    private const float TurnWeight = 20;

    public float _movementUpdateResponsiveness, _movementSensitivity, _forwardMovementSpeed, _startAcceleration, _turnAnimationSensitivity;
    public required FootstepAnimationEventBehaviour _footstepAnimationBehaviour;

    private Option<IFootstepCallbacks> _callbacks;
    /// <summary>
    /// _startSlowDown is the speed he still lacks, in units a second: equal to the forward speed at
    /// a start, and shrinking towards zero as he runs.
    /// </summary>
    private float _targetPositionX, _targetPositionZ, _startSlowDown, _immortalTime;
    private bool _running, _movementInputEnabled, _immortal;

    public float GetMovementSpeedPerSecond => _forwardMovementSpeed;

    public void Setup(IFootstepCallbacks callbacks) => _callbacks = callbacks.ToOption();

    /// <summary>Steers; a whole road is what a finger crosses with the screen, times the sensitivity.</summary>
    public void AddToTargetPosition(float addonAmount, float roadWidth) =>
        _targetPositionX = Math.Clamp(_targetPositionX + addonAmount * roadWidth * _movementSensitivity, -roadWidth / 2, roadWidth / 2);

    public void MoveCharacterForward() => _targetPositionZ += (_forwardMovementSpeed - _startSlowDown) * Clock.Delta;

    /// <summary>Starts from a stand.</summary>
    public void SetStartSlowDown() => _startSlowDown = _forwardMovementSpeed;

    /// <summary>
    /// Stops only the following: the target still takes in finger movement meanwhile, and he heads
    /// for it once steering is back.
    /// </summary>
    public void EnableMovementInput(bool isEnabled) => _movementInputEnabled = isEnabled;

    public void StartRunning()
    {
        Transform.LocalAngles = default;
        EnableMovementInput(true);
        _running = true;
        _animator.Set(MOVING, true);
        SetStartSlowDown();
    }

    public void StopRunning()
    {
        // Leaves the moving clip on, so he still seems to walk while the fight approach tweens
        // him; EndRunningAnimation turns it off.
        _running = false;
        Transform.LocalAngles = default;
    }

    public void EndRunningAnimation() => _animator.Set(MOVING, false);

    /// <summary>For so long nothing on the road can harm him.</summary>
    public void SetImmortalTime(float seconds) => (_immortalTime, _immortal) = (seconds, true);

    private void Move(float seconds)
    {
        // Counts down before the check for running, so the time also passes while he stands.
        _immortalTime -= seconds;
        if (_immortalTime < 0) _immortal = false;
        if (!_running) return;

        var from = Transform.Position;
        float x = from.X;
        // The share is held to 1 so that a long frame cannot overshoot. With responsiveness 10,
        // 0.05 seconds covers half of the way, and 0.2 seconds lands exactly on the target.
        if (_movementInputEnabled) x += (_targetPositionX - x) * Math.Clamp(seconds * _movementUpdateResponsiveness, 0, 1);
        var to = new Vector3(x, from.Y, _targetPositionZ);
        var (isHit, height) = TitanDashStatic.GetRoadHeightOnPosition(to);
        // Where no road is hit he keeps his height, and a road below zero counts as zero.
        if (isHit) to.Y = MathF.Max(height, 0);
        Transform.LookAt(from + (to - from) * TurnWeight * new Vector3(_turnAnimationSensitivity, 1, 1));
        Transform.Position = to;
        // Takes off a share of what is left: from 8, with acceleration 2 and a frame of 0.1
        // seconds, 1.6 goes and 6.4 stays.
        _startSlowDown -= _startSlowDown * Math.Clamp(seconds * _startAcceleration, 0, 1);
    }

    private void OnFootStepDown()
    {
        foreach (var callbacks in _callbacks) callbacks.OnFootStepDown();
    }
}
