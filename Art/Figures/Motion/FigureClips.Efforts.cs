namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;
using static Quandrel.Art.Rhythm;

public static partial class FigureClips
{
    /// <summary>The shares of their clips at which a stone leaves the hand, and an arrow the bow.</summary>
    public const float ThrowLeaves = .52f, ShotLeaves = .62f;

    /// <summary>Over the shoulder, with a step; the thing in the right hand leaves at <see cref="ThrowLeaves"/>.</summary>
    public static readonly Clip Throw = Puppet("Throw", .8f, false, static (pose, t) =>
    {
        float back = Rise(t, 0, .26f) * (1 - Rise(t, .3f, .46f)), through = Rise(t, .3f, .46f) * (1 - Rise(t, .56f, .8f));
        pose.Rig(new(0, 0, through * .10f));
        pose.Hips(-through * .03f, new(through * 20 - back * 14, back * 34 - through * 26, 0));
        pose.Head(back * 6 - through * 8, -back * 28 + through * 18);
        pose.Arm(1, back * 205 + through * 52, 17 + back * 14 - through * 22, 1 + (back + through) * .3f);
        pose.Arm(-1, back * 74 - through * 30, 17 - back * 10 + through * 16);
        pose.Leg(-1, -back * 30 - through * 26);
        pose.Leg(1, back * 10 + through * 28);
        pose.Eyes(1);
    });

    /// <summary>With the bow in the left hand: draws, aims, lets go at <see cref="ShotLeaves"/>.</summary>
    public static readonly Clip Shoot = Puppet("Shoot", 1.1f, false, static (pose, t) =>
    {
        float raised = Held(t, 1.1f, .22f), drawn = Rise(t, .18f, .55f) * (1 - Rise(t, .68f, .72f)),
            recoil = Rise(t, .68f, .72f) * (1 - Rise(t, .74f, .95f));
        pose.Rig();
        pose.Hips(0, new(-drawn * 4 + recoil * 4, raised * 42, 0));
        pose.Head(0, -raised * 40, -drawn * 7);
        pose.Arm(-1, raised * 92, 17 + raised * 26, 1 + raised * .25f);
        pose.Arm(1, raised * 90, 17 - raised * 52 + drawn * 46 + recoil * 60, 1.15f - drawn * .35f);
        pose.Leg(-1, -raised * 14);
        pose.Leg(1, raised * 14);
        pose.Eyes(1 - drawn * .3f);
    });

    /// <summary>Leans against something heavy, step by step.</summary>
    public static readonly Clip Push = Puppet("Push", WalkGait.Period * 1.35f, true, static (pose, t) =>
    {
        float phase = t / (WalkGait.Period * 1.35f), swing = Stride(pose, WalkGait, phase, .015f, 24), strain = Wave(t, WalkGait.Period * .675f);
        pose.Head(-15 + strain * 2, 0, swing * 3);
        foreach (int side in FigureParts.Sides) pose.Arm(side, 108 + strain * 3, 2, 1.25f - strain * .04f);
    });

    /// <summary>Arms around oneself, teeth that chatter.</summary>
    public static readonly Clip Shiver = Puppet("Shiver", 1.6f, true, static (pose, t) =>
    {
        float shake = Wave(t, .08f), gust = .6f + .4f * Wave(t, 1.6f);
        pose.Rig(new(shake * .008f * gust, 0, 0));
        pose.Hips(-.015f, new(9, shake * 1.6f * gust, 0), .97f);
        pose.Head(8 + gust * 4, shake * 3 * gust, Wave(t, 1.6f) * 4);
        foreach (int side in FigureParts.Sides)
        {
            pose.Arm(side, 56 + shake * 2, -34 + shake * side, 1.1f);
            pose.Leg(side, shake * side * 1.5f, 0, 0);
        }

        pose.Eyes(gust > .8f ? .4f : 1);
    });

    /// <summary>There! With the right hand, straight ahead.</summary>
    public static readonly Clip Point = Puppet("Point", 1.6f, false, static (pose, t) =>
    {
        float up = Held(t, 1.6f, .2f), jab = up * MathF.Max(0, Wave(t, .5f)) * .08f;
        Stand(pose, t);
        pose.Hips(up * .01f, new(up * 5, -up * 12, 0));
        pose.Head(-up * 3, up * 8);
        pose.Arm(-1, -up * 14, 17 + up * 8);
        pose.Arm(1, up * 94, 17 - up * 13, 1 + up * .45f + jab);
    });
}
