namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// A view from above that is dragged over the ground, which stays under the finger and glides on when it is let go; two fingers, the
/// wheel or the keys draw it nearer and turn it. Switched off it stays where it is. Its own object is what the camera looks at.
/// </summary>
public sealed class DraggedView : Component
{
    private const float Threshold = .02f, Gliding = 5, Slowest = .05f;

    private Vector2 pressedAt;
    private Vector3 speed;
    private bool isOwn;

    /// <summary>Follows this object.</summary>
    public required VirtualCamera Camera { get; init; }

    /// <summary>The corners of the ground (x, z) over which it can be dragged.</summary>
    public Vector2 Low { get; set; } = new(-20);
    public Vector2 High { get; set; } = new(20);

    /// <summary>How near and how far it can be drawn, in shares of the distance it was built with.</summary>
    public float Nearest { get; init; } = .6f;
    public float Farthest { get; init; } = 1.7f;

    public bool Turns { get; init; }

    /// <summary>A press that has moved is no tap any more.</summary>
    public bool IsDragging { get; private set; }

    /// <summary>How far it is drawn now.</summary>
    public float Zoom
    {
        get => zoom;
        set => zoom = Math.Clamp(value, Nearest, Farthest);
    }

    private float zoom = 1, heading;
    private Vector3 offset, angles;

    /// <param name="pitch">Degrees below the horizon.</param>
    /// <param name="at">Where it looks first.</param>
    public static SceneObject Build(float pitch, float distance, float fieldOfView, Vector3 at, out DraggedView view, bool turns = false)
    {
        var back = Vector3.Transform(-Vector3.UnitZ, Angles3.ToRotation(pitch, 0, 0)) * distance;
        var target = new SceneObject("Looked At", at);
        var camera = new VirtualCamera { Follow = target.Transform, FollowOffset = back, Damping = .08f, FieldOfView = fieldOfView };
        view = new() { Camera = camera, Turns = turns };
        target.Add(view);
        return new("Dragged View") { target, new SceneObject("Camera", at + back, new(pitch, 0, 0)) { camera } };
    }

    protected override void OnStarted() => (offset, angles) = (Camera.FollowOffset, Camera.Transform.LocalAngles);

    protected override void OnDisabled() => (isOwn, IsDragging, speed) = (false, false, default);

    protected override void OnUpdate()
    {
        Drag();
        if (!IsDragging && speed != default)
        {
            Go(speed * Clock.Delta);
            speed = speed.Nearing(default, Gliding);
            if (speed.Length() < Slowest) speed = default;
        }

        Zoom /= Gestures.Pinch;
        if (Turns) heading += Gestures.Twist;
        var turn = Angles3.ToRotation(0, heading, 0);
        Camera.FollowOffset = Vector3.Transform(offset, turn) * zoom;
        Camera.Transform.LocalAngles = angles + new Vector3(0, heading, 0);
    }

    private void Drag()
    {
        var finger = Input.Pointer;
        if (finger.IsPressed)
        {
            (pressedAt, isOwn, IsDragging) = (finger.Position, !Input.IsOverElement(finger.Position), false);
            if (isOwn) speed = default;
        }

        if (!finger.IsHeld || !isOwn)
        {
            IsDragging = false;
            return;
        }

        IsDragging |= Vector2.Distance(finger.Position, pressedAt) > Threshold * GameView.Size.Y;
        if (!IsDragging || Clock.Delta <= 0) return;
        var way = GroundAt(finger.Position - finger.Delta) - GroundAt(finger.Position);
        speed = Vector3.Lerp(speed, way / Clock.Delta, .5f);
        Go(way);
    }

    private void Go(Vector3 way)
    {
        var place = Transform.Position + way;
        Transform.Position = new(Math.Clamp(place.X, Low.X, High.X), place.Y, Math.Clamp(place.Z, Low.Y, High.Y));
    }

    private Vector3 GroundAt(Vector2 point)
    {
        var ray = Stage.Current.ScreenRay(point);
        return ray.ToHeight(Transform.Position.Y) is { } distance ? ray.At(distance) : Transform.Position;
    }
}
