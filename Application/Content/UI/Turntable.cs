namespace Quandrel.Application.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Turns a model in a screen about its own axis: quickly as it comes up, then at leisure, its front longer in sight than its back.</summary>
public sealed class Turntable : Component
{
    private const float FirstTurn = 5, Slowing = 2.4f, TurnPerSecond = 1, Linger = 0.65f;      // radians

    /// <summary>Seconds until the model comes up.</summary>
    public float Delay { get; init; }

    private Quaternion front;
    private double start;

    protected override void OnCreated() => front = Transform.LocalRotation;

    protected override void OnEnabled() => start = Clock.Time;

    protected override void OnUpdate()
    {
        float t = MathF.Max((float)(Clock.Time - start) - Delay, 0), turn = TurnPerSecond * t - FirstTurn * MathF.Exp(-Slowing * t);
        Transform.LocalRotation = front * Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn - Linger * MathF.Sin(turn));
    }
}
