namespace Quandrel.Walker;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Hangs the body over the hips and bends the knees so that the legs reach the feet, wherever these are. Once he is limp, it lets go of
/// all of it and switches the bones' colliders on.
/// </summary>
public sealed class SneakerLegs : Component
{
    private const float Degrees = 180 / MathF.PI, Gaze = .03f, Slow = .9f;

    /// <summary>His face is turned to us, and his eyes to the way.</summary>
    private const float ToWay = -.02f;

    private bool isLimp;

    public required WalkerCharacter Walker { get; init; }
    public required Transform Figure { get; init; }
    public required Transform Left { get; init; }
    public required Transform Right { get; init; }
    public required Transform Pupils { get; init; }

    protected override void OnStarted() => Pose();

    protected override void OnLateUpdate()
    {
        if (isLimp) return;
        if (!Figure.Object.Require<Body>().IsKinematic) GoLimp();
        else Pose();
    }

    private void GoLimp()
    {
        isLimp = true;
        FigureBones.LetGo(Figure.Object);
        foreach (var leg in (ReadOnlySpan<Transform>)[Left, Right]) leg.Object.Require<CapsuleCollider>().Enabled = true;
    }

    private void Pose()
    {
        var hips = Walker._hips.Position;
        Figure.Position = hips with { Y = hips.Y - Art.Figure.Hip };
        Bend(Left, Walker._leftFoot, hips - new Vector3(Sneaker.Wide, 0, 0));
        Bend(Right, Walker._rightFoot, hips + new Vector3(Sneaker.Wide, 0, 0));
        var way = Walker._lookAtTarget.Position;        // its z counts from him
        float near = 1 / MathF.Max(way.Z, .8f);
        Pupils.LocalPosition = Vector3.Lerp(new(ToWay + Math.Clamp(way.X * near, -1, 1) * Gaze, -.015f - near * .03f, 0), Pupils.LocalPosition, Slow);
    }

    private static void Bend(Transform leg, Transform foot, Vector3 hip)
    {
        var (place, turn) = (foot.Position, foot.Rotation);
        var ankle = place + Vector3.Transform(new Vector3(0, Midnight.Ankle, 0), turn);
        float down = hip.Y - ankle.Y, ahead = ankle.Z - hip.Z, far = MathF.Min(MathF.Sqrt(down * down + ahead * ahead), 2 * Midnight.Bone - .001f);
        float half = MathF.Acos(far / (2 * Midnight.Bone)) * Degrees;
        leg.Position = hip;
        leg.LocalAngles = new(-MathF.Atan2(ahead, down) * Degrees, 0, 0);
        var thigh = leg.Object.Find("Thigh")!;
        thigh.Transform.LocalAngles = new(-half, 0, 0);
        thigh.Find("Knee")!.Transform.LocalAngles = new(2 * half, 0, 0);
        (foot.Position, foot.Rotation) = (place, turn);
    }
}
