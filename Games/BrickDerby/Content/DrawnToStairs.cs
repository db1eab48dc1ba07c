namespace Quandrel.BrickDerby;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Whoever runs up beside his stairs with bricks on his back means them: he is drawn onto their middle, unless he steers away. Without a brick he
/// stops where they end, and below any stairs he finds the way around them.
/// </summary>
public sealed class DrawnToStairs : Component
{
    /// <summary>Half the width of a body beside the steps, and a little for his elbows.</summary>
    private const float Reach = Stairs.Wide / 2 + .7f;

    private const float Inside = .3f, Before = 1.6f, Pull = 3.2f, Climb = .6f;

    /// <summary>How far ahead of the last step he stops, and what lets him pass beside it.</summary>
    private const float Toes = .3f, Past = Stairs.Wide / 2 + .4f;

    private Body body = null!;

    public required BrickDerbyCharacter Racer { get; init; }

    /// <summary>Of the stairs, on the ground.</summary>
    public required Vector3 Foot { get; init; }

    /// <summary>Of everybody's stairs.</summary>
    public required Vector3[] Feet { get; init; }

    protected override void OnStarted() => body = Object.Require<Body>();

    protected override void OnPhysicsStep()
    {
        var (place, way) = (Transform.Position, body.Velocity);
        float aside = place.X - Foot.X, far = MathF.Abs(aside);
        bool isOnSteps = place.Y > Moon.Rise / 2;
        if (body.IsKinematic) return;
        if (way.Z < 0) PassBelow(place, way);
        if (Racer.Blocks.Count == 0 && place.Y > Climb && way.Z > 0 && far < Past && EndsAhead(place))
        {
            // The view is a little askew: straight ahead for whoever steers is aside for the stairs, and he would slide off them.
            body.Velocity = way with { X = way.Z > MathF.Abs(way.X) ? 0 : way.X, Z = 0 };
            return;
        }

        if (far is < Inside or > Reach || Racer.Blocks.Count == 0 && !isOnSteps) return;
        if (way.Z <= MathF.Abs(way.X) || place.Z < Foot.Z - Before || place.Z > Foot.Z + Stairs.ToRocket) return;
        if (Stairs.HeightAt(Foot, Foot.X, place.Z) > place.Y + Climb) return;      // he is below them already
        body.Velocity = way with { X = -MathF.Sign(aside) * MathF.Min(Pull, (far - Inside) / Clock.Delta) };
    }

    /// <summary>From behind, steps are a wall that hides him: he would push against it without seeing why.</summary>
    private void PassBelow(Vector3 place, Vector3 way)
    {
        foreach (var foot in Feet)
        {
            float aside = place.X - foot.X;
            if (MathF.Abs(aside) >= Past || !(Stairs.HeightAt(foot, foot.X, place.Z) > place.Y + Climb)) continue;
            body.Velocity = way with { X = aside < 0 ? -Pull : Pull };
            return;
        }
    }

    private static bool EndsAhead(Vector3 place) =>
        !Physics.Raycast(place + new Vector3(0, Climb, Toes), -Vector3.UnitY, out _, 2 * Climb, Layers.Mask(Layers.Ground));
}
