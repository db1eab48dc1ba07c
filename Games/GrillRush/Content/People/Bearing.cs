namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// How the player holds himself, whatever he does: his face is seen, and what he carries is beside it. Turns what is seen of him softly.
/// </summary>
internal sealed class Bearing : Component
{
    private const float PerSecond = 14, Still = .05f;

    /// <summary>Degrees between his chest and us: at rest, with something in his arms, and at most.</summary>
    private const float AtRest = 14, Carrying = 72, Most = 108;

    /// <summary>How far he turns his head, and how far he lifts it to us.</summary>
    private const float Glance = 74, LooksUp = 12;

    /// <summary>Straight to us or away from us he keeps to the side that he has turned to.</summary>
    private const float Straight = 25, StraightBehind = 150;

    public required Body Walker { get; init; }

    public required Transform Neck { get; init; }

    /// <summary>What lies in his arms hangs on it.</summary>
    public required SceneObject Load { get; init; }

    private float side = 1, away = AtRest;

    protected override void OnLateUpdate()
    {
        var toUs = -Stage.Current.Camera.Forward;
        float us = Heading(toUs), course = Angles3.Difference(us, Heading(Transform.Parent!.Forward)), turn = MathF.Abs(course);
        bool isWalking = (Walker.Velocity with { Y = 0 }).Length() > Still;
        if (isWalking && turn is > Straight and < StraightBehind) side = MathF.Sign(course);
        float least = Load.Children.Count > 0 ? Carrying : isWalking ? 0 : AtRest;
        away = away.Nearing(side * (isWalking ? Math.Clamp(turn, least, Most) : least), PerSecond);
        Transform.Rotation = Angles3.ToRotation(0, us + away, 0);
        Neck.LocalAngles = new(-LooksUp, -Math.Clamp(away, -Glance, Glance), 0);
    }

    private static float Heading(Vector3 way) => MathF.Atan2(way.X, way.Z) * (180 / MathF.PI);
}
