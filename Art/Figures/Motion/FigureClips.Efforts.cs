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

    /// <summary>Takes what lies on "Load" from the ground and brings it over the head, where <see cref="HoldUp"/> goes on.</summary>
    public static readonly Clip LiftUp = Puppet("Lift Up", 1.2f, false, static (pose, t) =>
    {
        float down = Rise(t, 0, .25f) * (1 - Rise(t, .38f, .7f)), up = Rise(t, .45f, 1.02f), strain = Rise(t, .4f, .6f) * (1 - Rise(t, .9f, 1.1f));
        pose.Rig();
        pose.Hips(-down * .09f, new(down * 34 - strain * 8, 0, Wave(t, .12f) * strain * 1.5f));
        pose.Head(down * 10 - up * 12);
        foreach (int side in FigureParts.Sides)
        {
            pose.Arm(side, float.Lerp(60, Raised, up), float.Lerp(-4, 8, up), 1.3f + up * .3f);
            pose.Leg(side, side * down * 8, 0, down * .03f);
        }

        Overhead(pose, up, -down * .42f * (1 - up));
        pose.Eyes(1 - strain);
    });

    public static readonly Clip HoldUp = Puppet("Hold Up", 5.6f, true, static (pose, t) =>
    {
        Stand(pose, t);
        RaiseArms(pose, Wave(t, 1.4f));
    });

    public static readonly Clip HoldUpWalk = Puppet("Hold Up Walk", WalkGait.Period, true, static (pose, t) =>
        RaiseArms(pose, Stride(pose, WalkGait, t / WalkGait.Period, .03f, -2)));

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

    /// <summary>Up a wall or a ladder that stands before the face; one round is two rungs.</summary>
    public static readonly Clip Climb = Puppet("Climb", .9f, true, static (pose, t) =>
    {
        float reach = Wave(t, .9f);
        pose.Rig(new(0, MathF.Abs(reach) * .03f, 0));
        pose.Hips(0, new(-4, reach * 6, -reach * 7));
        pose.Head(-20, reach * 10);
        foreach (int side in FigureParts.Sides)
        {
            float high = .5f + .5f * reach * side;
            pose.Arm(side, float.Lerp(112, 176, high), 10, 1.15f + high * .35f);
            pose.Leg(side, float.Lerp(-12, -62, 1 - high), (1 - high) * .10f, .05f);
        }

        pose.Eyes(1);
    });

    /// <summary>Once around in the air, forwards; whoever moves the object decides how far.</summary>
    public static readonly Clip Somersault = Puppet("Somersault", .75f, false, static (pose, t) =>
    {
        const float middle = .62f;
        float turn = Rise(t, .1f, .6f) * 360, air = MathF.Sqrt(MathF.Sin(MathF.PI * Math.Clamp((t - .04f) / .62f, 0, 1))), tuck = Held(t, .75f, .2f);
        float crouch = Rise(t, .6f, .67f) * (1 - Rise(t, .67f, .75f));
        var (sine, cosine) = MathF.SinCos(turn * MathF.PI / 180);
        pose.Rig(new(0, middle * (1 - cosine) + air * .45f, -middle * sine), new(turn, 0, 0));
        pose.Hips(-crouch * .07f, new(tuck * 26 + crouch * 8, 0, 0), 1 - crouch * .08f);
        pose.Head(tuck * 16);
        foreach (int side in FigureParts.Sides)
        {
            pose.Arm(side, tuck * 66, 17 - tuck * 22, 1 + tuck * .2f);
            pose.Leg(side, -tuck * 96, tuck * .08f, tuck * .05f);
        }

        pose.Eyes(tuck > .6f ? 0 : 1);
    });

    /// <summary>From where <see cref="Drop"/> ends back onto the feet, with a shake of the head.</summary>
    public static readonly Clip GetUp = Puppet("Get Up", 1.15f, false, static (pose, t) =>
    {
        float lying = 1 - Rise(t, .05f, .5f), sitting = Rise(t, .1f, .45f) * (1 - Rise(t, .5f, .85f)),
            dizzy = Rise(t, .7f, .8f) * (1 - Rise(t, 1, 1.15f));
        pose.Rig(new(0, lying * .25f + sitting * (.06f - Figure.Hip), lying * .1f), new(-90 * lying, 0, 0));
        pose.Hips(0, new(sitting * 22, 0, 0));
        pose.Head(lying * 12 + dizzy * 4, Wave(t, .18f) * dizzy * 18);
        foreach (int side in FigureParts.Sides)
        {
            pose.Arm(side, sitting * 30, 17 + lying * 62 + sitting * 20);
            pose.Leg(side, -sitting * 84, sitting * .03f, sitting * .08f);
        }

        pose.Eyes(lying > .5f ? 0 : 1, asleep: true);
    });

    /// <summary>Arms that hold something above the head, and how far above the usual place of a load that is.</summary>
    private const float Raised = 178, AboveHead = 1.02f;

    private static void RaiseArms(PuppetPose pose, float sway)
    {
        foreach (int side in FigureParts.Sides) pose.Arm(side, Raised, 8 + sway * side, 1.6f);
        Overhead(pose, 1, sway * .008f);
    }

    private static void Overhead(PuppetPose pose, float share, float raise)
    {
        pose.Load(share * AboveHead + raise);
        pose.Load(new Vector3(0, 0, -Figure.Load.Z * share));
    }
}
