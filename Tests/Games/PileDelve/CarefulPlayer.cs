namespace Quandrel.Tests.Games.PileDelve;

using System.Numerics;
using Quandrel.PileDelve;
using Quandrel.Runtime;

/// <summary>Looks before it falls.</summary>
public static class CarefulPlayer
{
    private static readonly Vector3 Above = new(0, 0.3f, 0);

    /// <summary>What the ball would hit next; none before the tower stands.</summary>
    public static Segment? Below(BallBehaviour ball) =>
        Physics.Raycast(ball._ball.Position + Above, -Vector3.UnitY, out var hit, 10, ball._segmentLayer, triggers: true)
            ? hit.Object.Require<SegmentCollider>().MySegment
            : null;

    public static bool IsSafe(BallBehaviour ball) => !ball.IsCaught && Below(ball) is { } segment && (segment.Breakable || segment.Goal);

    /// <summary>Whether to fall in order to lose: down to a ring with something hard in it, then onto just that, and hold on.</summary>
    public static bool WantsToLose(BallBehaviour ball)
    {
        if (ball.IsCaught) return true;
        if (Below(ball) is not { } below) return false;
        return !below.Breakable || below.Ring.Segments.TrueForAll(static segment => segment.Breakable);
    }
}
