namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Lets its object rise, sink and tilt with the <see cref="Swell"/> below it. What lies side by side moves as one.</summary>
public sealed class Afloat : Component
{
    private Vector3 place;
    private Quaternion turn;

    /// <summary>How lively it rides: 1 is as the water, light things more.</summary>
    public float Liveliness { get; init; } = 1;

    /// <summary>Its place and turn in still water are those that it has when it comes.</summary>
    protected override void OnCreated() => (place, turn) = (Transform.LocalPosition, Transform.LocalRotation);

    /// <summary>Where nothing moves it is back in its place.</summary>
    protected override void OnDisabled() => (Transform.LocalPosition, Transform.LocalRotation) = (place, turn);

    protected override void OnUpdate()
    {
        var carrier = Transform.Parent;
        var (height, slope) = Swell.At(carrier is null ? place : carrier.Position, Clock.Time);
        var axis = new Vector3(-slope.Y, 0, slope.X);
        if (carrier is not null) axis = carrier.ToLocalDirection(axis);
        Transform.LocalPosition = place + new Vector3(0, height * Liveliness, 0);
        Transform.LocalRotation = new Quaternion(axis * (-Liveliness / 2), 1) * turn;       // half the small angle: close enough to its sine
    }
}
