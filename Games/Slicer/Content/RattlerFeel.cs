/*
 * Watches the Step of the Bouncer above it, and takes each change after the first for a bounce.
 */
namespace Quandrel.Slicing.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Leans into its way, and is squeezed by each wall that it meets.</summary>
internal sealed class RattlerFeel : Component
{
    private const float Lean = 22, Rate = 8, SquashSeconds = .3f;

    private static readonly Vector3 Squash = new(.22f, -.22f, 0);

    private Bouncer bouncer = null!;
    private Vector3 way;
    private float lean;

    protected override void OnStarted() => bouncer = Object.GetInParents<Bouncer>()!;

    protected override void OnLateUpdate()
    {
        var step = bouncer.Step;
        if (way != step)
        {
            if (way != default)
            {
                Object.GetInParents<Trail>()!.Clear();       // it would fold
                // Ending the old punch first restores the full scale; otherwise quick bounces
                // would add up.
                Transform.KillTweens(complete: true);
                Transform.TweenPunchScale(Squash, SquashSeconds, 5, .7f);
            }

            way = step;
        }

        // A Step of zero has no direction, and dividing by its length would spoil the angle.
        lean = lean.Nearing(step.Length() > 0 ? -step.X / step.Length() * Lean : 0, Rate);
        Transform.LocalAngles = new(0, 0, lean);
    }
}
