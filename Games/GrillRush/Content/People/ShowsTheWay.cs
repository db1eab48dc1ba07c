namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Leans a shot of some place towards the player, so that one sees where it lies, and never a bare floor.</summary>
internal sealed class ShowsTheWay : Component
{
    private const float Share = .5f, MostAside = .6f, MostDeep = 3.6f;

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
        Shot.FollowOffset = straight + Right * Math.Clamp(Vector3.Dot(way, Right), -MostAside, MostAside)
            + Deep * Math.Clamp(Vector3.Dot(way, Deep), -MostDeep, MostDeep);
    }
}
