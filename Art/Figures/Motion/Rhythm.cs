namespace Quandrel.Art;

/// <summary>Small curves of time that clips are made of.</summary>
internal static class Rhythm
{
    /// <summary>Around the middle of a blink: how long the eyes stay shut, and how long a lid takes.</summary>
    private const float Shut = .035f, Lid = .02f;

    /// <summary>A wave between -1 and 1 that returns after a period.</summary>
    public static float Wave(float seconds, float period, float shift = 0) => MathF.Sin((seconds / period + shift) * MathF.Tau);

    /// <summary>Softly from 0 to 1 between two moments.</summary>
    public static float Rise(float seconds, float from, float to)
    {
        float t = Math.Clamp((seconds - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }

    /// <summary>Up to 1 at the start, back to 0 at the end: gestures leave and meet the rest pose.</summary>
    public static float Held(float seconds, float length, float ramp) => Rise(seconds, 0, ramp) * (1 - Rise(seconds, length - ramp, length));

    /// <summary>How far the eyes are open around a blink. Half shut they are for a frame at most: nobody looks sleepy.</summary>
    public static float Blink(float seconds, float at) => Math.Clamp((MathF.Abs(seconds - at) - Shut) / Lid, 0, 1);
}
