/*
 * Makes the clips for greetings, joy, blows, falls and ways through air and water. Each formula
 * computes its pose from t, in seconds, without any memory of the frame before. Many multiply a
 * Rise by one minus a later Rise, which gives a share that goes up, may hold, and comes down
 * again; trunk and limbs are then scaled by it. Both punches run through Punch, while FigureMoves
 * puts Jump, WaveHand, Clap and Cheer into its state table.
 */
namespace Quandrel.Art;

using Quandrel.Runtime;
using static Quandrel.Art.Rhythm;

public static partial class FigureClips
{
    /// <summary>Crouches, stretches with the arms up, lands softly; whoever moves the object decides how high.</summary>
    public static readonly Clip Jump = Puppet("Jump", .55f, false, static (pose, t) =>
    {
        // Two crouches: the first is deepest at .07, just where air begins to rise, the second at
        // .47, shortly after air is back to 0 at .45. Moving one of these times means moving its
        // partner in the next line.
        float crouch = Rise(t, 0, .07f) * (1 - Rise(t, .07f, .14f)) + Rise(t, .42f, .47f) * (1 - Rise(t, .47f, .55f));
        float air = Rise(t, .07f, .18f) * (1 - Rise(t, .34f, .45f));
        pose.Rig(new(0, air * .10f, 0));
        pose.Hips(-crouch * .07f, new(crouch * 10 - air * 5, 0, 0), 1 + air * .08f - crouch * .10f);
        pose.Head(-air * 8 + crouch * 5);
        foreach (int side in FigureParts.Sides)
        {
            pose.Arm(side, air * 30 - crouch * 35, 17 + air * 95);
            // A negative angle brings a leg forward, as in Gait.At, so in the air the right leg
            // leads by 38 degrees and the left one trails by 24.
            pose.Leg(side, air * (side > 0 ? -38 : 24), air * .05f);
        }

        pose.Eyes(1);
    });

    /// <summary>Greets with the right hand.</summary>
    public static readonly Clip WaveHand = Puppet("Wave", 1.8f, false, static (pose, t) =>
    {
        float up = Held(t, 1.8f, .25f);
        // Stand poses everything but the arms. That is why the idle left arm is set below too, and
        // why hips and head have to come after this call.
        Stand(pose, t);
        pose.Hips(up * .01f, new(0, 0, up * 3));
        pose.Head(-up * 3, 0, -up * 7);
        pose.Arm(-1, 0, 17);
        pose.Arm(1, up * 10, 17 + up * (106 + Wave(t, .42f) * 17), 1 + up * .55f);
    });

    public static readonly Clip Clap = Puppet("Clap", 1.5f, false, static (pose, t) =>
    {
        float up = Held(t, 1.5f, .2f), beat = MathF.Abs(Wave(t, .5f));
        Stand(pose, t);
        pose.Hips(up * beat * .02f, new(up * 2, 0, 0));
        pose.Head(up * (beat * 4 - 3), 0, up * Wave(t, 1) * 4);
        // With the arms fully up, the beat moves the second angle between -22 and 12. At an up of
        // 0 it is 17 whatever the beat, about the angle of Idle, so the clip starts and ends
        // without a jerk.
        foreach (int side in FigureParts.Sides) pose.Arm(side, up * 74, float.Lerp(17, -22 + beat * 34, up), 1 + up * .18f);
        pose.Eyes(up > .5f ? 0 : 1);
    });

    /// <summary>Hops with both arms up, eyes closed for joy.</summary>
    public static readonly Clip Cheer = Puppet("Cheer", .9f, true, static (pose, t) =>
    {
        // The squash is 0 from a hop of .3 upwards and grows to 1 at the ground: a hop of .15
        // gives .5. The lean changes sides halfway through the clip; since it is multiplied by
        // hop, the change stays hidden as long as it falls on a landing.
        float hop = MathF.Abs(Wave(t, .9f)), squash = MathF.Max(0, .3f - hop) / .3f, side2 = t < .45f ? 1 : -1;
        pose.Rig(new(0, hop * .26f, 0));
        pose.Hips(-squash * .05f, new(-4, side2 * hop * 9, 0), 1 + hop * .05f - squash * .08f);
        pose.Head(-7, 0, side2 * hop * 7);
        foreach (int side in FigureParts.Sides)
        {
            pose.Arm(side, 12, 132 + Wave(t, .225f) * 9, 1.4f);
            pose.Leg(side, hop * (side == (int)side2 ? -30 : 22), hop * .03f);
        }

        pose.Eyes(hop > .45f ? 0 : 1);
    });

