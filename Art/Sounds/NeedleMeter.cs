namespace Quandrel.Art;

using System.Numerics;
using System.Runtime.CompilerServices;
using Quandrel.Runtime;

/// <summary>
/// Tells how loud something is as heard from a small loudspeaker that plays nothing below 200 Hz, weighted like an ear (the shelf of
/// ITU-R BS.1770) and averaged like the needle of a meter (125 ms).
/// </summary>
public struct NeedleMeter()
{
    private StereoFilter small = new(200);
    private Vector2 before, earlier;

    public float Power { get; private set; }

    public static double Loudness(float power) => 10 * Math.Log10(power) - .691;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public float Hear(Vector2 sample)
    {
        var input = small.High(sample) + 1.69065929f * before - .73248077f * earlier;
        var ear = 1.53512486f * input - 2.69169619f * before + 1.19839281f * earlier;
        (before, earlier) = (input, before);
        return Power += (Vector2.Dot(ear, ear) - Power) / (.125f * SoundClip.Rate);
    }
}
