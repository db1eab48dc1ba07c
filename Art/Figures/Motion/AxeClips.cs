namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Work with an axe or a pick, for the upper body alone: the legs go on as they do. A blow is drawn back slowly, falls in a moment, and
/// sticks before it is pulled out. Each call makes a clip of its own, to which the user adds what the blow does.
/// </summary>
public static class AxeClips
{
    /// <summary>The share of a clip at which the blow falls.</summary>
    public const float Impact = 0.5f;

    private const float Seconds = 0.62f;

    /// <summary>How far an arm is raised that carries an axe on the shoulder.</summary>
    private const float Shoulder = 128;

    /// <summary>When the axe begins to fall, when it has come free again.</summary>
    private const float Falls = 0.36f, Free = 0.68f;

    /// <summary>How far the upper body turns away from the goal before a blow, and into it.</summary>
    private const float DrawnBack = 30, Struck = -26;

    /// <summary>How far he whirls to each side.</summary>
    private const float Sweep = 95;

    private static readonly string[] Upper = ["Hips", "Head", "Arm.L", "Arm.R"];

    public static Clip Chop() => new Clip("Harvest", Seconds, loops: true).Pose(Upper, static (parts, t) =>
    {
        float share = t / Seconds, back = 1 - Rise(share, Falls, Impact) + Rise(share, Free, 1);
        float hit = Rise(share, Falls, Impact) * (1 - Rise(share, Impact, Free));
        float tremble = share > Impact && share < Free ? MathF.Sin(t * 90) * (Free - share) * 9 : 0;
        Hips(parts[0], -0.03f * hit, new(float.Lerp(22, -13, back), float.Lerp(Struck, DrawnBack, back), tremble * 0.4f),
            1 + 0.05f * back - 0.05f * hit);
        parts[1].LocalAngles = Figure.HeadTip + new Vector3(float.Lerp(-10, 7, back), float.Lerp(18, -20, back), 0);
        Arm(parts[2], -1, float.Lerp(72, 96, back), float.Lerp(-16, -30, back), 1.15f);
        Arm(parts[3], 1, float.Lerp(52, 172, back) + tremble, float.Lerp(-10, 48, back), 1.3f);
    });

    /// <summary>Far round to one side and to the other, with the axe stretched out.</summary>
    public static Clip Whirl() => new Clip("Whirl", Seconds, loops: true).Pose(Upper, static (parts, t) =>
    {
        Hips(parts[0], 0, new(6, MathF.Sin(t / Seconds * MathF.Tau) * Sweep, 0), 1);
        parts[1].LocalAngles = Figure.HeadTip;
        Arm(parts[2], -1, 0, 84, 1.2f);
        Arm(parts[3], 1, 20, 92, 1.45f);
    });

    /// <summary>It rests on the right shoulder.</summary>
    public static Clip Ready() => new Clip("Ready", 1.4f, loops: true) { FadeIn = .12f }.Pose(["Arm.R"], static (parts, t) =>
        Arm(parts[0], 1, Shoulder + MathF.Sin(t / 1.4f * MathF.Tau) * 3, 26, 1.1f));

    /// <summary>One quick blow from the shoulder and back to it: straight down, or across.</summary>
    /// <param name="impact">Seconds until it falls.</param>
    public static Clip Strike(string name, float seconds, float impact, bool isAcross) => new Clip(name, seconds).Pose(Upper, (parts, t) =>
    {
        float drawn = impact * .55f, back = Rise(t, 0, drawn) * (1 - Rise(t, drawn, impact)),
            hit = Rise(t, drawn, impact) * (1 - Rise(t, seconds * .78f, seconds));
        if (isAcross)
        {
            Hips(parts[0], -.03f * hit, new(hit * 8, back * 46 - hit * 58, 0), 1);
            parts[1].LocalAngles = Figure.HeadTip + new Vector3(0, back * -30 + hit * 40, 0);
            Arm(parts[2], -1, 20 - hit * 40, 17 + hit * 30, 1);
            Arm(parts[3], 1, Shoulder - (back + hit) * 40, 26 + back * 50 - hit * 40, 1.15f + hit * .2f);
            return;
        }

        Hips(parts[0], -.04f * hit, new(hit * 24 - back * 14, hit * -16 + back * 12, 0), 1 + back * .07f - hit * .05f);
        parts[1].LocalAngles = Figure.HeadTip + new Vector3(hit * -14 + back * 6, 0, 0);
        Arm(parts[2], -1, 20 + back * 130 + hit * 40, 17 - (back + hit) * 24, 1.1f);
        Arm(parts[3], 1, Shoulder + back * 66 - hit * 86, 26 - hit * 30, 1.15f + hit * .2f);
    });

    /// <summary>0 while the axe is drawn back, 1 when it has struck.</summary>
    public static float BlowOf(Transform hips) =>
        Math.Clamp((DrawnBack - Angles3.Difference(0, hips.LocalAngles.Y)) / (DrawnBack - Struck), 0, 1);

    private static void Hips(Transform hips, float raise, Vector3 angles, float stretch)
    {
        hips.LocalPosition = new(0, Figure.Hip + raise, 0);
        hips.LocalAngles = angles;
        hips.LocalScale = new(1, stretch, 1);
    }

    private static void Arm(Transform arm, int side, float forward, float off, float length)
    {
        arm.LocalAngles = new(-forward, 0, side * off);
        arm.LocalScale = new(1, length, 1);
    }

    private static float Rise(float share, float from, float to)
    {
        float t = Math.Clamp((share - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }
}
