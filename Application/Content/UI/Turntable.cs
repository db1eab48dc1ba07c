namespace Quandrel.Application.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Turns a model in a screen about its own axis: to the player as it comes up, then to and fro. Its front stays in sight: many a thing is a
/// plain board from its side.
/// </summary>
public sealed class Turntable : Component
{
    private const float FirstTurn = 1, Slowing = 2.4f, Swing = 0.6f, Pace = 1.3f;      // radians

    /// <summary>Seconds until the model comes up.</summary>
    public float Delay { get; init; }

    private Quaternion front;
    private double start;

    protected override void OnCreated() => front = Transform.LocalRotation;

    protected override void OnEnabled() => start = Clock.Time;

    protected override void OnUpdate()
    {
        float t = MathF.Max((float)(Clock.Time - start) - Delay, 0), turn = Swing * MathF.Sin(Pace * t) - FirstTurn * MathF.Exp(-Slowing * t);
        Transform.LocalRotation = front * Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn);
    }
}
