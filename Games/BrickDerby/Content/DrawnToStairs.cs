namespace Quandrel.BrickDerby;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Whoever runs up beside his stairs with bricks on his back means them: he is drawn onto their middle, unless he steers away.</summary>
public sealed class DrawnToStairs : Component
{
    /// <summary>Half the width of a body beside the steps, and a little for his elbows.</summary>
    private const float Reach = Stairs.Wide / 2 + .7f;

    private const float Inside = .3f, Before = 1.6f, Pull = 3.2f, Climb = .6f;

    private Body body = null!;

    public required BrickDerbyCharacter Racer { get; init; }

    /// <summary>Of the stairs, on the ground.</summary>
    public required Vector3 Foot { get; init; }

    protected override void OnStarted() => body = Object.Require<Body>();

    protected override void OnPhysicsStep()
    {
        var (place, way) = (Transform.Position, body.Velocity);
        float aside = place.X - Foot.X, far = MathF.Abs(aside);
        bool isOnSteps = place.Y > Moon.Rise / 2;
        if (body.IsKinematic || far is < Inside or > Reach || Racer.Blocks.Count == 0 && !isOnSteps) return;
        if (way.Z <= MathF.Abs(way.X) || place.Z < Foot.Z - Before || place.Z > Foot.Z + Stairs.ToRocket) return;
        if (Stairs.HeightAt(Foot, Foot.X, place.Z) > place.Y + Climb) return;      // he is below them already
        body.Velocity = way with { X = -MathF.Sign(aside) * MathF.Min(Pull, (far - Inside) / Clock.Delta) };
    }
}
