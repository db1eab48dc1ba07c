/*
 * Animates things through a single part, "Look". The animators share one state table, where the
 * switch "moving" brings in the hopping clip; phase only sets the tempo, from .85 to just under
 * 1.2 for values from 0 up (1 gives .99).
 */
namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>How things in one piece live: they breathe, and hop when they run.</summary>
public static class HopClips
{
    /// <summary>
    /// Move and Turn hold still on purpose: with them this clip also sets the place and tilt that
    /// Fleeing changes.
    /// </summary>
    private static readonly Clip Resting = new Clip("Resting", 2.4f, loops: true)
        .Scale("Look", [(0, Vector3.One), (.5f, new(1.02f, .97f, 1.02f)), (1, Vector3.One)]).Move("Look", [(0, default), (1, default)])
        .Turn("Look", [(0, default), (1, default)]);

    /// <summary>
    /// First and last keys are equal, so the hops join; the squash belongs to the landing there.
    /// </summary>
    private static readonly Clip Fleeing = new Clip("Fleeing", .32f, loops: true)
        .Move("Look", [(0, default), (.5f, new(0, .22f, 0)), (1, default)], Ease.OutQuad)
        .Turn("Look", [(0, new(8, 0, -9)), (.5f, new(-6, 0, 9)), (1, new(8, 0, -9))])
        .Scale("Look", [(0, new(1.12f, .84f, 1.12f)), (.3f, new(.94f, 1.10f, .94f)), (.7f, Vector3.One), (1, new(1.12f, .84f, 1.12f))]);

    private static readonly StateTable Table = new StateTable().Add("Resting", Resting).AddWhile("moving", Fleeing);

    /// <param name="phase">Nobody breathes in step with his neighbours.</param>
    public static Animator Animator(float phase) => new(Table) { Speed = .85f + phase * 7 % 5 * .07f };
}
