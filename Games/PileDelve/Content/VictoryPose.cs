namespace Quandrel.PileDelve.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Arranges the last picture as soon as its object is switched on: the friend turns to the viewer, and the tower runs out until no
/// flag stands before the ball. Each flag stands behind whoever waits beside it.
/// </summary>
public sealed class VictoryPose : Component
{
    private const float TowardsViewer = 176, Seconds = 0.35f, BetweenFlags = 90, FlagAside = .6f, GuestAside = .2f;

    public required Transform Friend { get; init; }
    public required Stack Tower { get; init; }

    protected override void OnEnabled()
    {
        Friend.TweenRotate(new Vector3(0, TowardsViewer, 0), Seconds).Ease(Ease.OutBack);
        float angle = Tower.Transform.Angles.Y, speed = Tower._defaultRotateSpeed;
        float rest = (speed > 0 ? MathF.Ceiling(angle / BetweenFlags) : MathF.Floor(angle / BetweenFlags)) * BetweenFlags;
        foreach (var segment in Tower._goalRing.Segments) Arrange(segment, rest);
        // So long that it slows down evenly from the speed it had.
        Tower.Transform.TweenRotate(new Vector3(0, rest, 0), (rest - angle) * 2 / speed).Ease(Ease.OutQuad);
    }

    private static void Arrange(Segment segment, float rest)
    {
        if (segment.Object.Find("Flag") is not { } flag || segment.Object.Find("Guest") is not { } guest) return;
        float side = MathF.Sin((segment.Transform.LocalAngles.Y + rest) * MathF.PI / 180) > 0 ? -1 : 1;
        flag.Transform.TweenLocalMove(flag.Transform.LocalPosition with { X = side * FlagAside }, Seconds);
        guest.Transform.TweenLocalMove(guest.Transform.LocalPosition with { X = -side * GuestAside }, Seconds);
    }
}
