namespace Quandrel.Application.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// How a chest behaves, as functions of time: it falls, bounces, hops with impatience, holds its breath and bursts open. Heights are
/// in the measure of the screen.
/// </summary>
public static class ChestMoves
{
    /// <summary>Degrees by which the open lid lies back.</summary>
    private const float Open = 112;

    /// <summary>It falls from within the picture, so that nobody is seen cheering at an empty lawn.</summary>
    public const float FallHeight = 660;

    private const float Gravity = 9000;

    /// <summary>How small it is up there, and how far aside: it passes between its friends' faces.</summary>
    private const float Afar = .56f, Aside = 54;

    /// <summary>The parts of a chest of <see cref="ChestStage"/>, as the formulas take them.</summary>
    public static string[] PartsOf(string name) => [name + "Hop", name + "Turn", name + "Lid"];

    /// <summary>Falls from the upper edge of the screen; <paramref name="lands"/> seconds later it stands, and bounces once.</summary>
    public static void Land(ReadOnlySpan<Transform> chest, float t, float lands)
    {
        const float bounce = 0.2f;
        float before = t / lands, after = t - lands;
        float height = after < 0 ? FallHeight * (1 - before * before) : Leap(after, bounce);
        float squash = after < 0 ? 0.12f * before : Shock(after, -0.3f) + Shock(after - bounce, -0.12f);
        float lean = after < 0 ? -10 * (1 - before) : Shock(after, 3);
        Pose(chest, height, squash, lean, lid: Rattle(after, 16) + Rattle(after - bounce, 7));
        if (after >= 0) return;
        chest[0].LocalPosition += new Vector3(Aside * (1 - MathF.Pow(before, 4)), 0, 0);
        chest[0].LocalScale *= float.Lerp(Afar, 1, MathF.Pow(before, 10));
    }

    /// <summary>Stands still, and every other second hops: something in there wants out.</summary>
    public static void Wait(ReadOnlySpan<Transform> chest, float t)
    {
        const float first = 0.14f, second = 0.16f;
        float hop = t - 1;
        Pose(chest, Leap(hop, first) + Leap(hop - first, second),
            Shock(hop - first, -0.07f) + Shock(hop - first - second, -0.1f) + 0.012f * MathF.Sin(t * MathF.Tau / 2),
            Tilt(hop, first, -4) + Tilt(hop - first, second, 5), Rattle(hop - first, 9) + Rattle(hop - first - second, 14));
    }

    /// <summary>The whole opening; it bursts open after <paramref name="bursts"/> seconds.</summary>
    public static void Burst(ReadOnlySpan<Transform> chest, float t, float lands, float bursts)
    {
        const float first = 0.16f, second = 0.2f, breath = 0.22f, leap = 0.3f;
        float start = bursts - breath - first - second;
        if (t < start)
        {
            Land(chest, t, lands);
            return;
        }

        float hop = t - start, after = t - bursts;
        float held = after < 0 ? Ease.OutQuad.At(Math.Clamp((after + breath) / breath, 0, 1)) : 0;
        float height = Leap(hop, first) + Leap(hop - first, second) + Leap(after, leap);
        float squash = Shock(hop - first, -0.1f) + (after < 0 ? -0.24f * held : Shock(after, 0.34f) + Shock(after - leap, -0.2f));
        float lean = Tilt(hop, first, -6) + Tilt(hop - first, second, 8) + (after < 0 ? held * 1.2f * MathF.Sin(t * 90) : 0);
        float lid = Rattle(hop - first, 14) + 5 * held * MathF.Abs(MathF.Sin(t * 45));
        if (after >= 0) lid = Open * (1 - MathF.Exp(-9 * after) * MathF.Cos(15 * after));
        Pose(chest, height, squash, lean, lid);
    }

    /// <summary>Crouches and jumps to a place above it, getting smaller on the way.</summary>
    public static void Fly(ReadOnlySpan<Transform> chest, float t, float seconds, Vector3 to)
    {
        const float crouch = 0.14f;
        float way = Math.Clamp((t - crouch) / (seconds - crouch), 0, 1), held = Math.Clamp(t / crouch, 0, 1);
        Pose(chest, 0, way <= 0 ? -0.25f * Ease.OutQuad.At(held) : 0.2f * (1 - way), -14 * way, lid: 0);
        chest[0].LocalPosition = new(to.X * Ease.OutCubic.At(way), to.Y * Ease.OutQuad.At(way) + 160 * MathF.Sin(way * MathF.PI), 0);
        chest[0].LocalScale *= 1 - 0.9f * Ease.OutCubic.At(way);
    }

    /// <summary>Trembles more and more.</summary>
    public static void Tremble(ReadOnlySpan<Transform> chest, float t)
    {
        float strength = Math.Clamp(t * 3, 0, 1);
        Pose(chest, 0, -0.16f * strength, 5 * strength * MathF.Sin(t * 70), 12 * strength * MathF.Abs(MathF.Sin(t * 45)));
    }

    private static void Pose(ReadOnlySpan<Transform> chest, float height, float squash, float lean, float lid)
    {
        chest[0].LocalPosition = new(0, height, 0);
        chest[0].LocalScale = new(1 - squash * 0.6f, 1 + squash, 1 - squash * 0.6f);
        chest[0].LocalAngles = new(0, 0, lean);
        chest[2].LocalAngles = new(lid, 0, 0);
    }

    /// <summary>The height of a leap that takes so many seconds.</summary>
    private static float Leap(float t, float seconds) => t <= 0 || t >= seconds ? 0 : Gravity / 2 * t * (seconds - t);

    /// <summary>A lean that comes and goes with a leap.</summary>
    private static float Tilt(float t, float seconds, float degrees) => t <= 0 || t >= seconds ? 0 : degrees * MathF.Sin(t / seconds * MathF.PI);

    /// <summary>What a blow does to soft plastic.</summary>
    private static float Shock(float t, float strength) => t <= 0 ? 0 : strength * MathF.Exp(-9 * t) * MathF.Cos(24 * t);

    /// <summary>The lid claps.</summary>
    private static float Rattle(float t, float degrees) => t <= 0 ? 0 : degrees * MathF.Exp(-11 * t) * MathF.Abs(MathF.Sin(20 * t));
}
