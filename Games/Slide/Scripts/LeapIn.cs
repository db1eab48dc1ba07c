/*
 * Brings a racer from where he waits onto his seat in the chute, for rivals and player alike. A
 * turn and a jump start together and end apart, and the callbacks tell the caller of both moments.
 */
namespace Slide;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>How somebody jumps into the chute at the start.</summary>
internal static class LeapIn
{
    private const float TurnSeconds = .5f, JumpSeconds = .8f, PunchSeconds = .3f;

    private static readonly Vector3 Punch = new(.2f, -.4f, .2f);

    /// <param name="seat">Where he comes down.</param>
    /// <param name="slid">He has begun to slide.</param>
    public static void Begin(Transform jumper, CharacterVisuals look, Transform seat, float height, Action landed, Action? slid = null)
    {
        look.AnimJump();
        jumper.LookAt(seat.Position);
        // Ends after .5 seconds while the jump takes .8, so slid comes .3 seconds before landed.
        jumper.TweenLookAt(seat.Position, TurnSeconds).OnComplete(() =>
        {
            look.AnimSlide();
            slid?.Invoke();
            if (GameManager.Exists(out var race)) race.splashEffect.Create(seat.Position, Quaternion.Identity);
            jumper.TweenPunchScale(Punch, PunchSeconds, vibrato: 1, elasticity: .2f).OnComplete(() => jumper.LocalScale = Vector3.One);
        });
        jumper.TweenJump(seat.Position, height, JumpSeconds).OnComplete(landed);
    }
}
