namespace Quandrel.CubeClog.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Who is on his way comes up to us, a little larger than all who stand there, and shrinks again where he sits or waits.</summary>
public sealed class StepsOut : Component
{
    private const float Large = 1.2f, High = .3f, Grows = 14, Shrinks = 7, LeansBack = -16;

    /// <summary>He hops all the way.</summary>
    private const float Hop = .45f, HopsPerSecond = 2.4f;

    /// <summary>From here on he comes to a car, where he has just his seat.</summary>
    private const float Road = -3;

    private float share;

    public required Animator Moves { get; init; }

    protected override void OnLateUpdate()
    {
        bool isOnHisWay = Moves.IsOn("isMoving") && Transform.Position.Z > Road;
        if (!isOnHisWay && share == 0) return;
        share = share.Nearing(isOnHisWay ? 1 : 0, isOnHisWay ? Grows : Shrinks);
        if (!isOnHisWay && share < .01f) share = 0;
        Transform.LocalScale = new(float.Lerp(1, Large, share));
        Transform.LocalPosition = new(0, (High + Hop * MathF.Abs(MathF.Sin(Clock.Time * HopsPerSecond * MathF.PI))) * share, 0);
        Transform.LocalAngles = Transform.LocalAngles with { X = LeansBack * share };
    }
}