    /// <summary>Through the air, with arms and legs that look for a hold.</summary>
    public static readonly Clip Fall = Puppet("Fall", .6f, true, static (pose, t) =>
    {
        // The periods used here, .6 and .3, go evenly into the clip's .6 seconds, so the loop
        // closes without a jump. A new length needs new periods.
        pose.Rig(default, new(-8, 0, Wave(t, .6f) * 4));
        pose.Hips(0, default, 1.05f);
        pose.Head(10, 0, Wave(t, .6f, .25f) * 4);
        foreach (int side in FigureParts.Sides)
        {
            pose.Arm(side, Wave(t, .3f, side * .2f) * 24, 120 + Wave(t, .3f, side * .15f) * 20, 1.1f);
            pose.Leg(side, Wave(t, .3f, side * .25f) * 34 - 8);
        }

        pose.Eyes(1);
    });

    /// <summary>Knocked over, and stays on the ground.</summary>
    public static readonly Clip Drop = Puppet("Drop", .7f, false, static (pose, t) =>
    {
        // The bounce starts at .42, just when down is full. From .66 on nothing moves any more,
        // and the last pose lies on its back at a height of .25, like Lie.
        float down = Rise(t, 0, .42f), bounce = Rise(t, .42f, .52f) * (1 - Rise(t, .52f, .66f));
        // The sine is 0 at both ends of the fall and adds .12 in the middle, so the body tips over
        // in an arc: at a down of .5 it is at .125 + .12 = .245.
        pose.Rig(new(0, down * .25f + bounce * .05f + MathF.Sin(down * MathF.PI) * .12f, down * .1f), new(-90 * down + bounce * 7, 0, 0));
        pose.Hips(0, default);
        pose.Head(down * 12);
        foreach (int side in FigureParts.Sides)
        {
            pose.Arm(side, 0, 17 + down * 62);
            pose.Leg(side, -bounce * 20, 0);
        }

        pose.Eyes(1 - down, asleep: true);
    });

    /// <summary>Swings what the right hand holds from over the shoulder; the blow falls at 0.5.</summary>
    public static readonly Clip Chop = Puppet("Chop", .62f, true, static (pose, t) =>
    {
        // Starts at 1, is 0 from .31 to .40 and is 1 again at .62, the clip's end, so the loop
        // closes with the arm raised. The 0.5 of the blow is a share of the clip: .5 * .62 = .31.
        float back = 1 - Rise(t, .18f, .31f) + Rise(t, .40f, .62f);
        pose.Rig();
        pose.Hips(-.012f + back * .012f, new(float.Lerp(15, -8, back), float.Lerp(-14, 16, back), 0));
        pose.Head(float.Lerp(-8, 5, back), float.Lerp(10, -12, back));
        pose.Arm(1, float.Lerp(38, 165, back), float.Lerp(-4, 62, back), 1.3f);       // out at the side, past the head
        pose.Arm(-1, float.Lerp(58, 24, back), 4);
        pose.Leg(-1, -16, 0, .02f);
        pose.Leg(1, 12, 0, -.02f);
        pose.Eyes(1);
    });

    /// <summary>The fist is out at 0.4.</summary>
    public static readonly Clip PunchRight = Puppet("Right Punch", .38f, false, static (pose, t) => Punch(pose, t, 1));
    public static readonly Clip PunchLeft = Puppet("Left Punch", .38f, false, static (pose, t) => Punch(pose, t, -1));

