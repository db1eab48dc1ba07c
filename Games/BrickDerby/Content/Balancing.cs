/*
 * Bends both arms of the racer's figure, on each late update, from whatever rotation they have
 * towards a spread, swaying pose. How far they go is share, which nears 1 while he has bricks and
 * 0 when he has none; at 0 the arms stay as they are.
 */
namespace Quandrel.BrickDerby;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Whoever carries bricks balances them with both arms, and on his stairs reaches out for the next step.</summary>
internal sealed class Balancing : Component
{
    private const float PerSecond = 9, Spread = 96, Sway = 11, SwayPace = 7, Forward = -104, Outwards = 24;

    private Transform left = null!, right = null!;
    private float share, reach;

    public required BrickDerbyCharacter Racer { get; init; }
    public required SceneObject Figure { get; init; }

    protected override void OnStarted() => (left, right) = (Figure.FindDeep("Arm.L")!.Transform, Figure.FindDeep("Arm.R")!.Transform);

    protected override void OnLateUpdate()
    {
        share = share.Nearing(Racer.Blocks.Count > 0 ? 1 : 0, PerSecond);
        // The right arm alone uses reach: above half a step, .14, it turns from the spread pose to
        // the reaching one.
        reach = reach.Nearing(Transform.Position.Y > Moon.Rise / 2 ? 1 : 0, PerSecond);
        float sway = Sway * MathF.Sin(Clock.Time * SwayPace);
        Hold(left, Angles3.ToRotation(0, 0, sway - Spread));
        Hold(right, Quaternion.Slerp(Angles3.ToRotation(0, 0, sway + Spread), Angles3.ToRotation(Forward, 0, Outwards), reach));
    }

    private void Hold(Transform arm, Quaternion goal) => arm.LocalRotation = Quaternion.Slerp(arm.LocalRotation, goal, share);
}
