namespace Quandrel.Art;

using System.Numerics;
using System.Runtime.CompilerServices;

internal sealed partial class Strip
{
    /// <summary>Air, rustle, splash: noise in a band.</summary>
    /// <param name="wide">Octaves that the band covers.</param>
    /// <param name="dust">Above 0, that many grains a second instead of a steady hiss.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Noise(Glide band, Envelope shape, double at = 0, double level = .3, double wide = 1, double dust = 0,
        double spread = .6, double pan = 0)
    {
        int start = (int)(at * Rate), count = (int)(shape.Length * Rate);
        Reach(start + count);
        double width = Math.Pow(2, wide), q = Math.Sqrt(width) / (width - 1);
        var sides = Pan(level, pan);
        var middleAndSide = new Vector2((float)Math.Cos(spread * Math.PI / 4), (float)Math.Sin(spread * Math.PI / 4));
        StereoFilter body = default, top = default;
        float gain = shape.At(0), chance = (float)(dust / Rate), grain = dust > 0 ? (float)Math.Sqrt(Rate / dust / 3) : 1;
        var local = noise;                                      // a local is quicker than a field
        for (int n = 0; n < count; n += Block)
        {
            double time = (double)n / Rate, hertz = band.At(time);
            body.Set(hertz, q);
            top.Set(hertz * 1.8, .7);                           // takes the hiss off
            float even = (float)Math.Min(Math.Sqrt(Rate / 2 / (hertz * (width - 1) / Math.Sqrt(width))), 12);   // same strength in every band
            float next = shape.At(time + (double)Block / Rate), step = (next - gain) / Block;
            for (int i = start + n; i < start + n + Block; i++)
            {
                var sample = new Vector2(local.Next(), local.Next());
                if (dust > 0) sample = new(Math.Abs(sample.X) < chance ? Math.Sign(sample.X) * grain * (1 + sample.Y) : 0);
                sample = top.Low(body.Band(sample * middleAndSide)) * (gain * even);
                left[i] += (sample.X + sample.Y) * sides.X;
                right[i] += (sample.X - sample.Y) * sides.Y;
                gain += step;
            }

            gain = next;
        }

        noise = local;
    }
}
