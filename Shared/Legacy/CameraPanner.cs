/*
 * Pans a camera pivot by dragging and moves a second transform along its forward axis with the
 * wheel. Enabling shows the pivot and starts a wait of one second before input counts. After that,
 * each late update casts the pointer onto a plane through this object, and Drag shifts the pivot
 * by the difference between two hits.
 */
using System.Numerics;
using Quandrel.Runtime;

/// <summary>Drags the ground below the camera, and comes nearer with the wheel.</summary>
public sealed class CameraPanner : Component
{
    private const float Rest = 1, WheelStep = 2, Farthest = -200, Nearest = 100;

    public required Transform cameraPivot;

    /// <summary>Moved along its own line of sight.</summary>
    public Transform? cameraZoomTransform;

    /// <summary>A shorter drag is a tap.</summary>
    public float moveTreshold = .1f;
    public float zoom;

    private Vector3 prevousHit, dummypoint;
    private bool moveCamera, active;

    protected override void OnEnabled()
    {
        cameraPivot.Object.SetActive(true);
        Begin(DisableToken).Forget();
    }

    protected override void OnDisabled()
    {
        active = false;
        if (!cameraPivot.Object.IsMarked) cameraPivot.Object.SetActive(false);
    }

    protected override void OnLateUpdate()
    {
        if (!active) return;
        var finger = Input.Pointer;
        var hit = CursorHitPoint();
        if (finger.IsPressed) (prevousHit, dummypoint) = (hit, cameraPivot.Position);
        if (finger.IsHeld) Drag(hit);
        if (finger.IsReleased) moveCamera = false;

        float before = zoom;
        zoom = Math.Clamp(zoom + Input.Wheel * WheelStep, Farthest, Nearest);
        if (cameraZoomTransform is not null) cameraZoomTransform.Position += cameraZoomTransform.Forward * (zoom - before);
    }

    private void Drag(Vector3 hit)
    {
        // Adds up the whole drag while the pivot rests: with a threshold of 0.1, two steps of 0.06
        // make 0.12, and only the second one moves the pivot.
        dummypoint += prevousHit - hit;
        moveCamera |= Vector3.Distance(cameraPivot.Position, dummypoint) > moveTreshold;
        if (moveCamera)
        {
            cameraPivot.Position += prevousHit - hit;
            // Measured anew because the view has moved with the pivot; the old hit would count
            // that movement again in the next step.
            hit = CursorHitPoint();
        }

        prevousHit = hit;
    }

    private async Task Begin(CancellationToken ct)
    {
        await Wait.Seconds(Rest, ct);
        active = true;
    }

    /// <summary>On the plane through this object.</summary>
    private Vector3 CursorHitPoint()
    {
        var ray = Stage.Current.ScreenRay(Input.Pointer.Position);
        float slope = Vector3.Dot(ray.Direction, Transform.Up);
        // A ray almost along the plane would mean dividing by nearly zero, so its origin serves
        // instead.
        return MathF.Abs(slope) < 1e-6f ? ray.Origin : ray.At(Vector3.Dot(Transform.Position - ray.Origin, Transform.Up) / slope);
    }
}
