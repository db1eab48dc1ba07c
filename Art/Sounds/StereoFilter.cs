/*
 * Splits a signal into high, band and low parts with two chained integrators, treating both lanes
 * of the vector alike. Band, Low and High each advance the same memory through Next, so call just
 * one of them per sample, on a variable and not on a copy. Set changes only the coefficients,
 * which lets a sweep go on without a click; a default instance stays silent until Set is called.
 */
namespace Quandrel.Art;

using System.Numerics;
using System.Runtime.CompilerServices;
using Quandrel.Runtime;

/// <summary>A stereo filter of 12 dB an octave that stays calm while it is swept.</summary>
internal struct StereoFilter
{
    private float speed, damping, scale;
    private Vector2 first, second;

    public StereoFilter(double hertz, double q = .7) => Set(hertz, q);

    public void Set(double hertz, double q)
    {
        double g = Math.Tan(Math.PI * Math.Clamp(hertz, 10, 20000) / SoundClip.Rate);
        (speed, damping, scale) = ((float)g, (float)(1 / q), (float)(1 / (1 + g * (g + 1 / q))));
    }

    /// <summary>What lies around the filter's frequency, at full strength in its centre.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Vector2 Band(Vector2 input)
    {
        Next(input, out var band, out _);
        // The raw band peaks at q; times 1 / q, the centre comes out at 1.
        return damping * band;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Vector2 Low(Vector2 input)
    {
        Next(input, out _, out var low);
        return low;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Vector2 High(Vector2 input) => Next(input, out _, out _);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private Vector2 Next(Vector2 input, out Vector2 band, out Vector2 low)
    {
        // Solves the feedback for this very sample, so both memories must still hold their old
        // values here.
        var high = (input - (speed + damping) * first - second) * scale;
        var up = speed * high;
        band = up + first;
        first = up + band;
        up = speed * band;
        low = up + second;
        second = up + low;
        return high;
    }
}
