namespace Quandrel.Tests.Games.PileDelve;

using Quandrel.PileDelve;

/// <summary>Looks before it falls.</summary>
public static class CarefulPlayer
{
    public static bool IsSafe(BallBehaviour ball) => !ball.IsCaught && ball.GetSegmentBelow() is { Breakable: true } or { Goal: true };

    /// <summary>Whether to fall in order to lose: down to a ring with something hard in it, then onto just that, and hold on.</summary>
    public static bool WantsToLose(BallBehaviour ball)
    {
        if (ball.IsCaught) return true;
        return ball.GetSegmentBelow() is { } below && (!below.Breakable || below.Ring.Segments.TrueForAll(static segment => segment.Breakable));
    }
}
