namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>
/// A shot that a scene offers. The one of highest priority is shown, among equals the one switched on last. Without a target it is
/// seen from its own place; it may be moved, animated or be part of something that moves.
/// </summary>
public sealed class VirtualCamera : Component
{
    /// <summary>Of the distance to its place, this share is left after the damping time.</summary>
    private const float Remainder = 0.01f;

    public int Priority { get; set; }

    /// <summary>What it follows at a distance of <see cref="FollowOffset"/>.</summary>
    public Transform? Follow { get; set; }

    public Vector3 FollowOffset { get; set; }
    public FollowSpace OffsetSpace { get; set; }

    /// <summary>Seconds that it takes to catch up; 0 is stuck to its target.</summary>
    public float Damping { get; set; } = 0.4f;

    /// <summary>What it turns to; otherwise it keeps its rotation.</summary>
    public Transform? LookAt { get; set; }

    public Vector3 LookAtOffset { get; set; }

    /// <summary>What it keeps in the picture, by moving along its own line of sight.</summary>
    public TargetGroup? Frames { get; set; }

    /// <summary>Degrees from the lower to the upper edge.</summary>
    public float FieldOfView { get; set; } = 30;

    /// <summary>Above 0: no perspective, and so many units from the lower to the upper edge.</summary>
    public float Height { get; set; }

    public float NearClip { get; set; } = 0.3f;
    public float FarClip { get; set; } = 300;

    /// <summary>How long the picture takes to come over to this shot; otherwise the brain decides.</summary>
    public float? BlendSeconds { get; set; }

    /// <summary>Whether the picture shows it, or is on its way to it.</summary>
    public bool IsLive => IsRunning && ReferenceEquals(System.Choose(), this);

    /// <summary>What the shot is about, if it has a target.</summary>
    internal Vector3? Subject => Exists(LookAt) ? LookAt.Position + LookAtOffset : Exists(Follow) ? Follow.Position : null;

    private CameraSystem System => Object.World!.Get<CameraSystem>();

    protected override void OnEnabled() => System.Add(this);

    protected override void OnDisabled() => System.Remove(this);

    /// <summary>Moves to where it should be and tells what it sees from there.</summary>
    /// <param name="seconds">Time to catch up; endless to be there at once.</param>
    internal CameraPose Track(float seconds, float aspect)
    {
        var place = Transform;
        if (Frames != null && Frames.Measure(out var centre, out float radius))
        {
            var goal = centre - place.Forward * TargetGroup.DistanceFor(radius, FieldOfView, aspect);
            place.Position = Approach(place.Position, goal, seconds);
        }
        else if (Exists(Follow))
        {
            place.Position = Approach(place.Position, Follow.Position + Turned(FollowOffset, Follow), seconds);
        }

        if (Exists(LookAt)) place.LookAt(LookAt.Position + LookAtOffset);
        return new(place.Position, place.Rotation, FieldOfView, NearClip, FarClip, Height);
    }

    private Vector3 Approach(Vector3 from, Vector3 goal, float seconds) =>
        Damping <= 0 || float.IsInfinity(seconds) ? goal : Vector3.Lerp(goal, from, MathF.Pow(Remainder, seconds / Damping));

    private Vector3 Turned(Vector3 offset, Transform target) => OffsetSpace switch
    {
        FollowSpace.Heading => Vector3.Transform(offset, Angles3.ToRotation(0, target.Angles.Y, 0)),
        FollowSpace.Target => target.ToWorldDirection(offset),
        _ => offset,
    };

    private static bool Exists([global::System.Diagnostics.CodeAnalysis.NotNullWhen(true)] Transform? target) =>
        target is not null && target.Object != null;
}
