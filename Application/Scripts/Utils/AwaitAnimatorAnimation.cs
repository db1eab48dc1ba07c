namespace Quandrel.Application.AnimatorUtilities;

using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Waits for what an animator plays.</summary>
public static class AwaitAnimatorAnimation
{
    /// <summary>
    /// Ends when the state that was just asked for has played, or a share of it. The animator takes a frame to get there.
    /// </summary>
    public static async Task AwaitPlayingAnimation(this Animator animator, CancellationToken ct, float lengthMultiplier = 1, int layer = 0)
    {
        await Wait.NextFrame(ct);
        await Wait.Seconds((animator.LengthOf(layer) * lengthMultiplier).SecondsToMilliseconds() / 1000.0, ct);
    }
}
