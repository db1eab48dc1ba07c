/*
 * Draws living things within reach towards the eater, provided his capacity covers their growth
 * value. Each frame works out the reach from the size of his head, collects colliders into a
 * reused buffer and lets Drag move what qualifies. Twice a second it counts what is left, and once
 * few remain, the reach grows.
 */
namespace Quandrel.MunchSwellPrototype;

using System.Numerics;
using Quandrel.MunchSwell;
using Quandrel.Runtime;

/// <summary>A storm need not touch what it can take: whatever is near slides towards it, hops and turns, the nearer the faster.</summary>
public sealed class Pull : Component
{
    private const float ReachPerSize = 2.1f, Strength = 3.4f, Spin = 260, Hop = .09f, HopsPerSecond = 22;

    /// <summary>The last things need not be looked for along the rim: the wind rises until it finds them.</summary>
    private const int Last = 40;
    private const float Rise = .6f, MostRise = 5, LookEvery = .5f;

    private readonly Collider[] near = new Collider[160];

    private float risen = 1, nextLook;
    private bool isLast;

    public required MunchSwellCharacter Eater { get; init; }

    protected override void OnUpdate()
    {
        if (Clock.Time > nextLook)
        {
            nextLook = Clock.Time + LookEvery;
            isLast = Scenes.FindAll<Eatable>().Count(static thing => thing.IsAlive) <= Last;
        }

        // Grows from 1 to 5 in about 6.7 seconds and never shrinks again; at size 1, the reach
        // goes from 2.1 to 10.5.
        if (isLast) risen = MathF.Min(risen + Rise * Clock.Delta, MostRise);
        float size = Eater._head.LocalScale.X, reach = ReachPerSize * size * risen;
        var eye = Eater.Transform.Position;
        int count = Physics.OverlapSphere(eye, reach, near, triggers: true);
        foreach (var collider in near.AsSpan(0, count))
            if (collider.Object.TryGet<Eatable>(out var thing) && thing.IsAlive && thing.GrowthValue <= Eater.EatCapacity)
                Drag(thing, eye, size, reach);
    }

    private static void Drag(Eatable thing, Vector3 eye, float size, float reach)
    {
        var place = thing.Transform;
        var way = (eye - place.Position) with { Y = 0 };
        // 1 at the eye and 0 at the rim: halfway out, a size of 1 pulls at 3.4 * .5 = 1.7 a
        // second. Very close, way has no usable direction to divide by.
        float far = way.Length(), share = 1 - far / reach;
        if (share <= 0 || far < .01f) return;
        way /= far;
        // Square to the pull, so things spiral inward.
        var round = new Vector3(way.Z, 0, -way.X);
        var goal = place.Position + (way + round * .6f) * (Strength * size * share * Clock.Delta);
        float hop = MathF.Abs(MathF.Sin(Clock.Time * HopsPerSecond + goal.X * 3)) * Hop * size * share;
        place.Position = goal with { Y = hop };
        place.Rotate(new(0, Spin * share * Clock.Delta, 0));
    }
}
