/*
 * Builds a struck sound from dying sines, one or two for each ratio of the timbre, and a short
 * burst of noise for the knock. Strike works out pitch, strength and length, and Partial adds each
 * sine to the strip, so strikes may overlap. The beater's hardness sets reach, which governs the
 * upper partials, the attack and the knock together.
 */
namespace Quandrel.Art;

using System.Numerics;
using System.Runtime.CompilerServices;

internal sealed partial class Strip
{
    private const double Highest = 15000;                       // partials above it are only hiss

    /// <summary>Something struck.</summary>
    /// <param name="ring">Its length compared with the timbre's own.</param>
    /// <param name="hard">The beater: 0 felt, .5 rubber, 1 steel.</param>
    public void Strike(Timbre timbre, double note, double at = 0, double level = 1, double ring = 1, double hard = .5, double pan = 0)
    {
        note *= transpose;
        // Gives 400 Hz for felt, 1600 for rubber and 6400 for steel.
        double reach = 400 * Math.Pow(16, hard);                // a hard beater wakes higher partials
        int rise = (int)(Rate * Math.Clamp(.5 / reach, .0003, .0015));
        for (int i = 0; i < timbre.Ratios.Length; i++)
        {
            double hertz = note * timbre.Ratios[i];
            // Leaves the loop, so the ratios must be in rising order or lower partials after this
            // one would be lost.
            if (hertz > Highest) break;
            // Measured against the note itself, so hardness leaves a partial of ratio 1 unchanged.
            // For a 400 Hz note, a partial at 1600 Hz keeps 34 % with felt and 97 % with steel.
            double amount = level * timbre.Levels[i] * Math.Sqrt(Wakes(hertz) / Wakes(note));
            double seconds = timbre.Ring * ring * Math.Pow(hertz / 500, -timbre.Damp);
            if (timbre.Split == 0)
            {
                Partial(hertz, amount, seconds, rise, at, pan);
                continue;
            }

            // The halves are unequal, or they would cancel for a moment.
            double half = Math.Pow(2, timbre.Split / 2400);
            // Split is in cents: at 12, the two lie 6 above and 6 below hertz, and beat slowly.
            Partial(hertz * half, amount * .85, seconds, rise, at, pan - .2);
            Partial(hertz / half, amount * .3, seconds, rise, at, pan + .8);
        }

        Noise(Math.Min(reach * 2, 6500), Envelope.Hit(.0004, .014), at, level * timbre.Knock * (.5 + hard), 1.6, spread: .3, pan: pan);

        double Wakes(double hertz) => 1 / (1 + hertz * hertz / (reach * reach));
    }

    /// <summary>A sine that dies away: a wheel that turns and shrinks.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void Partial(double hertz, double amount, double seconds, int rise, double at, double pan)
    {
        int start = (int)(at * Rate), count = (int)(seconds * Rate * 1.15) + rise;
        Reach(start + count);
        var gain = Pan(amount, pan);
        // Falls to a thousandth, -60 dB, after the given seconds; count runs 15 % longer, so the
        // cut is not heard.
        double turn = Math.Tau * hertz / Rate, shrink = Math.Exp(-6.9078 / (seconds * Rate)), jump = Math.Pow(shrink, Wide);
        Span<float> xs = stackalloc float[Wide], ys = stackalloc float[Wide];
        for (int i = 0; i < Wide; i++)
        {
            double size = Math.Pow(shrink, i);
            (xs[i], ys[i]) = ((float)(size * Math.Cos(turn * i)), (float)(size * Math.Sin(turn * i)));
        }

        Vector<float> x = new(xs), y = new(ys);
        // Turns every lane on by Wide samples at once, which saves a sine for each sample.
        Vector<float> cosine = new((float)(jump * Math.Cos(turn * Wide))), sine = new((float)(jump * Math.Sin(turn * Wide)));
        for (int i = 0; i < count; i += Wide)
        {
            var samples = i < rise ? y * Vector.Min(Vector<float>.One, (Lanes + new Vector<float>(i)) * (1f / rise)) : y;
            Mix(start + i, samples, gain);
            (x, y) = (x * cosine - y * sine, x * sine + y * cosine);
        }
    }
}
