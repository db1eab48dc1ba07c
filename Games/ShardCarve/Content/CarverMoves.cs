namespace Quandrel.ShardCarve.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What his arms do with the axe while his legs walk: it rests on the shoulder, and falls straight down or sweeps across.</summary>
public static class CarverMoves
{
    private const float Hits = Axe.HitSeconds / Axe.BlowSeconds, Drawn = .22f, Back = .72f;

    private static readonly string[] Upper = ["Hips", "Head", "Arm.L", "Arm.R"];

    private static readonly Clip Ready = new Clip("Ready", 1.4f, loops: true) { FadeIn = .12f }.Pose(["Arm.R"], static (parts, t) =>
        Arm(parts[0], 1, 128 + MathF.Sin(t / 1.4f * MathF.Tau) * 3, 26, 1.1f));

    private static readonly Clip Down = Blow(Axe.SwingDown, static (parts, back, hit) =>
    {
        Hips(parts[0], -.04f * hit, new(hit * 24 - back * 14, hit * -16 + back * 12, 0), 1 + back * .07f - hit * .05f);
        parts[1].LocalAngles = Figure.HeadTip + new Vector3(hit * -14 + back * 6, 0, 0);
        Arm(parts[2], -1, 20 + back * 130 + hit * 40, 17 - (back + hit) * 24, 1.1f);
        Arm(parts[3], 1, 128 + back * 66 - hit * 86, 26 - hit * 30, 1.15f + hit * .2f);
    });

    private static readonly Clip Across = Blow(Axe.SwingAcross, static (parts, back, hit) =>
    {
        Hips(parts[0], -.03f * hit, new(hit * 8, back * 46 - hit * 58, 0), 1);
        parts[1].LocalAngles = Figure.HeadTip + new Vector3(0, back * -30 + hit * 40, 0);
        Arm(parts[2], -1, 20 - hit * 40, 17 + hit * 30, 1);
        Arm(parts[3], 1, 128 - (back + hit) * 40, 26 + back * 50 - hit * 40, 1.15f + hit * .2f);
    });

    private static readonly StateTable Arms = new StateTable()
        .Add("Free")
        .Add("Ready", Ready)
        .Go("Free", "Ready", When.On("Slicing"))
        .Add(Axe.SwingDown, Down, next: "Ready")
        .Add(Axe.SwingAcross, Across, next: "Ready")
        .Go("Ready", Axe.SwingDown, When.Trigger(Axe.SwingDown))
        .Go("Ready", Axe.SwingAcross, When.Trigger(Axe.SwingAcross));

    private static readonly StateTable Hand = new StateTable()
        .Add("Empty", new Clip("Empty", .01f).Scale("Axe", [(0, 0), (1, 0)]))
        .Add("Drawn", new Clip("Draw Axe", .35f).Scale("Axe", [(0, 0), (.6f, 1.7f), (1, 1.25f)]))
        .Go("Empty", "Drawn", When.On("Axe Visible"));

    /// <summary>To be played over the usual moves.</summary>
    public static StateTable[] All => [Arms, Hand];

    private delegate void Pose(ReadOnlySpan<Transform> parts, float back, float hit);

    /// <summary>Both shares rise and fall: drawn back, then struck, then back to the shoulder.</summary>
    private static Clip Blow(string name, Pose pose) => new Clip(name, Axe.BlowSeconds * .92f).Pose(Upper, (parts, t) =>
    {
        float share = t / Axe.BlowSeconds;
        pose(parts, Rise(share, 0, Drawn) * (1 - Rise(share, Drawn, Hits)), Rise(share, Drawn, Hits) * (1 - Rise(share, Back, .9f)));
    });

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
