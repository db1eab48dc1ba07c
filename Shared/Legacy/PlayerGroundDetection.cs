using System.Numerics;
using Quandrel.Runtime;

/// <summary>Lifts the player onto low ledges that he walks against, remembers where he stood safely, and tells when he has fallen off.</summary>
public sealed class PlayerGroundDetection : SingletonBehaviour<PlayerGroundDetection>
{
    private const string Climbable = "Climbable", Jump = "Jump";
    private const float SafetyRate = .5f, ProbeAbove = 2, ProbeLength = 3, LeastWay = 1e-10f, Leap = .1f, LeapRest = 1;

    private static readonly Vector3 Foot = new(.3f, .1f, .1f);

    /// <summary>How far ahead of the player ledges are looked for.</summary>
    public float m_offset = .5f;
    public float m_maxStepHeight = 1;
    public float m_maxFallDistance = 4;

    /// <summary>The layers on which ledges lie, as bits.</summary>
    public int m_layer = Layers.Pickable & ~(1 << Layers.Player);

    private readonly Collider[] m_wall = new Collider[1];
    private Vector3 m_prevPos, m_lastSafePosition;
    private bool jumped;

    /// <summary>Raised in every frame in which he is too low.</summary>
    public event Action<PlayerGroundDetection>? OnFallingOff;

    public void ResetToLastSafePosition() => Transform.Position = m_lastSafePosition;

    protected override void OnStarted()
    {
        m_lastSafePosition = Transform.Position;
        WatchGround(DestroyToken).Forget();
    }

    protected override void OnUpdate()
    {
        if (Transform.Position.Y < -m_maxFallDistance) OnFallingOff?.Invoke(this);
    }

    protected override void OnPhysicsStep()
    {
        var place = Transform.Position;
        var flat = place with { Y = 0 };
        if (Vector3.DistanceSquared(flat, m_prevPos) >= LeastWay) StepUp(place);
        m_prevPos = flat;
    }

    private void StepUp(Vector3 place)
    {
        var from = place + Transform.Forward * m_offset + new Vector3(0, m_maxStepHeight, 0);
        if (Physics.OverlapBox(from, Foot, Transform.Rotation, m_wall, m_layer) > 0) return;        // it goes on above the ledge
        if (!Physics.BoxCast(from, Foot, Transform.Rotation, -Vector3.UnitY, out var hit, m_maxStepHeight, m_layer)
            || hit.Object.Tag != Climbable) return;
        if (hit.Point.Y > place.Y + Leap && !jumped) ShowLeap(DestroyToken).Forget();
        Transform.Position = place with { Y = hit.Point.Y };
    }

    private async Task ShowLeap(CancellationToken ct)
    {
        jumped = true;
        if (PlayerController.Exists(out var player) && player.cv != null && player.cv.animator != null) player.cv.animator.Trigger(Jump);
        await Wait.Seconds(LeapRest, ct);
        jumped = false;
    }

    private async Task WatchGround(CancellationToken ct)
    {
        while (true)
        {
            await Wait.Seconds(SafetyRate, ct);
            if (Physics.Raycast(Transform.Position + new Vector3(0, ProbeAbove, 0), -Vector3.UnitY, out var hit, ProbeLength, 1 << Layers.Ground))
                m_lastSafePosition = hit.Point;
        }
    }
}
