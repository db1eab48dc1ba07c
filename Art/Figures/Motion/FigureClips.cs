namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;
using static Quandrel.Art.Rhythm;

/// <summary>How a puppet stands, goes, carries and rests.</summary>
public static partial class FigureClips
{
    private static readonly Gait WalkGait = new(.56f, Figure.Hip, .185f, .42f), RunGait = new(.40f, Figure.Hip, .235f, .29f);

    /// <summary>The ground speeds at which the feet of the clips don't slide, for a puppet of scale 1.</summary>
    public static float WalkSpeed => WalkGait.Speed;
    public static float RunSpeed => RunGait.Speed;

    /// <summary>Breathes, looks about a little, blinks.</summary>
    public static readonly Clip Idle = Puppet("Idle", 5.6f, true, static (pose, t) =>
    {
        Stand(pose, t);
        foreach (int side in FigureParts.Sides) pose.Arm(side, 0, 17 + Wave(t, 2.8f) * 1.2f);
    });

    public static readonly Clip Walk = Puppet("Walk", WalkGait.Period, true, static (pose, t) =>
    {
        float phase = t / WalkGait.Period, swing = Stride(pose, WalkGait, phase, .035f, 5);
        foreach (int side in FigureParts.Sides) pose.Arm(side, -swing * side * 42, 19);
    });

    public static readonly Clip Run = Puppet("Run", RunGait.Period, true, static (pose, t) =>
    {
        float phase = t / RunGait.Period, swing = Stride(pose, RunGait, phase, .075f, 13);
        foreach (int side in FigureParts.Sides) pose.Arm(side, -swing * side * 62 + 12, 24);
    });

    /// <summary>Stands with a load before the chest; things are stacked on "Load".</summary>
    public static readonly Clip Carry = Puppet("Carry", 5.6f, true, static (pose, t) =>
    {
        Stand(pose, t, lean: -3.5f);
        Hold(pose, Wave(t, 2.8f) * 1.5f);
        pose.Load(Wave(t, 2.8f) * .006f);
    });

    public static readonly Clip CarryWalk = Puppet("Carry Walk", WalkGait.Period, true, static (pose, t) =>
    {
        float phase = t / WalkGait.Period, swing = Stride(pose, WalkGait, phase, .03f, -2);
        Hold(pose, swing * 2);
        pose.Load(.03f * MathF.Abs(Wave(t, WalkGait.Period)), swing * 1.5f);
    });

    /// <summary>Only the arms of a carrier, to be played over any other clip.</summary>
    public static readonly Clip CarryArms = new Clip("Carry Arms", 1, loops: true).Pose(PuppetPose.Arms, static (arms, _) =>
    {
        for (int i = 0; i < arms.Length; i++) PuppetPose.Arm(arms[i], i * 2 - 1, 63, -6, 1.4f);
    });

    /// <summary>The object stands on the seat's surface; the legs hang over its front edge.</summary>
    public static readonly Clip Sit = Puppet("Sit", 5.6f, true, static (pose, t) =>
    {
        float breath = Wave(t, 2.8f), dangle = Wave(t, 1.4f) * 5;
        pose.Rig(new(0, .055f - Figure.Hip, 0));
        pose.Hips(0, new(-3, 0, 0), 1 + breath * .012f);
        pose.Head(4, Wave(t, 5.6f) * 7, Wave(t, 5.6f, .2f) * 2.5f);
        foreach (int side in FigureParts.Sides)
        {
            pose.Arm(side, 43 + breath * 2, 7);
            pose.Leg(side, -72 + dangle * side, .03f, .08f);
        }

        pose.Eyes(MathF.Min(Blink(t, 1.9f), Blink(t, 4.4f)));
    });

