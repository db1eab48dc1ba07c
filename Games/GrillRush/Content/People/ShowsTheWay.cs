namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Leans a shot of some place towards the player, and draws back a little where both only fit into it from farther away: never is it a bare floor.
/// </summary>
internal sealed class ShowsTheWay : Component
{
    private const float Share = .5f, MostDeep = 3.6f;

    /// <summary>Half of what the straight shot shows from side to side, what of that a place needs, and how much farther away it may go.</summary>
    private const float HalfWide = 2.45f, Margin = 1, MostBack = 1.35f;

    private static readonly Quaternion Heading = Angles3.ToRotation(0, FloorPlan.CameraHeading, 0);
    private static readonly Vector3 Right = Vector3.Transform(Vector3.UnitX, Heading), Deep = Vector3.Transform(Vector3.UnitZ, Heading);

    private Vector3 straight;

    public required VirtualCamera Shot { get; init; }

    public required Transform Player { get; init; }

    protected override void OnStarted() => straight = Shot.FollowOffset;

    protected override void OnLateUpdate()
    {
        if (Shot.Follow is not { } place || place.Object == null) return;
        var way = (Player.Position - place.Position) * Share;
        float aside = Vector3.Dot(way, Right), deep = Vector3.Dot(way, Deep);
        float back = Math.Clamp(MathF.Max((MathF.Abs(aside) + Margin) / HalfWide, MathF.Abs(deep) / MostDeep), 1, MostBack);
        float most = HalfWide * back - Margin;
        Shot.FollowOffset = straight * back + Right * Math.Clamp(aside, -most, most)
            + Deep * Math.Clamp(deep, -MostDeep, MostDeep);
    }
}
