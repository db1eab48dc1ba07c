namespace Home;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Lets two fingers widen and narrow the free view, and moves its camera as far away as the wheel asks.</summary>
public sealed class PinchZoom : Component
{
    private const float Narrowest = 20, Widest = 40, HalfWay = 24, Near = .55f, Far = 1.7f, Rate = 9;

    private Vector3 seat;
    private float distance = 1;

    /// <summary>What the wheel moves along z.</summary>
    public required Transform Wheeled { get; init; }

    /// <summary>Degrees that the camera sees.</summary>
    public float Zoom { get; set; } = 30;

    private VirtualCamera Camera => Object.Require<VirtualCamera>();

    protected override void OnStarted() => seat = Camera.FollowOffset;

    protected override void OnUpdate()
    {
        if (Input.Wheel == 0 && Gestures.Pinch is not 1 and var pinch) Zoom = Math.Clamp(Zoom / pinch, Narrowest, Widest);
        float wanted = Math.Clamp(MathF.Pow(2, -Wheeled.LocalPosition.Z / HalfWay), Near, Far);
        distance = distance.Nearing(wanted, Rate);
        (Camera.FieldOfView, Camera.FollowOffset) = (Zoom, seat * distance);
    }
}