    /// <summary>Bounces on the seat with both arms up, eyes closed for joy.</summary>
    public static readonly Clip SitAndCheer = Puppet("Sit and Cheer", 1.6f, false, static (pose, t) =>
    {
        float up = Held(t, 1.6f, .2f), bounce = up * MathF.Abs(Wave(t, .8f));
        pose.Rig(new(0, .055f - Figure.Hip + bounce * .1f, 0));
        pose.Hips(0, new(-3, 0, up * Wave(t, .8f) * 5), 1 + bounce * .04f);
        pose.Head(4 - up * 12, 0, up * Wave(t, .8f) * 6);
        foreach (int side in FigureParts.Sides)
        {
            pose.Arm(side, float.Lerp(43, 12, up), float.Lerp(7, 130 + Wave(t, .2f) * 9, up), 1 + up * .4f);
            pose.Leg(side, -72 + up * side * Wave(t, .4f) * 16, .03f, .08f);
        }

        pose.Eyes(up > .5f ? 0 : 1);
    });

    /// <summary>On the back, asleep, the middle of the body over the object; the head lies towards -z.</summary>
    public static readonly Clip Lie = Puppet("Lie", 3.6f, true, static (pose, t) =>
    {
        float breath = Wave(t, 3.6f);
        pose.Rig(new(0, .25f, .62f), new(-90, 0, 0));
        pose.Hips(0, default, 1 + breath * .015f);
        pose.Head(16 + breath * 1.5f, 0, 5);
        foreach (int side in FigureParts.Sides)
        {
            pose.Arm(side, 24 + breath * 4, 24);
            pose.Leg(side, -3, 0);
        }

        pose.Eyes(0, asleep: true);
    });

    private delegate void Formula(PuppetPose pose, float seconds);

    private static Clip Puppet(string name, float seconds, bool loops, Formula formula) =>
        new Clip(name, seconds, loops) { FadeIn = .13f }.Pose(PuppetPose.Parts, (parts, time) => formula(new(parts), time));

    /// <summary>Legs and trunk of somebody who waits.</summary>
    private static void Stand(PuppetPose pose, float t, float lean = 0)
    {
        float breath = Wave(t, 2.8f);
        pose.Rig();
        pose.Hips(breath * .006f, new(lean, 0, Wave(t, 5.6f) * .8f), 1 + breath * .012f);
        pose.Head(breath * .8f, Wave(t, 5.6f, .1f) * 4, Wave(t, 5.6f) * 2.5f);
        foreach (int side in FigureParts.Sides) pose.Leg(side, 0);
        pose.Eyes(MathF.Min(Blink(t, 1.3f), MathF.Min(Blink(t, 4.1f), Blink(t, 4.35f))));
    }

    private static void Hold(PuppetPose pose, float swing)
    {
        foreach (int side in FigureParts.Sides) pose.Arm(side, 63 + swing, -6, 1.4f);
    }

    /// <summary>Legs and trunk of somebody on the way; answers how far the right leg is forward, -1 to 1.</summary>
    private static float Stride(PuppetPose pose, Gait gait, float phase, float hop, float lean)
    {
        float swing = MathF.Cos((phase - gait.Stance / 4) * MathF.Tau), air = MathF.Abs(MathF.Sin((phase - gait.Stance / 2) * MathF.Tau));
        pose.Rig();
        pose.Hips(air * hop, new(lean, -swing * 6, -swing * 2.2f), 1 + (air - .5f) * .03f);
        pose.Head(-lean * .5f, swing * 5, swing * 1.2f);
        foreach (int side in FigureParts.Sides)
        {
            var (angle, lift) = gait.At(side > 0 ? phase : phase + .5f);
            // A turned shoe touches the floor with its heel or its toes: the hip gives way by as much.
            float sine = MathF.Sin(MathF.Abs(angle) * MathF.PI / 180), cosine = MathF.Sqrt(1 - sine * sine);
            float sole = Figure.Hip * cosine + (angle < 0 ? .09f : .15f) * sine;
            pose.Leg(side, angle, sole - Figure.Hip + lift * hop * 1.3f);
        }

        pose.Eyes(1);
        return swing;
    }
}
