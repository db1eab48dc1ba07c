namespace Quandrel.Slicing.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// What has been cut off glides past the guest on its way down; then it comes up again, shows itself whole, and drifts to where he can see it.
/// </summary>
internal sealed class Floating : Component
{
    private const float Draught = .8f, Lift = 2.1f, Drag = 2.6f, Current = 2.6f, Glide = 3, Size = .6f, Flat = .4f, Upright = 1.05f, Rights = 3,
        ShrinkSeconds = .9f;

    private bool isWet;

    public required Vector3 Bay { get; init; }

    /// <summary>It lies on the water; otherwise it stands in it.</summary>
    public required bool IsFlat { get; init; }

    /// <summary>It was near to the eye, and is far away now.</summary>
    protected override void OnStarted() => Transform.TweenScale(Size, ShrinkSeconds);

    protected override void OnPhysicsStep()
    {
        var body = Object.Require<Body>();
        float under = Math.Clamp(.5f - (Transform.Position.Y - (IsFlat ? Flat : Upright)) / Draught, 0, 1);
        if (body.IsKinematic) return;
        var way = (Bay - Transform.Position) with { Y = 0 };
        if (under == 0)
        {
            if (!isWet) body.Velocity += Vector3.UnitX * (way.X * Glide * Clock.Delta);
            return;
        }

        if (!isWet) SeaEffects.Splash.Create(Transform.Position with { Y = 0 }, Quaternion.Identity);
        isWet = true;
        float calm = MathF.Exp(-Drag * under * Clock.Delta);
        body.Velocity = body.Velocity * calm - Physics.Gravity * (Lift * under * Clock.Delta) + way * (Current * under * Clock.Delta);
        body.Spin *= calm;
        Transform.Rotation = Transform.Rotation.Nearing(Quaternion.Identity, Rights * under);
    }
}
