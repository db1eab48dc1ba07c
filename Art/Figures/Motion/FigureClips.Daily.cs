/*
 * Builds three clips for everyday doings. Each hands Puppet a formula that works out its pose from
 * t alone, so nothing carries over between frames. Shares between 0 and 1 time the phases, and
 * trunk, head and limbs are blended by them.
 */
namespace Quandrel.Art;

using Quandrel.Runtime;
using static Quandrel.Art.Rhythm;

public static partial class FigureClips
{
    /// <summary>Sits like <see cref="Sit"/>, takes a bite again and again, and enjoys it.</summary>
    public static readonly Clip Eat = Puppet("Eat", 1.9f, true, static (pose, t) =>
    {
        // The bite is over at 1.2. The chewing has faded out by 1.9, the clip's end, which it
        // must: its .24 beat doesn't go evenly into 1.9 and would jump at the loop.
        float bite = Rise(t, .1f, .5f) * (1 - Rise(t, .8f, 1.2f)), chew = Rise(t, .6f, .8f) * (1 - Rise(t, 1.7f, 1.9f)) * Wave(t, .24f);
        pose.Rig(new(0, .055f - Figure.Hip, 0));
        pose.Hips(0, new(-3 + bite * 9, 0, 0), 1 + chew * .006f);
        pose.Head(4 + bite * 6 + chew * 2.2f, 0, chew * 1.5f);
        foreach (int side in FigureParts.Sides)
        {
            pose.Arm(side, float.Lerp(46, 96, bite), float.Lerp(7, -12, bite), 1 + bite * .1f);
            pose.Leg(side, -72 + Wave(t, .95f) * 6 * side, .03f, .08f);
        }

        pose.Eyes(t is > .55f and < 1.5f ? 0 : 1);
    });

    /// <summary>Steps from side to side with swinging arms.</summary>
    public static readonly Clip Dance = Puppet("Dance", 1.6f, false, static (pose, t) =>
    {
        float on = Held(t, 1.6f, .15f), sway = Wave(t, .8f) * on, hop = MathF.Abs(Wave(t, .8f)) * on;
        pose.Rig(new(sway * .12f, hop * .10f, 0), new(0, sway * 24, 0));
        pose.Hips(-.02f * on, new(0, 0, sway * -9), 1 + hop * .04f);
        pose.Head(-4 * on, 0, sway * 10);
        foreach (int side in FigureParts.Sides)
        {
            pose.Arm(side, on * (30 + side * Wave(t, .8f) * 40), 17 + on * 95, 1 + on * .25f);
            // Only the leg on the side of the sway is lifted: at a sway of .5 the right one gets
            // 11 degrees and .025, the left one -11 and 0.
            pose.Leg(side, side * sway * 22, MathF.Max(0, side * sway) * .05f);
        }

        pose.Eyes(on > .5f ? 0 : 1);
    });

    /// <summary>Busy hands over a worktop, with a look up now and then.</summary>
    public static readonly Clip Work = Puppet("Work", 2.4f, true, static (pose, t) =>
    {
        float look = Rise(t, 1.5f, 1.7f) * (1 - Rise(t, 2.1f, 2.4f));
        // Has to come first: hips, head and eyes are posed again below, while rig and legs stay as
        // Stand leaves them.
        Stand(pose, t);
        pose.Hips(0, new(6 - look * 5, Wave(t, 1.2f) * 4, 0));
        pose.Head(9 - look * 12, Wave(t, 2.4f) * 5, 0);
        foreach (int side in FigureParts.Sides) pose.Arm(side, 56 + Wave(t, .48f, side * .25f) * 12 * (1 - look), -2, 1.1f);
        pose.Eyes(Blink(t, 1.9f));
    });
}
