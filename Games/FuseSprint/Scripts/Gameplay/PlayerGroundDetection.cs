namespace Quandrel.FuseSprint.Gameplay;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Remembers the last firm ground below something that moves, and tells when it has fallen too deep.</summary>
public sealed class PlayerGroundDetection : Component
{
    private const float Interval = 0.5f, LookFrom = 2, LookDown = 3;

    /// <summary>Below 0.</summary>
    public float m_maxFallDistance = 4;

    public Vector3 m_lastSafePosition;

    /// <summary>In every frame in which it is too deep.</summary>
    public event Action<PlayerGroundDetection>? OnFallingOff;

    public void ResetToLastSafePosition() => Transform.Position = m_lastSafePosition;

    protected override void OnStarted() => new Routine(this).Start(LookForGround);

    protected override void OnUpdate()
    {
        if (Transform.Position.Y < -m_maxFallDistance) OnFallingOff?.Invoke(this);
    }

    private async Task LookForGround(CancellationToken ct)
    {
        while (true)
        {
            await Wait.Seconds(Interval, ct);
            var from = Transform.Position + Vector3.UnitY * LookFrom;
            if (Physics.Raycast(from, -Vector3.UnitY, out var hit, LookDown, Layers.Mask(Layers.Ground))) m_lastSafePosition = hit.Point;
        }
    }
}