    /// <summary>On the seat of the trousers down a slope, arms up.</summary>
    public static readonly Clip Slide = Puppet("Slide", .8f, true, static (pose, t) =>
    {
        // Lowers the figure by the height of its hip, less .06, so that the seat and not the soles
        // is at the object's place.
        pose.Rig(new(0, .06f - Figure.Hip, 0), new(0, 0, Wave(t, .8f) * 3));
        pose.Hips(0, new(-20, 0, 0));
        pose.Head(14, 0, Wave(t, .8f, .2f) * 5);
        foreach (int side in FigureParts.Sides)
        {
            pose.Arm(side, 10, 128 + Wave(t, .4f, side * .2f) * 14, 1.1f);
            pose.Leg(side, -84 + Wave(t, .4f, side * .25f) * 5, .03f, .08f);
        }

        pose.Eyes(1);
    });

    /// <summary>Flat on the water, the object at its surface.</summary>
    public static readonly Clip Swim = Puppet("Swim", 1, true, static (pose, t) =>
    {
        pose.Rig(new(0, -.10f + Wave(t, .5f) * .02f, -.55f), new(72, 0, 0));
        pose.Hips(0, new(0, Wave(t, 1) * 10, 0));
        // Bends back 58 of the body's 72 degrees, so the face looks ahead and not down into the
        // water.
        pose.Head(-58, 0, Wave(t, 1) * 5);
        foreach (int side in FigureParts.Sides)
        {
            // A full turn each second closes the loop only because the clip lasts exactly 1
            // second. The right arm is half a turn away from the left, so they pull by turns.
            pose.Arm(side, t * 360 + (side > 0 ? 180 : 0), 14, 1.15f);
            pose.Leg(side, Wave(t, .25f, side * .25f) * 22);
        }

        pose.Eyes(1);
    });

    /// <summary>Face down through the air, arms spread like wings.</summary>
    public static readonly Clip Fly = Puppet("Fly", 1.6f, true, static (pose, t) =>
    {
        pose.Rig(new(0, .35f + Wave(t, 1.6f) * .04f, -.5f), new(66, 0, Wave(t, 1.6f, .2f) * 5));
        pose.Hips(0, default, 1.04f);
        pose.Head(-50);
        foreach (int side in FigureParts.Sides)
        {
            pose.Arm(side, 0, 88 + Wave(t, .4f) * 5, 1.15f);
            pose.Leg(side, 6 + Wave(t, .4f, side * .25f) * 7);
        }

        pose.Eyes(1);
    });

    /// <summary>Takes a blow: the head flies back, the feet stay.</summary>
    public static readonly Clip Hurt = Puppet("Hurt", .42f, false, static (pose, t) =>
    {
        // Full after .06 seconds, held until .14, then slowly gone by .42, the end of the clip.
        float hit = Rise(t, 0, .06f) * (1 - Rise(t, .14f, .42f));
        pose.Rig();
        pose.Hips(0, new(-hit * 16, hit * 12, 0), 1 - hit * .04f);
        pose.Head(-hit * 16, -hit * 10, hit * 10);
        foreach (int side in FigureParts.Sides)
        {
            pose.Arm(side, hit * 48, 17 + hit * 26);
            pose.Leg(side, side * hit * 16);
        }

        // Twice as fast as the hit itself: the value is down to 0 when the hit is only at half.
        pose.Eyes(1 - hit * 2);
    });

    /// <summary>
    /// The fist is 1 for right or -1 for left: it picks the arm and leg, and as a factor mirrors
    /// the turns of hips and head. The wind-up peaks at .08 and the hit at .15, which is about .4
    /// of the .38 seconds; a clip of another length would shift that share.
    /// </summary>
    private static void Punch(PuppetPose pose, float t, int fist)
    {
        float back = Rise(t, 0, .08f) * (1 - Rise(t, .08f, .15f)), hit = Rise(t, .08f, .15f) * (1 - Rise(t, .20f, .38f));
        pose.Rig();
        pose.Hips(0, new(hit * 8 - back * 4, fist * (back * 14 - hit * 26), 0));
        pose.Head(-hit * 4, fist * hit * 20);
        pose.Arm(fist, hit * 92 - back * 30, 17 - hit * 20, 1 + hit * .45f);
        pose.Arm(-fist, 40 * (hit + back), 12);
        pose.Leg(-fist, -hit * 16);
        pose.Leg(fist, hit * 14);
        pose.Eyes(1);
    }
}
