namespace Quandrel.GrillRush.Content;

using Quandrel.Runtime;

/// <summary>
/// Who waits in line looks to its head, where the burgers are, and whoever rests lifts his face to us. Comes after whatever else turns his head.
/// </summary>
internal sealed class EyesBurgers : Component
{
    private const float MostHead = 76, PerSecond = 6, LooksUp = 17;

    private Transform? neck;
    private float waits, rests;

    public required Animator Moves { get; init; }

    /// <summary>Degrees between where he looks and us: his face is still seen.</summary>
    public required float Aside { get; init; }

    protected override void OnStarted() => neck = Object.FindDeep("Neck")?.Transform;

    protected override void OnLateUpdate()
    {
        if (neck == null) return;
        bool isResting = !Moves.IsOn("isMoving");
        rests = rests.Nearing(isResting ? 1 : 0, PerSecond);
        waits = waits.Nearing(isResting && !Moves.IsOn("isSitting") ? 1 : 0, PerSecond);
        var way = Transform.Forward;
        float heading = MathF.Atan2(way.X, way.Z) * 180 / MathF.PI;
        float wanted = Math.Clamp(Angles3.Difference(heading, FloorPlan.CameraHeading + 180 + Aside), -MostHead, MostHead);
        var present = neck.LocalAngles;
        float aside = Angles3.Difference(0, present.Y);      // not the long way round, past his back
        neck.LocalAngles = new(float.Lerp(Angles3.Difference(0, present.X), -LooksUp, rests), float.Lerp(aside, wanted, waits), present.Z);
    }
}
