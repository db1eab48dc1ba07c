namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;
using static Quandrel.Art.Rhythm;

// In boats, and beside them.
public static partial class FigureClips
{
    /// <summary>Sits and pulls a paddle through the water on the right: a part "Paddle" of the hips.</summary>
    public static readonly Clip Row = Puppet("Row", 1.1f, true, static (pose, t) =>
    {
        float pull = Wave(t, 1.1f, .25f);
        pose.Rig(new(0, .055f - Figure.Hip, 0));
        pose.Hips(0, new(2 + pull * 10, -1 - pull * 9, 5 - pull * 2));
        pose.Head(-1 - pull * 6, 1 + pull * 7);
        pose.Arm(1, 48 + pull * 14, 32 - pull * 2);
        pose.Arm(-1, 79 + pull * 13, -27 + pull * 3);
        foreach (int side in FigureParts.Sides) pose.Leg(side, -76, .03f, .08f);
        pose.Eyes(1);
    }).Turn("Paddle", [(0, new Vector3(-26, 0, 34)), (.5f, new Vector3(20, 0, 34)), (1, new Vector3(-26, 0, 34))]);

    /// <summary>Ducks, both hands on the head: something comes flying.</summary>
    public static readonly Clip TakeCover = Puppet("Take Cover", 1.2f, true, static (pose, t) =>
    {
        float shake = Wave(t, .15f);
        pose.Rig(new(shake * .008f, 0, 0));
        pose.Hips(-.10f, new(10, 0, shake), .94f);
        pose.Head(-6, shake * 2, 0);
        foreach (int side in FigureParts.Sides)
        {
            pose.Arm(side, 16, 150 + shake, 1.75f);
            pose.Leg(side, -side * 16, -.03f);
        }

        pose.Eyes(1);
    });

    /// <summary>Up to the chest in the water, which is at the object's place, with both arms high.</summary>
    public static readonly Clip CallForHelp = Puppet("Call For Help", 1.8f, true, static (pose, t) =>
    {
        pose.Rig(new(0, -.50f + MathF.Abs(Wave(t, .9f)) * .05f, 0), new(0, 0, Wave(t, 1.8f) * 4));
        pose.Hips();
        pose.Head(-6, Wave(t, 1.8f, .1f) * 8, Wave(t, .9f) * 5);
        foreach (int side in FigureParts.Sides)
        {
            pose.Arm(side, 14, 144 + side * Wave(t, .9f) * 13, 1.9f);
            pose.Leg(side, Wave(t, .6f, side * .25f) * 20);
        }

        pose.Eyes(Blink(t, 1.2f));
    });

    /// <summary>Stands and points ahead, a hand over the eyes.</summary>
    public static readonly Clip Steer = Puppet("Steer", 1.6f, true, static (pose, t) =>
    {
        float sway = Wave(t, 1.6f);
        pose.Rig();
        pose.Hips(MathF.Abs(sway) * .015f, new(5, -8, sway * 2));
        pose.Head(-5, 6 + sway * 4, sway * 2);
        pose.Arm(1, 92 + sway * 5, 4, 1.5f);
        pose.Arm(-1, 20, 40 + sway * 4);
        pose.Leg(1, -14, 0, .03f);
        pose.Leg(-1, 12, 0, -.02f);
        pose.Eyes(Blink(t, .9f));
    });
}
