namespace Quandrel.TitanDash;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>The flight of whoever was kicked: first as the kicker wants it, then as the body falls.</summary>
public sealed partial class TitanDashFightAnimator
{
    private const float RiseSeconds = 0.5f, LeastTempo = 0.5f, LeastEndForce = 0.2f, MostEndForce = 1.2f;

    /// <summary>How far to the sides it may tumble.</summary>
    public float _rbMaxXMovement;

    /// <summary>What this fighter's kick does: the rise, the units a second, and what is left for the body at the end.</summary>
    public float _flyHeight, _flySpeedPerUnit;
    public Vector3 _flyEndForce, _flyEndTorque;

    private float _defaultFlyDistance, _kickLevelDistance, _fightTempoScore;
    private int _kickLevel;
    private bool _flying, _stopPredeterminedFlight;

    /// <summary>How much farther every level of the kick sends the other one.</summary>
    public void SetKickLevelEffect(float kickLevelDistance) => _kickLevelDistance = kickLevelDistance;

    /// <summary>What the coming kick is worth.</summary>
    public void SetKickLevel(int kickLevel, float fightTempoScore) => (_kickLevel, _fightTempoScore) = (kickLevel, fightTempoScore);

    /// <summary>A score wall has ended the smooth part of the flight.</summary>
    public void StopPredeterminedFlight() => _stopPredeterminedFlight = true;

    public async Task FlyBack(
        float defaultFlyDistance, int kickLevel, float fightTempoScore, float kickLevelDistance, float flySpeedPerUnit, float flyHeight,
        Vector3 flyEndForce, Vector3 flyEndTorque)
    {
        float distance = (defaultFlyDistance + kickLevelDistance * kickLevel) * (fightTempoScore + LeastTempo);
        float seconds = distance / flySpeedPerUnit, force = Math.Clamp(seconds, LeastEndForce, MostEndForce);
        _mainCollider.Enabled = true;
        var flight = Transform.TweenMoveZ(Transform.Position.Z + distance, seconds).Ease(Ease.Linear);
        var rise = Transform.TweenMoveY(Transform.Position.Y + flyHeight, RiseSeconds);
        _animator.Trigger(FLY_BACK);
        _animator.Speed = 1 / seconds;
        for (float left = seconds; left > 0 && !_stopPredeterminedFlight; left -= Clock.Delta) await Wait.NextFrame(DestroyToken);

        flight.Kill();
        rise.Kill();
        _stopPredeterminedFlight = false;
        EnableRagdoll(true);
        _flying = true;
        AddForceToAllRigidbodies(flyEndForce * force, flyEndTorque);
    }

    /// <summary>At once, whatever their mass.</summary>
    public void AddForceToAllRigidbodies(Vector3 force, Vector3 torque)
    {
        foreach (var body in _rigidbodies)
        {
            body.AddVelocity(force);
            body.Spin += torque;
        }
    }

    protected override void OnPhysicsStep()
    {
        if (!_flying) return;
        var body = _mainRigidBody.Transform;
        if (MathF.Abs(body.Position.X) > _rbMaxXMovement)
            body.Position = body.Position with { X = Math.Clamp(body.Position.X, -_rbMaxXMovement, _rbMaxXMovement) };
    }
}
