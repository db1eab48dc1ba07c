/*
 * Adds a vertical arc to a straight Lerp from Start to Goal; the ease bends progress along both
 * alike.
 */
namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>An even way to the goal with one or more hops on it.</summary>
internal sealed class JumpTween : ValueTween<Transform, Vector3>
{
    private readonly float height;
    private readonly int count;

    public JumpTween(Transform transform, Func<Transform, Vector3> read, Action<Transform, Vector3> write, Vector3 to, float height,
        int count, float seconds)
        : base(transform, ValueKind.Vector3, read, write, to, seconds)
    {
        (this.height, this.count) = (height, Math.Max(count, 1));
        Easing = Ease.Linear;
    }

    private protected override Vector3 At(float share)
    {
        float way = Eased(share), hop = way * count;
        if (way == 1) return Goal;
        // Only the fraction within the present hop counts: with two hops, way 0.25 gives hop 0.5,
        // where 4 * 0.5 * 0.5 is 1, the full height.
        hop -= MathF.Floor(hop);
        return Vector3.Lerp(Start, Goal, way) + Vector3.UnitY * (height * 4 * hop * (1 - hop));
    }
}
