namespace Quandrel.Art;

using System.Numerics;
using System.Runtime.CompilerServices;

internal sealed partial class Strip
{
    private const float Ceiling = .8f;                          // -1.9 dB: room for what plays beside it
    private const int FadeIn = 12;

    /// <summary>Gentle saturation: rounds the tops and adds a little body.</summary>
    public void Warm(double drive = 1)
    {
        float peak = 1e-6f;
        for (int n = 0; n < length; n++) peak = Math.Max(peak, Math.Max(Math.Abs(left[n]), Math.Abs(right[n])));
        float up = (float)drive / peak, down = peak / Bend((float)drive);
        for (int n = 0; n < length; n++) (left[n], right[n]) = (Bend(left[n] * up) * down, Bend(right[n] * up) * down);

        static float Bend(float x)
        {
            x = Math.Clamp(x, -3, 3);
            return x * (27 + x * x) / (27 + 9 * x * x);
        }
    }

    /// <summary>
    /// Folds what rings beyond the end back to the start. The clip goes on a little beyond its length and fades at both ends: begun anew
    /// after its length, it repeats without a seam, even when that comes some frames late.
    /// </summary>
    public void Loop(double seconds)
    {
        int size = (int)(seconds * Rate);
        Reach(size);
        for (int n = size; n < length; n++)
        {
            left[n - size] += left[n];
            right[n - size] += right[n];
        }

        Array.Clear(left, size, length + Block - size);
        Array.Clear(right, size, length + Block - size);
        (length, looped) = (size, true);
    }

    /// <summary>The last touches: soft top, no rumble, no silence, no clicks, even loudness, peaks rounded off.</summary>
    public float[] Finish(double loudness)
    {
        var (peak, power) = Polish();
        float gain = (float)Math.Pow(10, (loudness - NeedleMeter.Loudness(power)) / 20);
        var (first, last) = looped ? (0, length) : Sounding(peak);
        int size = last - first, fadeIn = looped ? 0 : FadeIn, fadeOut = looped ? 0 : Math.Min(size / 4, Rate / 50);
        var clip = new float[size * 2];
        for (int n = 0; n < size; n++)
        {
            float level = gain;
            if (n < fadeIn) level *= (float)n / fadeIn;
            if (size - 1 - n < fadeOut)
            {
                float way = (float)(size - 1 - n) / fadeOut;
                level *= way * way * (3 - 2 * way);
            }

            clip[2 * n] = left[first + n] * level;
            clip[2 * n + 1] = right[first + n] * level;
        }

        if (peak * gain > Ceiling) Limit(clip);
        return looped ? Overlapping(clip) : clip;
    }

    /// <summary>Filters the strip and measures it: its highest peak, and its loudest moment.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private (float Peak, float Power) Polish()
    {
        StereoFilter rumble = new(45), air = new(3500, .6), top = new(14000, .6);
        var meter = new NeedleMeter();
        var peak = new Vector2(1e-6f);
        float most = 1e-9f;
        for (int n = 0; n < length; n++)
        {
            var sample = new Vector2(left[n], right[n]);
            if (!looped)                                        // a filter starting from rest would leave a seam
            {
                sample = rumble.High(sample);
                sample = top.Low(sample + .6f * air.High(sample));      // 4 dB of air above 3.5 kHz, nothing above 14
                (left[n], right[n]) = (sample.X, sample.Y);
            }

            peak = Vector2.Max(peak, Vector2.Abs(sample));
            most = Math.Max(most, meter.Hear(sample));
        }

        return (Math.Max(peak.X, peak.Y), most);
    }

    private static float[] Overlapping(float[] loop)
    {
        const int overlap = (int)(SoundBook.AmbienceOverlap * Rate);
        var clip = new float[loop.Length + 2 * overlap];
        int size = clip.Length / 2;
        for (int n = 0; n < size; n++)
        {
            float level = Math.Min(1, Math.Min(n, size - 1 - n) / (float)overlap);
            for (int side = 0; side < 2; side++) clip[2 * n + side] = loop[(2 * n + side) % loop.Length] * level;
        }

        return clip;
    }

    private (int First, int Last) Sounding(float peak)
    {
        int first = 0, last = length;
        while (first < length && Math.Abs(left[first]) + Math.Abs(right[first]) < peak * .004f) first++;
        while (last > first && Math.Abs(left[last - 1]) + Math.Abs(right[last - 1]) < peak * .0012f) last--;
        return (Math.Max(0, first - FadeIn), last);
    }

    /// <summary>Turns down ahead of a peak and comes back within 30 ms.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Limit(float[] clip)
    {
        var gains = new float[clip.Length / 2];
        float now = 1, later = 1;
        for (int n = 0; n < gains.Length; n++)
        {
            float need = Math.Max(Math.Abs(clip[2 * n]), Math.Abs(clip[2 * n + 1]));
            gains[n] = now = Math.Min(now + (1 - now) * .0007f, need > Ceiling ? Ceiling / need : 1);
        }

        // Backwards, the turn-down becomes a ramp that ends at the peak.
        for (int n = gains.Length - 1; n >= 0; n--)
        {
            later = Math.Min(gains[n], later + (1 - later) / 64 + .0002f);
            clip[2 * n] *= later;
            clip[2 * n + 1] *= later;
        }
    }
}
