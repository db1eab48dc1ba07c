namespace Quandrel.GrillRush.Content;

using Quandrel.Runtime;

/// <summary>Who waits in line looks to its head, where the burgers are. Comes after whatever else turns his head.</summary>
internal sealed class EyesBurgers : Component
{
    private const float MostHead = 76, PerSecond = 6;

    private Transform? neck;
    private float share;

    public required Animator Moves { get; init; }

    /// <summary>Degrees between where he looks and us: his face is still seen.</summary>
    public required float Aside { get; init; }

    protected override void OnStarted() => neck = Object.FindDeep("Neck")?.Transform;

    protected override void OnLateUpdate()
    {
        if (neck == null) return;
        share = share.Nearing(Moves.IsOn("isMoving") || Moves.IsOn("isSitting") ? 0 : 1, PerSecond);
        var way = Transform.Forward;
        float heading = MathF.Atan2(way.X, way.Z) * 180 / MathF.PI;
        float wanted = Math.Clamp(Angles3.Difference(heading, FloorPlan.CameraHeading + 180 + Aside), -MostHead, MostHead);
        float present = Angles3.Difference(0, neck.LocalAngles.Y);      // not the long way round, past his back
        neck.LocalAngles = neck.LocalAngles with { Y = float.Lerp(present, wanted, share) };
    }
}
