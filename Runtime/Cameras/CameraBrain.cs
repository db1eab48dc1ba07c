namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>Shows the live virtual camera through an output camera, and carries the picture over when another one becomes live.</summary>
public sealed class CameraBrain : Component
{
    private const float LeastAhead = 0.2f;

    /// <summary>Cosine of the angle from which on the way from one shot to the other leads through their subject.</summary>
    private const float Opposite = -0.9f;

    private VirtualCamera? shown;
    private CameraPose gap;             // from the shown camera to the picture, when the blend began; of the near plane it is the ratio
    private Vector3? bearing;           // where the new shot's subject stood in that picture, as a direction from the camera
    private float blendTime, blendLength;
    private bool hasPicture;

    /// <summary>The camera that it moves.</summary>
    public required OutputCamera Output { get; init; }

    /// <summary>How long the picture takes to come over to another shot.</summary>
    public float BlendSeconds { get; set; } = 0.7f;

    public Ease BlendEase { get; set; } = Ease.InOutSine;

    /// <summary>The virtual camera that the priorities choose at this moment.</summary>
    public VirtualCamera? LiveCamera => IsRunning ? System.Choose() : null;

    /// <summary>Whether the picture is on its way to the live camera, or will set out for it in this frame.</summary>
    public bool IsBlending
    {
        get
        {
            var live = LiveCamera;
            if (live == null) return false;
            return ReferenceEquals(live, shown) ? blendTime < blendLength : hasPicture && LengthOf(live) > 0;
        }
    }

    private CameraSystem System => Object.World!.Get<CameraSystem>();

    /// <summary>The picture is where it was on its way to.</summary>
    public void Cut() => blendTime = blendLength;

    protected override void OnEnabled() => System.Add(this);

    protected override void OnDisabled()
    {
        System.Remove(this);
        (shown, hasPicture) = (null, false);
    }

    internal void Move(float seconds, float aspect)
    {
        var live = System.Choose();
        if (live == null) return;
        if (!ReferenceEquals(live, shown))
        {
            // The last shot keeps up once more, so that the new one sets out from where the picture would be now.
            var picture = shown != null && shown.IsRunning ? Blend(shown.Track(seconds, aspect), 0)
                : Output.Pose with { FieldOfView = Output.FieldOfView };
            var shot = live.Track(float.PositiveInfinity, aspect);
            gap = Between(shot, picture);
            bearing = live.Subject is { } subject ? FindBearing(subject, picture, shot) : null;
            (blendTime, blendLength) = (0, hasPicture ? LengthOf(live) : 0);
            (shown, hasPicture) = (live, true);
        }

        Output.Take(Blend(live.Track(seconds, aspect), seconds));
    }

    /// <summary>The picture keeps its distance to the shot and lets it shrink, so it does not fall behind a shot that moves.</summary>
    private CameraPose Blend(in CameraPose shot, float seconds)
    {
        blendTime += seconds;
        if (blendTime < blendLength - 1e-4f) return Widen(shot, 1 - BlendEase.At(blendTime / blendLength));
        blendTime = blendLength;
        return shot;
    }

    private float LengthOf(VirtualCamera next) => next.BlendSeconds ?? BlendSeconds;

    private static CameraPose Between(in CameraPose shot, in CameraPose picture) => new(
        picture.Position - shot.Position,
        Quaternion.Normalize(picture.Rotation * Quaternion.Inverse(shot.Rotation)),
        picture.FieldOfView - shot.FieldOfView, picture.Near / shot.Near, picture.Far - shot.Far,
        picture.Height > 0 && shot.Height > 0 ? picture.Height - shot.Height : 0);

    private CameraPose Widen(in CameraPose shot, float share)
    {
        var pose = shot with
        {
            Position = shot.Position + gap.Position * share,
            Rotation = Quaternion.Normalize(Quaternion.Slerp(Quaternion.Identity, gap.Rotation, share) * shot.Rotation),
            FieldOfView = shot.FieldOfView + gap.FieldOfView * share,
            Near = shot.Near * MathF.Pow(gap.Near, share),
            Far = shot.Far + gap.Far * share,
            Height = shot.Height + gap.Height * share,
        };
        if (bearing is not { } before || shown!.Subject is not { } subject) return pose;

        // Place and turn change at different paces, which would let the subject slip out of the picture: it glides across it evenly instead.
        var wanted = Vector3.Transform(Vector3.Lerp(BearingOf(subject, shot), before, share), pose.Rotation);
        return pose with
        {
            Rotation = Quaternion.Normalize(TurnBetween(Vector3.Normalize(wanted), Vector3.Normalize(subject - pose.Position)) * pose.Rotation),
        };
    }

    /// <summary>None unless the subject stands before both: a shot may also sit on what it follows, or look past it.</summary>
    private static Vector3? FindBearing(Vector3 subject, in CameraPose picture, in CameraPose shot)
    {
        Vector3 before = BearingOf(subject, picture), after = BearingOf(subject, shot);
        if (before.Z < LeastAhead || after.Z < LeastAhead) return null;
        return Vector3.Dot(Vector3.Transform(before, picture.Rotation), Vector3.Transform(after, shot.Rotation)) > Opposite ? before : null;
    }

    private static Vector3 BearingOf(Vector3 point, in CameraPose from)
    {
        var way = point - from.Position;
        return way.LengthSquared() < 1e-6f ? Vector3.Zero : Vector3.Transform(Vector3.Normalize(way), Quaternion.Inverse(from.Rotation));
    }

    /// <summary>The shortest turn from one direction to another that is not its opposite.</summary>
    private static Quaternion TurnBetween(Vector3 from, Vector3 to) => Quaternion.Normalize(new(Vector3.Cross(from, to), 1 + Vector3.Dot(from, to)));
}
